namespace Game;

/// <summary>Shows a tooltip while its node is held, or while the mouse stands over it.</summary>
public sealed class TooltipToggle : Component
{
    const float Loose = 8, Resting = 1;         // units it may move while it is shown, and in a frame before it is
    EventTrigger? _eventTrigger;
    TooltipData _tooltipData = null!;
    Node _parent = null!;
    bool isShown, isUnderMouse;
    Vector3 place, shownAt;

    /// <summary>Lets the picture of an item tell what it is, if it can be touched.</summary>
    public static void Name(Node picture, string itemAttrCode, int amount)
    {
        if (picture.Get<EventTrigger>() != null) Tell(picture, [new(itemAttrCode, amount)]);
    }

    /// <summary>The tooltip stands beside the parent.</summary>
    public void SetInfo(TooltipData tooltipData, Node parent)
    {
        (_tooltipData, _parent) = (tooltipData, parent);
        if (_eventTrigger != null) return;
        _eventTrigger = Node.GetOrAdd<EventTrigger>();
        _eventTrigger.Press.Add(ShowTooltip);
        _eventTrigger.Release.Add(HideTooltip);
    }

    /// <summary>Lets a gift tell what it holds: the first thing with its picture, the others by their names.</summary>
    public static void Tell(Node gift, List<KivRewardItemData> goods)
    {
        if (MetaInfoItem.Loaded is { } items) TellNamed(gift, goods.ConvertAll(g => (g.itemAttrCode, items.GetItemName(g.itemAttrCode), g.amount)));
    }

    /// <summary>The same with names of their own.</summary>
    public static void TellNamed(Node gift, List<(string Code, string Name, int Amount)> goods)
    {
        if (goods is not [var first, .. var others]) return;
        var lines = others.Select(g => $"+ {g.Name} × {KivUtils.ConvertComma(g.Amount)}").Prepend(MetaInfoItem.Loaded?.GetItemDescr(first.Code) ?? "");
        gift.GetOrAdd<TooltipToggle>().SetInfo(new(first.Code, first.Name, string.Join("\n", lines).Trim(), first.Amount), gift);
    }

    // Nobody hears of the release when the screen goes while the node is held.
    protected override void OnDisable()
    {
        isUnderMouse = false;
        if (isShown) HideTooltip();
    }

    void OnHover(bool isOver)
    {
        isUnderMouse = isOver;
        if (!isOver) HideTooltip();
    }

    // It would stay behind when its list moves, and comes again once that rests under the mouse.
    protected override void OnLateUpdate()
    {
        if (!isShown && !isUnderMouse) return;
        var before = place;
        place = _parent.Position;
        if (isShown)
        {
            if (Vector3.Distance(place, shownAt) > Loose) Hide();
        }
        else if (Vector3.Distance(place, before) < Resting && !Stage.Current.Touch.IsHeld) Show();
    }

    public void ShowTooltip()
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_TAP);
        Show();
    }

    void Show()
    {
        if (_eventTrigger == null) return;
        (isShown, shownAt) = (true, _parent.Position);
        TooltipManager.Instance.ShowTooltip(_parent, _tooltipData);
    }

    public void HideTooltip()
    {
        if (!isUnderMouse) Hide();
    }

    void Hide()
    {
        isShown = false;
        TooltipManager.Instance.HideTooltip();
    }
}
