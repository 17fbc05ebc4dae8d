namespace Tests;

public class StatusBarTests : SceneTest
{
    const long Morning = 1_700_000_000_000 / 86_400_000 * 86_400_000;      // 9 o'clock in Korea
    readonly TestTransport server = new();
    readonly Dictionary<string, string> answers = new() { ["/periodItems"] = """{"items": []}""" };
    readonly StatusBar bar;
    Team Club => GameContext.Instance.GetTeam();

    public StatusBarTests()
    {
        GameContent.SignIn();
        KivNet.Transport = server;
        server.Answer = url => $$"""{"resultCode": "SUCCESS", "data": {{answers.GetValueOrDefault(url[KivNet.API_SERVER.Length..], "{}")}}}""";
        GameData.Instance.ServerTime = Morning;
        GameContext.Instance.SetLastLoginDate((ulong)Morning);
        GameContext.Instance.SetTeam(new()
        {
            teamName = "Lanterns", badgeCode = "BAL", ap = 1000, cash = 20, energy = { currCnt = 10, maxCnt = 20, period = 300, time = (ulong)Morning }, ticket = { currCnt = 5, maxCnt = 5 },
        });
        GameContext.Instance.SetStatusBarRefresh(true);
        bar = Templates.Current.Create("statusBar").Get<StatusBar>()!;
        bar.setScale(true);
        Run(.1f);
    }

    string Text(string label) => bar.Node.Find(label)!.Get<Label>()!.Text;
    bool Shown(string node) => bar.Node.Find(node)!.Active;
    string[] Sent() => [.. server.Commands.Where(u => u != "/periodItems")];

    [Fact]
    public void After_a_lost_answer_it_has_what_the_server_has()
    {
        server.Answer = url => url.EndsWith("/reward") ? null : """{"resultCode":"SUCCESS","data":{"teamInfo":{"team":{"ap":1500}},"items":[{"itemAttrCode":"ENERGY_FEVER"}]}}""";
        EnergyPopup.create(EnergyPopup.POPUP_TYPE.ENERGY, false, Club, [], [], [], null, false);
        KivNetAPI.SendRequest(null, "/reward", null, KivNet.HttpMethod.HttpMethodPost, null, null, null).Forget();
        Run(.1f);
        stage.Root.GetBelow<ServerErrorPopup>()!.onOkBtnClick();
        Run(.3f);
        Assert.Equal((1500, 1, 0), (Club.ap, StatusBar.GetPeriodItems!.items.Count, Popup.Instance.GetCntPopupList()));
    }

    [Fact]
    public void It_counts_from_what_it_had_to_what_the_club_has()
    {
        Assert.True(Shown("goProgressEnergyBG"));
        (Club.ap, Club.cash) = (3000, 50);
        Club.energy.currCnt = 20;
        bar.refresh(StatusBar.REFRESH_TYPE.ALL);
        Assert.Equal(("1,000", "20", "10"), (Text("lbAp"), Text("lbCash"), Text("lbEnergy")));
        Run(1);
        Assert.Equal(("3,000", "50", "20", false), (Text("lbAp"), Text("lbCash"), Text("lbEnergy"), Shown("goProgressEnergyBG")));
        bar.SetRefreshType(StatusBar.REFRESH_TYPE.AP);
        (Club.ap, Club.cash) = (4000, 60);
        Run(1);
        Assert.Equal(("4,000", "50"), (Text("lbAp"), Text("lbCash")));
    }

    [Fact]
    public void It_follows_the_club_though_its_first_request_was_lost()
    {
        bar.Node.DestroyNow();
        server.Answer = _ => null;
        var second = Templates.Current.Create("statusBar").Get<StatusBar>()!;
        Run(.1f);
        Club.ap = 3000;
        Run(1);
        Assert.Equal("3,000", second.Node.Find("lbAp")!.Get<Label>()!.Text);
    }

    [Fact]
    public void It_costs_no_memory_while_nothing_changes()
    {
        Club.energy.extendTime = (ulong)Morning + 86_400_000;
        Run(1);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 50; i++) stage.Step(0);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void Its_buttons_are_silent_while_they_lead_nowhere()
    {
        bool Sounds() => SoundPlayer.Instance.IsPlayingSameEff(SoundPlayer.SOUND_TAB);
        var cash = bar.Node.Find("goCash")!;
        bar.setEnabled(false);
        Touch.Click(cash);
        Assert.False(Sounds());
        bar.setEnabled(true);
        Touch.Click(cash);
        Assert.True(Sounds());
    }

