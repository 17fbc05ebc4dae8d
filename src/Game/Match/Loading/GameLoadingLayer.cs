using static Game.GameData.MATCH_TYPE;

namespace Game;

/// <summary>
/// Shows both line-ups until the server has decided the game. Then a bar fills and the broadcast begins; it never fills without a
/// result.
/// </summary>
public partial class GameLoadingLayer : CommonLayer
{
    const float LoadingTime = 1, StatusDelay = .8f, FriendDelay = 3, LeastDelay = 1, BesideSeason = -226;
    const int Waiting = 0, Loading = 1, Fielders = 9;

    [Node] Node _goSlot = null!, m_tip = null!, m_progress = null!;
    [Node] Table _tableAway = null!, _tableHome = null!;
    [Node] KivLogoChanger m_logoChangerAwayLogo = null!, m_logoChangerAwayLogoShadow = null!, m_logoChangerHomeLogo = null!, m_logoChangerHomeLogoShadow = null!;
    [Node] Label m_lbAwayTeamName = null!, m_lbHomeTeamName = null!, m_lbTip = null!;
    [Node] Sprite m_spriteProgress = null!;
    [Node] KivLabelChangerParser m_labelChanger = null!;
    [Node] KivTierChanger _tierChangerAway = null!, _tierChangerHome = null!;
    SimpleGameInfo m_pGameInfo = new();
    GameResultHeader? m_pGameResult;
    float m_checkDelay, m_currentLoadingTime;
    bool m_isLoading;

    protected override void OnStart()
    {
        base.OnStart();
        GameContext.Instance.m_bPreventAuthRefresh = true;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        GameContext.Instance.m_bPreventAuthRefresh = false;
    }

    public override void OnClickBack() { }

    // ---- filling

    /// <summary>For a match whose key players have been chosen.</summary>
    public void SetInfo(LadderMatchInfo info, JsonNode? data)
    {
        SetTeams(info.homeTeam, info.awayTeam);
        SetPlayers(FirstPlayer.Of(info.homeRoster), FirstPlayer.Of(info.awayRoster));
        SetInfo(data);
    }

    public void SetInfoLiveEvent(JsonNode data)
    {
        var match = new LiveEventPlayMatch(data);
        if (match is { homeTeam: { } home, awayTeam: { } away }) SetTeams(home, away);
        if (match is { homeRoster: { } homeRoster, awayRoster: { } awayRoster }) SetPlayers(FirstPlayer.Of(homeRoster), FirstPlayer.Of(awayRoster));
        SetInfo(data);
    }

    public override void SetInfo(JsonNode? data)
    {
        StopRoutines();
        ShowTip(JsonUtils.GetString(data, "gameTip"));
        m_checkDelay = JsonUtils.GetInt(data, "checkDelay");
        if ((JsonUtils.GetNode(data, "gameInfo") ?? JsonUtils.GetNode(data, "simpleGameInfo")) is { } coming) m_pGameInfo = new(coming);
        if (GameData.Instance.CurrentMatchType == ARENA) m_pGameInfo = ArenaManager.Instance.GetSimpleGameInfo();
        m_pGameResult = m_checkDelay > 0 ? null : GetWaitingGame();           // whose result is still to come is no game from before
        if (JsonUtils.GetNode(data, "gameResult") is not null && !TakeResult(data)) return;
        (m_spriteProgress.Fill, m_isLoading) = (0, false);
        m_labelChanger.SetLabel(Waiting);
        if (AutoLeagueManager.Instance.IsSkipping) (m_progress.LocalScale, m_progress.Shift) = (new(.75f, .75f, 1), new(BesideSeason, 0, 0));
        BeginFor(GameData.Instance.CurrentMatchType);
        ShowTeams();
        GenerateSlots(_tableAway, m_pGameInfo.awayPlayers);
        GenerateSlots(_tableHome, m_pGameInfo.homePlayers);
        if (data is not null && m_pGameResult is null) WaitForResult();
    }

    // Some modes store the result themselves before they come here.
    static GameResultHeader? GetWaitingGame() =>
        GameData.Instance.GetGameResultHeader() is { playCnt: 0, IsComplete: true } game && GameData.Instance.GetScoreBoard()?.Game != game ? game : null;

    void ShowTip(string tip)
    {
        GameContext.Instance.m_gameTip = tip;
        m_lbTip.Text = tip is "null" ? "" : tip;
        m_tip.Active = m_lbTip.Text != "" && !AutoLeagueManager.Instance.IsSkipping;         // nobody could read it
    }

