namespace Game;

/// <summary>A club's roster with all that its cards share: records, deck, equipment and core players.</summary>
public partial class TeamRoster : Roster
{
    /// <summary>A first player below it is out of place in the ladder's top class.</summary>
    public const int LADDER_A_CLASS_LIMIT_MIN_OVERALL = 60;
    public const string ROSTER_ID_LEAGUE = "LEAGUE", ROSTER_ID_PVP = "PVP", ROSTER_ID_COMPETITION = "COMPETITION";
    public const string OVERALL_GRADE_UR = "UR", OVERALL_GRADE_XRPLUS = "XRPLUS", OVERALL_GRADE_XR = "XR", OVERALL_GRADE_SR = "SR", OVERALL_GRADE_R = "R",
        OVERALL_GRADE_SSS = "SSS", OVERALL_GRADE_SS = "SS", OVERALL_GRADE_S = "S", OVERALL_GRADE_A = "A", OVERALL_GRADE_B = "B", OVERALL_GRADE_C = "C",
        OVERALL_GRADE_D = "D", OVERALL_GRADE_E = "E";

    /// <summary>The limit of special cards that a change would break.</summary>
    public enum RosterLimitType { NONE, FULL_MONSTER, FULL_JOKER, FULL_FA }
    /// <summary>Someone can be better than a regular, but cost the deck more than he brings.</summary>
    public enum CardUse { NONE, FILLS_IN, SECOND_CARD, PERHAPS, TEAM }

    public int teamId;
    /// <summary>Whose turn it is in the rotation.</summary>
    public int nextSpNo;
    public int rosterLimit;
    // by player id
    public readonly Dictionary<int, PlayerRecord> leagueRecords = [], ladderRecords = [];
    public readonly Dictionary<int, PlayerRealRecord> realRecords = [];
    public string teamName = "";
    /// <summary>The club whose caps everybody wears in games; none where each keeps that of his card.</summary>
    public string cap = "";
    public int grade;
    /// <summary>What the equipment adds: the same object in the roster and in each of its cards.</summary>
    public Stats itemBufStats = new();
    public Deck deck = new();
    /// <summary>The line-up as it came, to tell whether it was changed.</summary>
    public List<PosPlayerId> oriStartings = [];
    public List<int> oriBackupIds = [], oriSpIds = [], oriRpIds = [], oriCpIds = [];
    public List<int> collectionPlayerIds = [];
    public int highOverall;
    /// <summary>The fielder, then the pitcher.</summary>
    public List<int> corePlayerIds = [];

    public TeamRoster() { }

    /// <summary>Another club's: without a line-up all its places are empty.</summary>
    public static TeamRoster Of(JsonNode? node) => JsonUtils.GetNode(node, "startings") is null ? new() : new(node);

    // The order matters: the deck counts in the cards' ratings, and the records need the whole line-up.
    public TeamRoster(JsonNode? node) : base(node)
    {
        (teamId, nextSpNo, rosterLimit) = (JsonUtils.GetInt(node, "teamId"), JsonUtils.GetInt(node, "nextSpNo"), JsonUtils.GetInt(node, "rosterLimit"));
        foreach (var player in players) player.teamId = teamId;
        foreach (var record in JsonUtils.GetList(node, "leagueRecords", r => new PlayerRecord(r))) leagueRecords[record.playerId] = record;
        foreach (var record in JsonUtils.GetList(node, "ladderRecords", r => new PlayerRecord(r))) ladderRecords[record.playerId] = record;
        foreach (var record in JsonUtils.GetList(node, "realRecords", r => new PlayerRealRecord(r))) realRecords[record.playerId] = record;
        (teamName, grade, cap) = (JsonUtils.GetString(node, "teamName"), JsonUtils.GetInt(node, "grade"), JsonUtils.GetText(node, "cap"));
        if (JsonUtils.GetNode(node, "itemBufStats") is { } stats) ShareItemBufStats(new(stats));
        deck = new()
        {
            year = JsonUtils.GetInt(node, "deckYear"),
            teamCode = JsonUtils.GetText(node, "deckTeamCode"),
            grade = JsonUtils.GetText(node, "deckGrade")
        };
        SetDeckStatToFirstPlayers();
        oriStartings = [.. startings.Select(s => new PosPlayerId(s.pos, s.playerId) { posStr = s.posStr })];
        (oriBackupIds, oriSpIds, oriRpIds, oriCpIds) = ([.. backupIds], [.. spIds], [.. rpIds], [.. cpIds]);
        collectionPlayerIds = Ids(node, "collectionPlayerIds");
        highOverall = JsonUtils.GetInt(node, "highOverall");
        SetIsFirstPlayer();
        corePlayerIds = Ids(node, "corePlayerIds");
        SetAllStarRecordsEffectApply();
    }

    /// <summary>The roster of a game that begins. Its deck has been counted by the cards' own clubs.</summary>
    public static TeamRoster ForGame(JsonNode? node)
    {
        var roster = new TeamRoster(node);
        if (roster.cap != "") foreach (var player in roster.players)
            (player.imgPath, player.teamCode) = (player.imgPath.Replace($"/{player.teamCode}_", $"/{roster.cap}_"), roster.cap);
        return roster;
    }

    public virtual string GetRosterId() => ROSTER_ID_LEAGUE;
    public override TeamPlayer? GetStartingPitcher() => GetStartingPitcher(nextSpNo);
    public override string ToString() => $"[TeamRoster] :  / teamID : {teamId} / teamName : {teamName} / {base.ToString()}";

    // ---- places

