namespace Game;

/// <summary>One side of a game: who played, in which order, and what each has done.</summary>
public sealed class GameResultTeamSet
{
    const int Fielders = 9;

    public readonly Dictionary<int, SimplePlayer> players = [];
    public readonly Dictionary<int, PlayerSeasonRecord> seasonRecords = [];
    public readonly Dictionary<int, PlayerGameRecord> gameRecords = [];
    public readonly List<int> fielderIds, pitcherIds;
    public readonly List<PosPlayerId> startings;
    public readonly int cpId, point, pointDelta;
    public readonly string fgColor, bgColor;

    /// <summary>The members begin with the name of the side.</summary>
    public GameResultTeamSet(JsonNode? data, string side, bool isLadder)
    {
        foreach (var player in JsonUtils.GetList(data, side + "Players", p => new SimplePlayer(p, false)))
        {
            SetPlayerName(player);
            players[player.playerId] = player;
        }
        if (players.Count == 0) LegacyLog.LogWarning("parseData : data.IsNullOrZero()");
        foreach (var record in JsonUtils.GetList(data, side + "SeasonRecords", r => new PlayerSeasonRecord(r))) seasonRecords[record.playerId] = record;
        foreach (var record in JsonUtils.GetList(data, side + "GameRecords", r => new PlayerGameRecord(r))) gameRecords[record.playerId] = record;
        fielderIds = JsonUtils.GetInts(data, side + "FielderIds");
        pitcherIds = JsonUtils.GetInts(data, side + "PitcherIds");
        startings = JsonUtils.GetList(data, side + "Startings", s => new PosPlayerId(s));
        cpId = JsonUtils.GetInt(data, side + "CpId");
        fgColor = getColor(data, side + "FgColor", GameResultHeader.DEFAULT_FG_COLOR);
        bgColor = getColor(data, side + "BgColor", GameResultHeader.DEFAULT_BG_COLOR);
        if (isLadder) (point, pointDelta) = (JsonUtils.GetInt(data, side + "Point"), JsonUtils.GetInt(data, side + "PointDelta"));
    }

    public bool IsComplete => startings.Count >= Fielders && fielderIds.Count >= Fielders && pitcherIds.Count > 0
        && fielderIds.Concat(pitcherIds).Concat(startings.Select(s => s.playerId)).All(id => players.ContainsKey(id) && gameRecords.ContainsKey(id) && seasonRecords.ContainsKey(id));

    /// <summary>The last name; where players of the side share it, with as much of the first name as tells them apart.</summary>
    public string ShortNameOf(Player player)
    {
        var last = PlayerUtils.getLastName(player.name);
        if (last == player.name) return last;
        var namesakes = players.Values.Where(p => p.playerId != player.playerId && p.name != player.name && PlayerUtils.getLastName(p.name) == last).Select(p => p.name).ToList();
        if (namesakes.Count == 0) return last;
        var (first, gap) = (player.name[..^(last.Length + 1)], player.name[^(last.Length + 1)]);
        int letters = 1;
        while (letters < first.Length && namesakes.Exists(n => n.StartsWith(first[..letters], StringComparison.Ordinal))) letters++;
        if (letters == first.Length) return player.name;
        return first[..letters] + (gap is '・' or '·' ? $"{gap}" : ". ") + last;              // Japanese and Chinese names have a dot there
    }

    static string getColor(JsonNode? data, string key, string @default) => JsonUtils.GetString(data, key) is { Length: > 0 } text and not "null" ? text : @default;

    static void SetPlayerName(SimplePlayer player)
    {
        if (MetaInfoManager.Instance.GetMetaInfoPlayer() is not { } names) return;
        if (names.dictMetaPlayer.TryGetValue(player.playerId, out var known)) player.name = known.name;
        else LegacyLog.LogError($"{player.playerId} not meta!!!!!!!", 15, new(1, 0, 0));
    }
}
