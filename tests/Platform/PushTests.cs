namespace Tests;

public sealed class PushTests : SceneTest
{
    const long Now = 1_700_000_000_000;
    readonly Phone phone = new();

    /// <summary>Writes down what it is asked for.</summary>
    sealed class Phone
    {
        public readonly List<string> Calls = [];

        public void registerLocalpush(int id, string title, string msg, string ticker, string type, string icon, string sound, string active, long after) => Calls.Add($"{id} in {after}: {msg}");
        public void unRegisterLocalpush(int id) => Calls.Add($"no {id}");
        public void unRegisterAllLocalpush() { }
        public void setAgree(int notice, int night) => Calls.Add($"agree {notice} {night}");
        public int getAgreeNotice() => 1;
        public int getAgreeNight() => 0;
        public void setUseTestServer(bool isUsed) { }
        public void setLogged(bool isLogged) { }
        public void setAppIdForIdentity(string appId) { }
        public void setUseThirdPartyPush(bool isUsed) { }
        public void start() { }
    }

    PushManager Begin()
    {
        PlatformModules.Instance.Register("com.dortek.module.push.Push", phone);
        GameData.Instance.ServerTime = Now;
        var push = PushManager.GetOrCreateInstance();
        push.initializePush();
        return push;
    }

    static string Text(string id) => DataParser.Instance.getStringById(id);
    string Said => string.Join(", ", phone.Calls);

    [Theory]
    [InlineData(3, 600_000, "10001 in 3000: CL_Push_Msg_001")]
    [InlineData(4, 1_798_500, "10001 in 2: CL_Push_Msg_001")]
    [InlineData(5, 0, "no 10001")]
    public void Energy_is_announced_for_the_moment_when_it_is_full(int energy, long sinceRefill, string expected)
    {
        var push = Begin();
        push.setTicketPushEnabled(false);
        GameContext.Instance.SetTeam(new() { badgeCode = "BAL", energy = { currCnt = energy, maxCnt = 5, period = 1800, time = sinceRefill == 0 ? 0 : (ulong)(Now - sinceRefill) } });
        phone.Calls.Clear();
        stage.Pause(true);
        Assert.Equal(expected.Replace("CL_Push_Msg_001", Text("CL_Push_Msg_001")), Said);
    }

    // As automatic games do.
    [Fact]
    public void Energy_that_is_spent_behind_another_window_is_announced_later()
    {
        static Team With(int energy) => new() { badgeCode = "BAL", energy = { currCnt = energy, maxCnt = 5, period = 1800, time = (ulong)Now } };
        Begin();
        _ = NoticeBell.Instance;
        GameContext.Instance.SetTeam(With(4));
        stage.Focus(false);
        phone.Calls.Clear();
        GameContext.Instance.updateTeam(With(1), false);
        Run(.1f);
        Assert.StartsWith("10001 in 7200: ", Said);
        Assert.Single(phone.Calls, c => c.StartsWith("10001"));
    }

    [Fact]
    public void Nothing_is_announced_for_a_club_that_has_signed_out()
    {
        var push = Begin();
        GameContext.Instance.SetTeam(new() { badgeCode = "BAL", energy = { currCnt = 1, maxCnt = 5, period = 1800, time = (ulong)Now } });
        push.unregisterAll();
        phone.Calls.Clear();
        stage.Focus(false);
        stage.Quit();
        Assert.Equal("", Said);
        push.initializePush();
        stage.Quit();
        Assert.Contains("10001 in ", Said);
    }

    // The start lies so many seconds ahead, and its first application lasts half an hour.
    [Theory]
    [InlineData(1200, "no 10007, 10007 in 620: CL_Push_Msg_005")]
    [InlineData(300, "")]
    [InlineData(581, "no 10007, 10007 in 1: CL_Push_Msg_005")]
    [InlineData(-60, "no 10007, 10007 in 1160: CL_Push_Msg_006")]
    [InlineData(-1700, "")]
    public void A_tournament_is_announced_before_it_opens_and_before_it_closes(int seconds, string expected)
    {
        var push = Begin();
        var cup = new JsonObject { ["totalStartDate"] = Now + seconds * 1000L, ["totalEndDate"] = Now + 90_000_000, ["baseDate"] = Now + 9_000_000, ["firstApplyPeriod"] = 1800 };
        GameContext.Instance.setMainInfo(new(new JsonObject { ["tm"] = cup }));
        Assert.Equal(expected.Replace("CL_Push_Msg_005", Text("CL_Push_Msg_005")).Replace("CL_Push_Msg_006", Text("CL_Push_Msg_006")), Said);
        phone.Calls.Clear();
        push.setTournamentPushEnabled(false);
        Assert.Equal(("no 10007", true), (Said, KivUserDefault.Instance.GetBoolForKey("touramentPushDisabled")));
    }

    [Fact]
    public void Who_wants_to_hear_of_reports_again_hears_of_the_next_one()
    {
        var push = Begin();
        GameContext.Instance.setMainInfo(new(new JsonObject { ["nextSrRefreshTime"] = Now + 60_000 }));
        push.setSrPushEnabled(false);
        phone.Calls.Clear();
        push.setSrPushEnabled(true);
        Assert.Equal($"no 10003, 10003 in 60: {Text("CL_Push_Msg_003")}", Said);
    }

    [Fact]
    public void Without_events_there_is_nothing_at_night()
    {
        var push = Begin();
        push.setEventPushEnabled(true);
        push.setNightPushEnabled(true);
        push.setEventPushEnabled(false);
        push.setNightPushEnabled(true);
        Assert.Equal("agree 1 0, agree 1 1, agree 0 0, agree 0 0", Said);
        Assert.False(KivUserDefault.Instance.GetBoolForKey("nightpushenabled"));
    }