    [Fact]
    public void It_slides_away_and_back_and_settles_when_the_player_leaves()
    {
        float Y() => bar.Node.LocalPosition.Y;
        bar.slideDown();
        Run(.1f);
        Assert.Equal(0, Y());
        bar.slideUp();
        Run(.1f);
        Assert.InRange(Y(), 1, 73);
        bar.slideDown();                                            // not on the way
        Run(.5f);
        Assert.Equal(74, Y());
        bar.slideDown();
        Run(.05f);
        stage.Focus(false);
        Assert.Equal(0, Y());
    }

    [Fact]
    public void The_first_way_to_the_main_screen_of_a_day_renews_the_session()
    {
        answers["/auth/refresh"] = """{"team": {"ap": 500, "cash": 90, "badgeCode": "BAL"}, "constants": {}, "returnReward": {"ap": 100, "cash": 50}, "lastLoginDate": 1700006400000}""";
        GameData.Instance.ServerTime += 86_400_000;
        bar.setEnabled(false);
        bar.OnLogoClick(true);
        Assert.Empty(Sent());
        bar.setEnabled(true);
        var answer = server.Answer;
        server.Answer = _ => null;
        bar.OnLogoClick(true);
        Until(() => stage.Root.GetBelow<ServerErrorPopup>() != null);
        server.Answer = answer;
        stage.Root.GetBelow<ServerErrorPopup>()!.onOkBtnClick();
        Until(() => KivUtils.GetCurrLayerType() == LAYER_TYPE.MAIN);
        Assert.Equal(["/auth/refresh", "/auth/refresh", "/main"], Sent().Take(3));
        Assert.Equal((400, 40, 100), (Club.ap, Club.cash, GameContext.Instance.getReturnReward()!.ap));
        bar.GoToMain();
        Run(.1f);
        Assert.Equal(["/main", "/main"], Sent().Skip(2).Where(u => u is "/auth/refresh" or "/main"));
        Assert.False(bar.WasLogoClickInMain());                    // the main screen has taken note of it
    }

    [Fact]
    public void Money_for_coming_back_that_another_answer_has_shown_counts_once()
    {
        answers["/auth/refresh"] = """{"team": {"ap": 500, "cash": 90}, "returnReward": {"ap": 100, "cash": 50}}""";
        GameData.Instance.ServerTime += 86_400_000;
        CommonOKPopup.create("a letter", null, false);
        LinkController.Instance.SetInfo(LinkController.LINK_MAIN, LinkController.CALL_BACK_TYPE.HIDE_POPUP);
        Until(() => KivUtils.GetCurrLayerType() == LAYER_TYPE.MAIN);
        GameContext.Instance.SetTeam(new(Json("""{"ap": 510, "cash": 90}""")));
        Until(() => Popup.Instance.GetTopMost()?.Name == "commonRecvRewardPopup");      // the letter was closed by its link
        stage.Root.GetBelow<CommonRecvRewardPopup>()!.OnOkBtnClick();
        Run(.1f);
        Assert.Equal((510, 90), (Club.ap, Club.cash));
    }

    [Fact]
    public void After_a_game_whose_result_is_lost_it_is_there_for_the_main_screen()
    {
        UILobby.Instance.SetLayerType(LAYER_TYPE.GAME_LOADING, Json("""{"checkDelay": 60}"""));
        GameContext.Instance.updateTeam(new() { ap = 1700 }, true);
        bar.slideUp();
        Run(1);
        ServerErrorPopup.create(false, _ => { }, null, false, true);
        stage.Root.GetBelow<ServerErrorPopup>()!.onRetryBtnClick();
        Until(() => KivUtils.GetCurrLayerType() == LAYER_TYPE.MAIN);
        Assert.Equal((true, 0, 1700), (bar.IsUsable, bar.Node.LocalPosition.Y, Club.ap));
    }

    [Fact]
    public void A_place_on_the_main_screen_doesnt_open_on_a_later_visit()
    {
        var answer = server.Answer;
        server.Answer = _ => null;
        LinkController.Instance.SetInfo(LinkController.LINK_ARENA, LinkController.CALL_BACK_TYPE.NONE);
        Run(.1f);
        Popup.Instance.HideAll();
        server.Answer = answer;
        bar.GoToMain();
        Until(() => KivUtils.GetCurrLayerType() == LAYER_TYPE.MAIN);
        Run(.1f);
        Assert.Null(stage.Root.GetBelow<LiveContentsPopup>());
        LinkController.Instance.SetInfo(LinkController.LINK_ARENA, LinkController.CALL_BACK_TYPE.NONE);
        Run(.1f);
        Assert.NotNull(stage.Root.GetBelow<LiveContentsPopup>());
    }

