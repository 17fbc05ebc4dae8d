namespace Tests;

public class LiveEventTests : SceneTest
{
    readonly TestTransport server = new();

    public LiveEventTests() => KivNet.Transport = server;

    // The road to a challenge: its matches are made, and its status is asked for.
    [Theory]
    [InlineData("/matches", "NO_MATCHES")]
    [InlineData("/specialChallenges/3", "CREATING")]
    public void A_challenge_that_cannot_be_prepared_keeps_nobody_waiting(string refused, string status)
    {
        server.Answer = url => url.EndsWith(refused) ? """{"resultCode":"INVALID_SC_STATUS"}""" : $$$"""{"resultCode":"SUCCESS","data":{"scId":3,"status":"{{{status}}}","checkDelay":1}}""";
        GameContent.Show("MainLayer");
        Run(.3f);
        PopupLeagueCreate.create(new LiveEventCurrent(JsonNode.Parse($$"""{"scId":3,"status":"{{status}}","checkDelay":1}""")));
        Run(2.5f);
        Assert.Equal(["defaultErrorPopup"], Popup.Opened.Select(p => p!.Name));
    }
}