    void SetTeams(SimpleTeam home, SimpleTeam away)
    {
        (m_pGameInfo.homeTeamName, m_pGameInfo.homeBadgeCode, m_pGameInfo.homeTier) = (home.teamName, home.badgeCode, home.tier);
        (m_pGameInfo.awayTeamName, m_pGameInfo.awayBadgeCode, m_pGameInfo.awayTier) = (away.teamName, away.badgeCode, away.tier);
    }

    void SetPlayers(IEnumerable<FirstPlayer> home, IEnumerable<FirstPlayer> away) => (m_pGameInfo.homePlayers, m_pGameInfo.awayPlayers) = ([.. home], [.. away]);

    /// <summary>The game that will be shown; without one that is whole, back to the mode.</summary>
    bool TakeResult(JsonNode? data)
    {
        var result = new GameResultHeader(JsonUtils.GetNode(data, "gameResult"));
        if (!result.IsComplete)
        {
            Stage.Log("the game's result is incomplete");
            LeaveToMode();
            return false;
        }
        m_pGameResult = result;
        GameData.Instance.SetGameResultHeader(result);
        SetTeams(result.homeTeam, result.awayTeam);
        SetPlayers(convertPlayers(result.home), convertPlayers(result.away));
        return true;
    }

    static IEnumerable<FirstPlayer> convertPlayers(GameResultTeamSet side) => side.startings.Take(Fielders).Select(s => new FirstPlayer(side.players[s.playerId], s.posStr))
        .Append(new(side.players[side.pitcherIds[0]], PosPlayerId.STRING_POSITION_P));

    void ShowTeams()
    {
        ShowTier(_tierChangerAway, m_pGameInfo.awayTier);
        ShowTier(_tierChangerHome, m_pGameInfo.homeTier);
        Show(m_pGameInfo.homeTeamName, m_pGameInfo.homeBadgeCode, m_lbHomeTeamName, m_logoChangerHomeLogo, m_logoChangerHomeLogoShadow);
        Show(m_pGameInfo.awayTeamName, m_pGameInfo.awayBadgeCode, m_lbAwayTeamName, m_logoChangerAwayLogo, m_logoChangerAwayLogoShadow);

        static void Show(string? name, string? badge, Label label, KivLogoChanger logo, KivLogoChanger shadow)
        {
            label.Text = name ?? "";
            logo.SetInfo(badge ?? "");
            shadow.SetInfo(badge ?? "");
        }
    }

    // Clans have marks of their own; without any the name takes the room.
    static void ShowTier(KivTierChanger mark, int tier)
    {
        mark.Node.Active = tier > 0;
        if (GameData.Instance.CurrentMatchType == CLAN_CVC) mark.SetClan(tier); else mark.SetInfo(tier);
    }

    void GenerateSlots(Table table, List<FirstPlayer> players)
    {
        KivUtils.removeAllChildrenTable(table);
        foreach (var (i, player) in players.Index())
        {
            var slot = KivUtils.InitSlot(_goSlot, table.Node);
            slot.Active = true;
            slot.Get<GameLoadingPlayerSlot>()!.SetInfo(player, i + 1);
        }
        table.Reposition();
    }

    // ---- the bar

    void BeginFor(GameData.MATCH_TYPE type)
    {
        var bar = StatusBar.Instance;
        switch (type)
        {
            case LEAGUE when m_pGameResult is null: SlideStatusUp(StatusDelay).Forget(this); break;
            case TOURNAMENT when bar != null: bar.ResetPosition((int)StatusBar.SlideTween.GO_DOWN); break;
            case FRIEND: SlideStatusUp(StatusDelay).Forget(this); break;
            case LADDER or MAIN: break;
            default: SlideStatusUp(0).Forget(this); break;
        }
        if (type is CLASSIC or SINGLE && bar != null) bar.setEnabled(false);
        if (m_pGameResult is null) return;
        if (type == FRIEND) LoadLater().Forget(this); else SetLoading();
    }

    async Task SlideStatusUp(float delay)
    {
        if (delay > 0) await Seconds(delay);
        if (StatusBar.Instance != null) StatusBar.Instance.slideUp();
    }

    async Task LoadLater()
    {
        await Seconds(FriendDelay);
        SetLoading();
    }

    public void SetLoading()
    {
        (m_isLoading, m_currentLoadingTime) = (true, 0);
        m_labelChanger.SetLabel(Loading);
    }

    protected override void OnUpdate()
    {
        if (!m_isLoading) return;
        m_currentLoadingTime += Stage.Current.Delta;
        m_spriteProgress.Fill = KivUtils.GetGaugeAmount(m_currentLoadingTime, LoadingTime);
        if (m_currentLoadingTime < LoadingTime) return;
        (m_isLoading, m_currentLoadingTime) = (false, LoadingTime);
        OffManager.Instance.AddFun(_ => UILobby.Instance.OnLive());
    }
}
