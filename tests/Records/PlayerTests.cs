namespace Tests;

public class PlayerTests : SceneTest
{
    static Player Card(string members) => new(Json("{" + members + "}"));

    [Fact]
    public void What_an_answer_leaves_out_has_its_default()
    {
        var card = Card("\"playerId\": 7, \"teamCode\": null, \"age\": \"12\"");
        Assert.Equal((7, "", 12, 0, null), (card.playerId, card.teamCode, card.age, card.power, card.teamSkill));
        Assert.Equal((PlayerType.NORMAL, ThrowHand.THROW_HAND_S, BattingHand.BATTING_HAND_S, PitchingType.PITCHING_TYPE_S), (card.playerType, card.throwHand, card.battingHand, card.pitchingType));
        Assert.Equal((PlayerCategory.PLAYER_CATEGORY_PITCHER, PitcherPosition.PITCHER_POS_CP, "person/0/0_2.png"), (card.playerCategory, card.pitPos, card.imgPath));
        Assert.Equal("person/0/0_1.png", Card("\"playerCategory\": \"FIELDER\", \"imgPath\": \"\"").imgPath);
        var empty = new Player();
        Assert.Equal((PlayerCategory.PLAYER_CATEGORY_FIELDER, PitcherPosition.PITCHER_POS_SP, ThrowHand.THROW_HAND_R), (empty.playerCategory, empty.pitPos, empty.throwHand));
    }

    [Theory]
    [InlineData(-1, 5, 0xFFFFFFFF_00000005)]
    [InlineData(0, -1, 0x00000000_FFFFFFFF)]
    [InlineData(0x12000000, 0, 0x12000000_00000000)]
    public void The_halves_of_the_trait_levels_stay_apart(int high, int low, ulong flag)
    {
        var card = Card($"\"traitFlag1\": {high}, \"traitFlag2\": {low}");
        Assert.Equal(flag, card.traitFlag);
        Assert.Equal(Enumerable.Range(0, 16).Select(i => Convert.ToInt32(flag.ToString("X16")[i].ToString(), 16)), card.GetTraitLevel());
    }

    [Theory]
    [InlineData(145, 73)]                       // 72.5
    [InlineData(144, 72)]
    [InlineData(-5, -2)]                        // -2.5
    public void The_overall_is_the_weighted_sum_with_halves_up(int power, int overall)
    {
        var card = Card($"\"playerCategory\": \"FIELDER\", \"power\": {power}, \"stamina\": 500");
        Assert.Equal(0, card.GetOverall(StatType.STAT_TYPE_NORMAL));
        GameConstant.Init(Json("""{"powerWeight": 1, "staminaWeight": 1, "weightScale": 0.5}"""));
        Assert.Equal(overall, card.GetOverall(StatType.STAT_TYPE_NORMAL));
    }

    [Theory]
    [InlineData(49, 1)] [InlineData(50, 2)] [InlineData(89, 5)] [InlineData(90, 6)] [InlineData(100, 7)] [InlineData(131, 7)] [InlineData(-3, 1)]
    public void The_cost_follows_the_overall(int overall, int cost) => Assert.Equal(cost, Player.GetCost(overall));

    [Fact]
    public void Defence_has_grades_and_a_best_place()
    {
        var card = Card("\"playerCategory\": \"FIELDER\", \"dfC\": 50, \"dfSS\": 50");
        Assert.Equal(("C", 0), (card.GetPosStr(), card.GetIdxParserPosName()));
        Assert.Equal("B2", Card("\"playerCategory\": \"FIELDER\", \"dfB2\": 60, \"dfOF\": 60").GetPosStr());
        Assert.Null(card.GetDfGrade(0));
        GameConstant.Init(Json("""{"dfGradeXR": 95, "dfGradeR": 90, "dfGradeSSS": 85, "dfGradeSS": 80, "dfGradeS": 75, "dfGradeA": 70, "dfGradeB": 60, "dfGradeC": 50}"""));
        Assert.Equal("xr r sss ss s a b c d d", string.Join(' ', new[] { 95, 94, 85, 80, 79, 70, 60, 59, 49, 1 }.Select(card.GetDfGrade)));
        Assert.Equal("c", card.GetDfGrade(DefPos.DEF_POS_SS));
    }

    [Fact]
    public void Pitchers_have_roles_and_pitches()
    {
        var card = Card("\"pitPos\": \"RP\", \"throwHand\": \"L\", \"battingHand\": \"S\", \"pitchingType\": \"U\", \"ballStr\": \"FB|A,SL|B,CU\"");
        Assert.Equal(("RP", 7, "계투", "좌사교타"), (card.GetPosStr(), card.GetIdxParserPosName(), card.GetPosName(), card.GetHandStr()));
        Assert.Equal([new("FB", "A"), new("SL", "B")], card.GetBalls());
        card.pitPos = PitcherPosition.NONE;
        card.ballStr = "null";
        Assert.Equal(("", -1, 0), (card.GetPosStr(), card.GetIdxParserPosName(), card.GetBalls().Count));
    }

    [Fact]
    public void A_copy_keeps_its_own_traits_and_status()
    {
        var copy = Card("\"traitFlag1\": 3, \"lv\": 2");
        copy.playerStatusType = PlayerStatusType.LOCK;
        copy.SetData(Card("\"traitFlag1\": 9, \"lv\": 20, \"name\": \"Marquand\", \"teamSkill\": {\"title\": null}"));
        Assert.Equal((20, "Marquand", 3, 3ul << 32, PlayerStatusType.LOCK), (copy.lv, copy.name, copy.traitFlag1, copy.traitFlag, copy.playerStatusType));
        Assert.Equal(("", false), (copy.teamSkill!.title, copy.teamSkill.isEmpty));
        Assert.Contains(" / name : [Marquand]", copy.ToString());
    }

    [Fact]
    public void A_short_card_shows_what_the_server_worked_out()
    {
        var card = new SimplePlayer(Json("""{"nativeOverall": 80, "deckOverall": 85, "overall": 90, "topDefPos": "SS", "dfC": 70, "state": "SP", "feeling": "B3"}"""), false);
        Assert.Equal((90, 85, 80, 80), (card.GetOverall(StatType.STAT_TYPE_NORMAL), card.GetOverall(StatType.STAT_TYPE_DECK), card.GetOverall(StatType.STAT_TYPE_PURE), card.GetOverall(StatType.STAT_TYPE_NATIVE)));
        Assert.Equal((DefPos.DEF_POS_SS, 0, Player.PLAYER_STATE_SP, 1), (card.GetTopDefPos(), card.dfC, card.GetState(), card.GetFeeling()));
        card.SetData(Json("{}"), false);
        Assert.Equal((DefPos.DEF_POS_OF, "N", 4), (card.GetTopDefPos(), card.feeling, card.GetFeeling()));
    }

    [Fact]
    public void A_strategy_is_sent_as_one_text()
    {
        var strategy = new Strategy();
        strategy.SetData(Json("""{"bat": 5, "bunt": null, "run": 1, "pit": 3, "ball": 2, "check": 4, "cp": true, "qh": null}"""));
        Assert.Equal("5,3,1,3,2,4,1,0", strategy.GetString());
        var copy = strategy.Clone();
        copy.setValue("cp", 1);
        Assert.True(copy == strategy);
        copy.qh = true;
        Assert.True(copy != strategy);
        copy.setValue("run", 4);
        Assert.Equal((4, 1, 0), (copy.getValue("run"), strategy.getValue("run"), copy.getValue("cp")));
    }
}
