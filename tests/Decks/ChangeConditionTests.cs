namespace Tests;

public class ChangeConditionTests : SceneTest
{
    readonly TeamRoster roster = new();

    // Fielders have ids to 99, pitchers from 101. Ids 1 to 9 and 101 to 110 play; those in the list are monsters.
    DeckChangeCondition Rule(string compOperator, int cnt, bool checkBoth, params int[] monsters)
    {
        for (int i = 1; i <= 9; i++) roster.startings.Add(new((RosterPosition)(i - 1), i));
        roster.rpIds.AddRange(Enumerable.Range(101, 10));
        foreach (int id in Enumerable.Range(1, 12).Concat(Enumerable.Range(101, 12)))
            roster.playerMap[id] = new()
            {
                playerId = id, playerType = monsters.Contains(id) ? PlayerType.MONSTER : PlayerType.NORMAL,
                playerCategory = id > 100 ? PlayerCategory.PLAYER_CATEGORY_PITCHER : PlayerCategory.PLAYER_CATEGORY_FIELDER
            };
        var rule = new DeckChangeCondition();
        rule.SetInfo(new JsonObject { ["playerCondition"] = new JsonObject { ["playerType"] = "M" }, ["cnt"] = cnt, ["compOperator"] = compOperator, ["checkBoth"] = checkBoth });
        return rule;
    }

    [Theory]
    [InlineData("LE", 2, false, 1, 2, true, 1, 2, 3)]           // two who play
    [InlineData("LE", 2, false, 11, 12, false, 1)]              // two who don't
    [InlineData("LE", 2, false, 1, 11, true, 1, 2, 3)]          // from three to two
    [InlineData("LE", 2, false, 4, 11, false, 1, 2, 3, 11)]     // from three to four
    [InlineData("LE", 2, false, 4, 11, true, 1, 101, 102, 11)]  // fielders and pitchers each
    [InlineData("LE", 2, true, 4, 11, false, 1, 101, 11)]       // or together
    [InlineData("GE", 5, true, 5, 11, true, 1, 2, 3, 4, 11)]
    [InlineData("GE", 5, true, 5, 12, false, 1, 2, 3, 4, 11)]
    [InlineData("EQ", 1, true, 1, 11, false, 1)]
    [InlineData("", 1, true, 1, 11, false, 1)]
    public void A_rule_lets_players_change_or_not(string compOperator, int cnt, bool checkBoth, int one, int other, bool isAllowed, params int[] monsters)
    {
        var rule = Rule(compOperator, cnt, checkBoth, monsters);
        Assert.Equal(isAllowed, rule.CheckChangePlayer(one, other, roster.GetFirstPlayerIds(), roster));
        Assert.Equal(isAllowed, rule.CheckChangePlayer(other, one, roster.GetFirstPlayerIds(), roster));
    }

    [Theory]
    [InlineData("GE", true, 11, 19, false)]                     // a twentieth
    [InlineData("GE", false, 11, 9, false)]                     // a tenth fielder
    [InlineData("GE", true, 1, 3, true)]                        // counts towards the minimum
    [InlineData("GE", true, 4, 3, false)]
    [InlineData("LE", true, 4, 3, true)]
    public void Line_ups_grow_towards_a_rule(string compOperator, bool checkBoth, int id, int present, bool isAllowed)
    {
        var rule = Rule(compOperator, 2, checkBoth, 1);
        var ids = Enumerable.Range(5, 5).Concat([1, 2, 3, 4]).Concat(Enumerable.Range(101, 10)).Take(present).ToList();
        Assert.Equal(isAllowed, rule.CheckAddPlayer(id, ids, roster));
    }

    [Fact]
    public void A_rule_tells_itself_and_counts_franchise_players_in_every_season()
    {
        var rule = new DeckChangeCondition();
        rule.SetInfo(JsonNode.Parse("""{"playerCondition": {"year": 2015, "playerType": "M", "teamCode": null}, "cnt": 3, "compOperator": "GE"}"""));
        Assert.Equal("2015 Monster: 3 players or more", rule.GetConditionString());
        var season = new ChangeCondition { _year = 2015, _league = "AL", _division = "EAST" };
        Assert.True(season.CheckCondition(new() { year = 2012, teamCode = "BAL", playerType = PlayerType.FRANCHISE }));
        Assert.False(season.CheckCondition(new() { year = 2012, teamCode = "BAL" }));
        Assert.False(season.CheckCondition(new() { year = 2015, teamCode = "NYM" }));
    }
}
