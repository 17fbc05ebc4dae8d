namespace Game;

/// <summary>Titles, awards or all-star records on their shelves; titles of fielders and of pitchers stand apart.</summary>
public sealed class TeamInfoTraitItemList : Component
{
    static readonly PlayerCategory[] groups = [PlayerCategory.PLAYER_CATEGORY_FIELDER, PlayerCategory.PLAYER_CATEGORY_PITCHER];

    [Node] KivRadio _radioCategory = null!, _radioSlotsRenewal = null!;
    [Node] KivSwitch _switchIsEmptyList = null!, _switchColumns = null!;
    [Node] TeamInfoTraitSelectedItemInfo _teamInfoTraitSelectedItemInfo = null!;
    [Node] ScrollView _scrollView = null!;
    [Node] TitleHolderSlot _titleHolderSlot = null!;
    [Node] Node _tableTitleHolderSlot = null!;
    readonly List<TitleHolderSlot> titleHolderSlot = [];
    string _currentTraitTapType = "", _currentTraitSlotToggleKey = "";

    public void SetInfo()
    {
        _currentTraitTapType = "";
        _radioCategory.Init(0);
    }

    void OnPressPlayerCatogoryTab()
    {
        if (_radioCategory.PressedButtonKey == _currentTraitTapType) return;
        _currentTraitTapType = _radioCategory.PressedButtonKey;
        Show();
    }

    void Show()
    {
        bool isTitles = _currentTraitTapType == MetaTrait.TYPE_TITLEHOLDER;
        var type = _currentTraitTapType == "AWARD" ? MetaTrait.TYPE_AWARD : _currentTraitTapType;
        var items = GameContext.Instance.GetDictOwnTraitItem().Values.Where(i => i.FindTrait() && i.metaTrait!.type == type && (!isTitles || groups.Contains(i.metaTrait.playerCategory))).OrderBy(i => i.metaTrait!.flagIdx).ThenByDescending(i => i.metaTrait!.lv).ToList();
        foreach (var group in titleHolderSlot) group.Node.DestroyNow();
        titleHolderSlot.Clear();
        _currentTraitSlotToggleKey = "";
        _titleHolderSlot.Node.Active = false;
        _switchIsEmptyList.SetCase(items.Count > 0 ? "False" : type == MetaTrait.TYPE_AWARD ? "Awards" : "True");
        _teamInfoTraitSelectedItemInfo.SetInfo(null);
        if (items.Count == 0) return;
        _switchColumns.SetCase(isTitles ? "TH" : "NOTTH");
        if (!isTitles) TeamInfoTraitItemSlot.Fill(_radioSlotsRenewal, items);
        else
            foreach (var (i, category) in groups.Index())
            {
                if (items.FindAll(t => t.metaTrait!.playerCategory == category) is not { Count: > 0 } own) continue;
                var group = Rows.Add<TitleHolderSlot>(_titleHolderSlot.Node, _tableTitleHolderSlot);
                group.SetInfo(i, own);
                titleHolderSlot.Add(group);
            }
        _scrollView.ResetPosition();
        (isTitles ? titleHolderSlot[0].Radio : _radioSlotsRenewal).Init(0);
    }

    // One is selected in all groups together.
    void OnPressSlot(Node pressed)
    {
        var radio = pressed.Get<KivRadio>()!;
        if (radio.GetCurrentToggle() == null || radio.PressedButtonKey == _currentTraitSlotToggleKey) return;
        foreach (var group in titleHolderSlot) if (group.Radio != radio) group.Radio.DeselectAllButtons();
        _currentTraitSlotToggleKey = radio.PressedButtonKey;
        _teamInfoTraitSelectedItemInfo.SetInfo(GameContext.Instance.GetOwnTraitItem(radio.PressedButtonKey));
    }
}
