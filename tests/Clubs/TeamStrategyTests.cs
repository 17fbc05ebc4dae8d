namespace Tests;

public class TeamStrategyTests : SceneTest
{
    [Fact]
    public void A_saved_strategy_is_also_in_the_roster_that_a_reward_brought_meanwhile()
    {
        KivNet.Transport = new TestTransport { Answer = _ => """{"resultCode":"SUCCESS","data":{}}""" };
        GameContent.SignIn();
        UILobby.Instance.SetLayerType(LAYER_TYPE.TEAM_STRATEGY);
        Run(.5f);
        Tap(Stage.Current.Root.All<KivRadio>(false).First(r => r.Node.IsCalled("radioOperationAll")).toggleButtons[4].Node);
        GameContext.Instance.SetRoster(new(Sample("DefaultRosterLayer")), true);
        TapOn("btnApply");
        var roster = GameContext.Instance.GetRoster();
        Assert.All(roster.GetPlayers(roster.GetStartingIds()), p => Assert.Equal(5, p.strategy.getValue("bat")));
    }
    [Fact]
    public void A_tournaments_strategy_that_was_lost_on_its_way_can_be_sent_again()
    {
        var transport = new TestTransport { Answer = _ => null };
        KivNet.Transport = transport;
        GameContent.SignIn();
        _ = UILobby.Instance;                       // it asks again
        FeedTmStrategyPopup.create(GameContext.Instance.GetRoster(), false);
        Run(.5f);
        Tap(Stage.Current.Root.All<KivRadio>(false).First(r => r.Node.IsCalled("radioOperationAll")).toggleButtons[4].Node);
        TapOn("btnApply");
        Until(() => Popup.Instance.GetTopMost()!.Get<UIPopup>() is ServerErrorPopup);
        transport.Answer = _ => """{"resultCode":"SUCCESS","data":{}}""";
        ((ServerErrorPopup)Popup.Instance.GetTopMost()!.Get<UIPopup>()!).onRetryBtnClick();
        Until(() => Popup.Instance.GetTopMost()?.Get<UIPopup>() is CommonOKPopup);
        Assert.Single(transport.Requests.FindAll(r => r.Url.EndsWith("/tournament/strategy")).Select(r => r.Form![0].Value).Distinct());
    }
}
