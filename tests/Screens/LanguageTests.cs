using System.Text.Json.Nodes;

namespace Tests;

public class LanguageTests : SceneTest
{
    [Fact]
    public void Another_language_needs_the_server_and_is_tried_again()
    {
        var server = new TestTransport();
        KivNet.Transport = server;
        GameContent.SignIn();
        server.Answer = _ => null;
        UILobby.Instance.ChangeLanguage(DeviceLanguage.Korean);
        Run(.1f);
        Assert.Equal(LanguageManager.LangENStr, LanguageManager.Instance.getCurrentLangType());
        var fault = Popup.Instance.GetTopMost()!.GetBelow<ServerErrorPopup>()!;

        var login = JsonNode.Parse(File.ReadAllText(Path.Combine(GameContent.Folder, "samples/login.json")))!;
        bool hasRoster = false;
        server.Answer = url =>
        {
            if (url.EndsWith("/roster") && !hasRoster) return null;
            var data = url.EndsWith("/auth/refresh") ? login : url.EndsWith("/roster") ? Sample("DefaultRosterLayer") : url.Contains("/meta") ? new JsonArray() : new JsonObject();
            return $$"""{"resultCode":"SUCCESS","data":{{data.ToJsonString()}}}""";
        };
        fault.onRetryBtnClick();
        Run(.2f);
        Assert.Equal(LanguageManager.LangENStr, LanguageManager.Instance.getCurrentLangType());      // half an answer is none
        hasRoster = true;
        Popup.Instance.GetTopMost()!.GetBelow<ServerErrorPopup>()!.onRetryBtnClick();
        Run(.2f);
        Assert.Equal(LanguageManager.LangKOStr, LanguageManager.Instance.getCurrentLangType());
        Assert.Contains(server.Requests, r => r.Url.Contains("/meta"));
    }
}
