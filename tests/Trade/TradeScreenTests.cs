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
}
