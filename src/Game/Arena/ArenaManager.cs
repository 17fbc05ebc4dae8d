namespace Game;

/// <summary>What outlives a single screen of the arena: which one the club is in, both teams, and the cards it holds.</summary>
public sealed class ArenaManager : SingletonBehaviour<ArenaManager>
{
    readonly List<KivSimpleTimer> timers = [];
    readonly SimpleGameInfo _simpleGameInfo = new();
    ArenaList? _arenaList;

    public static new ArenaManager Instance => GetOrCreateInstance();

    public int CurrentArenaId { get; set; }
    public ArenaRoster? MyRoster { get; set; }
    public ArenaMainLayerData? ArenaMainLayerData { get; set; }

    public void Init() => (CurrentArenaId, MyRoster) = (0, null);

    /// <summary>Cards are free again as soon as their arena has been played.</summary>
    public ArenaList? ArenaList
    {
        get => _arenaList;
        set
        {
            foreach (var timer in timers) timer.StopTimer();
            timers.Clear();
            _arenaList = value;
            foreach (var arena in value?.arenaMainLayerDatas ?? [])
            {
                int id = arena.arenaMatchData.arenaId;
                long end = ArenaUtils.GetPeriodEndTime(ARENA_PERIOD_TYPE.PLAY, arena.arenaMatchData);
                if (end > GameData.Instance.ServerTime) timers.Add(KivSimpleTimer.Create($"{id}", (ulong)end, _ => value!.arenaProtectedPlayerDatas.RemoveAll(p => p.arenaId == id)));
                else value!.arenaProtectedPlayerDatas.RemoveAll(p => p.arenaId == id);
            }
        }
    }

    /// <summary>Once all arenas that are known are over, others have begun.</summary>
    public void AskAnew(Component screen, Action then)
    {
        if (_arenaList is { arenaMainLayerDatas: { Count: > 0 } known } && known.TrueForAll(a => ArenaUtils.GetCurrentPeriodType(a.arenaMatchData) == ARENA_PERIOD_TYPE.END))
            KivNetAPI.GetArenaLobby(screen, data =>
            {
                ArenaList = new(data);
                then();
            }).Forget(screen);
    }

    /// <summary>Whether a card plays in an arena and can't be given away.</summary>
    public bool IsProtectedPlayer(TeamPlayer player) => _arenaList?.arenaProtectedPlayerDatas.Exists(p => p.playerIds.Contains(player.playerId)) == true;

    /// <summary>The arena's team shows its own copy of a card that has grown, as it holds another place there.</summary>
    public bool UpdatePlayerOnlyArena(TeamPlayer player)
    {
        if (GameData.Instance.CurrentMatchType != GameData.MATCH_TYPE.ARENA || MyRoster is null) return false;
        MyRoster.UpdatePlayer(player.Clone());
        return true;
    }

    /// <summary>Begins with the arena's rules. Who was elsewhere meanwhile may have changed or given away cards: tells whether others play for them.</summary>
    public bool Enter()
    {
        if (GameData.Instance.CurrentMatchType == GameData.MATCH_TYPE.ARENA) return false;
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.ARENA;
        bool isChanged = false;
        MyRoster = MyRoster?.Renewed(GameContext.Instance.GetRoster(), ArenaMainLayerData?.deckChangeConditions ?? [], out isChanged);
        return isChanged;
    }

    // ---- requests

    public void RequestArenaModifyRoster(TeamRoster roster, Action? success, KivNetAPI.OnMsgCallback? onMsg = null)
    {
        var texts = roster.GetModifiedData();
        string Text(string key) => (string)texts[key]!;
        KivNetAPI.ArenaModifyRoster(this, $"{CurrentArenaId}", Text("strStarting"), Text("strBackup"), Text("strSpId"), Text("strRpId"), Text("strCpId"), _ =>
        {
            if (_arenaList?.arenaProtectedPlayerDatas.Find(p => p.arenaId == CurrentArenaId) is { } held)
                held.playerIds = [.. roster.startings.Where(s => s.pos != RosterPosition.ROSTER_POS_P).Select(s => s.playerId), .. roster.spIds, .. roster.rpIds, .. roster.cpIds];
            success?.Invoke();
        }, ProcessErrorInArena, onMsg);
    }

    public void RequestArenaPlay(string arenaCardCode, string refillableCode, TeamRoster otherRoster) =>
        KivNetAPI.ArenaPlay(this, $"{CurrentArenaId}", arenaCardCode, refillableCode, data =>
        {
            Fill(otherRoster);
            LayerBackHelper.Instance.RemoveLast(LayerBackHelper.REMOVE_TYPE.LAYER_CHANGE_HELPER, true);
            GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.ARENA;
            UILobby.Instance.SetLayerType(LAYER_TYPE.GAME_LOADING, data);
            GameContext.Instance.TakeTeam(data);
        }, ProcessErrorInArena);

    // ---- the coming game

    public SimpleGameInfo GetSimpleGameInfo() => _simpleGameInfo;

    void Fill(TeamRoster otherRoster)
    {
        var (own, other) = (ArenaMainLayerData!.myTeamNameCard!, ArenaMainLayerData.otherTeamNameCard!);
        (_simpleGameInfo.homeTeamName, _simpleGameInfo.homeBadgeCode) = (own.teamName, own.badgeCode);
        (_simpleGameInfo.awayTeamName, _simpleGameInfo.awayBadgeCode) = (other.teamName, other.badgeCode);
        (_simpleGameInfo.homePlayers, _simpleGameInfo.awayPlayers) = ([.. FirstPlayer.Of(MyRoster!)], [.. FirstPlayer.Of(otherRoster)]);
    }

    // ---- refusals lead back to the lobby of the arena

    public static bool ProcessErrorInArena(string errorCode, JsonNode? errorParams)
    {
        if (errorCode is "NOT_ENOUGH_ENERGY" or "NOT_ENOUGH_TICKET") return false;          // refills are offered
        KivUtils.CreateDefaultErrorCommonOkPopup(errorCode, GoToLobby);
        return true;
    }

    /// <summary>To the arenas of now, with only the main screen behind them.</summary>
    public static void GoToLobby() => UILobby.Instance.OpenOnOtherWay(UILobby.BackToMainOnly, () => LayerChangeHelper.Create<ArenaLobbyLayerChangeHelper>().ChangeLayer(null));
}
