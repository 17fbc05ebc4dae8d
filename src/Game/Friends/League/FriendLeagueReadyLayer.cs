namespace Game;

/// <summary>A league before its start: ten seats, who sits there, and what they play for.</summary>
public sealed class FriendLeagueReadyLayer : CommonLayer
{
    const int Seats = 10;

    [Node] Node m_goSlotList = null!, m_goFriendLeagueReadySlot = null!, m_goPassward = null!;
    [Node] FriendLeagueHead m_head = null!;
    [Node] KivRemainTimer m_remainTimer = null!;
    [Node] Label m_lbPassward = null!, m_lbEnterAp = null!;
    [Node] KivSwitch m_switchPrizeType = null!, m_switchBtnType = null!;
    [Node] KivButton m_btnExit = null!;
    [Node] List<Label> m_listLabelPrize = [];
    [Node] TextureWidget m_texReward = null!;
    readonly List<FriendLeagueReadySlot> slots = [];
    FriendLeagueWaitInfo m_pInfo = new(null);
    string password = "";
    bool hasBegun;

    public override void SetInfo(JsonNode data)
    {
        m_pInfo = new(data);
        Rows.Fill(slots, m_goFriendLeagueReadySlot, m_goSlotList, Enumerable.Range(0, Seats), (slot, i) => slot.SetInfo(m_pInfo.teams.ElementAtOrDefault(i)));
        m_goFriendLeagueReadySlot.Active = false;
        m_head.SetInfo(m_pInfo.league);
        m_lbPassward.HasMarks = false;
        m_lbPassward.Text = FriendLeaguePassword.Of(m_pInfo);
        m_goPassward.Active = m_lbPassward.Text != "";
        m_switchPrizeType.SetCase(m_pInfo.type.existPrize() ? "prize" : "none");
        foreach (var (label, prize) in m_listLabelPrize.Zip(m_pInfo.type.prizes)) label.Text = KivUtils.ConvertComma(prize);
        if (m_pInfo.rewardImgPath != "") KivUtils.SetTexture(m_pInfo.rewardImgPath, m_texReward);
        m_switchBtnType.SetCase(m_pInfo.isJoined ? "exit" : m_pInfo.type.joinAp > 0 ? "enter_AP" : "enter");
        m_btnExit.SetEnable(!m_pInfo.isCreator || m_pInfo.teams.Count < 2, "FriendLeague_CreatorStays");
        m_lbEnterAp.Text = KivUtils.ConvertComma(m_pInfo.type.joinAp);
        m_remainTimer.SetInfo(m_pInfo.closeDate, true);
        if (m_pInfo.isJoined) FollowOthers(() => FriendLeagueWay.Follow(this, "WAIT", news => SetInfo(news["info"]!)), m_pInfo.closeDate);
        else FollowOthers(Look, m_pInfo.closeDate);
    }

    // A league that has begun meanwhile isn't open to visitors any more.
    void Look()
    {
        // Who was just refused has been told.
        if (!hasBegun) KivNetAPI.GetFriendLeagueJoinInfo(this, m_pInfo.league.friendLeagueId, password, SetInfo, OnRefused);
    }

    public void SetPassword(string pw) => password = pw;

    // ---- joining

    void OnClickEnter() => Ask("friendLeagueEnterConfirm_v2", Join);
    void OnClickEnterAp() => Ask("friendLeagueEnterConfirm_cost_v2", Join);
    void OnClickExit() => Ask(HasPaid ? "friendLeagueExitConfirm" : "friendLeagueExitConfirm_free", Leave);

    bool HasPaid => m_pInfo.type.joinAp > 0 || m_pInfo.isCreator;

    void Ask(string question, UIConfirmPopup.Callback ok) => ClanCommonConfirm.create(question, KivUtils.ConvertComma(m_pInfo.type.joinAp), () => ok());

    void Join() => KivNetAPI.JoinFriendLeague(this, m_pInfo.league.friendLeagueId, password, data =>
    {
        GameContext.Instance.TakeTeam(data);
        UILobby.Instance.ChangeFriendLeagueView(data);
        // The last free place was this one.
        if (JsonUtils.GetString(data, "dataType") == "MAIN") CommonOKPopup.create(Texts.Of("FriendLeague_Begins"), null, true);
    }, OnRefused);

    void Leave() => KivNetAPI.LeaveFriendLeague(this, data =>
    {
        if (JsonUtils.GetInt(data, "returnAp") == 0) FriendLeagueWay.Ask(this);
        else FriendLeagueRefund.Tell("FriendLeague_Refund", data, () => FriendLeagueWay.Ask(this));
    }, OnRefused);

    bool OnRefused(string errorCode, JsonNode? errorParams)
    {
        hasBegun = errorCode == "ALREADY_FRIEND_LEAGUE_STARTED";
        return FriendLeagueWay.OnRefused(this, errorCode, errorParams);
    }

    void OnClickHelp() => FriendLeagueHelp.ShowMode();

    /// <summary>Visitors go back to the list.</summary>
    public override void OnClickBack()
    {
        if (m_pInfo.isJoined) base.OnClickBack(); else FriendLeagueWay.Back(this);
    }
}

/// <summary>The server tells a password only to who has just typed it. It is kept here, so that members can still pass it on when they come back.</summary>
static class FriendLeaguePassword
{
    const string kept = "FRIEND_LEAGUE_PASSWORD";

    public static string Of(FriendLeagueWaitInfo info)
    {
        if (!info.isJoined || !info.league.hasPassword) return info.password;
        var store = KivUserDefault.Instance;
        string league = $"{info.league.friendLeagueId} {info.closeDate} ";
        if (info.password != "") store.SetStringForKey(kept, KeptSecret.Protect(league + info.password));
        return KeptSecret.Reveal(store.GetStringForKey(kept)) is var known && known.StartsWith(league, StringComparison.Ordinal) ? known[league.Length..] : info.password;
    }
}

/// <summary>A seat.</summary>
public sealed class FriendLeagueReadySlot : Component
{
    [Node] KivSwitch m_switchIsEmpty = null!;
    [Node] Node m_goTexMyTeam = null!;
    [Node] Label m_lbRank = null!, m_lbTeamName = null!, m_lbTeamOverall = null!;
    [Node] KivLogoChanger m_logoTeam = null!;
    FriendLeagueTeam? team;

    public void SetInfo(FriendLeagueTeam? team)
    {
        this.team = team;
        m_switchIsEmpty.SetCase(team is null ? "empty" : "normal");
        if (team is null) return;
        m_goTexMyTeam.Active = team.IsOwn;
        m_lbTeamName.HasMarks = false;
        (m_lbRank.Text, m_lbTeamName.Text, m_lbTeamOverall.Text) = ($"{team.rank}", team.teamName, KivUtils.ConvertComma(team.overall));
        foreach (var label in new[] { m_lbRank, m_lbTeamName, m_lbTeamOverall }) label.Node.Get<KivColorChanger>()!.SetColor(team.IsOwn ? 1 : 0);
        m_logoTeam.SetInfo(team.badgeCode);
    }

    void OnClickSlot()
    {
        if (team is { IsOwn: false }) UILobby.Instance.VisitClub(team.teamId, LAYER_TYPE.OTHER_TEAMINFO_FRIENDLEAGUE);
    }
}
