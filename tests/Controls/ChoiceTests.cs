namespace Tests;

public class ChoiceTests : SceneTest
{
    const string Looks = "<stack name='normal'/><stack name='select'/>";

    static string Toggle(string key, string more = "") => $"<stack name='{key}' is='KivToggleButton' touch='true' size='30' Key='{key}'>{Looks}{more}</stack>";
    static string Tab(string key) => $"<stack name='{key}' is='KivTabButton' touch='true' size='30' tabKey='{key}'>{Looks}</stack>";

    static string Selected(KivRadio radio) => string.Concat(radio.toggleButtons.Where(b => b.IsSelected).Select(b => b.Key));
    static string On(KivTabGroup group) => string.Concat(group.ActiveTabButtons.Select(t => t.tabKey));

    sealed class Chooser : Component
    {
        public string Calls = "";
        void OnChoice() => Calls += Node.GetBelow<KivRadio>()!.PressedButtonKey + (SoundPlayer.Instance.isDisable ? " silently " : " ");
    }

    // ---- cases

    [Fact]
    public void A_switch_shows_the_objects_of_exactly_one_case()
    {
        var cases = Make("<stack is='KivSwitch' Case='TRUE'><stack name='a' case='TRUE'/><stack name='b' case='True'/><stack name='c' case='1'/><stack name='d' case='1'/></stack>").Get<KivSwitch>()!;
        string Shown() => string.Concat(cases.Node.Children.Where(n => n.Active).Select(n => n.Name));
        Assert.Equal("a", Shown());
        cases.SetCase(1);
        Assert.Equal("cd", Shown());
        cases.GetObjectByCase("1")!.DestroyNow();
        cases.AddCase("True", cases.Node.Find("d")!);           // no longer under "1"
        cases.Case = "True";
        Assert.Equal("bd", Shown());
        cases.Node.Find("b")!.Active = false;
        cases.Case = cases.Case;
        Assert.Equal("bd", Shown());
        cases.SetCase("nobody's");
        Assert.Equal(("", "nobody's"), (Shown(), cases.GetCase()));
        cases.ResetCase();
        Assert.Equal(("abd", "nobody's"), (Shown(), cases.Case));
    }

    // ---- radio groups

    [Fact]
    public void One_button_of_a_group_is_selected_and_the_handlers_hear_of_it()
    {
        var screen = Make($"<row is='Chooser'><row is='KivRadio' PressedButtonKey='NULL' OnPressed='OnChoice'>{Toggle("a")}{Toggle("b")}{Toggle("c")}</row></row>").Get<Chooser>()!;
        var radio = screen.Node.GetBelow<KivRadio>()!;
        Assert.Equal("a", Selected(radio));
        Tap(screen.Node.Find("b")!);
        radio.Init(2);
        radio.Init(3);
        Assert.Equal(("c", "b c silently "), (Selected(radio), screen.Calls));
        radio.SetToggle(0);
        radio.SetToggle(5);
        radio.SetToggle(-1);
        Assert.Equal(("a", "a"), (Selected(radio), radio.PressedButtonKey));
        radio.SetToggleEnableBtn("b", false);
        radio.SetToggle(1);                     // disabled, so not selected
        Assert.Equal(("", "b"), (Selected(radio), radio.PressedButtonKey));
        radio.SetToggle("x");
        Assert.Equal(("", "x", false, true), (Selected(radio), radio.PressedButtonKey, radio.Contains("x"), radio.GetCurrentToggle() == null));
        Assert.Equal("b c silently ", screen.Calls);
    }

    [Fact]
    public void The_selected_button_stays_lit_when_it_is_opened_again()
    {
        var radio = Make($"<row is='KivRadio' PressedButtonKey='b'>{Toggle("a")}{Toggle("b", "<stack name='disable'/>")}</row>").Get<KivRadio>()!;
        string Lit() => string.Concat(radio.toggleButtons.Where(b => b.Select.LocalScale != default).Select(b => b.Key));
        radio.SetToggleEnableBtn("b", true);
        Assert.Equal("b", Lit());
        radio.SetToggleEnableBtn("b", false);
        radio.SetToggleEnableBtn("b", true);
        Assert.Equal("", Lit());
    }

    [Fact]
    public void A_press_on_the_lit_side_of_a_switch_leaves_it()
    {
        var sides = Make("<stack is='KivToggleButton' HasSides='true' touch='true' size='100 30'><stack name='normal'/><stack name='select'/><stack name='left' size='10' x='-25'/><stack name='right' size='10' x='25'/></stack>");
        foreach (var (side, isRight) in new[] { ("left", false), ("right", true), ("right", true), ("left", false) })
        {
            Tap(sides.Find(side)!);
            Assert.Equal(isRight, sides.Get<KivToggleButton>()!.IsSelected);
        }
    }

