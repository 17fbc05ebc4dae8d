using static Game.AutoLeagueInfo;

namespace Tests;

public class AutoLeagueTests : SceneTest
{
    readonly TestTransport server = new();

    public AutoLeagueTests() => KivNet.Transport = server;

    static AutoLeagueManager Manager => AutoLeagueManager.Instance;

    // On the league's main screen, with so much energy and cash.
    void Open(int energy, int cash = 0)
    {
        GameContent.Show("LeagueMainLayer").Destroy();         // brings the season
        UILobby.Instance.SetLayerType(LAYER_TYPE.LEAGUE_MAIN);
        Run(.1f);
        var team = GameContext.Instance.GetTeam();
        (team.energy.currCnt, team.cash) = (energy, cash);
        Manager.info.rechargeItems = [.. new[] { 10, 18, 25 }.Select((price, i) => new Item(new JsonObject { ["itemId"] = 100 + i, ["itemAttrCode"] = $"ENERGY_{i + 1}0", ["cash"] = price, ["buyable"] = true }))];
    }

    IEnumerable<string> Asked => server.Commands.Where(u => u.EndsWith("/play") || u.Contains("/inventory/") || u.EndsWith("/buy"));

    [Theory]
    [InlineData(3, AutoEnergyRefilUsageType.ALL, 5, 5, true, 0, 100, "/leagues/@current/play")]
    [InlineData(2, AutoEnergyRefilUsageType.ALL, 1, 1, true, 0, 100, "/inventory/ENERGY_20")]
    [InlineData(2, AutoEnergyRefilUsageType.ALL, 2, 0, true, 0, 100, "/inventory/ENERGY_10")]
    [InlineData(2, AutoEnergyRefilUsageType.ENERGY_20, 2, 0, true, 1, 18, "/items/101/buy")]
    [InlineData(2, AutoEnergyRefilUsageType.NONE, 2, 2, true, 1, 17, "")]
    [InlineData(2, AutoEnergyRefilUsageType.NONE, 2, 2, true, 7, 100, "")]
    [InlineData(2, AutoEnergyRefilUsageType.NONE, 2, 2, false, 0, 100, "")]
    public void Energy_comes_from_the_items_then_from_cash_or_the_run_ends(int energy, AutoEnergyRefilUsageType usage, int tens, int twenties, bool buys, int product, int cash, string asked)
    {
        Open(energy, cash);
        Manager.info.ownItems = new() { ["ENERGY_10"] = tens, ["ENERGY_20"] = twenties };
        (Manager.info.settings.autoEnergyRefilUsageType, Manager.info.settings.autoCashBuyable, Manager.info.settings.energyRefilBuyIndex) = (usage, buys, product);
        Manager.NextFrame(Manager.ChangeStateToAutoPlaying);
        Run(.02f);
        // An item that brings no energy is the last one.
        Assert.Equal(asked == "" ? 0 : asked.EndsWith("/buy") ? 2 : 1, Asked.Count());
        if (asked != "") Assert.EndsWith(asked, Asked.First());
        Assert.Equal(energy < 3, Popup.Instance.Contains(AutoLeagueMessagePopup.Name));
        Manager.AutoLeagueStop(true, false);
    }

    [Theory]
    [InlineData("INVALID_STARTING_PITCHER", "commonOKPopup")]
    [InlineData("CANNOT_PLAY_BY_ROSTER_LIMIT", "commonOKPopup")]
    [InlineData("EXIST_INJURY_PLAYER", "commonYesNoPopup")]
    [InlineData("INVALID_REQUEST", "commonOKPopup")]
    [InlineData("SOMETHING_ELSE", "defaultErrorPopup")]
    public void A_refused_game_ends_the_run_and_says_why(string code, string popup)
    {
        server.Answer = url => url.EndsWith("/play") ? $$"""{"resultCode":"{{code}}"}""" : """{"resultCode":"SUCCESS","data":{}}""";
        Open(energy: 10);
        Manager.NextFrame(Manager.ChangeStateToAutoPlaying);
        Run(.4f);
        Assert.Equal((false, false, true), (Manager.IsNowAutoPlaying(), Manager.info.isAutoMode, Popup.Instance.Contains(popup)));
        Assert.Null(stage.Root.GetBelow<AutoLeagueStopPopup>());
        if (code != "EXIST_INJURY_PLAYER") return;
        Tap(stage.Root.GetBelow<CommonYesNoPopup>()!.Node.Find("btnYes")!);
        Run(.4f);
        Assert.Equal(["false", "true"], server.Requests.Where(r => r.Url.EndsWith("/play")).Select(r => r.Form!.First(f => f.Key == "playForce").Value));
    }

