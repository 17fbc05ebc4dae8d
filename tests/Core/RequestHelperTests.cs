/*
 * Checks helpers that build a request from stored settings or keep what its answer says, and
 * helpers that set or search parts of a screen. TestTransport takes the server's place: it records
 * the requests and returns the text that Answer gives. An answer needs some frames to arrive, so a
 * test sets a flag in the callback and runs until it is set. The test that changes the language
 * and the labels puts them back at its end.
 */
namespace Tests;

/// <summary>Helpers that ask the server, or look for parts of a screen.</summary>
public class RequestHelperTests : SceneTest
{
    [Theory]
    [InlineData("", 2010, false, false, "/playerAlbum")]
    [InlineData("SEA", 0, true, true, "/playerAlbum")]
    [InlineData("SEA", 2010, true, true, "AL")]
    [InlineData("SEA", 2010, false, true, "NL")]
    [InlineData("SEA", 2010, false, false, "SEA")]
    public void The_album_opens_as_the_player_left_it(string team, int year, bool isAL, bool isNL, string expected)
    {
        var server = new TestTransport();
        KivNet.Transport = server;
        var store = KivUserDefault.Instance;
        // Without a team, or with the year 0, the plain address is asked for whatever the flags
        // say. With both, AL goes before NL, and the team's code is used when neither flag is set.
        store.SetStringForKey("paTeamCode", team);
        store.SetIntForKey("paYear", year);
        store.SetBoolForKey("allstarAL", isAL);
        store.SetBoolForKey("allstarNL", isNL);
        bool isAnswered = false;
        KivUtils.RequestPlayerAlbum(_ => isAnswered = true);
        Until(() => isAnswered);
        Assert.Contains(expected, Assert.Single(server.Requests).Url);
        // Contains alone would not notice a plain address with something added, so its end is
        // checked as well.
        Assert.Equal(expected == "/playerAlbum", server.Requests[0].Url.EndsWith("/playerAlbum"));
    }

    [Fact]
    public void Tokens_are_fetched_and_tell_how_long_the_event_runs()
    {
        KivNet.Transport = new TestTransport { Answer = _ => """{"resultCode":"SUCCESS","time":1000,"data":{"tokens":[{"tokenCode":"NU_EVENT","cnt":1,"expireTokens":[{"date":5000}]}]}}""" };
        var context = GameContext.Instance;
        // Before the tokens are fetched there is no event, and its end is given as 0.
        Assert.Equal((false, 0ul), (context.IsNoobUserEventEnable(), context.GetNoobUserEventEndTime()));
        bool isDone = false;
        context.RefreshTokenInventory(() => isDone = true).Forget();
        Until(() => isDone);
        // The answer's time is 1000 and the token expires at 5000, so the event is running; at
        // 5001 it is over.
        Assert.Equal((true, 5000ul), (context.IsNoobUserEventEnable(), context.GetNoobUserEventEndTime()));
        GameData.Instance.ServerTime = 5001;
        Assert.False(context.IsNoobUserEventEnable());
    }

    [Theory]
    [InlineData(DeviceLanguage.English, 2, false, "EN", "2", "bottom 2")]
    [InlineData(DeviceLanguage.English, 9, true, "EN", "default", "top 9")]
    [InlineData(DeviceLanguage.Korean, 2, true, "default", null, "top 2")]
    public void An_inning_has_its_ordinal_in_English_only(DeviceLanguage language, int inning, bool isTop, string half, string? ordinal, string caption)
    {
        Content.Labels.Set(["EN", "KO"], [["T_TOP", "top {0}", "top {0}"], ["T_BOTTOM", "bottom {0}", "bottom {0}"]]);
        var inningSwitch = Make("""
            <stack is="KivSwitch">
              <stack case="EN"><stack name="KivSwitch_1234" is="KivSwitch"><stack case="1"/><stack case="2"/><stack case="3"/><stack case="default"/></stack></stack>
              <stack case="default"/>
              <label name="Label_inning_wordorder_1" is="KivLabelChangerParser" ListId="T_TOP T_BOTTOM"/>
            </stack>
            """).Get<KivSwitch>()!;
        LanguageManager.Instance.saveLanguage(language);
        // English chooses the case EN and then the ordinal in the inner switch: 2 has a case of
        // its own, 9 falls to the default. Korean has no case here, so the outer switch falls to
        // its default and the inner one is not touched, hence null. The caption takes the first
        // entry of ListId for the top and the second for the bottom.
        var shown = KivUtils.SetInningUpAndDown(inningSwitch, inning, isTop, true);
        Assert.Equal((half, ordinal, caption), (inningSwitch.Case, inningSwitch.Node.Find("KivSwitch_1234")!.Get<KivSwitch>()!.Case, shown!.Node.Get<Label>()!.Text));
        LanguageManager.Instance.saveLanguage(DeviceLanguage.English);
        Content.ResetLabels();
    }

    [Fact]
    public void Parts_are_found_above_and_below()
    {
        var root = Make("""<panel name="root"><stack name="hidden" active="false"><label name="a"/></stack><stack name="shown"><label name="a"/><label name="a"/></stack></panel>""");
        // The inactive stack is passed over together with its label, so "a" stands for the first
        // label below "shown".
        var found = TransformHelper.GetChilds(["a", "shown", "hidden"], root);
        Assert.Equal(["a", "shown"], found.Keys.Order());
        var label = TransformHelper.GetComponentByChilds<Label>(found, "a")!;
        Assert.Same(root.Find("shown")!.Children[0], label.Node);
        Assert.Equal((root.Get<Panel>(), root.Get<Panel>()), (label.GetComponentInParent<Panel>(), label.Node.GetComponentInParent<Panel>(true)));
        // The search begins at the label's own node, where it finds itself; true leaves that node
        // out.
        Assert.Equal((label, null), (label.GetComponentInParent<Label>(), label.GetComponentInParent<Label>(true)));
        Assert.Null(root.GetComponentOnlyInChildren<Panel>());
        // The layer goes to what lies below root, and root itself keeps 0.
        ComponentUtils.SetChildLayerRecursive(root, 7);
        Assert.Equal((0, 7), (root.Layer, label.Node.Layer));
    }
}
