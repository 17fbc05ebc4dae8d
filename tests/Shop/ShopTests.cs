namespace Tests;

public sealed class ShopTests : SceneTest
{
    readonly TestTransport server = new();

    public ShopTests()
    {
        GameContent.SignIn();
        KivNet.Transport = server;
    }

    [Fact]
    public void The_lucky_machine_shows_its_prize_whoever_presses_back_and_it_counts_whatever_ends_the_show()
    {
        var machine = GameContent.Show("ShopExcitingZoneLayer");
        server.Answer = _ => """{"resultCode":"SUCCESS","data":{"team":{"ap":777},"result":{"imgPaths":["a","b","c","d","e"],"selectedIndex":1,"reward":{"ap":7}}}}""";
        int had = GameContext.getAp(), turns = int.Parse(machine.Find("lbCurrCnt")!.Get<Label>()!.Text);
        Tap(machine.Find("btnPlay")!);
        Run(.5f);
        Assert.Equal((had - int.Parse(machine.Find("lbBtnPriceNormal")!.Get<Label>()!.Text.Replace(",", "")), $"{turns + 1}"), (GameContext.getAp(), machine.Find("lbCurrCnt")!.Get<Label>()!.Text));
        foreach (var _ in Enumerable.Range(0, 2)) stage.Keyboard.Press(Key.Escape);
        Until(() => Popup.Instance.Contains("commonRecvRewardPopup"));
        Popup.Instance.HideAll();
        Run(.1f);
        Assert.Equal(777, GameContext.getAp());

        server.Answer = _ => """{"resultCode":"SUCCESS","data":{"team":{"ap":555},"result":{"imgPaths":["a","b","c","d","e"],"selectedIndex":1,"reward":{"ap":7}}}}""";
        Tap(machine.Find("btnPlay")!);
        Run(.5f);
        machine.Destroy();
        Run(.1f);
        Assert.Equal(555, GameContext.getAp());
    }

    [Fact]
    public void A_package_can_be_bought_until_its_time_is_over()
    {
        GameData.Instance.ServerTime = (long)Sample("ShopPackageProductLayer")[0]!["info"]!["endDate"]! - 1000;
        var purchase = GameContent.Show("ShopPackageProductLayer").GetBelow<ShopPackageLimit>()!.Node.Find("btnPurchase")!.Get<KivButton>()!;
        NPUPopup.create(FloatingManager.FLOATING_TYPE.NPU, new(Sample("ShopPackageProductLayer")[0]), null, false);
        var offer = Popup.Instance.GetTopMost()!.GetBelow<NPUPopup>()!;
        KivButton[] buttons = [purchase, offer.Node.Find("btnPurchase")!.Get<KivButton>()!];
        Run(.5f);
        Assert.All(buttons, b => Assert.True(b.IsEnable()));
        Run(1);
        Assert.All(buttons, b => Assert.False(b.IsEnable()));
        offer.onBackBtnClick();
        Assert.Equal(0, Popup.Instance.GetCntPopupList());
    }

    [Theory]
    [InlineData(96, "Shop_InDays", 3)]
    [InlineData(48, "Shop_InDayAndHours", 23)]
    [InlineData(23, "Shop_InHours", 22)]
    [InlineData(1, "Shop_InMinutes", 59)]
    [InlineData(1, "Shop_InMinutes", 59, "Shop_PackageMissed")]
    public void After_the_first_purchase_the_same_package_is_shown_and_tells_when_it_can_be_had(int hours, string text, int number, string told = "Shop_PackageRation")
    {
        GameContext.Instance.GetTeam().purchaseYN = "N";
        var page = GameContent.Show("ShopPackageProductLayer");
        string Title() => page.GetBelow<ShopPackageLimit>()!.Node.Find("lbTitle")!.Get<Label>()!.Text;
        var (packages, shown) = (Sample("ShopPackageProductLayer"), Title());
        GameContext.Instance.GetTeam().purchaseYN = "Y";
        GameData.Instance.ServerTime += 24 * 3_600_000;
        foreach (var package in packages.AsArray())
        {
            long end = GameData.Instance.ServerTime + hours * 3_600_000L - 1000;
            package!["info"]!["rationEndDate"] = end;
            if (told == "Shop_PackageMissed") package["info"]!["endDate"] = end;
        }
        server.Answer = _ => $$"""{"resultCode":"SUCCESS","data":{{packages}}}""";
        Run(.5f);
        Assert.Equal((1, shown), (server.Requests.Count, Title()));
        Tap(page.GetBelow<ShopPackageLimit>()!.Node.Find("btnPurchase")!);
        Run(.5f);
        Assert.Equal(Texts.Of(told, Texts.Of(text, number)), Popup.Instance.GetTopMost()!.Tree(false).Select(n => n.Get<Label>()).First(l => l != null && l.Text.Length > 40)!.Text);
    }

