namespace Tests;

public class RosterTests : SceneTest
{
    // Ids say what a card is: 1 to 9 start, 11 to 15 are starting pitchers, 21 relieves, 31 closes, 41 sits on the bench as a backup, 51 on have no place.
    static readonly string[] positions = ["C", "B1", "B2", "B3", "SS", "LF", "CF", "RF", "DH"];
    readonly TeamRoster roster;

    public RosterTests()
    {
        GameConstant.Init(JsonNode.Parse("""
            {"powerWeight": 1, "staminaWeight": 1, "weightScale": 1, "maxRosterJokerPlayerF": 2, "maxRosterJokerPlayerP": 2, "maxRosterMonsterPlayer": 1,
             "maxRosterFaPlayerF": 1, "maxRosterFaPlayerP": 1, "maxUpgradeCnt": 1, "bonusMaxLvN": 1, "injuryOverall": 0.2}
            """));
        roster = new(Answer());
        GameContext.Instance.SetRoster(roster, false);
    }

    static JsonNode Answer() => new JsonObject
    {
        ["teamId"] = 9, ["nextSpNo"] = 2, ["teamName"] = "Lanterns", ["highOverall"] = 1000, ["itemBufStats"] = new JsonObject { ["power"] = 1 },
        ["startings"] = new JsonArray([.. positions.Select((p, i) => (JsonNode)new JsonObject { ["pos"] = p, ["playerId"] = i + 1 })]),
        ["backupIds"] = new JsonArray(41), ["spIds"] = new JsonArray(11, 12, 13, 14, 15), ["rpIds"] = new JsonArray(21), ["cpIds"] = new JsonArray(31),
        ["corePlayerIds"] = new JsonArray(5, 11), ["deckTeamCode"] = null,
        ["players"] = new JsonArray([
            .. positions.Select((p, i) => Fielder(i + 1, p is "LF" or "CF" or "RF" ? "OF" : p)), Fielder(41, "C"), Fielder(51, "SS"), Fielder(52, "OF"),
            .. new[] { 11, 12, 13, 14, 15, 61 }.Select(id => Pitcher(id, "SP")), Pitcher(21, "RP"), Pitcher(62, "CP"), Pitcher(31, "CP")]),
    };

    static JsonNode Fielder(int id, string pos) => new JsonObject
    {
        ["playerId"] = id, ["personId"] = id, ["name"] = $"{id}", ["playerCategory"] = "FIELDER", ["df" + pos] = 50, ["power"] = 60, ["preferBO"] = "UP"
    };

    static JsonNode Pitcher(int id, string role) => new JsonObject { ["playerId"] = id, ["personId"] = id, ["name"] = $"{id}", ["pitPos"] = role, ["stamina"] = 70 };

    static int[] Ids(IEnumerable<TeamPlayer> players) => [.. players.Select(p => p.playerId)];

