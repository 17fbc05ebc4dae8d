namespace Tests;

public class TeamPlayerTests : SceneTest
{
    const string Weights = "\"powerWeight\": 1, \"contactWeight\": 1, \"speedWeight\": 1, \"battingEyeWeight\": 1, \"dfWeight\": 1, \"weightScale\": 0.2";

    static TeamPlayer Card(string members) => new(Json("{" + members + "}"));
    static TeamPlayer Fielder(string members) => Card("\"playerCategory\": \"FIELDER\", \"power\": 60, \"contact\": 60, \"speed\": 50, \"battingEye\": 50, \"df\": 50, " + members);

    public TeamPlayerTests() =>
        GameConstant.Init(Json($"{{{Weights}, \"feelingG1Overall\": 1, \"feelingB2Overall\": -3, \"feelingB3Overall\": -6, \"tired\": 40, \"tiredCritical\": 70, \"injuryOverall\": 0.1, \"constDf\": 2}}"));

    [Theory]
    [InlineData(StatType.STAT_TYPE_NORMAL, 58, 66)]
    [InlineData(StatType.STAT_TYPE_DECK, 57, 65)]
    [InlineData(StatType.STAT_TYPE_STANDARD, 54, 60)]
    [InlineData(StatType.STAT_TYPE_NATIVE, 55, 63)]
    [InlineData(StatType.STAT_TYPE_ARENA, 55, 63)]
    [InlineData((StatType)9, 57, 62)]
    public void Each_rating_counts_the_layers_of_its_type(StatType type, int overall, int power)
    {
        var card = Fielder("\"trPower\": 2, \"upgradeStat\": 1, \"deckBufStat\": 2, \"feeling\": \"G1\"");
        Assert.Equal((overall, power), (card.GetOverall(type), card.GetPower(type)));
        Assert.Equal(power - 60, card.GetPowerUp(type));
    }

    [Fact]
    public void Equipment_and_buffs_count_where_they_should()
    {
        var card = Fielder("\"seasonBufStat\": 4, \"classicSkillBufStat\": 8, \"potentialStats\": [{\"no\": 2, \"status\": \"ACTIVE\", \"po\": {\"c\": 3, \"m\": 9}}]");
        card.itemBufStats = new() { power = 10 };
        card.allStarStats = new() { power = 1 };
        Assert.Equal((86, 64, 68, 76), (card.GetPower(StatType.STAT_TYPE_NORMAL), card.GetPower(StatType.STAT_TYPE_PURE), card.GetPower(StatType.STAT_TYPE_ARENA), card.GetPower(StatType.STAT_TYPE_DECK)));
        // 274 and 284 points by .2, and the buffs unweighted; the pure overall has them, its ratings don't
        Assert.Equal((69, 67, 59), (card.GetOverall(StatType.STAT_TYPE_NORMAL), card.GetOverall(StatType.STAT_TYPE_PURE), card.GetOverall(StatType.STAT_TYPE_ARENA)));
    }

    [Theory]
    [InlineData(322, 64)]
    [InlineData(323, 65)]
    public void The_weighted_sum_is_rounded_in_single_precision(int sum, int overall) =>
        Assert.Equal(overall, Card($"\"playerCategory\": \"FIELDER\", \"df\": {sum}").GetOverall(StatType.STAT_TYPE_NATIVE));