    [Theory]
    [InlineData("BUSY", "purchaseErrorPopup purchaseErrorPopup networkErrorPopup")]
    [InlineData("INVALID_RECEIPT", "purchaseErrorPopup")]
    public void A_refused_receipt_may_be_sent_twice_more_and_an_invalid_one_never(string code, string popups)
    {
        server.Answer = _ => $$"""{"resultCode":"{{code}}"}""";
        new Node("shop").Add<ShopController>();
        InAppManager.Instance.setBuyProductInfo("cash_100", "receipt", "signature");
        Run(.1f);
        stage.Pause(true);
        stage.Pause(false);
        Run(.5f);
        List<string> seen = [];
        while (Popup.Instance.GetTopMost() is var popup && popup != null)
        {
            seen.Add(popup.Name);
            popup.GetBelow<PurchaseErrorPopup>()!.onOkBtnClick();
            Run(.5f);
        }
        Assert.Equal((popups, seen.Count), (string.Join(' ', seen), server.Requests.Count(r => r.Url.EndsWith("/buy"))));
    }

    [Theory]
    [InlineData("NOT_ENOUGH_AP", true, false)]
    [InlineData("NOT_ENOUGH_AP", false, true)]
    [InlineData("NOT_ENOUGH_CASH", false, true)]
    public void Where_nothing_is_sold_nobody_is_sent_to_the_shop(string missing, bool isNeverSold, bool isSoldOut)
    {
        GameContext.Instance.SetCashDetailVisible(isNeverSold);
        KivNetAPI.ProcessError(missing, new JsonObject { ["soldOut"] = isSoldOut }, null);
        Run(.5f);
        var popup = Popup.Instance.GetTopMost()!;
        Assert.Null(popup.Tree(false).FirstOrDefault(n => n.IsCalled("btnToShop")));
        Tap(popup.Tree(false).First(n => n.IsCalled("btnOk")));
        Run(.3f);
        Assert.Equal((0, 0), (Popup.Instance.GetCntPopupList(), server.Requests.Count));
    }

    [Fact]
    public void A_new_day_fills_the_shelves_once_nothing_is_open()
    {
        server.Answer = _ => """{"resultCode":"SUCCESS","data":{"items":{"TEAM":[{"itemId":1,"name":"Fresh"}]}}}""";
        var page = GameContent.Show("ShopTeamLayer");
        CommonOKPopup.create("", null, false);
        GameData.Instance.ServerTime += 24 * 3_600_000;
        Run(.5f);
        Assert.Empty(server.Requests);
        Popup.Instance.HideAll();
        Run(.5f);
        Assert.Equal((1, "Fresh"), (server.Requests.Count, page.Tree(false).Single(n => n.IsCalled("lbItemName")).Get<Label>()!.Text));
    }

    [Fact]
    public void Korean_shops_tell_the_refund_rules_although_the_server_has_no_page_for_them()
    {
        LanguageManager.Instance.CurrentLangType = DeviceLanguage.Korean;
        var page = GameContent.Show("ShopCashLayer");
        Run(.1f);
        Tap(page.Find("btnPolicy")!);
        Run(.5f);
        Assert.IsType<AgreementPopup>(Popup.Instance.GetTopMost()?.Get<UIPopup>());
    }

    [Fact]
    public void What_comes_on_top_of_a_purchase_is_told()
    {
        server.Answer = _ => """{"resultCode":"SUCCESS","data":{"item":{"itemId":7,"name":"Ticket","bonus":true,"bonusAmount":2}}}""";
        GameContent.Show("ShopTeamLayer").Get<ShopTeamLayer>()!.RequestBuy(new(new JsonObject { ["itemId"] = 7 }), 1);
        Run(.5f);
        Assert.EndsWith($"Ticket +2\n{Texts.Of(LOCALIZINGID.Pop_Shop_Common_011)}", Popup.Instance.GetTopMost()!.Find("Label_Value")!.Get<Label>()!.Text);
    }