    [Fact]
    public void A_roster_knows_who_holds_a_place()
    {
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8, 9, 11, 12, 13, 14, 15, 21, 31], Ids(roster.GetFirstPlayers()));
        Assert.Equal([51, 52], Ids(roster.GetSecondFielders()));
        Assert.Equal([61, 62], Ids(roster.GetSecondPitchers()));
        Assert.Equal((13, 11, null, null), (roster.GetStartingPitcher()?.playerId, roster.GetStartingPitcher(0)?.playerId, roster.GetStartingPitcher(5), roster.GetStartingPitcher(-1)));
        Assert.Equal((5, 11, true, false), (roster.GetCoreFielder()?.playerId, roster.GetCorePitcher()?.playerId, roster.IsCoreFielder(5), roster.IsCorePitcher(5)));
        Assert.Equal((false, false, "Lanterns"), (roster.ExistEmptyFirstPlayer(), roster.deck.exist(), roster.teamName));
        Assert.Equal(9 * 61 + 7 * 70, roster.GetOverall());
        Assert.Equal(0, roster.GetOverall(PlayerCategory.NONE, StatType.STAT_TYPE_NORMAL));
        Assert.Same(roster.itemBufStats, roster.GetPlayer(62)!.itemBufStats);
        Assert.Equal(PitcherPosition.PITCHER_POS_RP, roster.GetPlayer(31)!.GetPitcherPosition());
    }

    [Fact]
    public void A_team_for_the_arena_leaves_what_the_clubs_own_deck_gives()
    {
        roster.GetPlayer(1)!.deckBufStat = 9;
        int overall = roster.GetOverall();
        var team = new ArenaRoster(Answer(), roster);
        team.UpdatePlayer(team.GetPlayer(2)!.Clone());
        Assert.Equal(overall, roster.GetOverall());
        Assert.True(team.GetOverall() <= overall - 9);
    }

    [Fact]
    public void Empty_places_and_missing_lists_give_no_cards()
    {
        var data = JsonNode.Parse("""{"startings": [{"pos": "C", "playerId": 0}, {"pos": "lf", "playerId": 8}], "backupIds": null, "spIds": {}, "players": [{"playerId": 8, "name": "old"}, {"playerId": 8, "name": "new"}]}""");
        var empty = new TeamRoster(data);
        Assert.Equal([0, 8], empty.GetStartingIds());
        Assert.Equal(("new", 2, true, "null"), (empty.GetStartingFielders().Single().name, empty.players.Count, empty.ExistEmptyFirstFielder(), empty.teamName));
        Assert.Equal(RosterPosition.ROSTER_POS_NULL, empty.startings[1].pos);
        Assert.Throws<FormatException>(() => new TeamRoster(new JsonObject()));
    }

    [Theory]
    [InlineData(2500, "UR")] [InlineData(2499, "XRPLUS")] [InlineData(1500, "S")] [InlineData(1100, "D")] [InlineData(1099, "E")]
    public void The_overall_has_a_grade(int overall, string grade) => Assert.Equal(grade, TeamRoster.GetOverallGrade(overall));

    [Theory]
    [InlineData("UP", 2, true)] [InlineData("UP", 3, false)] [InlineData("CU", 5, true)] [InlineData("CU", 6, false)] [InlineData("DN", 6, true)] [InlineData("BL", 4, false)]
    public void Batters_prefer_a_part_of_the_order(string preferred, int place, bool suits) => Assert.Equal(suits, roster.IsPreferBO(preferred, place));

    // ---- changing fielders

    [Fact]
    public void A_starter_is_replaced_by_who_can_play_there()
    {
        Assert.Equal([52], Ids(roster.GetSubstituteFielders(6)));
        Assert.Equal([51, 52], Ids(roster.GetSubstituteFielders(9)));                   // anybody can be the designated hitter
        Assert.Empty(roster.GetSubstituteFielders(51));
        Assert.False(roster.SubstituteFielder(1, 51));
        Assert.False(roster.IsModified());
        Assert.True(roster.SubstituteFielder(6, 52));
        Assert.Equal((RosterPosition.ROSTER_POS_LF, 52), (roster.startings[5].pos, roster.startings[5].playerId));
        Assert.Equal((false, true, false), (roster.GetPlayer(6)!.isFirstPlayer, roster.GetPlayer(52)!.isFirstPlayer, roster.GetPlayer(52)!.isGoodBO));
        Assert.True(roster.IsModified());
    }

    [Fact]
    public void A_person_holds_one_place_only()
    {
        (roster.GetPlayer(51)!.personId, roster.GetPlayer(52)!.personId) = (5, 41);     // the second card of a starter, and of a backup
        Assert.True(roster.IsSubstitutableFielder(5, 51, true));
        Assert.False(roster.SubstituteFielder(9, 51));
        Assert.False(roster.SubstituteFielder(6, 52));
        Assert.True(roster.IsSubstitutableFielder(6, 52, false));
        Assert.True(roster.SubstituteFielder(5, 51));
    }

    // Who joins the team wears its equipment, too. Whom he would replace is injured, and will be back.
    [Theory]
    [InlineData("SS", 61, true)] [InlineData("SS", 60, false)] [InlineData("RP", 71, true)] [InlineData("RP", 70, false)]
    public void A_new_card_makes_the_team_stronger_or_not(string role, int rating, bool isStronger)
    {
        var card = role == "RP" ? Pitcher(71, role) : Fielder(71, role);
        card[role == "RP" ? "stamina" : "power"] = rating;
        foreach (int id in new[] { 5, 21 }) roster.GetPlayer(id)!.injuryState = 1;
        int now = roster.GetOverall();
        Assert.Equal(isStronger ? TeamRoster.CardUse.TEAM : TeamRoster.CardUse.FILLS_IN, roster.GetUseOf(new(card)));
        Assert.Equal((now, null, false), (roster.GetOverall(), roster.GetPlayer(71), roster.IsFirstPlayer(71)));
    }

    [Fact]
    public void Of_two_new_cards_of_a_person_the_better_one_is_for_the_team()
    {
        var (good, better) = (Fielder(71, "SS"), Fielder(72, "SS"));
        (good["power"], better["power"], good["personId"], better["personId"]) = (75, 80, 71, 71);
        TeamPlayer[] both = [new(good), new(better)];
        Assert.Equal([TeamRoster.CardUse.SECOND_CARD, TeamRoster.CardUse.TEAM], both.Select(c => roster.GetUseOf(c, both)));
    }

    // He can only play where better ones do. The shortstop could move over to second base, but nobody else can catch.
    [Theory]
    [InlineData(3, TeamRoster.CardUse.TEAM)] [InlineData(1, TeamRoster.CardUse.NONE)]
    public void A_new_card_is_for_the_team_if_another_one_makes_room(int weakest, TeamRoster.CardUse use)
    {
        foreach (var player in roster.GetStartingFielders()) player.power = player.playerId == weakest ? 50 : 90;
        roster.GetPlayer(5)!.dfB2 = 50;
        var card = Fielder(71, "SS");
        card["power"] = 70;
        Assert.Equal(use, roster.GetUseOf(new(card)));
        Assert.Equal((5, "SS"), (roster.startings[4].playerId, roster.startings[4].posStr));
    }

    // Monsters are limited in decks only.
    [Theory]
    [InlineData("M", TeamRoster.CardUse.TEAM)] [InlineData("F", TeamRoster.CardUse.PERHAPS)]
    public void A_new_card_joins_as_many_of_its_kind_as_the_league_allows(string kind, TeamRoster.CardUse use)
    {
        foreach (int id in new[] { 1, 2 }) roster.GetPlayer(id)!.playerType = KivUtils.GetPlayerType(kind);
        var card = Fielder(71, "SS");
        (card["power"], card["playerType"]) = (80, kind);
        Assert.Equal(use, roster.GetUseOf(new(card)));
    }

    // The better one of two second basemen is the only one who also plays at third.
    [Fact]
    public void An_arenas_team_finds_a_place_for_everybody_who_is_needed()
    {
        roster.players.RemoveAll(p => p.playerId is 4 or 51 or 52 or 41);
        (roster.GetPlayer(3)!.dfB3, roster.GetPlayer(3)!.power) = (40, 90);
        roster.players.Add(new(Fielder(71, "B2")) { dfSS = 40 });
        var team = new ArenaRoster(null, roster);
        Assert.True(team.Fill([]));
        Assert.Equal((71, 3), (team.startings.Find(s => s.posStr == "B2")!.playerId, team.startings.Find(s => s.posStr == "B3")!.playerId));
    }

    [Fact]
    public void Who_has_left_the_club_leaves_his_place_in_an_arenas_team_to_somebody_else()
    {
        var team = new ArenaRoster(null, roster);
        team.Fill([]);
        var (left, others) = (team.startings.Find(s => s.posStr == "SS")!.playerId, team.GetStartingIds());
        roster.RemovePlayer(left);
        var renewed = team.Renewed(roster, [], out bool isChanged);
        Assert.Equal((true, false), (isChanged, renewed.IsFirstPlayer(left) || renewed.HasEmptyFielder));
        Assert.Equal(others.Count - 1, others.Intersect(renewed.GetStartingIds()).Count());
    }

    // He could play there, and somebody else at third.
    [Fact]
    public void Who_has_a_place_in_an_arenas_team_keeps_it_when_another_one_falls_empty()
    {
        var team = new ArenaRoster(null, roster);
        team.Fill([]);
        int third = team.startings.Find(s => s.posStr == "B3")!.playerId;
        roster.GetPlayer(third)!.dfSS = 40;
        roster.players.RemoveAll(p => p.playerId != third && p.dfSS > 0);
        roster.players.Add(new(Fielder(71, "B3")));
        var renewed = team.Renewed(roster, [], out _);
        Assert.Equal((0, third), (renewed.startings.Find(s => s.posStr == "SS")!.playerId, renewed.startings.Find(s => s.posStr == "B3")!.playerId));
    }

    // The better one of two shortstops also plays at second, where nobody needs him.
    [Fact]
    public void An_arenas_team_leaves_nobody_out_who_is_better()
    {
        (roster.GetPlayer(51)!.dfB2, roster.GetPlayer(51)!.power) = (40, 90);
        var team = new ArenaRoster(null, roster);
        team.Fill([]);
        Assert.Contains(team.startings, s => s.playerId == 51);
    }

    // Those who are free can only bat: one of the outfielders plays first base for them, another one leaves their place to them.
    [Fact]
    public void In_an_arenas_team_several_move_over_for_who_is_better()
    {
        foreach (var (id, power) in new[] { (1, 75), (2, 50), (6, 80), (9, 70), (52, 40) }) roster.GetPlayer(id)!.power = power;
        (roster.GetPlayer(6)!.dfB1, roster.GetPlayer(9)!.dfOF, roster.GetPlayer(9)!.dfC) = (40, 40, 40);
        var team = new ArenaRoster(null, roster);
        team.Fill([]);
        Assert.Equal((6, true), (team.startings.Find(s => s.posStr == "B1")!.playerId, team.IsFirstPlayer(9)));
    }

    // Three can play everywhere inside, each best at another place. The stronger one of two catchers defends worse.
    [Fact]
    public void Those_in_an_arenas_team_play_where_they_defend_best()
    {
        void Defends(int id, int second, int third, int shortstop) => (roster.GetPlayer(id)!.dfB2, roster.GetPlayer(id)!.dfB3, roster.GetPlayer(id)!.dfSS) = (second, third, shortstop);
        Defends(3, 40, 90, 40);
        Defends(4, 40, 40, 90);
        Defends(5, 90, 40, 40);
        (roster.GetPlayer(9)!.dfC, roster.GetPlayer(9)!.power) = (40, 95);
        roster.players.RemoveAll(p => p.playerId is 41 or 51 or 52);
        var team = new ArenaRoster(null, roster);
        team.Fill([]);
        Assert.Equal([1, 5, 3, 4, 9], new[] { "C", "B2", "B3", "SS", "DH" }.Select(pos => team.startings.Find(s => s.posStr == pos)!.playerId));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void An_arenas_team_takes_in_who_is_better_by_now_unless_it_was_changed_by_hand(bool isAsProposed)
    {
        var proposed = ArenaRoster.Complete(null, roster, [], out _);
        if (!isAsProposed) proposed.startings.Reverse();
        var saved = new JsonObject
        {
            ["startings"] = new JsonArray([.. proposed.startings.Select(s => (JsonNode)new JsonObject { ["pos"] = s.posStr, ["playerId"] = s.playerId })]),
            ["spIds"] = new JsonArray([.. proposed.spIds]), ["rpIds"] = new JsonArray([.. proposed.rpIds]), ["cpIds"] = new JsonArray([.. proposed.cpIds]),
        };
        int bench = proposed.IsFirstPlayer(5) ? 51 : 5;
        roster.GetPlayer(bench)!.power = 90;
        var team = ArenaRoster.Complete(saved, roster, [], out bool isChanged);
        Assert.Equal((isAsProposed, isAsProposed), (isChanged, team.IsFirstPlayer(bench)));
    }

    // One monster may play. There is another shortstop, but no other reliever; other starters are much weaker.
    [Theory, InlineData(21, 70), InlineData(61, 112)]
    public void An_arenas_limit_is_kept_for_who_is_needed_most(int pitcher, int rating)
    {
        roster.GetPlayer(pitcher)!.stamina = rating;
        (roster.GetPlayer(5)!.playerType, roster.GetPlayer(pitcher)!.playerType, roster.GetPlayer(5)!.power) = (PlayerType.MONSTER, PlayerType.MONSTER, 90);
        var limit = new DeckChangeCondition();
        limit.SetInfo(JsonNode.Parse("""{"playerCondition": {"playerType": "M"}, "cnt": 1, "compOperator": "LE"}"""));
        var team = new ArenaRoster(null, roster);
        team.Fill([limit]);
        Assert.Equal((51, true), (team.startings.Find(s => s.posStr == "SS")!.playerId, team.IsFirstPitcher(pitcher)));
    }

    // One monster must play: as a starter he is as good as the others, as a shortstop he would keep the best one out.
    [Fact]
    public void An_arenas_minimum_is_met_where_it_costs_least()
    {
        (roster.GetPlayer(51)!.playerType, roster.GetPlayer(61)!.playerType, roster.GetPlayer(5)!.power) = (PlayerType.MONSTER, PlayerType.MONSTER, 90);
        roster.GetPlayer(9)!.power = 95;
        var minimum = new DeckChangeCondition();
        minimum.SetInfo(JsonNode.Parse("""{"playerCondition": {"playerType": "M"}, "cnt": 1, "compOperator": "GE"}"""));
        var team = new ArenaRoster(null, roster);
        team.Fill([minimum]);
        Assert.Equal((5, true), (team.startings.Find(s => s.posStr == "SS")!.playerId, team.IsFirstPitcher(61)));
    }

    [Fact]
    public void What_counts_in_the_league_alone_keeps_nobody_out_of_an_arenas_team()
    {
        (roster.GetPlayer(5)!.power, roster.GetPlayer(51)!.deckBufStat) = (65, 9);
        var team = new ArenaRoster(null, roster);
        team.Fill([]);
        Assert.Equal(5, team.startings.Find(s => s.posStr == "SS")!.playerId);
    }

    // Ten carry it. Without one of them the other nine count less.
    [Theory]
    [InlineData(76, TeamRoster.CardUse.NONE)] [InlineData(77, TeamRoster.CardUse.PERHAPS)] [InlineData(94, TeamRoster.CardUse.PERHAPS)] [InlineData(95, TeamRoster.CardUse.TEAM)]
    public void A_strong_card_can_cost_the_deck_more_than_it_brings(int rating, TeamRoster.CardUse use)
    {
        foreach (int id in new[] { 1, 2, 3, 4, 5, 6, 7, 8, 21, 31 }) roster.GetPlayer(id)!.teamCode = "BAL";
        (roster.deck.teamCode, roster.deck.grade) = ("BAL", "A");
        roster.SetDeckStatToFirstPlayers();
        int now = roster.GetOverall();
        var card = Pitcher(71, "RP");
        card["stamina"] = rating;
        Assert.Equal(use, roster.GetUseOf(new(card)));
        Assert.Equal(now, roster.GetOverall());
    }

    [Fact]
    public void Starters_change_either_order_or_position()
    {
        Assert.True(roster.SubstituteFielder(1, 5));
        Assert.Equal(("SS:5,B1:2,B2:3,B3:4,C:1,LF:6,CF:7,RF:8,DH:9,", true, false), (roster.GetModifiedData()["strStarting"], roster.GetPlayer(5)!.isGoodBO, roster.GetPlayer(1)!.isGoodBO));
        Assert.False(roster.SwapFirstFielderPosition(1, 5));                            // neither can play there
        Assert.True(roster.SwapFirstFielderPosition(6, 8));
        Assert.Equal("SS:5,B1:2,B2:3,B3:4,C:1,RF:6,CF:7,LF:8,DH:9,", roster.GetModifiedData()["strStarting"]);
    }

    // ---- changing pitchers

    [Fact]
    public void Starting_pitchers_and_the_bullpen_stay_apart()
    {
        Assert.Equal([61], Ids(roster.GetSubstitutePitchers(12, PitcherPosition.PITCHER_POS_SP)));
        Assert.Equal([62], Ids(roster.GetSubstitutePitchers(31, PitcherPosition.PITCHER_POS_RP)));
        Assert.False(roster.SubstitutePitcher(21, 61, PitcherPosition.PITCHER_POS_RP));
        Assert.True(roster.SubstitutePitcher(21, 62, PitcherPosition.PITCHER_POS_RP));
        Assert.True(roster.GetPlayer(62)!.isBadBullpen);                                // a closer who relieves
        Assert.True(roster.SubstitutePitcher(62, 31, PitcherPosition.PITCHER_POS_RP));
        Assert.Equal((false, true), (roster.GetPlayer(62)!.isBadBullpen, roster.GetPlayer(31)!.isBadBullpen));
        Assert.True(roster.SubstitutePitcher(11, 13, PitcherPosition.PITCHER_POS_SP));
        var data = roster.GetModifiedData();
        Assert.Equal(("13,12,11,14,15,", "31,", "62,", "41,"), (data["strSpId"], data["strRpId"], data["strCpId"], data["strBackup"]));
    }

    [Theory]
    [InlineData("M", 4, 51, "M,M", TeamRoster.RosterLimitType.FULL_MONSTER)]
    [InlineData("J", 4, 51, "A,C,J", TeamRoster.RosterLimitType.FULL_JOKER)]
    [InlineData("J", 1, 51, "A,C,J", TeamRoster.RosterLimitType.NONE)]                   // one joker for another
    [InlineData("F", 4, 51, "V,F", TeamRoster.RosterLimitType.FULL_FA)]
    [InlineData("F", 4, 1, "V,V", TeamRoster.RosterLimitType.NONE)]                      // both have a place already
    [InlineData("N", 52, 51, "", TeamRoster.RosterLimitType.FULL_JOKER)]
    public void Special_cards_are_limited(string kind, int from, int to, string first, TeamRoster.RosterLimitType limit)
    {
        var kinds = first.Split(',', StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < kinds.Length - 1; i++) roster.GetPlayer(i + 1)!.playerType = KivUtils.GetPlayerType(kinds[i]);
        roster.GetPlayer(to)!.playerType = KivUtils.GetPlayerType(kind);
        Assert.Equal(limit, roster.CheckRosterLimitFirstPlayerType(from, to));
    }

    // ---- cards come and go

    [Fact]
    public void A_changed_card_takes_the_old_ones_place_and_moves_the_best_overall()
    {
        var changed = roster.GetPlayer(2)!.Clone();
        changed.upgradeStat = 5;
        roster.UpdatePlayer(changed);
        Assert.Equal((1005, true, true), (roster.highOverall, changed.isGoodBO, changed.isFirstPlayer));
        Assert.Same(changed, roster.players[1]);
        var spare = roster.GetPlayer(51)!.Clone();
        (spare.isGoodBO, spare.isFirstPlayer) = (true, true);
        roster.UpdatePlayer(spare);
        Assert.Equal((false, false), (spare.isGoodBO, spare.isFirstPlayer));
        roster.RemovePlayer(2);
        Assert.Equal((2, null, 15), (roster.GetStartingIds()[1], roster.GetPlayer(2), roster.GetFirstPlayers().Count));
    }

    [Theory]
    [InlineData(51, 0)]
    [InlineData(2, 5)]
    public void Only_who_plays_raises_the_highest_overall_that_the_club_has_had(int id, int more)
    {
        int highest = roster.highOverall = roster.GetOverall();
        var grown = roster.GetPlayer(id)!.Clone();
        grown.upgradeStat = 5;
        GameContext.Instance.UpdatePlayer(grown);
        Assert.Equal(highest + more, roster.highOverall);
    }

    [Fact]
    public void A_second_card_upgrades_the_first_then_raises_its_level()
    {
        int count = roster.players.Count;
        for (int i = 0; i < 4; i++) roster.AddPlayerWithUpgrade(new TeamPlayer(Fielder(51, "SS")));
        var held = roster.GetPlayer(51)!;
        Assert.Equal((1, 1, 1, count), (held.upgradeCnt, held.upgradeStat, held.bonusMaxLv, roster.players.Count));
        roster.AddPlayerWithUpgrade(new TeamPlayer(Fielder(53, "SS")));
        Assert.Equal((true, count + 1), (roster.GetPlayer(53)!.IsNew(), roster.players.Count));
    }

    [Fact]
    public void A_new_card_has_the_equipment_that_all_have()
    {
        roster.SetItemBufStats(new(4, 4, 4, 4, 4, 4, 4, 4, 4, 4));
        var card = new TeamPlayer(Fielder(53, "SS"));
        int alone = card.GetPower(StatType.STAT_TYPE_NORMAL);
        roster.AddPlayerWithUpgrade(card);
        Assert.Equal(alone + 4, card.GetPower(StatType.STAT_TYPE_NORMAL));
    }

    [Fact]
    public void The_next_higher_card_counts_for_the_same_person_and_year()
    {
        TeamPlayer normal = roster.GetPlayer(51)!, special = roster.GetPlayer(52)!;
        special.playerType = PlayerType.SPECIAL;
        Assert.False(roster.AlreadyHasUpperPlayer(normal));
        special.personId = normal.personId;
        Assert.True(roster.AlreadyHasUpperPlayer(normal));
        Assert.False(roster.AlreadyHasUpperPlayer(special));
    }

    [Fact]
    public void Upgraded_all_star_records_help_the_cards_that_have_one()
    {
        PutTable("TRAIT", """[{"traitCode": "AS", "lv": 5, "upgradeLv": 1, "type": "AS"}, {"traitCode": "AS", "lv": 5, "upgradeLv": 0, "type": "AS"}, {"traitCode": "AD_GG", "lv": 1, "type": "AD"}]""");
        var data = Answer();
        data["players"]![0]!["traitFlag1"] = 0x50;                                      // an all-star record, upgraded
        data["players"]![0]!["traitUpgradeFlag1"] = 0x10;
        data["players"]![1]!["traitFlag1"] = 0x50;                                      // the same, not upgraded
        data["players"]![2]!["traitFlag2"] = 0x10000;                                   // a gold record in use
        data["players"]![2]!["traitActiveIdx"] = 11;
        var stars = new TeamRoster(data);
        Assert.Equal((1, 1, 0), (stars.GetCountAllStarRecordUpgraded(), stars.GetCountGoldRecord(), stars.GetCountSilverRecord()));
        Assert.Equal([1, 0, 0], stars.players.Take(3).Select(p => p.allStarStats.contact));
        // He has no place in an empty team for the arena, and keeps his own.
        Assert.Equal((0, 1), (new ArenaRoster(null, stars).players[0].allStarStats.contact, stars.players[0].allStarStats.contact));
    }

    [Fact]
    public void A_deck_shows_its_grade_and_name()
    {
        var deck = new Deck { grade = "A", type = DeckType.DUAL_TEAM, name = "Ports '29", teamCode = "BAL" };
        Assert.Equal(("D", true, true), (deck.getTeamDeckGrade(), deck.isLongName(), deck == new Deck(deck) { teamCode = "NYY" }));
        Assert.Equal([null, "A'15", "Lanterns"], new[] { "A'15", "AB'15", "Lanterns" }.Select(n => new Deck { name = n }.DeckName));
        var screen = Make("<stack><sprite name='grade' is='KivSpriteChanger' Prefix='icon/' look='icon/star'/><label name='name' text='x'/></stack>");
        Assert.False(new Deck().PrintDeck(screen.GetBelow<KivSpriteChanger>(), screen.GetBelow<Label>()));
        Assert.False(screen.Find("name")!.Active || screen.Find("grade")!.Active);
    }

    [Fact]
    public void A_proposal_shows_who_comes_beside_whom_he_replaces()
    {
        // 52 comes as left fielder, whose place was 6's. He moves to the right, where 8 leaves. The batting order changes, too.
        var answer = Answer();
        answer["startings"] = new JsonArray([.. new[] { 52, 1, 2, 3, 4, 5, 7, 6, 9 }.Select(id => (JsonNode)new JsonObject { ["pos"] = id switch { 52 => "LF", 6 => "RF", _ => positions[id - 1] }, ["playerId"] = id })]);
        // 61 joins the rotation before those who stay, and who closed games changes places with a reliever.
        (answer["spIds"], answer["rpIds"], answer["cpIds"]) = (new JsonArray(61, 11, 12, 13, 14), new JsonArray(31), new JsonArray(21));
        var popup = GameContent.Show("autosetpopup", data: null);
        popup.Get<AutoSetPopup>()!.SetInfo(roster, new(answer), null);
        string Column(string name) => string.Join(", ", popup.All<AutoSetPopupPlayerSlot>().Where(s => s.Node.Parent!.Name.Contains(name) && s.Node.Active).Select(s => s.Node.Find("playerNameChanger")!.GetBelow<Label>()!.Text + " " + s.Node.Find("parserChangerPos")!.Get<Label>()!.Text));
        Assert.Equal(("6 LF, 8 RF", "15 SP, 21 RP, 31 CP", "6 RF, 52 LF, 61 SP, 21 CP, 31 RP"), (Column("BeforePlayerListFielder"), Column("BeforePlayerListPitcher"), Column("AfterPlayerList")));
    }
}
