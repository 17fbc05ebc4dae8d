namespace Tests;

public sealed class ClubMatchTests : SceneTest
{
    [Theory]
    [InlineData("refuses")]
    [InlineData("is silent")]
    public void A_search_that_the_server_breaks_off_ends_in_the_clubhouse(string server)
    {
        GameContent.SignIn();
        KivNet.Transport = new TestTransport
        {
            Answer = url => !url.EndsWith("/clanWar/play") ? $$"""{"resultCode":"SUCCESS","data":{{(url.EndsWith("/clanLobby") ? Content.Templates.Sample("ClanMainLayer") : "{}")}}}"""
                : server == "refuses" ? """{"resultCode":"INVALID_CVC_STATUS"}""" : throw new HttpRequestException("lost"),
        };
        GameContent.Show("MainLayer");
        UILobby.Instance.ChangeClubMatchView(JsonNode.Parse("""{"type":"MATCHING","checkDelay":1}""")!);
        Run(2);
        if (server != "refuses") stage.Keyboard.Press(Key.Escape);                      // he reads that there was no answer
        Run(1);
        Assert.Equal((LAYER_TYPE.CLAN_MAIN_LAYER, 0), (KivUtils.GetCurrLayerType(), Popup.Instance.GetCntPopupList()));
    }

    [Fact]
    public void Whose_key_player_is_refused_leaves_the_game()
    {
        GameContent.SignIn();
        KivNet.Transport = new TestTransport
        {
            Answer = url => url.Contains("/tactics/") ? """{"resultCode":"INVALID_CVC_STATUS"}""" : $$"""{"resultCode":"SUCCESS","data":{{(url.EndsWith("/main") ? Content.Templates.Sample("MainLayer") : "{}")}}}""",
        };
        var offer = JsonNode.Parse(Content.Templates.Sample("KeyPlayerLayer")!)!;
        offer["type"] = "KEY_PLAYER";
        UILobby.Instance.ChangeClubMatchView(offer);
        Run(1);
        stage.Root.All<KeyPlayerLayer>(false).Single().onKeyPlayerClick(1);
        Run(1);
        Assert.Equal((LAYER_TYPE.MAIN, "commonOKPopup"), (KivUtils.GetCurrLayerType(), Popup.Instance.GetTopMost()?.Name));
    }
}
