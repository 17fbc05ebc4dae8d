using static Game.ChangeGreetingPopup.GreetingType;

namespace Tests;

public class ChangeGreetingTests : SceneTest
{
    [Theory]
    [InlineData(GREETING_TYPE_TEAM, "Hello again", "/teams/@me/greeting greeting=Hello again")]
    [InlineData(GREETING_TYPE_CLAN, "Hello again", "/clan/greeting greeting=Hello again")]
    [InlineData(GREETING_TYPE_CLAN_REPORT, "Hello again", "/clan/intro intro=Hello again")]
    [InlineData(GREETING_TYPE_CLAN_NOTICE, "Hello again", "")]
    [InlineData(GREETING_TYPE_TEAM, "H", "")]
    [InlineData(GREETING_TYPE_CLAN, "Hello", "")]
    public void A_greeting_goes_to_whom_it_is_for(ChangeGreetingPopup.GreetingType type, string greeting, string request)
    {
        var server = new TestTransport();
        KivNet.Transport = server;
        ChangeGreetingPopup.create(type, "Hello", _ => { }, false);
        Run(.5f);
        var popup = Popup.Instance.GetTopMost()!;
        popup.Find("lbGreeting")!.Get<Label>()!.Text = greeting;
        popup.Send("OnChangeTextField");
        TapOn("btnOK");
        Assert.Equal(request, string.Concat(server.Requests.Select(r => $"{r.Url[KivNet.API_SERVER.Length..]} {r.Form!.Single().Key}={r.Form!.Single().Value}")));
    }
}
