namespace Game;

/// <summary>What goes on live: the ways to the tournament, the arena and the daily pick.</summary>
public sealed class LiveContentsPopup : UIPopup
{
    const long Hour = 3_600_000;                // milliseconds

    [Node] TournamentControllerMainLayer _tournamentControllerMainLayer = null!;
    [Node] ArenaControllerMainLayer _arenaControllerMainLayer = null!;
    [Node] DailypickControllerMainLayer dailypickControllerMainLayer = null!;

    ulong nextHour;

    static ulong NextHour => (ulong)(GameData.Instance.ServerTime / Hour * Hour + Hour);

    public static void create(bool isAccumulate)
    {
        Open<LiveContentsPopup>("liveContentsPopup", isAccumulate).SetInfo();
        // a club that may not go in yet has seen where the arena is
        if (!ArenaControllerMainLayer.IsOpenArena()) NuMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.ARENA_VISIT));
    }

    void SetInfo()
    {
        nextHour = NextHour;
        Fill();
        Repeat(1, 1, FollowHours);
        // who has left the main screen open for hours finds what goes on now
        if (!TournamentControllerMainLayer.IsUnderWay) Ask();
    }

    void Ask() => KivNetAPI.GetMainInfo(this, data =>
    {
        // rewards for invitations aren't in this answer
        GameContext.Instance.setMainInfo(new(data) { friendInviteRewardableNum = GameContext.Instance.getMainInfo()?.friendInviteRewardableNum ?? 0 });
        Fill();
    }, (_, _) => true);

    void Fill()
    {
        _tournamentControllerMainLayer.SetInfo();
        dailypickControllerMainLayer.Node.Active = DailypickControllerMainLayer.IsOpenDailyPick;
        FollowHours();
    }

    void FollowHours()
    {
        // with the day the picks open, and at some hours the next tournament
        if (KivUtils.IsEndRemainTime(nextHour))
        {
            nextHour = NextHour;
            Ask();
        }
        _tournamentControllerMainLayer.Follow();
        _arenaControllerMainLayer.SetInfo();
        dailypickControllerMainLayer.SetInfo();
    }

    public void ShowSample(JsonNode data)
    {
        GameContext.Instance.setMainInfo(new(data));
        SetInfo();
    }
}

/// <summary>The way to the arena, once the club is strong enough.</summary>
public sealed class ArenaControllerMainLayer : Component
{
    [Node] KivButton _btnArena = null!;
    [Node] Label _lbStatus = null!;

    public static bool IsOpenArena() => GameContext.Instance.GetRoster().HighestOverall >= GameConstant.arenaMinOverall;

    // As far as the player has seen his run.
    static string Status()
    {
        var manager = ArenaManager.Instance;
        var arenas = manager.ArenaList?.arenaMainLayerDatas ?? [];
        foreach (var arena in manager.ArenaMainLayerData is { } seen ? arenas.Prepend(seen) : arenas)
        {
            var period = ArenaUtils.GetCurrentPeriodType(arena.arenaMatchData);
            if (period == ARENA_PERIOD_TYPE.END) continue;
            if (arena.IsJoined()) return ArenaUtils.IsClear(arena) ? "Contest_ArenaPerfect" : ArenaUtils.IsGameEnd(arena) ? "Contest_ArenaRunOver" : period == ARENA_PERIOD_TYPE.READY ? "Contest_ArenaPrepare" : ArenaUtils.IsMatchedTime(arena) ? "Contest_ArenaFight" : "Contest_ArenaWait";
            return period switch { ARENA_PERIOD_TYPE.PREVIEW => "Contest_ArenaSoon", ARENA_PERIOD_TYPE.READY => "Contest_ArenaOpenSoon", ARENA_PERIOD_TYPE.PLAY => "Contest_ArenaOpen", _ => "Contest_ArenaNone" };
        }
        return "Contest_ArenaOpen";
    }

    public void SetInfo()
    {
        Show();
        ArenaManager.Instance.AskAnew(this, Show);
    }

    void Show()
    {
        _btnArena.SetEnable(IsOpenArena());
        if (IsOpenArena()) _lbStatus.Id = Status();
        else _lbStatus.Fill(KivUtils.ConvertComma(GameConstant.arenaMinOverall));
    }

    void OnClickArenaButton()
    {
        if (!IsOpenArena()) return;
        Popup.Instance.HideAll();
        LayerChangeHelper.Create<ArenaLobbyLayerChangeHelper>().ChangeLayer(null);
    }
}