    [Fact]
    public void A_training_has_the_notice_of_its_slot()
    {
        var push = Begin();
        push.registerTrainingPush(1, Now + 60_000);
        push.unregisterTrainingPush(1);
        push.registerTrainingPush(3, Now + 60_000);
        push.setTrainingPushEnabled(false);
        push.registerTrainingPush(0, Now + 60_000);
        Assert.Equal($"10005 in 60: {Text("CL_Push_Msg_004")}, no 10005, no 10004, no 10005, no 10006", Said);
    }

    // The game ends between the order and the notice; the second order for an id replaces the first.
    [Fact]
    public void Notices_outlive_the_game_and_come_while_the_player_is_away()
    {
        var clock = new Walks.HandClock(new(2026, 5, 4, 12, 0, 0, TimeSpan.Zero));
        var machine = stage.Device;
        void Start()
        {
            _ = new Stage(Content) { Device = machine, Output = log.Add, TimeProvider = clock };
            PushManager.GetOrCreateInstance().initializePush();
        }
        void Order(int id, string text, int seconds) => PlatformModules.Instance.OpenClass("com.dortek.module.push.Push").Call<PlatformObject>("getInstance", PlatformModules.CurrentActivity)
            .Call("registerLocalpush", id, "Game", text, "", "", "", "", "", (long)seconds);
        string Shown() => Stage.Current.Root.GetBelow<NoticeBanner>() is var banner && banner != null ? banner.Node.Find("lbMessage")!.Get<Label>()!.Text : "";

        Start();
        Order(1, "missed", 10);
        Order(2, "never", 20);
        Order(2, "second", 60);
        Order(3, "while he plays", 40);
        clock.Now += TimeSpan.FromSeconds(30);
        Start();
        Run(.1f);
        Assert.Equal("missed", Shown());
        Run(7);
        clock.Now += TimeSpan.FromSeconds(15);
        Run(.1f);
        Assert.Equal("", Shown());
        Stage.Current.Focus(false);
        clock.Now += TimeSpan.FromSeconds(20);
        Run(.1f);
        Assert.Equal("second", Shown());
        Run(7);
        Assert.Equal("second", Shown());
        Stage.Current.Focus(true);
        Run(7);
        Assert.Equal("", Shown());
        Order(1, "full", 10);
        Order(PushManager.LOCAL_PUSH_TOURNAMENT_ID, "closes soon", 20);
        clock.Now += TimeSpan.FromHours(1);
        Start();
        Run(.1f);
        Assert.Equal("full", Shown());
        Run(7);
        Order(PushManager.LOCAL_PUSH_TOURNAMENT_ID, "opens soon", 10);
        Stage.Current.Pause(true);
        clock.Now += TimeSpan.FromSeconds(20);
        Run(1);
        clock.Now += TimeSpan.FromHours(1);
        Stage.Current.Pause(false);
        Run(1);
        Assert.Equal("", Shown());
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(4, false)]
    public void A_notice_that_had_to_wait_comes_only_if_it_is_still_true(int energy, bool comes)
    {
        GameData.Instance.ServerTime = Now;
        var popup = GameContent.Show("commonOKPopup");
        NoticeBell.Instance.Show(new(PushManager.LOCAL_PUSH_ENERGY_ID, "Game", "full", 0));
        GameContext.Instance.SetTeam(new() { badgeCode = "BAL", energy = { currCnt = energy, maxCnt = 5, period = 1800, time = energy == 5 ? 0 : (ulong)Now } });
        popup.Destroy();
        Run(1);
        Assert.Equal(comes, stage.Root.GetBelow<NoticeBanner>() != null);
    }

    [Fact]
    public void A_notice_that_waits_is_gone_once_its_kind_is_switched_off()
    {
        var push = Begin();
        var popup = GameContent.Show("commonOKPopup");
        NoticeBell.Instance.Show(new(PushManager.LOCAL_PUSH_SR_ID, "Game", "a report", 0));
        push.setSrPushEnabled(false);
        popup.Destroy();
        Run(1);
        Assert.Null(stage.Root.GetBelow<NoticeBanner>());
    }

    [Fact]
    public void No_notice_lies_over_the_coach_a_popup_or_a_game()
    {
        void Ring() => NoticeBell.Instance.Show(new(1, "Game", "soon", 0));

        TutorialManager.Instance.IsTutorial = true;
        Ring();
        TutorialManager.Instance.IsTutorial = false;
        Run(.1f);
        Assert.Null(stage.Root.GetBelow<NoticeBanner>());
        var popup = GameContent.Show("commonOKPopup");
        Ring();
        Run(1);
        Assert.Null(stage.Root.GetBelow<NoticeBanner>());
        popup.Destroy();
        var screen = GameContent.Show("LoginLayer").Get<LoginLayer>()!;
        KivUtils.SetCurrLayer(screen);
        foreach (var game in new[] { LAYER_TYPE.LIVE_TOTAL, LAYER_TYPE.LIVE_RESULT })
        {
            screen.SetCurrLayerType(game);
            Run(1);
            Assert.Null(stage.Root.GetBelow<NoticeBanner>());
        }
        screen.SetCurrLayerType(LAYER_TYPE.RESULT);
        Run(1);
        Assert.NotNull(stage.Root.GetBelow<NoticeBanner>());
    }
}
