namespace Game;

/// <summary>The home of a league that is played: its standings, the next game and the day.</summary>
public sealed class FriendLeagueMainLayer : CommonLayer
{
    [Node] List<FriendLeagueMainSlot> m_listFriendLeagueMainSlot = [];
    [Node] FriendLeagueHead m_head = null!;
    [Node] KivSwitch m_switchReviewType = null!, m_switchTime = null!, m_switchIsFinished = null!;
    [Node] KivSpriteChanger m_changerDay = null!;
    [Node] KivRemainTimer m_remainTimer = null!;
    [Node] Label m_lbDays = null!, m_lbPlayCnt = null!, m_lbTotalPlayLimit = null!, m_lbHomeTeamName = null!, m_lbHomeRank = null!, m_lbAwayTeamName = null!, m_lbAwayRank = null!;
    [Node] Sprite m_sprBar = null!;
    [Node] KivLogoChanger m_logoHome = null!, m_logoAway = null!, m_logoChampion = null!;
    [Node] TextureWidget m_texReward = null!;
    [Node] KivButton m_btnPlay = null!;
    [Node] Node m_goNextGame = null!, m_goNoGame = null!, m_goChampion = null!, m_goToday = null!, m_goPrize = null!;
    [Node] Label m_lbChampion = null!;
    [Node] List<Label> m_listLabelPrize = [];
    bool isClaimed;

    public override void SetInfo(JsonNode data)
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.FRIEND_LEAGUE;
        var info = new FriendLeagueMainInfo(JsonUtils.GetNode(data, "info"));
        for (int i = 0; i < m_listFriendLeagueMainSlot.Count; i++) m_listFriendLeagueMainSlot[i].SetInfo(info.teams.ElementAtOrDefault(i), info.teams.FirstOrDefault()?.winCnt ?? 0);
        m_head.SetInfo(info.league);
        m_goPrize.Active = info.rewardImgPath != "";
        if (m_goPrize.Active) KivUtils.SetTexture(info.rewardImgPath, m_texReward);
        foreach (var (label, prize) in m_listLabelPrize.Zip(info.prizes)) label.Text = KivUtils.ConvertComma(prize);
        ShowNextGame(info);
        ShowDay(info);
        if (JsonUtils.GetNode(data, "reward") is not null) CommonRecvRewardPopup.create("FRIEND_PACK", data, null);
    }

    void ShowNextGame(FriendLeagueMainInfo info)
    {
        m_goChampion.Active = info.isFinished && info.teams.Count > 0;
        if (m_goChampion.Active)
        {
            m_logoChampion.SetInfo(info.teams[0].badgeCode);
            m_lbChampion.HasMarks = false;
            m_lbChampion.Text = info.teams[0].teamName;
        }
        m_goNextGame.Active = info is { homeTeam: not null, awayTeam: not null, isFinished: false };
        m_goNoGame.Active = !m_goNextGame.Active && !info.isFinished;
        if (!m_goNextGame.Active) return;
        bool hasPlaces = info.teams.Exists(t => t.winCnt + t.drawCnt + t.loseCnt > 0);            // before the first game nobody has one
        Show(info.homeTeam!, m_logoHome, m_lbHomeTeamName, m_lbHomeRank);
        Show(info.awayTeam!, m_logoAway, m_lbAwayTeamName, m_lbAwayRank);

        void Show(SimpleTeam team, KivLogoChanger logo, Label name, Label rank)
        {
            logo.SetInfo(team.badgeCode);
            name.HasMarks = false;
            name.Text = team.teamName ?? "";
            rank.Node.Active = hasPlaces;
            rank.Fill(info.getRank(team.teamId));
        }
    }

    void ShowDay(FriendLeagueMainInfo info)
    {
        (m_lbPlayCnt.Text, m_lbTotalPlayLimit.Text) = ($"{info.todayGameCnt}", $"{info.todayGameLimit}");
        m_sprBar.Fill = KivUtils.GetGaugeAmount(info.todayGameCnt, info.todayGameLimit);
        m_goToday.Active = !info.isFinished;
        m_switchReviewType.SetCase(info.isFinished ? "finished" : "going");
        m_switchTime.SetCase(info.isFinished ? "end" : "going");
        m_switchIsFinished.SetCase(info.isFinished ? "true" : "false");
        m_btnPlay.SetEnable(info.isPlayable(), m_goNoGame.Active ? "Friend_AllPlayed" : "E_EXCEED_FRIEND_LEAGUE_GAME_LIMIT");
        if (info.isFinished) return;
        m_changerDay.SetSprite($"{info.day}");
        m_lbDays.Text = $"/ {info.totalGameLimit / Math.Max(1, info.todayGameLimit)}";
        m_remainTimer.SetInfo(info.todayEndDate, true);
        FollowOthers(() => FriendLeagueWay.Follow(this, "MAIN", SetInfo), info.todayEndDate);
    }

    // ---- buttons

    void OnClickStartGame() => KivNetAPI.PlayFriendLeague(this, data => UILobby.Instance.ShowStartingPitchers("FRIEND", data), UILobby.Instance.ProcessFriendLeagueError);

    void OnClickSchedule() => KivNetAPI.GetFriendLeagueSchedule(this, UILobby.Instance.processFriendLeagueSchedule);

    void OnClickRoster() => KivNetAPI.GetFriendLeagueRoster(this, UILobby.Instance.MoveOtherRoster);

    void OnClickFinish()
    {
        isClaimed = true;
        KivNetAPI.FinishFriendLeague(this, UILobby.Instance.processFriendLeagueFinish);
    }

    // The prize may be paid without an answer: the result is to be seen all the same.
    internal override void OnRefused()
    {
        if (isClaimed) WhenFree(OnClickFinish); else base.OnRefused();
    }

    void OnClickHelp() => FriendLeagueHelp.ShowMode();
}

/// <summary>A place in the standings.</summary>
public sealed class FriendLeagueMainSlot : Component
{
    [Node] Node m_goMyTeam = null!;
    [Node] Label m_lbRank = null!, m_lbTeamName = null!, m_lbwin = null!, m_lbDraw = null!, m_lbLose = null!, m_lbDiff = null!;
    [Node] KivLogoChanger m_logoTeam = null!;
    FriendLeagueTeam? team;

    public void SetInfo(FriendLeagueTeam? team, int topWinScore)
    {
        this.team = team;
        Node.Active = team is not null;
        if (team is null) return;
        m_goMyTeam.Active = team.IsOwn;
        foreach (var changer in Node.All<KivColorChanger>()) changer.SetColor(team.IsOwn ? 0 : 1);
        m_lbTeamName.HasMarks = false;
        (m_lbRank.Text, m_lbTeamName.Text, m_lbwin.Text, m_lbDraw.Text, m_lbLose.Text) = ($"{team.rank}", team.teamName, $"{team.winCnt}", $"{team.drawCnt}", $"{team.loseCnt}");
        m_lbDiff.Text = $"{topWinScore - team.winCnt}";
        m_logoTeam.SetInfo(team.badgeCode);
    }

    void OnClickSlot()
    {
        if (team is { IsOwn: false }) UILobby.Instance.VisitClub(team.teamId, LAYER_TYPE.OTHER_TEAMINFO_FRIENDLEAGUE);
    }
}
