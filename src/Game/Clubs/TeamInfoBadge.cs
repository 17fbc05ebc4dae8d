namespace Game;

/// <summary>The badges that the club can wear.</summary>
public sealed class TeamInfoBadge : Component
{
    [Node] KivRadio m_radioBadges = null!;
    [Node] KivSwitch m_switchLeftInfo = null!;
    [Node] KivFastGrid m_grid = null!;
    [Node] KivLogoChanger m_logoChangerBadge = null!, m_logoChangerBadgeShadow = null!;
    [Node] Label m_lbName = null!, m_lbDescr = null!;
    [Node] Node m_btnEquip = null!, m_goEmptyNoti = null!;
    TeamTotalInfo m_teamTotalInfo = null!;
    TeamBadge? m_selectedTeamBadge;
    string shown = "";

    public void SetInfo(TeamTotalInfo info)
    {
        (m_teamTotalInfo, shown) = (info, "");
        m_radioBadges.Init(0);
    }

    void OnPressRadio()
    {
        if (shown == m_radioBadges.PressedButtonKey) return;
        shown = m_radioBadges.PressedButtonKey;
        Fill(null);
    }

    /// <summary>What is seen up close, by its code.</summary>
    internal string? Chosen
    {
        get => m_selectedTeamBadge?.badgeCode;
        set => Fill(value);
    }

    void Fill(string? chosen)
    {
        var category = shown switch { "team" => "LOGO", "achievement" => "ACHV", "event" => "EVENT", _ => null };
        var badges = m_teamTotalInfo.teamBadges.FindAll(b => category is null || b.badgeCategory == category);
        m_goEmptyNoti.Active = badges.Count == 0;
        Show(ClubChoice<TeamBadge>.Fill(m_grid, badges, chosen is null ? null : b => b.badgeCode == chosen));
    }

    public void SetAllSlots(ClubChoice<TeamBadge> chosen)
    {
        ClubChoice<TeamBadge>.Select(m_grid, chosen);
        Show(chosen.item);
    }

    void Show(TeamBadge? badge)
    {
        m_selectedTeamBadge = badge;
        m_switchLeftInfo.SetCase(badge is null ? "empty" : "not_empty");
        if (badge is null) return;
        m_logoChangerBadge.SetInfo(badge.badgeCode);
        m_logoChangerBadgeShadow.SetInfo(badge.badgeCode);
        (m_lbName.Text, m_lbDescr.Text) = (CommonFeed.Text(badge.name), CommonFeed.Text(badge.descr));
        m_btnEquip.Active = badge.badgeCode != GameContext.Instance.GetTeam().badgeCode;
    }

    void OnClickEquip()
    {
        if (m_selectedTeamBadge is not { } badge) return;
        KivNetAPI.SaveBadge(this, badge.badgeCode, data =>
        {
            GameContext.Instance.TakeTeam(data);
            m_teamTotalInfo.teamInfo.ChangeBadge(badge);
            m_btnEquip.Active = false;
            m_grid.UpdateAllCellData();
        });
    }
}

/// <summary>A badge in the list.</summary>
public sealed class InventoryBadgeSlot : UIReuseScrollViewCell
{
    [Node] KivLogoChanger m_logoChangerBadge = null!;
    [Node] Node m_sprSelect = null!, m_goWorn = null!;
    ClubChoice<TeamBadge> data = null!;

    public override int Index { get; set; }

    public override void UpdateData(IReuseCellData CellData)
    {
        if (CellData is not ClubChoice<TeamBadge> choice) return;
        (Index, data) = (choice.Index, choice);
        m_logoChangerBadge.SetInfo(data.item.badgeCode);
        m_sprSelect.Active = data.isSelected;
        m_goWorn.Active = data.item.badgeCode == GameContext.Instance.GetTeam().badgeCode;
    }

    void OnClickSlot()
    {
        if (!data.isSelected) Node.GetAbove<TeamInfoBadge>()!.SetAllSlots(data);
    }
}