    public bool IsFirstFielder(int playerId) => startings.Exists(s => s.playerId == playerId);
    public bool IsFirstPitcher(int playerId) => spIds.Contains(playerId) || rpIds.Contains(playerId) || cpIds.Contains(playerId);
    public bool IsFirstPlayer(int playerId) => IsFirstFielder(playerId) || IsFirstPitcher(playerId);
    public List<int> GetFirstFielderIds() => [.. GetStartingIds().Order()];
    public List<int> GetFirstPitcherIds() => [.. StaffIds.Order()];
    public List<int> GetFirstPlayerIds() => [.. GetStartingIds().Concat(StaffIds).Order()];
    public bool ExistEmptyFirstFielder() => IsFirstFielder(Player.EMPTY_PLAYER_ID);
    public bool ExistEmptyFirstPitcher() => IsFirstPitcher(Player.EMPTY_PLAYER_ID);
    public bool ExistEmptyFirstPlayer() => IsFirstPlayer(Player.EMPTY_PLAYER_ID);

    /// <summary>What a player has done in this season of the league or the ladder; null before his first game.</summary>
    public PlayerRecord? GetRecord(int playerId, bool isLadder) => (isLadder ? ladderRecords : leagueRecords).GetValueOrDefault(playerId);

    /// <summary>Whether nothing holds a card in the club: neither a place here or in an arena, nor a lock, nor lessons, nor talks.</summary>
    public bool MayLeave(TeamPlayer player) =>
        !player.isLock && !player.isInstructing && !IsFirstPlayer(player.playerId) && !IsCorePlayer(player.playerId) && player.playerId != GameContext.Instance.FaPlayerId
        && !ArenaManager.Instance.IsProtectedPlayer(player);

    public bool IsCollectionPlayer(int playerId) => collectionPlayerIds.Contains(playerId);
    public bool IsCorePlayer(int playerId) => corePlayerIds.Contains(playerId);
    public bool IsCoreFielder(int playerId) => IsCorePlayer(playerId) && GetPlayer(playerId)?.playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER;
    public bool IsCorePitcher(int playerId) => IsCorePlayer(playerId) && GetPlayer(playerId)?.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER;
    public TeamPlayer? GetCoreFielder() => GetPlayer(corePlayerIds.ElementAtOrDefault(0));
    public TeamPlayer? GetCorePitcher() => GetPlayer(corePlayerIds.ElementAtOrDefault(1));

    // ---- how good the club is

    public int SumOverall(List<TeamPlayer> players, StatType statType) => players.Sum(p => p.GetOverall(statType));
    /// <summary>What of its cards counts for this team.</summary>
    public virtual StatType Counts => StatType.STAT_TYPE_NORMAL;
    public int GetOverall() => SumOverall(GetFirstPlayers(), Counts);
    /// <summary>With new equipment the club may be better than any answer has told yet.</summary>
    public int HighestOverall => Math.Max(highOverall, GetOverall());

    public int GetOverall(PlayerCategory playerCategory, StatType statType) => playerCategory switch
    {
        PlayerCategory.PLAYER_CATEGORY_FIELDER => GetFielderOverall(statType),
        PlayerCategory.PLAYER_CATEGORY_PITCHER => GetPitcherOverall(statType),
        PlayerCategory.PLAYER_CATEGORY_ALL => SumOverall(GetFirstPlayers(), statType),
        _ => 0
    };

    public int GetFielderOverall(StatType statType) => SumOverall(GetStartingFielders(), statType);
    public int GetPitcherOverall(StatType statType) => SumOverall(GetFirstPitchers(), statType);
    public int GetFielderDeckOverall(StatType statType) => GetFielderOverall(statType);
    public int GetPitcherDeckOverall(StatType statType) => GetPitcherOverall(statType);

    public int GetPureOverall()
    {
        SetAllStarRecordsEffectApply();
        return SumOverall(GetFirstPlayers(), StatType.STAT_TYPE_PURE);
    }

    /// <summary>The grade of a club's overall, which is also the name of its picture.</summary>
    public static string GetOverallGrade(int overall) => GameConstant.GetOverallGrade(overall);

    public int GetPlayerCount(PlayerType playerType, PlayerCategory playerCategory) =>
        GetFirstPlayers().Count(p => p.playerType == playerType && p.playerCategory == playerCategory);
    public int GetPlayerCount(PlayerType playerType) => GetFirstPlayers().Count(p => p.playerType == playerType);
    /// <summary>So many that it can choose only decks of two clubs or seasons.</summary>
    public bool HasTooManyMonsters => GetPlayerCount(PlayerType.MONSTER) > GameConstant.maxRosterMonsterPlayer;

    public bool Contains60OverallUnderFirstPlayer() =>
        GetFirstPlayers().Exists(p => p.GetOverall(StatType.STAT_TYPE_LADDER_A_CLASS_LIMIT) < LADDER_A_CLASS_LIMIT_MIN_OVERALL);

    /// <summary>Whether the club has the next higher card of the same person and year.</summary>
    public bool AlreadyHasUpperPlayer(TeamPlayer player)
    {
        PlayerType? above = player.playerType switch
        {
            PlayerType.NORMAL => PlayerType.SPECIAL,
            PlayerType.SPECIAL => PlayerType.MONSTER,
            PlayerType.MONSTER => PlayerType.ULTIMATE,
            PlayerType.FA => PlayerType.ULTIMATE_FA,
            _ => null
        };
        return players.Exists(p => p != player && p.playerType == above && p.personId == player.personId && p.year == player.year);
    }
}