    // Price, money, how many are there and may be, and the limit: how many can be bought at once.
    [Theory]
    [InlineData(0, 1000, 0, 0, 0, 0, 0)]
    [InlineData(300, 1000, 0, 0, 0, 0, 3)]
    [InlineData(300, 1000, 0, 0, 5, 4, 1)]
    [InlineData(300, 1000, 0, 0, 5, 5, 3)]                                          // the server tells that nothing is left
    [InlineData(300, 1000, 0, 0, 5, 6, 0)]
    [InlineData(1, 250, 0, 9999, 0, 0, 99)]
    [InlineData(1, 250, 97, 99, 0, 0, 2)]
    [InlineData(1, 250, 120, 99, 0, 0, 0)]
    public void Nobody_can_choose_more_than_he_can_pay_and_keep(int price, int money, int has, int most, int limit, int bought, int expected) =>
        Assert.Equal(expected, ItemBuyConfirm.MaxCount(new(new JsonObject { ["ap"] = price, ["limitCntType"] = limit > 0 ? "DAILY" : "UNLIMIT", ["limitCnt"] = limit, ["buyCnt"] = bought }), money, has, most));

    [Fact]
    public void Of_several_the_number_on_the_slider_is_bought_for_the_price_that_is_shown()
    {
        GameContext.Instance.GetTeam().cash = 60;
        server.Answer = url => url.EndsWith("/inventory") ? """{"resultCode":"SUCCESS","data":{"inventory":{}}}""" : """{"resultCode":"SUCCESS","data":{}}""";
        var page = GameContent.Show("ShopTeamLayer").Get<ShopTeamLayer>()!;
        page.AskToBuy(new(new JsonObject { ["itemId"] = 7, ["name"] = "Ticket", ["paymentType"] = "CASH", ["cash"] = 11, ["sale"] = true, ["saleRatio"] = 20, ["itemType"] = "CNT_CTL" }), null);
        Run(.5f);
        var popup = Popup.Instance.GetTopMost()!;
        popup.GetBelow<KivSlider>()!.Value = 1;
        popup.GetBelow<KivSlider>()!.Changed.Run(1);
        Assert.Equal(("77", "56"), (popup.Find("lbBeforeSaleCash")!.Get<Label>()!.Text, popup.Find("lbAfterSaleCash")!.Get<Label>()!.Text));
        Tap(popup.Find("btnConfirm")!);
        Run(.1f);
        Assert.Equal("cnt=7 tag=auto salePrice=8", string.Join(' ', server.Requests[^1].Form!.Select(f => $"{f.Key}={f.Value}")));
    }

    // The client hears of the server's counters only when something is spent or the tank grows; between that each counts for itself.
    [Theory]
    [InlineData(20, 300)]
    [InlineData(5, 3600)]
    public void Counters_refill_alike_on_both_sides_for_a_month(int max, int period)
    {
        const long start = 1_780_000_000_000, day = 86_400_000;
        var random = new Random(max);
        var theirs = new global::Server.Refill { Count = max, Max = max, Period = period, ExtendMax = 10 };
        Refillable ours = new();
        for (long now = start; now < start + 31 * day; now += random.Next(1000, 4_000_000))
        {
            GameData.Instance.ServerTime = now;
            theirs.Pass(now);
            GameContext.Instance.refill(ours);
            if (now > start) Assert.Equal((theirs.Count, theirs.Time, theirs.ExtendTime), (ours.currCnt, (long)ours.time, (long)ours.extendTime));
            if (now > start && random.Next(3) > 0) continue;
            if (random.Next(8) == 0) theirs.ExtendTime = Math.Max(theirs.ExtendTime, now) + day;
            theirs.Add(-random.Next(theirs.Count + 1), now);
            ours = new() { currCnt = theirs.Count, maxCnt = max, period = period, time = (ulong)theirs.Time, extendTime = (ulong)theirs.ExtendTime, extendMaxCnt = 10 };
        }
    }

    [Theory]
    [InlineData("5 3 -1", "5 3 -1")]
    [InlineData("-1 0 3 5", "5 3 0 -1")]
    [InlineData("0 0 0", "0")]
    public void Banners_follow_their_priority_with_one_at_random_before_the_last(string given, string shown)
    {
        var banners = given.Split(' ').Select(p => new Banner(new JsonObject { ["priority"] = int.Parse(p), ["npuPriority"] = 1 })).ToList();
        Assert.Equal(shown, string.Join(' ', ShopMainLayer.Sort(banners, ShopMainLayer.SORT_TYPE.CHARGINGUSER).Select(b => b.priority)));
    }

