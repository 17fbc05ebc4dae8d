namespace Tests;

public class TradeScreenTests : SceneTest
{
    readonly TestTransport server = new();

    public TradeScreenTests() => KivNet.Transport = server;

    [Fact]
    public void A_boost_goes_on_with_the_next_trade_until_its_offer_is_taken_back()
    {
        var screen = GameContent.Show("TradeLayer");
        Run(.5f);
        var boost = screen.Find("toggleAp")!.Get<KivToggleButton>()!;
        void Offer()
        {
            for (int i = 0; i < 2; i++)
            {
                Tap(screen.All<TradePlayerSlot>(false)[0].Node);
                Run(.4f);
            }
        }
        Offer();
        Assert.False(boost.IsSelected);
        Tap(boost.Node);
        screen.GetBelow<TradeLayerRightPanel>()!.ClearCard();
        Assert.False(boost.IsSelected);
        Offer();
        Assert.True(boost.IsSelected);
        Tap(screen.All<TradePlayerCard>(false)[0].Node);
        Run(.3f);
        Tap(screen.All<TradePlayerSlot>(false)[0].Node);
        Run(.3f);
        Assert.False(boost.IsSelected);
    }

    [Fact]
    public void A_double_click_moves_one_card()
    {
        var screen = GameContent.Show("TradeLayer");
        Run(.5f);
        int Offered() => screen.All<TradePlayerCard>().Count(c => c.m_player is not null);
        void DoubleClick<T>() where T : Component
        {
            for (int i = 0; i < 2; i++)
            {
                Tap(screen.All<T>(false).First().Node);
                Run(.1f);
            }
            Run(.4f);
        }
        DoubleClick<TradePlayerSlot>();
        Assert.Equal(1, Offered());
        DoubleClick<TradePlayerSlot>();
        DoubleClick<TradePlayerCard>();
        Assert.Equal(1, Offered());
    }

    [Theory]
    [InlineData(PlayerType.MONSTER, 1, true)]
    [InlineData(PlayerType.MONSTER, 2, false)]             // a monster comes anyway
    [InlineData(PlayerType.MONSTER, 3, true)]              // without an item they can't go
    [InlineData(PlayerType.CLASSIC, 3, true)]
    [InlineData(PlayerType.CLASSIC, 4, false)]
    public void An_item_is_offered_where_it_changes_what_may_come(PlayerType kind, int count, bool isOffered)
    {
        var players = Enumerable.Range(0, 4).Select(i => new TeamPlayer { playerType = i < count ? kind : kind == PlayerType.CLASSIC ? PlayerType.FRANCHISE : PlayerType.NORMAL, cost = 6 }).ToList();
        var offer = new TradeOffer(players, new(JsonNode.Parse("""{"preserveItemCnt":1,"preserveClassicItemCnt":1}""")));
        Assert.Equal(isOffered, offer.GetCurrentPreserveItems().Exists(i => i.preserveItemType != TRADE_PRESERVE_USETYPE.NOT_USE));
    }
}