    [Fact]
    public void Whoever_is_hurt_later_is_asked_about_too()
    {
        string injured = "\"Ito\"";
        server.Answer = url => url.EndsWith("/play") && server.Requests[^1].Form!.First(f => f.Key == "playForce").Value == "false"
            ? $$$"""{"resultCode":"EXIST_INJURY_PLAYER","errorParams":{"names":[{{{injured}}}]}}""" : """{"resultCode":"SUCCESS","data":{}}""";
        Open(energy: 10);
        Manager.NextFrame(Manager.ChangeStateToAutoPlaying);
        Run(.4f);
        foreach (var (later, isAsked) in new[] { ("\"Ito\"", false), ("\"Ito\",\"Lowe\"", true), ("\"Lowe\"", false) })
        {
            if (stage.Root.GetBelow<CommonYesNoPopup>() is var question && question != null) Tap(question.Node.Find("btnYes")!);
            Run(.4f);
            injured = later;
            UILobby.Instance.SetLayerType(LAYER_TYPE.LEAGUE_MAIN);
            Manager.info.autoLeaguePlayingState = AutoLeagueInfo.AutoLeaguePlayingState.READY;
            Run(.4f);
            Assert.Equal(isAsked, Popup.Instance.Contains("commonYesNoPopup"));
        }
        Manager.AutoLeagueStop(true, true);
    }

    [Fact]
    public void Games_that_go_on_with_injured_players_cost_no_energy_if_they_did_not_before()
    {
        Open(energy: 10);
        long now = GameData.Instance.ServerTime;
        GameContext.Instance.GetTeam().energy.extendTime = (ulong)now + 86_400_000;
        Templates.Current.Create("statusBar");
        string Items(bool active) => $$"""{"items":[{"startDate":{{now}},"remainSecond":1800,"expireDate":{{now + 86_400_000}},"active":{{(active ? "true" : "false")}}}]}""";
        StatusBar.GetPeriodItems = new(JsonNode.Parse(Items(true)));
        string Wanted(Form? form) => $"{form!.First(f => f.Key == "active").Value}";
        server.Answer = url => url.EndsWith("/play") ? """{"resultCode":"EXIST_INJURY_PLAYER"}"""
            : $$"""{"resultCode":"SUCCESS","data":{{(url.EndsWith("/active") ? Items(Wanted(server.Requests[^1].Form) == "true") : "{}")}}}""";
        Manager.NextFrame(Manager.ChangeStateToAutoPlaying);
        Run(.4f);
        Assert.False(StatusBar.Instance.isNowEnergyFeverActive());
        Tap(stage.Root.GetBelow<CommonYesNoPopup>()!.Node.Find("btnYes")!);
        Run(.1f);
        Assert.Equal(["/play", "false", "true", "/play"], server.Requests.Where(r => r.Url.EndsWith("/play") || r.Url.EndsWith("/active")).Take(4).Select(r => r.Url.EndsWith("/play") ? "/play" : Wanted(r.Form)));
        Manager.AutoLeagueStop(true, true);
    }

    // A run that has come to the news.
    void ReadNews()
    {
        UILobby.Instance.SetLayerType(LAYER_TYPE.NEWS, Sample("NewsLayer"));
        Manager.NextFrame(Manager.ChangeStateToAutoPlaying);
        Run(.1f);
        Manager.info.autoLeaguePlayingState = AutoLeaguePlayingState.NEWS;
        Run(2);
    }

    [Fact]
    public void The_season_goes_on_when_the_questions_in_the_news_are_answered()
    {
        Open(energy: 10);
        Manager.info.autoPlayReqDelay = 0;
        var reply = new TaskCompletionSource();
        server.Delay = url => url.Contains("/reply/") ? reply.Task : Task.CompletedTask;
        ReadNews();
        Assert.Contains(server.Commands, c => c.Contains("/reply/"));
        Assert.DoesNotContain("/leagues/@current", server.Commands);
        reply.SetResult();
        Run(1);
        Assert.Contains("/leagues/@current", server.Commands);
    }

    [Fact]
    public void The_season_goes_on_when_summer_time_ends()
    {
        var clock = new Walks.HandClock(new(2026, 11, 1, 8, 59, 0, TimeSpan.Zero));
        _ = new Stage(Content) { Device = stage.Device, Output = log.Add, TimeProvider = clock };
        KivNet.Transport = server;
        server.Answer = url => $$"""{"resultCode":"SUCCESS","data":{{(url.EndsWith("/@current") ? Sample("LeagueMainLayer").ToJsonString() : "{}")}}}""";
        Open(energy: 10);
        Manager.info.autoPlayReqDelay = 0;
        ReadNews();
        clock.Now -= TimeSpan.FromHours(1);
        UILobby.Instance.SetLayerType(LAYER_TYPE.NEWS, Sample("NewsLayer"));
        Manager.info.autoLeaguePlayingState = AutoLeaguePlayingState.NEWS;
        Run(10);
        Assert.Equal(2, server.Commands.Count(c => c == "/leagues/@current"));
    }