    [Fact]
    public void A_press_by_code_leaves_the_sounds_as_they_were()
    {
        var radio = Make($"<row is='KivRadio'>{Toggle("a")}{Toggle("b")}</row>").Get<KivRadio>()!;
        SoundPlayer.Instance.SetDisabled(true);
        radio.Init(1);
        Assert.True(SoundPlayer.Instance.isDisable);
        SoundPlayer.Instance.SetDisabled(false);
        radio.Init(0);
        Assert.False(SoundPlayer.Instance.isDisable);
    }

    [Theory]
    [InlineData(true, "a")]
    [InlineData(false, "")]                     // a second press closes it
    public void A_sub_menu_opens_with_its_button(bool hides, string afterTwo)
    {
        var row = Make($"<row is='KivRadio' m_autoHideSubMenu='{(hides ? "true" : "false")}' PressedButtonKey='b'>{Toggle("a", "<stack name='sub' active='false'/>")}{Toggle("b", "<stack name='sub' active='false'/>")}</row>");
        string Open() => string.Concat(row.Tree(inactive: false).Where(n => n.Name == "sub").Select(n => n.Parent!.Name));
        row.Get<KivRadio>()!.Init(0);
        Assert.Contains("a", Open());
        row.Get<KivRadio>()!.Init(0);
        Assert.Equal(afterTwo, Open().Replace("b", ""));
        row.Get<KivRadio>()!.Init(1);
        Assert.Equal(hides, !Open().Contains('a') && Open().Contains('b'));
    }

    [Fact]
    public void A_group_takes_the_active_buttons_below_it_or_only_its_own()
    {
        var row = Make($"<row is='KivRadio' m_multiSubMenu='true'>{Toggle("a", $"<row name='sub' is='KivRadio'>{Toggle("x")}</row>")}{Toggle("b")}{Toggle("hidden").Replace("is=", "active='false' is=")}</row>");
        var radio = row.Get<KivRadio>()!;
        Assert.Equal(["a", "b"], radio.toggleButtons.Select(b => b.Key));
        radio.ResetToggleButtons(true);
        Assert.Equal(["a", "b", "hidden"], radio.toggleButtons.Select(b => b.Key));
    }

    // ---- tab groups

    [Fact]
    public void A_tab_group_keeps_one_tab_on_and_reports_it()
    {
        var row = Make($"<row is='KivTabGroup'>{Tab("a")}{Tab("b")}{Tab("c")}</row>");
        var group = row.Get<KivTabGroup>()!;
        var keys = new List<string>();
        group.SetCallbackSetTabButton(keys.Add);
        group.StartWithKey("c");
        stage.Step(.02f);
        Assert.Equal(("c", "a", "c"), (On(group), keys[0], keys[^1]));
        keys.Clear();
        Tap(row.Find("b")!);
        Tap(row.Find("b")!);
        Assert.Equal(("b", "b b"), (On(group), string.Join(' ', keys)));
        row.Find("c")!.Active = false;
        Assert.Equal((false, false, "b"), (group.OpenTabWithKey("c"), group.OpenTabWithKey("x"), group.GetSelectedTabKey()));
        group.allowSwitchOff = true;
        Tap(row.Find("b")!);
        Assert.Equal(("", "", "b b"), (On(group), group.GetSelectedTabKey(), string.Join(' ', keys)));
        group.SetTab(new Node("stranger").Add<KivTabButton>());
        Assert.Equal(3, keys.Count);
    }

    [Fact]
    public void Tabs_come_and_go_and_one_stays_on()
    {
        var row = Make($"<row is='KivTabGroup'>{Tab("a")}{Tab("b")}</row>");
        var group = row.Get<KivTabGroup>()!;
        stage.Step(.02f);
        group.UnRegisterTabButton(group.FindSelectedTab()!);
        Assert.Equal("b", On(group));
        group.Init();                           // finds both again, the one found last at the end
        Assert.Equal(["a", "b"], group.listButtons.Select(t => t.tabKey));
        group.ClearAndDestroy();
        stage.Step(.02f);
        group.Init();
        Assert.Equal("", group.GetSelectedTabKey());
    }

    sealed class Counter : Component
    {
        public List<float> Heard = [];
        void OnSlide(float value) => Heard.Add(value);
    }

    [Fact]
    public void A_slider_rests_at_its_stops_and_tells_what_the_player_does()
    {
        var root = Make("<stack around='0' is='Counter'><slider w='230' Stops='5' Changed='OnSlide'/></stack>");
        var (slider, heard) = (root.GetBelow<KivSlider>()!, root.Get<Counter>()!.Heard);
        slider.Value = .3f;                         // by code: nobody hears of it
        Run(.05f);
        Assert.Equal((.25f, 0), (slider.Value, heard.Count));
        stage.Touch.Down(568 + 48, 320);            // the knob is 30 wide and moves by 200
        stage.Touch.Move(568 + 200, 320);
        stage.Touch.Up();
        stage.Keyboard.Down(new(Key.Left));
        Assert.Equal([.75f, 1, .75f], heard);
    }
}
