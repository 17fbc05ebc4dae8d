namespace Tests;

public class RecordTests
{
    static JsonNode Json(string text) => JsonNode.Parse(text)!;

    [Theory]
    [InlineData(0, 0)] [InlineData(1, .1f)] [InlineData(3, 1)] [InlineData(20, 6.2f)] [InlineData(21, 7)]
    public void Outs_are_shown_as_innings(int outs, float innings) =>
        Assert.Equal(innings, new PlayerRecord(new JsonObject { ["pitIp"] = outs }).floatValues["pitIp"]);

    [Fact]
    public void A_season_is_kept_by_the_names_of_its_records()
    {
        var record = new PlayerRecord(Json("""{"playerId": 4, "batSo": 4, "batBb": 6, "batAvg": 0.312, "batHit": null, "pitEra": 3}"""));
        Assert.Equal((4, 1.5f, .312f, 0, 3f), (record.playerId, record.floatValues["batBbPerK"], record.floatValues["batAvg"], record.intValues["batHit"], record.floatValues["pitEra"]));
        Assert.Equal(0, new PlayerRecord(Json("""{"batBb": 12}""")).floatValues["batBbPerK"]);
        foreach (var name in PlayerRecord.g_fielderRecordNames.Concat(PlayerRecord.g_pitcherRecordNames))
            Assert.True(record.isFloatValue(name) ? record.floatValues.ContainsKey(name) : record.intValues.ContainsKey(name), name);
    }

    [Fact]
    public void Points_add_up_without_changing_their_parts()
    {
        Stats a = new(1, 2, 3, 4, 5, 6, 7, 8, 9, 10), b = new(Json("""{"contact": 10, "stamina": "1"}"""));
        Assert.Equal(new Stats(11, 2, 3, 4, 5, 6, 7, 8, 9, 11), a + b);
        a.add(-3);
        Assert.Equal((-2, 7, 1), (a.contact, a.stamina, b.stamina));
        Assert.Equal("[Stats] : contact : 10 / power : 0 / ", b.ToString()[..37]);
    }

    [Fact]
    public void Tactics_of_both_sides_are_found_by_number()
    {
        var info = new TacticInfo(Json("""
            {"endTime": 1735000000000, "homePlayers": [{"playerId": 5}], "awayPlayers": null, "homeTactics": [{"first": 2, "second": {"title": "Bunt"}}, {"first": 3}]}
            """));
        Assert.Equal((1735000000000, "Bunt", "null", 5, null), (info.endTime, info.homeTactics[2].title, info.homeTactics[3].title, info.findPlayer(true, 5)?.playerId, info.findPlayer(false, 5)));
    }
}