    [Theory]
    [InlineData("""{"resultCode": "NOT_NOW"}""", "defaultErrorPopup")]
    [InlineData("""{"resultCode": "SUCCESS", "data": {"leagueInfo": [7], "tm": "none", "nextSrRefreshTime": {}}}""", "defaultErrorPopup")]
    [InlineData("""{"resultCode": "SUCCESS"}""", null)]
    [InlineData("<html>", null)]
    [InlineData(null, "serverErrorPopup")]
    public void An_error_on_the_way_leaves_the_next_jobs_alone(string? answer, string? popup)
    {
        server.Answer = _ => answer;
        int jobs = 0;
        foreach (var passed in new[] { LAYER_TYPE.MAIN, LAYER_TYPE.TEAM_STRATEGY }) LayerBackHelper.Instance.Add(passed);
        UILobby.Instance.gotoBack();
        GameContext.Instance.pushJob(() => ++jobs > 0, false);
        Run(.1f);
        Assert.Equal(("/main", false), (Sent()[0], LayerBackHelper.Instance.IsGoingBack()));
        Assert.Equal((1, popup), (jobs, Popup.Instance.GetTopMost()?.Name));
        log.Clear();
        server.Answer = _ => """{"resultCode": "SUCCESS", "data": {}}""";
        Popup.Instance.HideAll();
        bar.GoToMain();
        Until(() => KivUtils.GetCurrLayerType() == LAYER_TYPE.MAIN);
    }

    [Fact]
    public void The_link_to_free_rewards_opens_them_on_the_main_screen_too()
    {
        answers["/advertise/daily/rewards"] = Content.Templates.Sample("FreeRewardPopup")!;
        bar.GoToMain();
        Until(() => KivUtils.GetCurrLayerType() == LAYER_TYPE.MAIN);
        var (old, rewards) = (UILobby.Instance.currentLayer, new TaskCompletionSource());
        server.Delay = url => url.EndsWith("/rewards") ? rewards.Task : Task.CompletedTask;
        new Node("news").Add<LinkController>().SetInfo("ADVERTISING", LinkController.CALL_BACK_TYPE.NONE);
        Until(() => Sent().Contains("/advertise/daily/rewards") && old == null);    // a screen that has gone hears nothing of them
        rewards.SetResult();
        Until(() => Popup.Instance.Contains("FreeRewardPopup"));
    }

    [Fact]
    public void The_note_of_the_highest_overall_leaves_by_itself()
    {
        bar.ClickOverall();
        var note = bar.Node.Find("goTooltipMaxOverall")!.Get<Widget>()!;
        Run(2);
        Assert.Equal(1, note.Alpha);
        Run(3);
        Assert.Equal(0, note.Alpha);
    }

    [Fact]
    public void A_server_that_is_late_with_a_new_day_is_asked_for_it_more_and_more_seldom()
    {
        answers["/advertise/daily/rewards"] = $$"""{"endDate": {{Morning}}}""";
        FreeRewardPopup.create(new(Json(answers["/advertise/daily/rewards"])), false);
        Run(9);
        Assert.InRange(Sent().Length, 3, 5);
        Run(60);
        Assert.InRange(Sent().Length, 6, 12);
    }

