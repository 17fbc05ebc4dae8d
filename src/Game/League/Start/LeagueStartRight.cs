namespace Game;

/// <summary>What the coming league means for the club, and the choice to draw it anew.</summary>
public sealed class LeagueStartRight : Component
{
    const string NoRank = "-";

    [Node] List<KivSwitch> listSwitchLeagueGrade = [];
    [Node] List<Label> m_listLbRank = [];
    [Node] List<Node> m_listRecords = [];
    [Node] Label m_lbMatchNum = null!, m_lbPenalty = null!, m_lbTeamName = null!, m_lbExpectRank = null!, lbNoRecords = null!, lbLastDraw = null!;
    [Node] KivLogoChanger m_logoChangerTeamLogo = null!;
    [Node] KivSwitch m_switchIsFree = null!;
    [Node] KivTierChanger tierChanger = null!;
    bool haveTicket;
    LeagueCreateInfo m_info = new(null);
    LeagueTeamList m_pTeamList = new(null);
    LeagueStartLayer leagueStartLayer = null!;

    public void SetInfo(LeagueCreateInfo info, LeagueTeamList teamList, LeagueStartLayer screen)
    {
        (m_info, m_pTeamList, leagueStartLayer) = (info, teamList, screen);
        m_lbExpectRank.Fill(teamList.findMe() is { } me ? $"{me.rank}" : NoRank);
        ShowRecords();
        m_lbMatchNum.Text = string.Join("\n", info.gradeInfo?.contents ?? []);
        m_lbPenalty.Node.Active = info.isPenalty;
        m_logoChangerTeamLogo.SetInfo(info.team.badgeCode);
        m_lbTeamName.Text = info.team.teamName ?? "";
        ShowRenewal();
    }

    // The latest seasons, as many as there is room for.
    void ShowRecords()
    {
        var latest = m_info.records.TakeLast(m_listRecords.Count).ToList();
        lbNoRecords.Node.Active = latest.Count == 0;
        for (int k = 0; k < m_listRecords.Count; k++)
        {
            m_listRecords[k].Active = k < latest.Count;
            if (k >= latest.Count) continue;
            listSwitchLeagueGrade[k].SetCase(latest[k].grade);
            m_listLbRank[k].Fill(latest[k].rank);
        }
    }

    void ShowRenewal()
    {
        tierChanger.SetInfo(m_info.tier);
        m_switchIsFree.Node.Active = m_info.renewalInfo is { isEnabled: true };
        lbLastDraw.Node.Active = m_info.renewalInfo is { isEnabled: false };
        if (m_info.renewalInfo is not { isEnabled: true } renewal) return;
        haveTicket = renewal.ticketCnt >= 1;
        m_switchIsFree.SetCase(renewal.isFree ? "true" : "false");
    }

    public void SetStateCreateLeague() => m_lbExpectRank.Fill(NoRank);

    // ---- drawing the league anew

    void OnRenewBtnClick()
    {
        Popup.Instance.Hide();
        if (m_info.renewalInfo is { } renewal) LeagueReconstitutePopup.create(renewal.isFree, renewal.cnt, renewal.price, OnRenewConfirm, null, false, false);
    }

    void OnRenewTicketBtnClick()
    {
        if (haveTicket) CommonYesNoPopup.create(Texts.Of(LOCALIZINGID.Pop_League_Reconstitue_003, m_info.renewalInfo!.ticketCnt), OnRenewTicketConfirm, OnRenewBtnClick, true, false).m_backSelector = () => { };
        else OnRenewBtnClick();
    }

    void OnRenewConfirm() => Renew(useTicket: false);
    void OnRenewTicketConfirm() => Renew(useTicket: true);

    void Renew(bool useTicket)
    {
        Popup.Instance.Hide();
        KivNetAPI.RenewLeague(this, useTicket, ProcessLeague, ProcessError);
    }

    void ProcessLeague(JsonNode data) => UILobby.Instance.LeagueControllerProcessLeague(data);

    bool ProcessError(string errorCode, JsonNode? errorParams)
    {
        if (errorCode == "ALREADY_CREATING_LEAGUE") leagueStartLayer.SetStateCreateLeague();
        return UILobby.Instance.leagueControllerProcessError(errorCode, errorParams);
    }
}