    [Theory]
    [InlineData("\"injuryState\": 1, \"tiredness\": 99", -5, Player.PLAYER_STATE_INJURY)]      // a tenth of 54, rounded
    [InlineData("\"tiredness\": 39", 0, Player.PLAYER_STATE_NORMAL)]
    [InlineData("\"tiredness\": 40", -3, Player.PLAYER_STATE_TIRED)]
    [InlineData("\"tiredness\": 70", -6, Player.PLAYER_STATE_TIRED)]
    [InlineData("\"spState\": 1, \"tiredness\": 40", -3, Player.PLAYER_STATE_SP)]
    public void The_condition_takes_points_and_shows(string members, int points, int state)
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.TOURNAMENT;
        var card = Fielder(members);
        Assert.Equal((54 + points, 60 + points, state), (card.GetOverall(StatType.STAT_TYPE_NORMAL), card.GetPower(StatType.STAT_TYPE_NORMAL), card.GetState()));
        Assert.Equal(54, card.GetOverall(StatType.STAT_TYPE_DECK));
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.LADDER;
        if (state == Player.PLAYER_STATE_SP) Assert.Equal(Player.PLAYER_STATE_TIRED, card.GetState());
    }

    [Fact]
    public void Defence_grows_only_where_the_card_can_play()
    {
        var card = Fielder("\"dfC\": 30, \"dfB1\": 5, \"trDf\": 3, \"upgradeStat\": -6");
        card.itemBufStats = new() { df = 1 };
        int[] All(StatType type) => [card.GetDfStat(DefPos.DEF_POS_C, type), card.GetDfStat(DefPos.DEF_POS_B1, type), card.GetDfStat(DefPos.DEF_POS_SS, type)];
        Assert.Equal([26, 1, 0], All(StatType.STAT_TYPE_NORMAL));
        Assert.Equal([24, 1, 0], All(StatType.STAT_TYPE_DECK));
        Assert.Equal([30, 5, 0], All(StatType.STAT_TYPE_STANDARD));
    }

    [Theory]
    [InlineData("", 0, 0)]
    [InlineData("\"skills\": []", 1, 0)]
    [InlineData("\"skills\": [{}, {}, {}]", 4, 3)]
    [InlineData("\"skills\": [{}, {}, {}, {}]", 4, 4)]
    public void A_free_place_follows_up_to_three_skills(string members, int count, int filled)
    {
        var card = Card(members);
        Assert.Equal((count, filled), (card.skills.Count, card.skills.Count(s => !s.isEmpty)));
    }

    [Fact]
    public void A_new_answer_leaves_the_copies_of_a_card_alone()
    {
        var card = Card("\"skills\": [{\"title\": \"Eagle eye\"}], \"potentialStats\": [{\"no\": 1, \"status\": \"OPEN\"}, {\"no\": 2, \"status\": \"ACTIVE\"}], \"traitUpgradeFlag1\": 1, \"traitUpgradeFlag2\": -1");
        var (clone, copy) = (card.Clone(), new TeamPlayer());
        copy.SetData(card);
        Assert.Equal((2, 0x1_FFFFFFFFul), (card.potentialActiveSlotNo, card.traitUpgradeFlag));
        Assert.Equal((1, 0ul, 1), (copy.potentialActiveSlotNo, copy.traitUpgradeFlag, copy.traitUpgradeFlag1));
        card.SetData(Json("{\"skills\": []}"), false);
        Assert.Equal(("Eagle eye", "Eagle eye", true), (clone.GetSkill1()!.title, copy.GetSkill1()!.title, card.GetSkill1()!.isEmpty));
        Assert.Equal((2, 2, 1, 1), (clone._potentialStats.Count, copy._potentialStats.Count, card._potentialStats.Count, card.potentialActiveSlotNo));
        Assert.Null(card.GetSkill2());
    }

    [Fact]
    public void Potential_counts_only_from_the_slot_in_use()
    {
        var card = Card("\"potentialStats\": [{\"no\": 1, \"status\": \"ACTIVE\", \"lock\": true, \"po\": {\"c\": 4}}, {\"no\": 2, \"status\": \"OPEN\", \"po\": {\"c\": 7}}, {\"no\": 3, \"po\": null}]");
        Assert.Equal((4, 0, 1, true, false), (card.GetActivePotential(-1).power.curr, card.GetActivePotential(2).power.curr, card.GetActivePotential(2).no, card.GetPotentialIsLock(1), card.GetPotentialIsLock(2)));
        Assert.Equal(PotentialStats.POTENTIAL_NOT_OPEN, card._potentialStats[2].status);
        card.ChangeActivePotential(2);
        Assert.Equal(["OPEN", "ACTIVE", "OPEN"], card._potentialStats.Select(p => p.status));
        Assert.Equal(7, card.GetActivePotential(2).power.curr);
    }

    [Fact]
    public void Training_instructor_and_upgrades_have_their_rules()
    {
        Assert.Equal(0, Card("\"insContact\": 3").insContact);
        Assert.Equal(3, Card("\"insContact\": 3, \"insPower\": 0").insContact);
        var ultimate = Card("\"playerCategory\": \"FIELDER\", \"playerType\": \"U\", \"lv\": 10, \"trPower\": 7, \"trDf\": 5, \"trStamina\": 90");
        Assert.Equal((6, true, true), (ultimate.GetRemainBonusStat(), ultimate.IsLvUp(), ultimate.IsTrained()));
        Assert.False(Card("\"lv\": 1").IsLvUp());
        Assert.False(Card("\"playerType\": \"J\", \"seasonBufStat\": 5").IsUpgradeEnabled());
        Assert.Equal([InstructInfo.STATE.INSTRUCTED, InstructInfo.STATE.SPECIAL_RESET, InstructInfo.STATE.NO_TRY],
            new[] { "\"instructed\": true, \"totalInstructStat\": 1", "\"totalInstructStat\": 1", "" }.Select(m => Card(m).instructState));
        Assert.Equal("", Card("\"feeling\": \"null\"").feeling);
    }

    [Fact]
    public void The_equipment_is_read_only_when_asked_for()
    {
        var data = Json("""{"bufStats": {"power": 3}, "itemBufStats": {"power": 9}}""");
        var card = new TeamPlayer(data);
        Assert.Equal(0, card.itemBufStats.power);
        card.SetData(data, true);
        Assert.Equal(3, card.itemBufStats.power);
    }

    [Theory]
    [InlineData(4, PlayerStatusType.LEVELSHORTAGE | PlayerStatusType.LOCK)]
    [InlineData(5, PlayerStatusType.LOCK)]
    public void A_monster_card_advances_from_level_25(int bonus, PlayerStatusType status)
    {
        var card = Card($"\"playerType\": \"M\", \"maxLv\": 20, \"bonusMaxLv\": {bonus}, \"lock\": true");
        card.CheckPlayerStatus(new(null), new());
        Assert.Equal(status, card.playerStatusType);
    }

    [Fact]
    public void Records_give_their_points_when_they_are_switched_on()
    {
        PutTable("TRAIT", """[{"traitCode": "TH_HR", "lv": 2, "upgradeLv": 0, "type": "TH", "stat": {"power": 3}}, {"traitCode": "AS", "lv": 5, "upgradeLv": 1, "type": "AS", "stat": {"df": 1}}]""");
        // home runs at level 2 in the second place, all-star at 5 with one upgrade in the seventh
        var card = Card("\"playerCategory\": \"FIELDER\", \"traitFlag1\": 33554512, \"traitUpgradeFlag1\": 16, \"traitActiveFlag\": 16384");
        Assert.Equal(["TH_HR", "AS"], card.GetRecordList().Select(t => t.traitCode));
        Assert.Equal((3, 0, true, false, false), (card.traitPower, card.traitDf, card.IsTraitActive(1), card.IsTraitActive(6), card.IsTraitActive(-1)));
    }
}
