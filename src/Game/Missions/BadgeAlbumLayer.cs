namespace Game;

/// <summary>All badges, won or still to be won. The chosen one stands in the light.</summary>
public sealed class BadgeAlbumLayer : CommonLayer
{
    const string Chosen = "chosen";

    [Node] KivLogoChanger m_logoChangerBadge = null!, m_logoChangerShadow = null!;
    [Node] Label m_lbBadgeName = null!, m_lbDescr = null!, m_lbDate = null!, m_lbCurrent = null!, m_lbMax = null!;
    [Node] KivSwitch m_switchBadgeState = null!;
    [Node] KivRadio m_radioType = null!;
    [Node] KivFastGrid m_grid = null!;
    List<BadgeListItem> badges = [], shown = [];
    string filter = "";

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        badges = JsonUtils.GetList(data, "badges", b => new BadgeListItem(new(b)));
        m_radioType.SetToggle(filter = GetPreStrTabType(false) is { Length: > 0 } left ? left : "all");
        Show(GetPreObj(Chosen, false) as string);
        GetPreScPos(m_grid.scrollView!, true);
        SetStrTabTypeForParam(() => filter);
        SetScrollForParam(m_grid.scrollView!);
        SetUpdateJob();
    }

    protected override void OnReshape()
    {
        if (shown.Count == 0) return;
        FillShelf();
        m_grid.SetItems(shown);
    }

    void OnPressRadio()
    {
        if (filter == m_radioType.PressedButtonKey) return;
        filter = m_radioType.PressedButtonKey;
        Show(null);
    }

    void Show(string? chosen)
    {
        shown = badges.FindAll(b => filter == "all" || b.TeamBadge!.badgeCategory == filter switch { "team" => "LOGO", "mission" => "ACHV", _ => "EVENT" });
        (m_lbCurrent.Text, m_lbMax.Text) = ($"{shown.Count(b => b.TeamBadge!.owned)}", $"{shown.Count}");
        FillShelf();
        Choose(shown.Find(b => b.TeamBadge is { } badge && badge.badgeCode == chosen) ?? shown.FirstOrDefault());
        m_grid.scrollView!.ResetPosition();
    }

    // It goes on to the end of its row.
    void FillShelf()
    {
        shown.RemoveAll(b => b.TeamBadge is null);
        while (shown.Count % m_grid.Columns != 0) shown.Add(new(null));
    }

    internal void Choose(BadgeListItem? chosen)
    {
        foreach (var badge in badges) badge.IsSelected = badge == chosen;
        m_grid.SetItems(shown);
        if (chosen?.TeamBadge is not { } shownBadge) return;
        SetObjForParam(Chosen, shownBadge.badgeCode);
        m_logoChangerBadge.SetInfo(shownBadge.badgeCode);
        m_logoChangerShadow.SetInfo(shownBadge.badgeCode);
        (m_lbBadgeName.Text, m_lbDescr.Text, m_lbDate.Text) = (shownBadge.name, shownBadge.descr, shownBadge.ownDate);
        m_switchBadgeState.SetCase(shownBadge.owned ? "acquired" : "not_acquired");
    }
}

/// <summary>A place on the shelf; the last ones may be empty.</summary>
public sealed class BadgeListItem(TeamBadge? badge) : IReuseCellData
{
    public TeamBadge? TeamBadge => badge;
    public bool IsSelected;
    public int Index { get; set; }
}

/// <summary>A badge on its piece of the shelf.</summary>
public sealed class BadgeAlbumSlot : UIReuseScrollViewCell
{
    [Node] KivSwitch m_switchHave = null!;
    [Node] KivLogoChanger logoOwned = null!, logoMissing = null!;
    [Node] Node m_sprSelect = null!;
    BadgeListItem item = null!;

    public override int Index { get; set; }

    public override void UpdateData(IReuseCellData CellData)
    {
        if (CellData is not BadgeListItem entry) return;
        item = entry;
        m_switchHave.SetCase(item.TeamBadge is not { } badge ? null : badge.owned ? "HAVE" : "NOT_HAVE");
        (item.TeamBadge is { owned: true } ? logoOwned : logoMissing).SetInfo(item.TeamBadge?.badgeCode);
        m_sprSelect.Active = item.IsSelected;
    }

    void OnClickSlot()
    {
        if (item.TeamBadge is null) return;
        if (!item.IsSelected) Node.GetAbove<BadgeAlbumLayer>()!.Choose(item);
    }
}
