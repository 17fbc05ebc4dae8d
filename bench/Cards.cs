namespace Bench;

/// <summary>A full roster from the answer's text to the club's overall, and long lists in order.</summary>
[MemoryDiagnoser]
public class Cards
{
    string answer = "";
    TeamPlayer[] cards = [];

    [GlobalSetup]
    public void Start()
    {
        _ = new Stage(GameContent.Load());
        GameContent.SignIn();
        var roster = JsonNode.Parse(Templates.Current.Sample("DefaultRosterLayer")!)!;
        var first = roster["players"]!.AsArray();
        var all = Enumerable.Range(0, 120).Select(i =>
        {
            var card = first[i % first.Count]!.DeepClone();
            if (i >= first.Count) card["playerId"] = 2000 + i;
            card["skills"] = new JsonArray(new JsonObject { ["title"] = "Eagle eye" }, new JsonObject { ["title"] = "Quick hands" });
            card["potentialStats"] = new JsonArray(new JsonObject { ["no"] = 1, ["status"] = "ACTIVE", ["po"] = new JsonObject { ["m"] = 5, ["c"] = 2 } });
            return card;
        }).ToArray();
        roster["players"] = new JsonArray(all);
        answer = roster.ToJsonString();
        cards = [.. Enumerable.Range(0, 5000).Select(i => new TeamPlayer(all[i % 120]) { upgradeStat = i * 7919 % 50 })];
    }

    [Benchmark]
    public int ReadAndRate()
    {
        var roster = new TeamRoster(JsonNode.Parse(answer));
        return roster.players.Sum(p => p.GetOverall(StatType.STAT_TYPE_NORMAL));
    }

    [Benchmark]
    public TeamPlayer Sort() => cards.OrderByDescending(c => c.GetOverall(StatType.STAT_TYPE_NORMAL)).ToList()[0];
}
