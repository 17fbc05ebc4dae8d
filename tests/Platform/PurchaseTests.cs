using Server;

namespace Tests;

/// <summary>Buys cash in the store of this machine, with the real server and a game that may end at any moment.</summary>
public sealed class PurchaseTests : SceneTest
{
    const string Guest = "4711471147114711";
    readonly Device machine;
    readonly ServerHost host;
    readonly Line line = new();
    ShopController shop = null!;
    int credited;

    public PurchaseTests()
    {
        machine = stage.Device;
        host = Finish(ServerHost.WithClub(StoreKey.Public(machine.DataFolder)));
        Start();
    }

    public override void Dispose()
    {
        Run(.1f);                               // what follows reports to the last start
        Finish(Task.Run(() => host.DisposeAsync().AsTask()));
        base.Dispose();
    }

    /// <summary>The way to the server: requests may get lost on it, or their answers.</summary>
    sealed class Line : ITransport
    {
        readonly HttpTransport http = new(TimeSpan.FromSeconds(KivNet.TimeOut));
        public string Fault = "";
        public int Posts;

        public async Task<string> Send(string url, Form? form, string token)
        {
            if (Fault == "prices" && url.Contains("/store/products")) throw new HttpRequestException("lost");
            bool isPurchase = url.EndsWith("/buy");
            if (isPurchase) Posts++;
            if (isPurchase && Fault == "request") await new TaskCompletionSource().Task;
            if (isPurchase && Fault == "no request") throw new HttpRequestException("lost");
            var answer = await http.Send(url, form, token);
            if (isPurchase && Fault == "answer") await new TaskCompletionSource().Task;
            if (isPurchase && Fault == "no answer") throw new HttpRequestException("lost");
            return answer;
        }
    }

    // As after the start of the program, with the files as they are. What ran before is forgotten in the middle of its work.
    void Start(string fault = "")
    {
        _ = new Stage(Content) { Device = machine, Output = log.Add };
        (KivNet.API_SERVER, KivNet.Transport, line.Fault) = (host.Server.ApiAddress, line, fault);
        GameContent.SignIn();
        KivNet.SetSessionToken(host.Token);
        GameContext.Instance.setAuthType(AuthType.AUTH_TYPE_GUEST);
        GameContext.Instance.setGuestUdid(Guest);
        InAppManager.Instance.SetTaxInclusive(true);
        InAppManager.Instance.setProductIds(["cash_100", "cash_320"]);
        InAppManager.Instance.initializeInApp();
        if (fault == "") Until(() => HasPrices);
        OpenShop();
    }

    static bool HasPrices => InAppManager.Instance.getCurrencyCode() != "";

    void OpenShop()
    {
        shop = new Node("shop").Add<ShopController>();
        shop.SetBuyResultCallback(() => credited++, null);
        Run(.1f);
    }

    static T? Top<T>() where T : Component => Popup.Instance.GetTopMost() is var top && top != null ? top.GetBelow<T>() : null;

    /// <summary>Up to the question of the shop.</summary>
    void Choose(string productId) => shop.OnClickBuyProduct(new(new JsonObject { ["productId"] = productId, ["name"] = productId }), false);

    void Buy(string productId)
    {
        Choose(productId);
        Top<ProductBuyConfirm>()!.onOkClick();
    }

    int Cash => host.Server.With(host.Club, club => club.Purse.PaidCash);
    static bool IsPending => StorePurchases.Instance.FirstOf(Guest) is not null;

    [Fact]
    public void What_is_bought_is_credited_at_once()
    {
        Choose("cash_320");
        Assert.Equal("$2.99", Top<ProductBuyConfirm>()!.Node.Find("lbPrice")!.Get<Label>()!.Text);
        int before = GameContext.getCash();
        Top<ProductBuyConfirm>()!.onOkClick();
        Until(() => credited == 1);
        Assert.Equal((320, false, false), (Cash, IsPending, Indicator.Instance.isVisible()));
        Assert.Equal(("cash_320", "2.99"), (shop.GetPurchaseResult()!.product.productId, shop.GetPurchaseResult()!.log.USDPrice));
        Assert.NotEqual(before, GameContext.getCash());
        Assert.True(KivUtils.IsChargingUser());
    }

    [Fact]
    public void Prices_that_got_lost_come_with_the_next_visit()
    {
        Start("prices");
        Assert.False(HasPrices);
        line.Fault = "";
        var button = new Node("button", stage.Root);
        var text = new Node("text", button).Add<Label>();
        ProductPrice.Show(button, new(new JsonObject { ["productId"] = "cash_100", ["priceTag"] = "the server's" }));
        Assert.Equal("the server's", text.Text);
        OpenShop();
        Until(() => HasPrices);
        Run(.1f);
        Assert.Equal("$0.99", text.Text);
        Buy("cash_100");
        Until(() => Cash == 100);
    }

    [Fact]
    public void Who_declines_pays_nothing_however_the_question_goes()
    {
        Choose("cash_100");
        Top<ProductBuyConfirm>()!.onBackBtnClick();
        Run(.1f);
        Choose("cash_100");
        Popup.Instance.HideAll();
        Run(.1f);
        Assert.Equal((0, false, 0, false), (Popup.Instance.GetCntPopupList(), IsPending, line.Posts, Indicator.Instance.isVisible()));
    }

