namespace Game;

/// <summary>The clan's name, greeting, ballpark, and whom it takes.</summary>
public sealed class ClanManagementInfo : Component
{
    const string Wanted = "wanted";

    [Node] Label m_lgGreeting = null!, m_lbClanName = null!;
    [Node] KivToggleButton m_toggleImmediatelyJoinable = null!, m_toggleRecruitable = null!;
    [Node] KivButton m_btnChangeStadium = null!;
    [Node] KivCoverPageScroll m_pageScroll = null!;
    [Node] Node m_goStadium = null!;
    ClanManageInfo m_info = new(null);
    ClanManagementLayer m_pTarget = null!;
    StadiumWheel wheel = null!;

    public void SetInfo(ClanManageInfo info, ClanManagementLayer screen)
    {
        m_pTarget = screen;
        InitInfo(info);
        m_toggleImmediatelyJoinable.SetState(info.clan.isImmediatelyJoinable);
        m_toggleRecruitable.SetState(!info.clan.isRecruitable);             // it says "not taking members"
        wheel = new(m_pageScroll, m_goStadium, info.stadiums, screen.GetPreObj(Wanted, true) as int? ?? info.stadiumId);
        wheel.Changed += ShowMove;
        ShowMove();
    }

    public void InitInfo(ClanManageInfo info)
    {
        m_info = info;
        m_lbClanName.Text = info.clan.clanName;
        ChangeClanGreeting(info.clan.greeting);
        m_pTarget.SetCntMember(info.clan.teamCnt, info.clan.maxTeamCnt);
        m_pTarget.SetCntReceive(info.applicantCnt);
    }

    public void ChangeClanGreeting(string greeting)
    {
        m_lgGreeting.HasMarks = false;
        m_lgGreeting.Text = greeting;
    }

    void ShowMove()
    {
        bool isOwn = wheel.Chosen?.stadiumId == m_info.stadiumId;
        m_btnChangeStadium.Node.GetBelow<Label>()!.Id = isOwn ? "Clan_OwnPark" : "Clan_ChangePark";
        m_btnChangeStadium.SetEnable(wheel.Chosen is not null && !isOwn);
    }

    void OnClickChangeName() => ClanNameChangeConfirm.create(true, m_lbClanName.Text, m_info.changeNameCash, this);

    void OnClickChangeGreeting() => ClanNameChangeConfirm.create(false, m_lgGreeting.Text, 0, this);

    // ---- whom it takes: sent on the way to another tab or out

    void OnClickDirectJoin()
    {
        if (m_toggleImmediatelyJoinable.GetState()) m_toggleRecruitable.SetState(false);
        SendLater();
    }

    void OnClickNotJoin()
    {
        if (m_toggleRecruitable.GetState()) m_toggleImmediatelyJoinable.SetState(false);
        SendLater();
    }

    void SendLater()
    {
        GameContext.Instance.cancelJob(CheckJob);
        GameContext.Instance.pushJob(CheckJob, false);
    }

    bool CheckJob()
    {
        bool takes = !m_toggleRecruitable.GetState(), atOnce = m_toggleImmediatelyJoinable.GetState();
        if ((takes, atOnce) == (m_info.clan.isRecruitable, m_info.clan.isImmediatelyJoinable)) return true;
        // Refused or not, the way that waits for it is free.
        static void GoOn() => GameContext.Instance.popJob(true);
        KivNetAPI.Watch(isRefused =>
        {
            if (isRefused) GoOn();
        }, () => KivNetAPI.ChangeClanRecruit(this, takes, atOnce, _ => GoOn(), UILobby.Instance.ProcessClanError));
        return false;
    }

    // ---- moving and closing

    void OnClickChangeStadium()
    {
        if (wheel.Chosen is not { } stadium || stadium.stadiumId == m_info.stadiumId) return;
        // Who lacks the cash comes back from the shop.
        m_pTarget.SetObjForParam(Wanted, stadium.stadiumId);
        m_pTarget.SetUpdateJob();
        ChangeClanStadiumConfirm.create(stadium, m_info.changeStadiumCash, () => KivNetAPI.ChangeClanStadium(this, stadium.stadiumId, ProcessChangeStadium, UILobby.Instance.ProcessClanError));
    }

    void ProcessChangeStadium(JsonNode data)
    {
        GameContext.Instance.TakeTeam(data);
        m_info = new(JsonUtils.GetNode(data, "info"));
        ShowMove();
    }

    void OnClickCloseClan()
    {
        if (m_info.clan.teamCnt > 1) ClanCommonErrorPopup.create(ClanCommonErrorPopup.ERROR_CODE.CANNOT_CLOSE_CLAN);
        else ClanCommonConfirm.create("ClanCloseConfirm", m_lbClanName.Text, () => KivNetAPI.CloseClan(this, Leave, UILobby.Instance.ProcessClanError));
    }

    /// <summary>To the ways into a clan, for a club that has none any more.</summary>
    public static void Leave(JsonNode data)
    {
        UILobby.BackToMainOnly();
        GameContext.Instance.TakeTeam(data);
        if (JsonUtils.GetNode(data, "info") is { } lobby) UILobby.Instance.processClanLobby(lobby);
    }
}
