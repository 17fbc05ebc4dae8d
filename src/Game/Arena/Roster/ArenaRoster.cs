namespace Game;

/// <summary>The club's cards in a team for one arena. Without data all places are empty.</summary>
public sealed class ArenaRoster : TeamRoster
{
    static readonly string[] field = ["C", "SS", "B2", "B3", "B1", "LF", "CF", "RF", "DH"];

    public ArenaRoster(JsonNode? data, TeamRoster session)
    {
        static List<int> Ids(JsonNode? data, string member, int places) => data is null ? [.. new int[places]] : JsonUtils.GetList(data, member, id => id!.GetValue<int>());
        startings = JsonUtils.GetNode(data, "startings") is null ? [.. field.Select(pos => new PosPlayerId(PosPlayerId.ConvertRosterPositionFromStringPosition(pos), 0))]
            : JsonUtils.GetList(data, "startings", s => new PosPlayerId(s));
        if (startings.Count == 0) (startings, data) = ([.. field.Select(pos => new PosPlayerId(PosPlayerId.ConvertRosterPositionFromStringPosition(pos), 0))], null);
        (spIds, rpIds, cpIds) = (Ids(data, "spIds", 5), Ids(data, "rpIds", 4), Ids(data, "cpIds", 1));
        players = [.. session.players];
        foreach (var player in players) playerMap[player.playerId] = player;
        foreach (var (id, record) in session.realRecords) realRecords[id] = record;
        (teamId, rosterLimit, teamName, grade, highOverall) = (session.teamId, session.rosterLimit, session.teamName, session.grade, session.highOverall);
        (itemBufStats, collectionPlayerIds, corePlayerIds) = (session.itemBufStats, session.collectionPlayerIds, session.corePlayerIds);
        (oriStartings, oriBackupIds, oriSpIds, oriRpIds, oriCpIds) = (session.oriStartings, session.oriBackupIds, session.oriSpIds, session.oriRpIds, session.oriCpIds);
    }

    public bool HasEmptyPlace => startings.Exists(s => s.playerId == 0) || spIds.Concat(rpIds).Concat(cpIds).Contains(0);
    public bool HasEmptyFielder => startings.Exists(s => s.playerId == 0);
}
