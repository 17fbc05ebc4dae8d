namespace Tests;

public class ClubTests : SceneTest
{
    const long Now = 1_735_000_000_000, Minute = 60_000, Day = 24 * 60 * Minute;

    public ClubTests() => GameData.Instance.ServerTime = Now;

    [Fact]
    public void The_counters_stay_the_same_objects_when_an_answer_comes()
    {
        var team = new Team(Json("""{"energy": 3, "maxEnergy": 5, "energyRefillTime": "7", "ticketCnt": 2, "maxTicketCnt": 4, "purchaseYN": "Y"}"""));
        var energy = team.energy;
        Assert.Equal((3, 5, 7ul, 10, "null", true), (energy.currCnt, energy.getMaxCnt(), energy.time, energy.extendMaxCnt, team.teamName, team.IsPurchase()));
        team.SetData(Json("""{"energy": 9, "energyExtendTime": 1}"""));
        Assert.Equal((9, 10), (energy.currCnt, energy.getMaxCnt()));
    }

    [Theory]
    [InlineData(2, 0, 0, Now)]
    [InlineData(4, 0, 1, Now)]
    [InlineData(4, 55, 1, 55)]                  // the clock runs already
    [InlineData(9, 0, 6, 0)]                    // still full
    public void Taking_tickets_starts_the_refill_clock(int tickets, ulong time, int left, ulong started)
    {
        var team = new Team();
        (team.ticket.currCnt, team.ticket.maxCnt, team.ticket.time) = (tickets, 5, time);
        team.useTicket(3);
        Assert.Equal((left, started), (team.ticket.currCnt, team.ticket.time));
    }

    [Theory]
    [InlineData(3, 600, 0, 0, 1_200_000)]
    [InlineData(3, 60, 150_000, 10, 180_000)]   // the raise ends on the way, and six is past the limit
    [InlineData(3, 60, 30_000_000, 1, 180_000)]
    [InlineData(8, 60, 0, 0, 0)]
    [InlineData(int.MinValue, 1, 0, 0, (5L - int.MinValue) * 1000)]             // nobody counts that far
    public void A_counter_knows_when_it_is_full(int count, int period, long extension, int extra, long after)
    {
        var counter = new Refillable { currCnt = count, maxCnt = 5, period = period, time = Now, extendTime = extension == 0 ? 0 : (ulong)(Now + extension), extendMaxCnt = extra };
        Assert.Equal((ulong)(Now + after), counter.getFullRefillTime());
        Assert.Equal((ulong)(Now + period * 2000), counter.TimeFor(2));
        Assert.True(new Refillable(counter) == counter);
        Assert.True(new Refillable(counter) { extendMaxCnt = 99 } != counter);
    }

    [Fact]
    public void The_badge_put_on_comes_first_and_the_oldest_leaves()
    {
        static JsonObject Crest(char code) => new() { ["badgeName"] = "Owls", ["badgeCode"] = $"{code}" };        // old ones have the name of today's
        var info = new TeamDetailInfo(new JsonObject { ["badges"] = new JsonArray([.. "ABCDE".Select(Crest)]) });
        string Codes() => string.Concat(info.badges.Select(b => b.badgeCode));
        info.ChangeBadge(new(Crest('C')));
        Assert.Equal(("CABDE", "C", "", null), (Codes(), info.team.badgeCode, info.clanName, info.coreFielder));
        info.ChangeBadge(new(Crest('X')));
        Assert.Equal("XCABD", Codes());
    }

    [Fact]
    public void Clubs_belong_to_a_league()
    {
        Assert.Equal(["AL", "NL", "NL"], new[] { "ANA", "MON", "XYZ" }.Select(TeamData.GetLeagueCodeByTeamCode));
        Assert.Equal((16, 17), (TeamData.AmericanLeagueTeamCodes.Count, TeamData.NationalLeagueTeamCodes.Count));
    }

    [Fact]
    public void A_club_that_only_the_server_knows_goes_by_its_code() => Assert.Equal(("XYZ", ""), (TeamData.FullName("XYZ"), TeamData.FullName("")));

    // ---- training