    [Theory]
    [InlineData("before the payment", 0)]
    [InlineData("after the payment", 100)]
    [InlineData("request", 100)]
    [InlineData("answer", 100)]
    public void A_purchase_that_was_cut_off_is_credited_once_after_the_next_start(string moment, int cash)
    {
        if (moment == "before the payment") Choose("cash_100");
        else
        {
            line.Fault = moment;
            Buy("cash_100");
            Until(() => IsPending);
            if (moment != "after the payment") Until(() => line.Posts == 1 && (moment != "answer" || Cash == 100));
        }
        Assert.Equal(cash > 0, IsPending);
        Start();
        Until(() => !IsPending);
        int posts = line.Posts;
        Start();
        Run(.3f);
        Assert.Equal((cash, 0, posts), (Cash, Popup.Instance.GetCntPopupList(), line.Posts));
    }

    [Theory]
    [InlineData("no request"), InlineData("no answer")]
    public void Who_tries_again_after_a_lost_answer_pays_once(string fault)
    {
        line.Fault = fault;
        Buy("cash_100");
        Until(() => log.Any(l => l.Contains("/buy: no answer")));
        Run(.1f);
        line.Fault = "";
        Buy("cash_100");
        Until(() => !IsPending);
        Assert.Equal((100, 2), (Cash, line.Posts));
    }

    [Fact]
    public void Purchases_that_wait_are_credited_one_after_the_other_even_if_they_are_told_twice()
    {
        line.Fault = "request";
        foreach (var (i, product) in new[] { "cash_100", "cash_320" }.Index())
        {
            Buy(product);
            Until(() => line.Posts == i + 1);
        }
        Start();
        InAppManager.Instance.iapRestoreItem();
        Stage.Current.Pause(true);
        Stage.Current.Pause(false);
        Until(() => !IsPending);
        Run(.3f);
        Assert.Equal((420, 0), (Cash, Popup.Instance.GetCntPopupList()));
    }

    [Fact]
    public void Only_a_receipt_of_this_store_counts()
    {
        var receipt = """{"orderId":"1","productId":"cash_6600","quantity":1,"currency":"USD","micros":1}""";
        string Code(string signature) => Finish(host.Refused("/products/cash_100/buy", ("receipt", receipt), ("signature", signature))).Code;
        Assert.Equal(("INVALID_RECEIPT", "INVALID_RECEIPT"), (Code("no signature"), Code(StoreKey.Sign(machine.DataFolder, receipt + " "))));
        Assert.Equal(0, Cash);
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(machine.DataFolder + "/store.key"));
    }

    [Fact]
    public void A_damaged_key_is_made_anew()
    {
        var (path, before) = (machine.DataFolder + "/store.key", StoreKey.Public(machine.DataFolder));
        foreach (var damaged in new byte[][] { [], [1, 2, 3], File.ReadAllBytes(path)[..^9] })
        {
            File.WriteAllBytes(path, damaged);
            var key = StoreKey.Public(machine.DataFolder);
            Assert.NotEqual(before, key);
            Assert.Equal(key, StoreKey.Public(machine.DataFolder));                     // it is kept
        }
    }

    [Fact]
    public void A_damaged_list_of_purchases_closes_no_shop()
    {
        File.WriteAllText(machine.DataFolder + "/purchases.json", "[{");
        Start();
        Buy("cash_100");
        Until(() => credited == 1);
    }

    // What the link of a friend brings waits in the post box; the link is forgotten once it has served.
    [Theory]
    [InlineData("playball", "Pop_PreRegister_Msg_006", 1, "Pop_PreRegister_Msg_001")]
    [InlineData("nothing", "Pop_PreRegister_Msg_003", 0, "Pop_PreRegister_Msg_003")]
    public void A_coupon_of_the_opening_link_is_redeemed_once(string coupon, string label, int gifts, string afterwards)
    {
        List<Gift> waiting = host.Server.With(host.Club, club => club.Part<Post>().Gifts);
        int before = waiting.Count;
        Follow(label);
        Follow(label);                          // the gift still waits
        Assert.Equal(before + gifts, waiting.Count);
        waiting.Clear();
        Follow(afterwards);
        Assert.Empty(waiting);

        void Follow(string expected)
        {
            GameActivity.Open(machine, "floodlight-league://open?coupon=" + coupon);
            Assert.True(DeepLinkManager.Instance.IsReceiveGift());
            DeepLinkManager.Instance.requestDeepLink(null);
            Until(() => Popup.Instance.GetCntPopupList() > 0);
            Assert.StartsWith(DataParser.Instance.getStringById(expected), Popup.Instance.GetTopMost()!.Find("msgLabel")!.Get<Label>()!.Text);
            Assert.False(DeepLinkManager.Instance.IsReceiveGift());
            Popup.Instance.Hide();
            Run(.1f);
        }
    }

    // Before the club is founded, a player may follow several links.
    [Fact]
    public void What_several_links_bring_is_all_kept()
    {
        foreach (var gift in (string[])["coupon=playball", "uatoken=7-A1", "coupon=playball", "coupon=floodlight", ""]) GameActivity.Open(machine, "floodlight-league://open?" + gift);
        Assert.Equal("7-A1", DeepLinkManager.Instance.GetUAToken());
        Assert.True(DeepLinkManager.Instance.IsReceiveGift());
        bool isOver = false;
        DeepLinkManager.Instance.requestDeepLink(() => isOver = true);
        for (int i = 0; i < 2; i++)
        {
            Until(() => Popup.Instance.GetCntPopupList() > 0);
            Assert.False(isOver);
            Popup.Instance.GetTopMost()!.GetBelow<CommonOKPopup>()!.onClickedOK();
            Run(.1f);
        }
        Assert.True(isOver);
        Assert.Equal(2, host.Server.With(host.Club, club => club.Part<CouponBook>().Used.Count));
    }
}
