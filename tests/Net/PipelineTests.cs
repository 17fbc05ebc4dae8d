namespace Tests;

public class PipelineTests : SceneTest
{
    sealed class Screen : Component;

    readonly TestTransport server = new();
    readonly List<string> heard = [];           // what the callbacks got, in order

    public PipelineTests() => KivNet.Transport = server;

    [Fact]
    public void A_success_sets_the_clock_and_then_brings_the_data()
    {
        server.Answer = _ => """{"resultCode":"SUCCESS","data":{"a":1},"time":1700000000000}""";
        var request = KivNetAPI.SendRequest(null, "/x", null, KivNet.HttpMethod.HttpMethodGet,
            data => heard.Add($"{data.ToJsonString()} {GameData.Instance.ServerTime} {KivNetAPI.currentCallbackAPI}"), null, null);
        Assert.Empty(heard);
        Run(.01f);
        Assert.Equal(["""{"a":1} 1700000000000 /x"""], heard);
        Assert.Equal((true, null), (request.IsCompletedSuccessfully, KivNetAPI.currentCallbackAPI));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_answer_that_a_screen_fails_on_counts_as_a_failed_request(bool isHandled)
    {
        server.Answer = _ => """{"resultCode":"SUCCESS","data":{},"time":99999999999999999}""";
        KivNetAPI.GetMainInfo(null, _ => throw new FormatException("wild"), (code, _) =>
        {
            heard.Add(code);
            return isHandled;
        });
        Run(.01f);
        Assert.Equal([KivNetAPI.Unusable], heard);
        Assert.Equal(isHandled, Popup<DefaultErrorPopup>() == null);
        Assert.True(DateTimeOffset.FromUnixTimeMilliseconds(GameData.Instance.ServerTime).Year < 9000);
        Assert.Equal(1, log.RemoveAll(l => l.Contains("wild")));
    }

    [Fact]
    public void The_end_of_a_session_is_told_once()
    {
        server.Answer = _ => """{"resultCode":"INVALID_SESSION","data":{}}""";
        KivNetAPI.GetMainInfo(null, null);
        Run(.1f);
        var told = Popup<CommonOKPopup>();
        KivNetAPI.GetMainInfo(null, null);          // was under way, too
        Run(.1f);
        Assert.NotNull(told);
        Assert.Same(told, Popup<CommonOKPopup>());
    }

    [Fact]
    public void A_screen_that_has_gone_hears_nothing_and_changes_nothing()
    {
        var screen = new Node("screen").Add<Screen>();
        server.Answer = url => url.EndsWith("/lost") ? null : """{"resultCode":"SUCCESS","data":{},"time":5}""";
        foreach (var handler in new[] { screen, null }) Send(handler, "/x");
        Send(screen, "/lost");
        screen.Node.DestroyNow();
        Send(screen, "/late");                  // whoever has gone before asks like nobody
        Run(.01f);
        Assert.Equal(["{}", "{}"], heard);
        Assert.Null(Popup<ServerErrorPopup>());
    }

    [Theory]
    [InlineData("", "no answer")]
    [InlineData("<html>{sorry}</html>", "can't be read")]
    [InlineData("""{"resultCode":"SUCCESS"}""", "no data")]
    [InlineData("""{"resultCode":"SUCCESS","data":{},"time":"soon"}""", "can't be read")]
    [InlineData("""{"resultCode":"SUCCESS","data":{"a":1,"a":2}}""", "can't be read")]
    [InlineData("deep", "can't be read")]
    public void An_answer_that_cannot_be_read_is_told_to_who_can_ask_again(string answer, string reason)
    {
        server.Answer = _ => answer == "deep" ? """{"data":""" + new string('[', 100_000) : answer;
        KivNetAPI.SendRequest(null, "/x", null, KivNet.HttpMethod.HttpMethodGet, data => heard.Add(data.ToJsonString()), null, null).Forget();
        Run(.01f);
        Assert.Empty(heard);
        Assert.Empty(stage.Root.All<UIPopup>());
        Assert.Contains(reason, Assert.Single(log, l => l.StartsWith("/x: ")));
        Send(null, "/x");
        Run(.01f);
        Press<ServerErrorPopup>("onOkBtnClick");
        Assert.Equal(["133"], heard);
    }

    [Fact]
    public void The_third_request_without_answer_ends_the_game_whatever_came_between_and_each_before_can_be_repeated()
    {
        server.Answer = url => url.EndsWith("/fine") ? """{"resultCode":"SUCCESS","data":{}}""" : null;
        foreach (var cmd in (string[])["/a", "/auth/refresh", "/b", "/fine"])
        {
            Send(null, cmd);
            Run(.01f);
            if (cmd == "/auth/refresh") Assert.Null(Popup<ServerErrorPopup>());
            else if (cmd != "/fine") Press<ServerErrorPopup>("onOkBtnClick");
        }
        Assert.Equal(["133", "133", "{}"], heard);
        Assert.False(stage.Device.HasQuit);
        Send(null, "/c");
        Run(.01f);
        Press<ServerErrorPopup>("onOkBtnClick");
        Assert.True(stage.Device.HasQuit);
    }

    [Fact]
    public void Requests_that_are_lost_together_count_as_one()
    {
        server.Answer = _ => null;
        for (int times = 0; times < 3; times++)
        {
            Assert.False(stage.Device.HasQuit);
            for (int i = 0; i < 5; i++) Send(null, "/x");
            Run(.01f);
            Press<ServerErrorPopup>("onOkBtnClick");
        }
        Assert.True(stage.Device.HasQuit);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void One_failure_ends_a_running_patch_or_automatic_league(bool isPatch)
    {
        var league = AutoLeagueManager.GetOrCreateInstance();
        league.info.autoLeagueState = isPatch ? AutoLeagueInfo.AutoLeagueState.NONE : AutoLeagueInfo.AutoLeagueState.AUTO_PLAYING;
        if (isPatch) ConfigureManager.CurrentPatchState = PATCH_STATE.DOWNLOADING;
        server.Answer = _ => null;
        Send(null, "/x");
        Run(.01f);
        Press<ServerErrorPopup>("onOkBtnClick");
        Assert.Equal((true, false), (stage.Device.HasQuit, league.IsNowAutoPlaying()));
    }

    [Fact]
    public void A_code_that_the_screen_handles_shows_nothing()
    {
        server.Answer = _ => """{"resultCode":"KICK_OUT","errorParams":{"descr":"bye"}}""";
        Send(null, "/x", code => code == "KICK_OUT");
        Run(.01f);
        Assert.Equal(["""KICK_OUT {"descr":"bye"}"""], heard);
        Assert.Empty(stage.Root.All<UIPopup>());
        Send(null, "/x", _ => false);
        Run(.01f);
        Assert.NotNull(Popup<KickOutPopup>());
    }

    [Fact]
    public void The_third_unknown_code_in_a_row_ends_the_game()
    {
        foreach (var code in (string[])["ODD", "ODD", "NOT_ENOUGH_AP", "ODD", "ODD", "ODD"])
        {
            Assert.False(stage.Device.HasQuit);
            server.Answer = _ => $$"""{"resultCode":"{{code}}"}""";
            Send(null, "/x");
            Run(.01f);
            if (code == "ODD") Press<DefaultErrorPopup>("onCloseClick");
        }
        Assert.True(stage.Device.HasQuit);
        Assert.Equal(4, heard.Count(h => h == "133"));
    }

    [Fact]
    public void A_refusal_with_a_text_of_its_own_never_ends_the_game()
    {
        Content.Labels.Set(["EN"], [["E_TOO_LATE", "Too late"]]);
        server.Answer = _ => """{"resultCode":"TOO_LATE"}""";
        for (int times = 0; times < 4; times++)
        {
            Send(null, "/x");
            Run(.01f);
            Press<DefaultErrorPopup>("onCloseClick");
        }
        Assert.False(stage.Device.HasQuit);
    }

    [Fact]
    public void Unknown_codes_that_come_together_count_as_one()
    {
        server.Answer = _ => """{"resultCode":"ODD"}""";
        for (int times = 0; times < 3; times++)
        {
            Assert.False(stage.Device.HasQuit);
            for (int i = 0; i < 4; i++) Send(null, "/x");
            Run(.01f);
            for (int i = 0; i < 4; i++) Press<DefaultErrorPopup>("onCloseClick");
        }
        Assert.True(stage.Device.HasQuit);
    }

    [Theory]
    [InlineData("INVALID_REQUEST", """{"quit":true}""", "Pop_Alert_Common_005", true)]
    [InlineData("INVALID_REQUEST", "{}", "Pop_Alert_Common_004", false)]
    [InlineData("EXCEED_ROSTER_LIMIT", "{}", "Pop_Roster_Common_004 Pop_Roster_Common_005", false)]
    public void A_known_code_has_its_message(string code, string errorParams, string labels, bool quits)
    {
        KivNetAPI.ProcessError(code, JsonNode.Parse(errorParams), null);
        var text = string.Join('\n', labels.Split(' ').Select(KivCommonLocalizingId.GetLocalizeMsg));
        Assert.Contains(Popup<CommonOKPopup>()!.Node.All<Label>(), l => l.Text == text);
        Press<CommonOKPopup>("onClickedOK");
        Assert.Equal(quits, stage.Device.HasQuit);
    }

    [Theory]
    [InlineData(180, "Pop_Roster_Common_005")]
    [InlineData(200, "Roster_Largest")]
    public void A_full_roster_is_sent_to_the_shop_while_it_can_grow(int limit, string advice)
    {
        GameContext.Instance.SetRoster(new() { rosterLimit = limit }, false);
        KivNetAPI.ProcessError("EXCEED_ROSTER_LIMIT", null, null);
        Assert.Contains(Popup<CommonOKPopup>()!.Node.All<Label>(), l => l.Text.EndsWith(KivCommonLocalizingId.GetLocalizeMsg(advice)));
    }

    [Theory]
    [InlineData("ODD", "{}", "Error : ODD")]
    [InlineData("KNOWN", "{}", "Known to the table")]
    [InlineData("INVALID_SCRIPT", "{}", "Error : INVALID_SCRIPT")]
    [InlineData("INVALID_SCRIPT", """{"scriptId":"live"}""", "Error : INVALID_SCRIPT\nScript Id : live")]
    [InlineData("NEXO_ERROR", """{"type":"null","errorMsg":"no\\nway"}""", "{0}\nError Code : 0\nError Msg : no\nway")]
    [InlineData("NEXO_ERROR", """{"type":"login","errorCode":7}""", "{0} (login)\nError Code : 7\nError Msg : null")]
    public void An_unknown_code_is_told_in_the_words_of_the_table_or_as_it_is(string code, string errorParams, string text)
    {
        Content.Labels.Set(["EN"], [["E_KNOWN", "Known to the table"]]);
        KivNetAPI.ProcessError(code, JsonNode.Parse(errorParams), null);
        text = string.Format(text, KivCommonLocalizingId.GetLocalizeMsg(LOCALIZINGID.Pop_Zund_Common_005));
        Assert.Contains(Popup<DefaultErrorPopup>()!.Node.All<Label>(), l => l.Text == text);
    }

    [Theory]
    [InlineData("""{"optionType":"ACTIVE_TEAM_CODE"}""", typeof(SelectTeamConfirmPopup), "BOS")]
    [InlineData("""{"optionType":"DIVISION_CODE"}""", typeof(SelectDistrictConfirmPopup), "AL_E")]
    [InlineData("""{"optionTypes":["IF_OF","ACTIVE_TEAM_CODE"]}""", typeof(SelectPositionTeamConfirmPopup), "IF,BOS")]
    [InlineData("""{"optionTypes":["SP_RP_IF_OF","DIVISION_CODE"]}""", typeof(SelectPositionDistrictConfirmPopup), "SP,AL_E")]
    [InlineData("""{"optionTypes":["SP_RP_IF_OF"]}""", typeof(SelectPositionClassicConfirmPopup), "SP")]
    [InlineData("""{"optionTypes":[]}""", null, null)]
    public void A_gift_that_wants_a_choice_is_asked_for_again_with_it(string errorParams, Type? chooser, string? option)
    {
        GameContext.Instance.SetTeam(new() { teamCode = "BOS" });
        GameContext.Instance.setMainInfo(new() { divisionName = "AL_E" });
        server.Answer = _ => server.Requests.Count == 1 ? $$"""{"resultCode":"OPTION_REQUIRE","errorParams":{{errorParams}}}""" : """{"resultCode":"SUCCESS","data":{}}""";
        Ask("");
        Run(.01f);
        Assert.Equal(chooser, stage.Root.All<UIPopup>().SingleOrDefault()?.GetType());
        if (chooser is not null) stage.Root.All<UIPopup>().Single().Call("OnClickOK");
        Run(.01f);
        Assert.Equal(option is null ? [""] : ["", option], server.Requests.Select(r => r.Form!.Single(f => f.Key == "option").Value));

        void Ask(string choice) => KivNetAPI.ReceiveGift(null, 7, choice, data =>
        {
            if (JsonUtils.GetBool(data, "IsOptionRequire")) Ask(JsonUtils.GetString(data, "option"));
        });
    }

    [Theory]
    [InlineData("100", "taken")]
    [InlineData("SUCCESS", "taken")]
    [InlineData("306", """306 {"code":"306"}""")]
    public void The_coupon_service_answers_in_its_own_way(string code, string expected)
    {
        server.Answer = _ => $$"""{"code":"{{code}}"}""";
        KivNetAPI.SendRequest(null, KivNet.DeepLinkServerUrl, null, KivNet.HttpMethod.HttpMethodPost, data => heard.Add(data is null ? "taken" : "?"), Hear(_ => true), null).Forget();
        Run(.01f);
        Assert.Equal([expected], heard);
        Assert.Equal(KivNet.DeepLinkServerUrl, server.Requests[0].Url);
    }

    void Send(Component? handler, string cmd, Func<string, bool>? handles = null) =>
        KivNetAPI.SendRequest(handler, cmd, null, KivNet.HttpMethod.HttpMethodGet, data => heard.Add(data.ToJsonString()),
            handles is null ? null : Hear(handles), msg => heard.Add(msg.msgType.ToString())).Forget();

    KivNetAPI.ErrorCallback Hear(Func<string, bool> handles) => (code, errorParams) =>
    {
        heard.Add($"{code} {errorParams?.ToJsonString()}");
        return handles(code);
    };

    T? Popup<T>() where T : UIPopup => stage.Root.All<T>().LastOrDefault();

    void Press<T>(string handler) where T : UIPopup
    {
        Assert.True(Popup<T>()!.Call(handler));
        Run(.01f);
    }
}
