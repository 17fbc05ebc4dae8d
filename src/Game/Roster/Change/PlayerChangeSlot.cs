namespace Game;

/// <summary>A card to pick, in the line-up or on the bench.</summary>
public sealed class PlayerChangeSlot : UIReuseScrollViewCell
{
    const float Sideways = 4;                   // times as far as up or down
    const float Unfit = .25f;                   // how much is seen of who doesn't fit who is held

    [Node] PlayerCardSmall _playerCardSmall = null!;
    [Node] Node _goSelectEff01 = null!, _goSelectEff02 = null!, _goHideEff = null!;
    NewPlayerChangeLayerPlayerChange panel = null!;
    TeamPlayer? _teamPlayer;
    string _strPos = "";
    int shownOverall;
    KivFastScrollView? turned;                  // the bench, while a drag scrolls it

    public override int Index { get; set; }

    public override void UpdateData(IReuseCellData CellData)
    {
        if (CellData is not PlayerChangeSlotItem item) return;
        Index = item.Index;
        SetInfo(item.Panel, item.Player, "");
    }

    /// <summary>Without a position the card shows its own.</summary>
    public void SetInfo(NewPlayerChangeLayerPlayerChange panel, TeamPlayer player, string strPos)
    {
        this.panel = panel;
        int overall = player.GetOverall(StatType.STAT_TYPE_NORMAL);
        if (player != _teamPlayer || strPos != _strPos || overall != shownOverall)
        {
            (_teamPlayer, _strPos, shownOverall) = (player, strPos, overall);
            _playerCardSmall.SetInfo(Card(player, strPos));
        }
        ShowPick();
    }

    /// <summary>His card on this screen. Who plays is shown with the place he holds.</summary>
    internal static PlayerCardInfo Card(TeamPlayer player, string place) =>
        new(player, GameData.Instance.CurrentMatchType == GameData.MATCH_TYPE.ARENA ? CardMode.BeforeArena : CardMode.All, place);

    public TeamPlayer? GetTeamPlayer() => _teamPlayer;

    public void ShowPick()
    {
        if (panel == null) return;
        bool isHeld = panel.IsHeld(_teamPlayer);
        (_goSelectEff01.Active, _goSelectEff02.Active) = (!isHeld && panel.IsPicked(_teamPlayer), isHeld);
        // The dark ground keeps the light of a pick from shining through him.
        _goHideEff.Active = !panel.Fits(_teamPlayer);
        _playerCardSmall.Node.Get<Flat>()!.Alpha = _goHideEff.Active ? Unfit : 1;
    }

    void OnClickSlot() => panel.OnClickSlot(this);

    // ---- dragging it onto another, or sideways along a bench that is longer than the screen

    void OnDragStart()
    {
        var way = Vector2.Abs(Stage.Current.Touch.Total);
        turned = way.X > Sideways * way.Y && Node.GetAbove<KivFastScrollView>() is var bench && bench != null && bench.shouldMoveHorizontally ? bench : null;
        if (turned != null) turned.Press(true);
        else if (_teamPlayer is not null) panel.BeginDrag(_teamPlayer);
    }

    void OnDrag(Vector2 delta)
    {
        if (turned != null) turned.Drag(); else panel.Drag();
    }

    void OnDragEnd()
    {
        if (turned != null) turned.Press(false); else panel.EndDrag();
    }

    void OnDrop(Node dropped)
    {
        if (dropped.Get<PlayerChangeSlot>() is var other && other != null && other.turned == null) panel.OnClickSlot(this);
    }
}

/// <summary>A player on the bench.</summary>
public sealed class PlayerChangeSlotItem(NewPlayerChangeLayerPlayerChange panel, TeamPlayer player) : IReuseCellData
{
    public int Index { get; set; }
    public TeamPlayer Player => player;
    public NewPlayerChangeLayerPlayerChange Panel => panel;
}