    [Fact]
    public void Without_the_lucky_machine_the_window_begins_with_any_of_its_banners()
    {
        var data = Sample("ShopMainLayer");
        data.AsObject().Remove("ezone");
        var first = new HashSet<int>();
        for (int visit = 0; visit < 40 && first.Count < 3; visit++)
        {
            var shop = GameContent.Show("ShopMainLayer", data);
            Run(.05f);
            first.Add(shop.All<KivRollingDot>().Where(d => d.Node.Active).ToList().FindIndex(d => d.Node.Find("goDotActive")!.Active));
            shop.DestroyNow();
        }
        Assert.Equal([0, 1, 2], first.Order());
    }

    [Theory]
    [InlineData(FloatingProduct.DisplayType.FIXED, 3600, false)]
    [InlineData(FloatingProduct.DisplayType.FIXED, 3601, true)]
    [InlineData(FloatingProduct.DisplayType.FIXED, -60, false)]                    // the machine's clock was set back
    [InlineData(FloatingProduct.DisplayType.DAILY, 3601, false)]
    [InlineData(FloatingProduct.DisplayType.DAILY, 14 * 3600, true)]
    public void An_offer_rests_for_its_time_and_a_daily_one_until_the_next_day(FloatingProduct.DisplayType display, int seconds, bool isOver)
    {
        var saved = new DateTime(2026, 6, 25, 10, 0, 0);
        var data = new FloatingManager.FloatingSaveDataRenewal { _coolTime = 3600, _savedTicks = saved.Ticks, _savedDateTicks = saved.Date.Ticks, _displayType = display };
        Assert.Equal(isOver, data.IsOver(saved.AddSeconds(seconds)));
    }

    [Fact]
    public void An_offer_that_an_earlier_version_remembers_still_rests()
    {
        int ends = 0;
        KivUserDefault.Instance.SetClassForKey("floatingData_RU", new FloatingManager.FloatingSaveData { _coolTime = 60, _savedDt = Clock.Now });
        FloatingManager.create([FloatingManager.FLOATING_TYPE.RU], () => ends++);
        Assert.Equal((1, false, 0), (ends, KivUserDefault.Instance.HasKey("floatingData_RU"), server.Requests.Count));
    }

    [Fact]
    public void Offers_are_asked_for_one_after_the_other_and_always_come_to_their_end()
    {
        int ends = 0;
        server.Answer = url => url.EndsWith("/NPU") ? $$"""{"resultCode":"SUCCESS","data":{{Content.Templates.Sample("NPUPopup")}}}""" : """{"resultCode":"SUCCESS","data":{"defaultCoolTime":60}}""";
        void Visit() => FloatingManager.create([FloatingManager.FLOATING_TYPE.NPU, FloatingManager.FLOATING_TYPE.RU], () => ends++);
        Visit();
        Run(.5f);
        var offer = Popup.Instance.GetTopMost()!.GetBelow<NPUPopup>();
        Assert.Equal((true, 0), (offer != null, ends));
        offer!.onBackBtnClick();
        Run(.3f);
        Tap(Popup.Instance.GetTopMost()!.Find("goConfirmBtn")!);
        Run(.3f);
        Assert.Equal((0, 1, 2), (Popup.Instance.GetCntPopupList(), ends, server.Requests.Count(r => r.Url.Contains("/recommendProducts/"))));
        Visit();
        Run(.3f);
        Assert.Equal((0, 2, 2), (Popup.Instance.GetCntPopupList(), ends, server.Requests.Count(r => r.Url.Contains("/recommendProducts/"))));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_offer_that_comes_while_something_else_is_read_is_made_at_the_next_visit_unless_something_was_bought(bool isBought)
    {
        int asked = 0;
        server.Answer = url => $$"""{"resultCode":"SUCCESS","data":{{(url.EndsWith("/NPU") && asked++ == 0 ? Content.Templates.Sample("NPUPopup") : """{"defaultCoolTime":60}""")}}}""";
        void Visit()
        {
            FloatingManager.create([FloatingManager.FLOATING_TYPE.NPU], null);
            Run(.5f);
        }
        CommonOKPopup.create("Read me", null, false);
        Visit();
        Assert.Null(stage.Root.GetBelow<NPUPopup>());
        Popup.Instance.HideAll();
        if (isBought)
        {
            new Node("shop").Add<ShopController>();
            InAppManager.Instance.setBuyProductInfo("new_team_1", "receipt", "signature");
            Run(.1f);
            stage.Pause(true);
            stage.Pause(false);
        }
        Run(.1f);
        Visit();
        Assert.Equal(isBought, stage.Root.GetBelow<NPUPopup>() == null);
    }
}