    [Fact]
    public void News_whose_reply_got_lost_do_not_hold_up_the_next_run()
    {
        Open(energy: 10);
        (server.Answer, Manager.info.autoPlayReqDelay) = (_ => null, 0);
        for (int i = 0; i < 2; i++)
        {
            ReadNews();
            Assert.False(Manager.IsNowAutoPlaying());
        }
        Assert.Equal(2, server.Requests.Count(r => r.Url.Contains("/reply/")));
    }

    [Fact]
    public void The_choices_are_kept_for_each_club_but_not_items_that_are_gone()
    {
        Open(energy: 10);
        Manager.info.settings = new() { autoLeagueType = AutoLeagueType.TOTAL, autoLeagueCount = 12, autoEnergyRefilUsageType = AutoEnergyRefilUsageType.ALL };
        Manager.info.StoreSettingInfo();
        Assert.Equal("""{"autoLeagueType":1,"autoLeagueCount":12,"autoEnergyRefilUsageType":3,"autoCashBuyable":false,"energyRefilBuyIndex":0}""",
            KivUserDefault.Instance.GetStringForKey($"{GameContext.Instance.GetTeam().teamId}_AutoSettingInfo"));
        (Manager.info.settings, Manager.info.ownItems) = (new(), new() { ["ENERGY_20"] = 1 });
        Manager.info.RestoreSettingInfo();
        Assert.Equal((12, AutoEnergyRefilUsageType.ENERGY_20), (Manager.info.settings.autoLeagueCount, Manager.info.settings.autoEnergyRefilUsageType));
    }

    [Fact]
    public void A_short_series_keeps_the_number_of_games_for_the_next_season()
    {
        Open(energy: 10);
        (Manager.info.settings.autoLeagueCount, Manager.info.currentMainLeagueInfo.maxRoundNo, Manager.info.currentMainLeagueInfo.roundNo) = (20, 7, 4);
        AutoLeagueSettingPopup.Create(static () => { }, false);
        var popup = stage.Root.GetBelow<AutoLeagueSettingPopup>()!;
        Assert.Equal("4", popup.Node.Find("normalCount")!.Get<Label>()!.Text);
        popup.onCloseClick();
        Manager.info.RestoreSettingInfo();
        Assert.Equal(20, Manager.info.settings.autoLeagueCount);
    }

    [Fact]
    public void Who_buys_energy_that_is_no_longer_sold_buys_other_energy()
    {
        Open(energy: 10);
        (Manager.info.settings.autoCashBuyable, Manager.info.settings.energyRefilBuyIndex) = (true, 2);
        Manager.info.rechargeItems[2] = new(new JsonObject { ["itemAttrCode"] = "ENERGY_30" });
        AutoLeagueSettingPopup.Create(static () => { }, false);
        Assert.Equal(0, Manager.info.settings.energyRefilBuyIndex);
    }

    [Fact]
    public void What_was_won_is_listed_without_what_is_counted_elsewhere()
    {
        Open(energy: 10);
        foreach (var code in new[] { "SCOUT_REPORT", "ENERGY_10", "SCOUT_REPORT", "EVT_AP_N", "Cash_1" }) Manager.AddRewardItem(new(code, "", code));
        Assert.EndsWith(" x 2 \n", Manager.GetAcquireItemNames());
        Assert.Single(Manager.GetAcquireItemNames(), c => c == '\n');
        Manager.ClearRewardItem();
        Assert.Equal("", Manager.GetAcquireItemNames());
    }

    [Fact]
    public void The_back_key_answers_the_question_although_an_achievement_has_come_between()
    {
        Open(energy: 10);
        Manager.NextFrame(Manager.ChangeStateToAutoPlaying);
        Run(.1f);
        KivUtils.keyBackClicked(null);
        CompleteAchvPopup.Announce([new(new JsonObject())], null);
        stage.Root.GetBelow<CompleteAchvPopup>()!.OnFinished();
        KivUtils.keyBackClicked(null);
        Run(.02f);
        Assert.True(stage.Root.GetBelow<AutoLeagueMessagePopup>() == null);
        Assert.True(Manager.IsNowAutoPlaying());
        Manager.AutoLeagueStop(true, false);
    }
}
