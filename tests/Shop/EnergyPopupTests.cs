namespace Tests;

public class EnergyPopupTests : SceneTest
{
    static readonly string[] codes = ["ENERGY_10", "ENERGY_30"];
    readonly TestTransport server = new();

    public EnergyPopupTests()
    {
        GameContent.SignIn();
        KivNet.Transport = server;
        GameData.Instance.ServerTime = 1_700_000_000_000;
    }

    static List<Item> Items(params string[] codes) => [.. codes.Select(c => new Item(new JsonObject { ["itemAttrCode"] = c, ["cash"] = 10, ["name"] = c }))];

    EnergyPopup Open(EnergyPopup.POPUP_TYPE type, int energy, int tickets, long tankSeconds, bool isForced = false, int refillSeconds = 0, bool offersTank = true)
    {
        var club = new Team { badgeCode = "BAL", energy = { currCnt = energy, maxCnt = 20, extendTime = tankSeconds == 0 ? 0 : (ulong)(GameData.Instance.ServerTime + tankSeconds * 1000) }, ticket = { currCnt = tickets, maxCnt = 5 } };
        if (refillSeconds > 0) (club.energy.time, club.energy.period) = ((ulong)GameData.Instance.ServerTime, refillSeconds);
        GameContext.Instance.SetTeam(club);
        EnergyPopup.create(type, isForced, club, Items(codes), Items(offersTank ? ["EXTEND_MAX_ENERGY_1"] : []), new() { ["ENERGY_10"] = 2 }, null, false);
        return Popup.Instance.GetTopMost()!.Get<EnergyPopup>()!;
    }

    // Which tab comes first, and which of its items can be had.
    [Theory]
    [InlineData(12, 0, 0, "EXPANSION", "EXTEND_MAX_ENERGY_1")]
    [InlineData(12, 0, 0, "RECHARGE", "", false)]
    [InlineData(12, 0, 400_000, "RECHARGE", "")]
    [InlineData(9, 0, 0, "RECHARGE", "ENERGY_10")]
    [InlineData(9, 0, 1000, "RECHARGE", "ENERGY_10 ENERGY_30")]
    public void It_opens_where_something_can_be_done(int energy, int tickets, long tankSeconds, string tab, string enabled, bool offersTank = true)
    {
        var panel = Open(EnergyPopup.POPUP_TYPE.ENERGY, energy, tickets, tankSeconds, offersTank: offersTank).Node.All<EnergyInfo>(false).Single(p => p.Node.ActiveInTree);
        Assert.Equal((tab, enabled), (panel.GetBgName() == "energyExp2" ? "EXPANSION" : "RECHARGE", Enabled(panel)));
    }

    [Theory]
    [InlineData(5, "")] [InlineData(4, "ENERGY_10 ENERGY_30")]
    public void Nobody_gets_more_than_five_tickets(int tickets, string enabled) =>
        Assert.Equal(enabled, Enabled(Open(EnergyPopup.POPUP_TYPE.TICKET, 12, tickets, 0, isForced: true).Node.All<EnergyInfo>(false).Single(p => p.Node.ActiveInTree)));

    [Fact]
    public void Once_there_is_enough_energy_none_can_be_used()
    {
        var popup = Open(EnergyPopup.POPUP_TYPE.ENERGY, 9, 0, 0, refillSeconds: 1);
        Run(1.2f);
        Assert.Equal((10, ""), (popup.GetRefillable().currCnt, Enabled(popup.Node.All<EnergyInfo>(false).Single(p => p.Node.ActiveInTree))));
    }

    static string Enabled(EnergyInfo panel) => string.Join(' ', panel.Node.All<EnergySlot>(false).Where(s => s.Node.All<KivButton>(false).Single().IsEnable())
        .Select(s => s.Node.All<Label>(false).First(l => l.Node.Name.EndsWith("Name")).Text.Split(' ')[0]));

    [Theory]
    [InlineData("""{"team": {"energy": 15, "badgeCode": "BAL"}}""", 0, 15)]
    [InlineData("""{"team": {"energy": 15, "badgeCode": "BAL"}, "itemResultType": "MSG", "result": "Fresh!"}""", 2, 15)]
    public void An_item_is_used_and_tells_what_it_did(string answer, int popups, int energy)
    {
        server.Answer = _ => $$"""{"resultCode": "SUCCESS", "data": {{answer}}}""";
        Open(EnergyPopup.POPUP_TYPE.ENERGY, 5, 0, 0).Node.All<EnergySlot>(false).First(s => s.Node.ActiveInTree).OnClickUseItem();
        Run(.1f);
        Assert.EndsWith("/teams/@me/inventory/ENERGY_10", server.Requests[^1].Url);
        Assert.Equal((popups, energy), (Popup.Instance.GetCntPopupList(), GameContext.Instance.GetTeam().energy.currCnt));
    }

    [Theory]
    [InlineData(true, 2, "btnUse", "/teams/@me/inventory/ENERGY_10")]
    [InlineData(true, 0, "btnBuy", "/items/7/buy")]
    [InlineData(false, 2, null, null)]
    public void A_row_of_a_plain_list_uses_what_the_club_has_and_else_buys_it_once(bool buyable, int owned, string? button, string? request)
    {
        var row = Make("<refillRow/>");
        row.Get<BuyRefillItemPopupSlot>()!.SetInfo(new(new JsonObject { ["itemId"] = 7, ["itemAttrCode"] = "ENERGY_10", ["cash"] = 1200, ["buyable"] = buyable }), owned == 0 ? [] : new() { ["ENERGY_10"] = owned });
        Assert.Equal(button, row.All<KivButton>(false).SingleOrDefault()?.Node.Name);
        if (button is null) return;
        server.Answer = _ => """{"resultCode": "SUCCESS", "data": {"team": {"energy": 15, "badgeCode": "BAL"}, "itemResultType": "MSG", "result": "Fresh!"}}""";
        for (int i = 0; i < 2; i++) Tap(row.Find(button)!);
        Run(.1f);
        Assert.EndsWith(request!, Assert.Single(server.Requests).Url);
        Assert.Equal((1, 15), (Popup.Instance.GetCntPopupList(), GameContext.Instance.GetTeam().energy.currCnt));
    }
}
