namespace Tests;

public class MessagePopupTests : SceneTest
{
    readonly List<string> heard = [];

    T Top<T>() where T : UIPopup => Popup.Instance.GetTopMost()!.Get<T>()!;
    void Hear(Msg msg) => heard.Add($"{msg.msgType}");

    [Theory]
    [InlineData(0, 50, "7 3", 50)] [InlineData(0, 50, "7 3 2", 2)] [InlineData(0, 50, "7 3 2 back", 0)] [InlineData(12, 50, "back", 1)]
    [InlineData(0, 50, "0 5 MAX", 50)] [InlineData(0, 0, "9", 0)] [InlineData(0, int.MaxValue, "9 9 9 9 9 9 9 9 9 9 9", 9)] [InlineData(3, 50, "x", 3)] [InlineData(10, 50, "2 7", 27)]
    public void The_number_pad_stays_between_nothing_and_the_maximum(int start, int maximum, string keys, int result)
    {
        int counted = -1;
        CommonCalculatorPopup.create(start, maximum, count => counted = count, null);
        var pad = Top<CommonCalculatorPopup>();
        foreach (var key in keys.Split(' ')) pad.OnClickNumpad(new Node("key_" + key));
        pad.OnClickConfirm();
        Assert.Equal((result, 0), (counted, Popup.Instance.GetCntPopupList()));
    }

    [Fact]
    public void A_number_pad_is_typed_on_also_after_a_press_beside_its_keys()
    {
        int counted = -1;
        KivUtils.SetCurrLayer(null);
        CommonCalculatorPopup.create(0, 500, count => counted = count, null);
        Run(.5f);
        stage.Keyboard.Type("45");
        Tap(Top<CommonCalculatorPopup>().Node.Find("labelCount")!);
        Run(.1f);
        stage.Keyboard.Press(Key.Backspace);
        Assert.False(SoundPlayer.Instance.IsPlayingSameEff(SoundPlayer.SOUND_BACK));        // each key sounds like its button
        stage.Keyboard.Type("2");
        stage.Keyboard.Press(Key.Enter);
        Assert.Equal((42, 0), (counted, Popup.Instance.GetCntPopupList()));

        CommonCalculatorPopup.create(0, 500, null, null);
        Run(.5f);
        stage.Keyboard.Press(Key.Escape);
        Run(.1f);
        Assert.Equal(0, Popup.Instance.GetCntPopupList());
    }

    [Theory]
    [InlineData("onCloseClick", false, "133 closed")] [InlineData("onBackBtnClick", false, "133 closed")]
    [InlineData("onRetryBtnClick", false, "133")] [InlineData("onCloseClick", true, "quit")]
    public void An_error_lets_the_request_go_out_again_or_ends_the_game(string way, bool isQuit, string expected)
    {
        CommonOKPopup.create("below", null, true);
        DefaultErrorPopup.create("one\\ntwo", isQuit, Hear, () => heard.Add("closed"), true);
        Assert.Equal("one\ntwo", Top<DefaultErrorPopup>().Node.Find(isQuit ? "lbMsgQuitTrue" : "lbMsgQuitFalse")!.Get<Label>()!.Text);
        Top<DefaultErrorPopup>().Call(way);
        Assert.Equal(expected, isQuit && stage.Device.HasQuit ? "quit" : string.Join(' ', heard));
        Assert.Equal(isQuit ? 2 : 1, Popup.Instance.GetCntPopupList());
    }

    [Fact]
    public void A_press_anywhere_answers_a_message_that_could_be_seen()
    {
        CommonOKPopup.create("Done", () => heard.Add("ok"), true);
        var anywhere = Popup.Instance.GetTopMost()!.GetBelow<AnswerAnywhere>()!.Node;
        Run(.1f);
        Tap(anywhere);                                              // the second press of a double click
        Assert.Empty(heard);
        Run(.6f);
        Tap(anywhere);
        Assert.Equal(("ok", 0), (string.Join(' ', heard), Popup.Instance.GetCntPopupList()));
    }

    [Fact]
    public void A_lost_connection_is_told_once()
    {
        DownloadErrorPopup.create(false, Hear, true);
        DownloadErrorPopup.create(true, null, true);
        Top<DownloadErrorPopup>().onOkBtnClick();
        Assert.Equal((0, "133"), (Popup.Instance.GetCntPopupList(), string.Join(' ', heard)));
    }

    [Theory]
    [InlineData(true, "Try again")]
    [InlineData(false, "OK")]
    public void Only_who_asks_again_says_so(bool asksAgain, string answer)
    {
        ServerErrorPopup.create(false, asksAgain ? Hear : null, null, false, true);
        Assert.Equal(answer, Top<ServerErrorPopup>().Node.All<Label>(false)[^1].Text);
    }

    [Fact]
    public void In_the_tutorial_its_popup_comes_back_in_place_of_the_request()
    {
        TutorialManager.Instance.IsTutorial = true;
        TutorialManager.Instance.SetTutorialPopup("TutorialPopup002_main", () => { }, false, false, null, false, 0, 0);
        Popup.Instance.Hide();                                      // as when the player does what it says
        Run(.02f);
        ServerErrorPopup.create(false, Hear, null, false, true);
        Top<ServerErrorPopup>().onRetryBtnClick();
        Assert.Equal(("TutorialPopup002_main", 0), (Assert.Single(stage.Root.All<GMTutorialPopup>(false)).Node.Name, heard.Count));
    }

