namespace Game;

/// <summary>
/// A club's cards and its line-up: starters in batting order, backups, and the pitching staff. "First players" are starters and
/// staff. An empty place holds the id 0.
/// </summary>
public class Roster
{
    internal const string GoldRecord = "AD_GG", SilverRecord = "AD_SS";

    public List<PosPlayerId> startings = [];
    /// <summary>Backup fielders; then starting, relief and closing pitchers, the first in rotation order.</summary>
    public List<int> backupIds = [], spIds = [], rpIds = [], cpIds = [];
    public List<TeamPlayer> players = [];
    public readonly Dictionary<int, TeamPlayer> playerMap = [];

    public Roster() { }

    public Roster(JsonNode? node)
    {
        startings = JsonUtils.GetList(node?["startings"] ?? throw new FormatException("a roster without \"startings\""), s => new PosPlayerId(s));
        (backupIds, spIds, rpIds, cpIds) = (Ids(node, "backupIds"), Ids(node, "spIds"), Ids(node, "rpIds"), Ids(node, "cpIds"));
        players = JsonUtils.GetList(node, "players", p => new TeamPlayer(p));
        foreach (var player in players) playerMap[player.playerId] = player;
    }

    public TeamPlayer? GetPlayer(int playerId) => playerMap.GetValueOrDefault(playerId);
    /// <summary>The starter's position in the field; empty for everybody else.</summary>
    public string GetPlace(int playerId) => startings.Find(s => s.playerId == playerId)?.posStr ?? "";
    /// <summary>The starter's position, or the pitcher's place on the staff.</summary>
    public string GetRole(int playerId) => IsStartingPitcher(playerId) ? "SP" : IsReliefPitcher(playerId) ? "RP" : IsClosingPitcher(playerId) ? "CP" : GetPlace(playerId);
    public bool Contains(List<int> ids, int playerId) => ids.Contains(playerId);

    /// <summary>The cards of these ids; empty places are left out.</summary>
    public List<TeamPlayer> GetPlayers(IEnumerable<int> ids)
    {
        var found = new List<TeamPlayer>();
        foreach (int id in ids) if (id != Player.EMPTY_PLAYER_ID && playerMap.TryGetValue(id, out var player)) found.Add(player);
        return found;
    }

    public List<TeamPlayer> GetPlayers(PlayerCategory category, List<int> excludes) =>
        players.FindAll(p => p.playerCategory == category && !excludes.Contains(p.playerId));

    public List<int> GetStartingIds() => [.. startings.Select(s => s.playerId)];
    public List<TeamPlayer> GetStartingFielders() => GetPlayers(GetStartingIds());
    public List<TeamPlayer> GetBackupFielders() => GetPlayers(backupIds);
    /// <summary>The fielders without a place.</summary>
    public List<TeamPlayer> GetSecondFielders() => GetPlayers(PlayerCategory.PLAYER_CATEGORY_FIELDER, [.. GetStartingIds(), .. backupIds]);

    public TeamPlayer? GetStartingPitcher(int spNo) => spNo >= 0 && spNo < spIds.Count ? GetPlayer(spIds[spNo]) : null;
    public virtual TeamPlayer? GetStartingPitcher() => GetStartingPitcher(0);
    public List<TeamPlayer> GetStartingPitchers() => GetPlayers(spIds);
    public List<TeamPlayer> GetReliefPitchers() => GetPlayers(rpIds);
    public List<TeamPlayer> GetClosingPitchers() => GetPlayers(cpIds);
    public bool IsStartingPitcher(int playerId) => spIds.Contains(playerId);
    public bool IsReliefPitcher(int playerId) => rpIds.Contains(playerId);
    public bool IsClosingPitcher(int playerId) => cpIds.Contains(playerId);
    public List<TeamPlayer> GetFirstPitchers() => GetPlayers(StaffIds);
    /// <summary>The pitchers without a place.</summary>
    public List<TeamPlayer> GetSecondPitchers() => GetPlayers(PlayerCategory.PLAYER_CATEGORY_PITCHER, StaffIds);

    public List<TeamPlayer> GetFirstPlayers() => GetPlayers([.. GetStartingIds(), .. StaffIds]);

    public int GetCountAllStarRecordUpgraded() => GetFirstPlayers().Sum(p => p.GetRecordList().Count(t => t.IsAllStar() && t.IsUpgraded()));
    public int GetCountGoldRecord() => CountActive(GoldRecord);
    public int GetCountSilverRecord() => CountActive(SilverRecord);

    public override string ToString() => $"[Roster] : playerCount : {players.Count}";

    protected List<int> StaffIds => [.. spIds, .. rpIds, .. cpIds];

    protected static List<int> Ids(JsonNode? node, string key) => JsonUtils.GetInts(node, key);

    int CountActive(string traitCode) => GetFirstPlayers().Sum(p => p.traitActiveIdx != TraitUtils.GetTraitIndex(p.playerCategory, traitCode) ? 0
        : p.GetRecordList().Count(t => t.traitCode == traitCode));
}