    [Theory]
    [InlineData(25.5, 10, 15)] [InlineData(20, 10, 10)] [InlineData(.98, 10, 0)] [InlineData(-5, 10, 0)] [InlineData(3, 0, 5)] [InlineData(.5, 0, 0)]
    public void Finishing_a_training_early_costs_by_the_minute(double minutes, int unit, int price)
    {
        var info = new InstructInfo(new JsonObject { ["finishTimeUnit"] = unit, ["finishAp"] = 5 });
        var slot = new InstructSlot(new JsonObject { ["status"] = "DOING", ["endDate"] = Now + (long)(minutes * Minute) });
        Assert.Equal(price, info.getFinishPrice(slot, Now));
    }

    [Fact]
    public void Training_has_prices_by_kind_and_slots()
    {
        var info = new InstructInfo(Json("""
            {"monsterAp": 70, "aceTime": 9, "classicAp": 5, "slots": [{"slotNo": 1, "status": "EXTENDABLE", "playerId": 4}],
             "trainingItems": [{"itemAttrCode": "TRAINING_RESET", "count": 0}, {"itemAttrCode": "TRAINING_RESET", "count": 2}]}
            """));
        Assert.Equal((70, 9, 0), (info.getPrice(new() { playerType = PlayerType.ULTIMATE }), info.getTime(new() { playerType = PlayerType.FRANCHISE }), info.getPrice(new() { playerType = PlayerType.CLASSIC })));
        Assert.Equal((0, 1, true, false), (info.slots[0].playerId, info.slots[0].version, info.HasItem("TRAINING_RESET"), info.HasItem("TRAINING_COMPLETE")));
        Assert.Equal([73, 105, 105], new[] { info.calcEventAP(105, 30, true), info.calcEventAP(105, 0, true), info.calcEventAP(105, 30, false) });
    }

    [Fact]
    public void Training_promises_no_more_points_than_a_player_has_room_for()
    {
        var info = new InstructInfo(Json("""{"maxInstructStat": 10, "odds": [{"no": 2, "prob": 30}, {"no": 3, "prob": 50}, {"no": 6, "prob": 20}]}"""));
        Assert.Equal([(2, 30), (3, 70)], info.OddsFor(new() { totalInstructStat = 7 }).Select(o => (o.no, o.prob)));
    }

    // ---- timed items

    [Fact]
    public void Energy_time_runs_down_and_begins_anew_each_day()
    {
        GameConstant.Init(Json("""{"feverSeconds": 1800}"""));
        GameContext.Instance.SetTeam(new() { teamId = 1234 });
        PeriodItems Items(long start, int left, bool active) => new(new JsonObject
        {
            ["items"] = new JsonArray(new JsonObject { ["startDate"] = start, ["remainSecond"] = left, ["active"] = active })
        });
        var running = Items(Now - 100_000, 1800, true);
        Assert.Equal((1700, 1_700_000, true, false), (running.GetRemainSecondEnergyTime(), running.items[0].GetRealRemainSecond(), running.IsNowEnergyFeverActive(), running.IsPossibleEnergyTime()));
        Assert.False(Items(Now - 100_000, 90, true).IsNowEnergyFeverActive());
        var yesterday = Items(Now - Day, 5, true);
        Assert.Equal((1800, false, true), (yesterday.GetRemainSecondEnergyTime(), yesterday.items[0].active, yesterday.IsPossibleEnergyTime()));

        running.SetPauseServerTime(Now);
        Assert.Equal((ulong)Now, KivUserDefault.Instance.GetULongForKey("PAUSE_SERVER_TIME_FOR_ENERGYTIME1234"));
        Assert.Equal(Now, Items(Now, 5, false).GetPauseServerTime());
        var none = new PeriodItems(null);
        Assert.Equal((0, 0, false, true), (none.GetPauseServerTime(), none.GetRemainSecondEnergyTime(), none.IsPossibleEnergyTime(), none.IsNullOrEmpty()));
    }

    [Fact]
    public void A_sale_ends_and_is_for_some_kinds()
    {
        var sale = new SaleEvent(new JsonObject { ["eventEndDate"] = Now + 1 });
        Assert.Equal((true, false, false), (sale.IsSaleTime(), new SaleEvent(null).IsSaleTime(), sale.IsAvailablePlayerType(PlayerType.ACE)));
        sale.SetAvailablePlayerType([PlayerType.ACE]);
        Assert.True(sale.IsAvailablePlayerType(PlayerType.ACE));
    }
}