    // The larger tank lasts for a day; the energy time has 1800 seconds and comes back at 6 o'clock.
    [Theory]
    [InlineData(false, "true", 1800, 0, 1, 0)]
    [InlineData(true, "false", 1800, 0, 3, 1)]
    [InlineData(true, "true", 1800, 0, 4, 2)]
    [InlineData(true, "true", 1800, 1801, 5, 1)]
    [InlineData(true, "true", 1800, 22 * 3600, 6, 1)]
    public void The_energy_time_shows_what_has_become_of_it(bool isExtended, string active, int seconds, int later, int status, int colour)
    {
        var end = isExtended ? (ulong)Morning + 86_400_000 : 0;
        answers["/periodItems"] = $$"""{"items": [{"startDate": {{Morning}}, "remainSecond": {{seconds}}, "active": {{active}}, "expireDate": {{end}}}]}""";
        Club.energy.extendTime = end;
        bar.UpdatePeriodItems(null);
        Run(.1f);
        GameData.Instance.ServerTime += later * 1000L;
        bar.refresh(StatusBar.REFRESH_TYPE.ALL);
        Run(.1f);
        bar.refresh(StatusBar.REFRESH_TYPE.ALL);
        Assert.Equal((StatusBar.ENERGYTIME_STATUS)status, bar.GetEnergyTimeStatus());
        Assert.Equal((status == 4, status == 4, status is 3 or 6), (Shown("goFxFeverTime"), Shown("goProgressFeverTimeBG"), Shown("goFxEnergy")));
        var max = bar.Node.Find("lbEnergyMax")!;
        Assert.Equal(max.Get<KivColorChanger>()!.GetColor(colour), max.Get<Label>()!.Colour);
    }

    [Fact]
    public void The_main_screen_waits_for_no_energy_once_it_has_heard_of_the_energy_time()
    {
        Club.energy.currCnt = 0;
        var main = GameContent.Show("MainLayer");
        string Next() => main.Find("switchNextTime")!.Get<KivSwitch>()!.Case!;
        Assert.Equal("wait", Next());
        answers["/periodItems"] = $$"""{"items": [{"startDate": {{Morning}}, "remainSecond": 1800, "active": true}]}""";
        StatusBar.GetPeriodItems = null;
        main.Get<MainLayer>()!.SetActiveEnergyTimeNoti();
        Run(.1f);
        Assert.Equal("now", Next());
    }

    [Theory]
    [InlineData("LeagueMainLayer", 1801)]
    [InlineData("LeagueMainLayer", 22 * 3600)]
    [InlineData("LeagueMainLayer", 1801, 600)]                      // the larger tank is over first
    [InlineData("LeaguePostseasonLayer", 1801)]
    public void The_league_hears_that_the_energy_time_is_over(string name, int later, int tank = 86_400)
    {
        answers["/periodItems"] = $$"""{"items": [{"startDate": {{Morning}}, "remainSecond": 1800, "active": true, "expireDate": {{Morning + 86_400_000}}}]}""";
        Club.energy.extendTime = (ulong)(Morning + tank * 1000L);
        bar.UpdatePeriodItems(null);
        Run(.1f);
        var screen = GameContent.Show(name);
        Run(.1f);
        string EnergyTime() => screen.Find("switchEnergyTime")!.Get<KivSwitch>()!.Case!;
        Assert.Equal("TRUE", EnergyTime());
        GameData.Instance.ServerTime += Math.Min(later, tank) * 1000L;
        Run(.1f);
        GameData.Instance.ServerTime = Morning + later * 1000L;
        Run(.1f);
        Assert.Equal("FALSE", EnergyTime());
    }

    [Fact]
    public void The_next_refill_is_told_in_whole_seconds()
    {
        var seen = new List<string>();
        foreach (int left in new[] { 125, 120, 60 })
        {
            Club.energy.time = (ulong)(GameData.Instance.ServerTime + left * 1000 - 300_000 + 100);
            Run(.02f);
            seen.Add(Text("lbTooltipEnergy"));
        }
        Assert.Equal(["2 min", "120 sec", "60 sec"], seen);
    }

    [Fact]
    public void A_returning_player_gets_a_new_session_once_nothing_else_is_under_way()
    {
        answers["/auth/refresh"] = """{"constants": {}}""";         // without the club, which stays as it is
        var club = Club;
        var heard = new List<int>();
        var controller = CommonController.create(msg => heard.Add(msg.msgType), false).Get<CommonController>()!;
        GameContext.Instance.setAuthRefresh(true);
        Run(.1f);
        controller.SetAuthRefreshEnable(true);
        Indicator.Instance.show();
        Run(.1f);
        Assert.Empty(Sent());
        Indicator.Instance.hide();
        Run(.1f);
        Assert.Equal(["/auth/refresh"], Sent());
        Assert.Equal((int)MSG_TYPE.AUTH_REFRESH_FINISHED, Assert.Single(heard));
        Assert.Same(club, Club);

        server.Answer = _ => null;                                  // a silent server doesn't end this for good
        for (int i = 0; i < 2; i++)
        {
            GameContext.Instance.setAuthRefresh(true);
            Run(.1f);
        }
        Assert.Equal(3, Sent().Length);
    }
}
