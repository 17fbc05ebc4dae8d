namespace Tests;

/// <summary>The way into a friend league that has a password.</summary>
public sealed class LockedLeagueTests : SceneTest
{
    [Fact]
    public void The_password_is_asked_once_and_goes_with_the_join()
    {
        var server = new TestTransport();
        server.Answer = _ => """{"resultCode":"SUCCESS","data":{"closeDate":9000000000000,"league":{"friendLeagueId":7},"teams":[],"type":{"joinAp":0}}}""";
        GameContent.SignIn();
        KivNet.Transport = server;
        UILobby.Instance.SetLayerType(LAYER_TYPE.FRIEND_LEAGUE_LIST, JsonNode.Parse("""{"dataType":"LIST","leagues":[{"friendLeagueId":7,"hasPassword":true}]}"""));
        Run(.5f);
        TapOn("btnLocked");
        TapOn("btnOk");                                             // nothing typed, nothing asked
        Assert.Empty(server.Requests);
        TapOn("btnLocked");
        TapOn("inputPw");
        stage.Keyboard.Type("a&b=5");
        TapOn("btnOk");
        Until(() => KivUtils.GetCurrLayerType() == LAYER_TYPE.FRIEND_LEAGUE_WAIT);
        Run(.5f);
        TapOn("btnEnter");
        TapOn("btnYes");
        Assert.Equal([("/friendLeagues/7", "a&b="), ("/friendLeagues/7/join", "a&b=")], server.Requests.Zip(server.Commands, (r, c) => (c, $"{r.Form!.First(f => f.Key == "pwd").Value}")));
    }
}