    [Theory]
    [InlineData("""{"descr": "a\\nb\\nc\\nd\\ne\\nf", "date": "noon"}""", "noon", "a|b|c|d\ne\nf")]
    [InlineData("{}", "", "")]
    public void A_closed_server_tells_until_when_and_why(string json, string date, string lines)
    {
        ServerMaintenancePopup.create(new(JsonNode.Parse(json)), false);
        var popup = Top<ServerMaintenancePopup>().Node;
        Assert.Equal(date, popup.Find("lbDate")!.Get<Label>()!.Text);
        Assert.Equal(lines, string.Join('|', popup.Tree(false).Where(n => n.IsCalled("descrs")).Select(n => n.Get<Label>()!.Text)));
        Top<ServerMaintenancePopup>().onBackBtnClick();
        Assert.True(stage.Device.HasQuit);
    }

    [Fact]
    public void An_alert_fills_its_texts_and_names_several_of_an_item()
    {
        Content.Labels.Set(["EN"], [["One", "Bought {0}"], ["Many", "Bought {1} of {0}"]]);
        Write(("alert", """
            <stack is="UIAlertPopup"><stack name="kivSwitch" is="KivSwitch"><label case="DEFAULT" text="a"/><label case="FULL" text="b"/></stack>
              <label name="Label_Value" is="KivLabelChangerParser" ListId="One Many" text="x"/><label name="Label_Value2" text="for {0}"/>
              <clip><event at="0" call="PopupAnimationFinished"/></clip></stack>
            """));
        Popup.Instance.Show(Templates.Current.Prototype("alert"), "alert", true, true);
        var alert = Top<UIAlertPopup>();
        string Text(string name) => alert.Node.Find(name)!.Get<Label>()!.Text;
        alert.SetInfo(() => heard.Add("ok"), "FULL", null, "bats", "Kip");
        Assert.Equal(("Bought bats", "for Kip", "FULL"), (Text("Label_Value"), Text("Label_Value2"), alert.m_switch!.Case));
        alert.SetBuysLabelChange("bats", 1);
        Assert.Equal("Bought bats", Text("Label_Value"));
        alert.SetBuysLabelChange("bats", 3);
        Assert.Equal("Bought 3 of bats", Text("Label_Value"));
        alert.onBackBtnClick();
        Assert.Equal("ok", Assert.Single(heard));
    }

    [Fact]
    public void A_picture_with_more_pixels_than_its_place_stays_in_it()
    {
        KivUtils.WriteFile("/helpImage/rules.png", new Texture(60, 20).ToPng());
        Write(("alert", """<stack is="UIAlertPopup"><stack name="texture_alertImg" is="TextureWidget" size="30 10"/></stack>"""));
        Popup.Instance.Show(Templates.Current.Prototype("alert"), "alert", true, true);
        var alert = Top<UIAlertPopup>();
        alert.SetInfo(null, "DEFAULT", "helpImage/rules.png");
        Assert.Equal((60, 30, 10), (alert.m_texImg!.Texture!.Width, alert.m_texImg.Width, alert.m_texImg.Height));
    }

    [Fact]
    public void Leaving_needs_a_yes()
    {
        QuitConfirm.create(true);
        Top<QuitConfirm>().onBackBtnClick();
        Assert.Equal((0, false), (Popup.Instance.GetCntPopupList(), stage.Device.HasQuit));
        QuitConfirm.create(true);
        Top<QuitConfirm>().onOkBtnClick();
        Assert.True(stage.Device.HasQuit);
    }

    [Fact]
    public void Who_leaves_while_founding_another_club_hears_that_nothing_of_it_is_kept()
    {
        GameContext.Instance.SetTeam(new() { teamName = "Lanterns" });
        GameData.Instance.CurrentFoundData = new JsonObject();
        QuitConfirm.create(true);
        Assert.Equal("Popup_QuitFounding", Top<QuitConfirm>().Node.Find("lbText")!.Get<Label>()!.Id);
    }

    [Theory]
    [InlineData("Pop_Push_Common_001")]
    [InlineData("Pop_Push_Common_004")]
    public void A_changed_agreement_is_told_with_its_day(string text)
    {
        PopupPushToast.create(Texts.Of(text), false);
        Assert.Contains($"{Clock.Now.Year}-{Clock.Now.Month}-{Clock.Now.Day}", Top<PopupPushToast>().Node.Find("lbText")!.Get<Label>()!.Text);
    }

    [Fact]
    public void Before_a_login_nobody_is_told_of_a_club_or_an_account()
    {
        GameContent.Show("LoginLayer").Get<LoginLayer>()!.SetCurrLayerType(LAYER_TYPE.LOGIN);
        KivUtils.SetCurrLayer(Stage.Current.Root.GetBelow<LoginLayer>()!);
        QuitConfirm.create(true);
        Assert.Equal("Popup_QuitLogin", Top<QuitConfirm>().Node.Find("lbText")!.Get<Label>()!.Id);
        AccountPopup.Create("player4711", true, () => { });
        Assert.Equal(Texts.Of("Account_Nobody"), Top<AccountPopup>().Node.Find("lbName")!.Get<Label>()!.Text);
    }
}
