namespace Tests;

public class ButtonTests : SceneTest
{
    const string Looks = "<sprite name='normal' look='tile' around='0'/><sprite name='select' look='tile' around='0'/>";

    // The looks that are seen.
    static string Shown(Node button) => string.Join(' ', button.Children.Where(n => n.Active && n.LocalScale != Vector3.Zero).Select(n => n.Name));

    [Fact]
    public void A_button_shows_that_it_is_held_and_a_disabled_one_takes_no_touch()
    {
        var node = Make($"""
            <stack is="KivButton" touch="true" size="60 40" movePosY="-3">
              {Looks}<sprite name="disable" look="tile" around="0"/><sprite name="moveObj" look="icon/star" size="20" is="KivColorChanger" ColorList="chalk lamp"/>
            </stack>
            """);
        var (button, picture) = (node.Get<KivButton>()!, node.Find("moveObj")!);
        button.listColorChanger.Add(picture.Get<KivColorChanger>()!);
        var chalk = picture.Get<KivColorChanger>()!.GetColor(0);
        Press(node);
        button.OnPress();
        Assert.Equal(("select moveObj", -3f), (Shown(node), picture.Shift.Y));
        Assert.NotEqual(chalk, picture.Get<Sprite>()!.Colour);
        button.SetEnable(false);
        stage.Touch.Up();                       // disabled while it was held
        Assert.Equal(("disable", chalk), (Shown(node), picture.Get<Sprite>()!.Colour));
        Press(node);
        Assert.Equal("disable", Shown(node));
        button.SetEnable(false);
        Assert.False(button.IsEnabled());
        button.SetEnable(true);
        Assert.Equal(("normal moveObj", true), (Shown(node), button.IsEnabled()));
    }

    [Fact]
    public void A_disabled_button_says_why_until_it_is_enabled()
    {
        var node = Make("""<button click="" w="120" text="Sell"/>""");
        var button = node.Get<KivButton>()!;
        button.SetEnable(false, "Profile_Stays");
        Tap(node);
        Assert.Equal(Texts.Of("Profile_Stays"), stage.Root.GetBelow<ToastMessage>()!.Node.GetBelow<Label>()!.Text);
        stage.Root.GetBelow<ToastMessage>()!.Node.DestroyNow();
        button.SetEnable(true);
        Tap(node);
        Assert.Empty(stage.Root.All<ToastMessage>());
    }

    [Fact]
    public void A_button_without_a_disabled_look_only_remembers_that_it_is_off()
    {
        var node = Make($"""<stack is="KivButton" touch="true" size="60 40">{Looks}</stack>""");
        var button = node.Get<KivButton>()!;
        button.SetEnable(false);
        Press(node);
        Assert.Equal(("select", true, false), (Shown(node), button.IsEnabled(), button.IsEnable()));
    }

    [Fact]
    public void A_toggle_shows_how_it_is_held_and_comes_back_without_a_click()
    {
        var node = Make($"""<stack is="KivToggleButton" touch="true" size="60 40" pressingScale=".9 .9 1">{Looks}</stack>""");
        var button = node.Get<KivToggleButton>()!;
        int calls = 0;
        void Count(KivToggleButton pressed) => calls += pressed == button ? 1 : 100;
        for (int i = 0; i < 2; i++) button.onPress += Count;
        Press(node);
        Assert.Equal(("select", .9f), (Shown(node), button.Select.LocalScale.X));
        stage.Touch.Cancel();
        stage.Step(.02f);
        stage.Step(.02f);
        Assert.Equal(("normal", 0), (Shown(node), calls));
        Press(node);
        stage.Touch.Move(2, 2);                 // leaves it
        Assert.Equal("normal", Shown(node));
        stage.Touch.Up();
        Tap(node);
        Assert.Equal(("select", 1f, 1), (Shown(node), button.Select.LocalScale.X, calls));
    }

    [Fact]
    public void A_toggle_s_pressed_look_belongs_to_its_state()
    {
        var node = Make($"""<stack is="KivToggleButton" touch="true" size="60 40">{Looks}<stack name="press_select"/></stack>""");
        Press(node);
        Assert.Equal("", Shown(node));
        stage.Touch.Up();
        Assert.Equal("select", Shown(node));
        Tap(node);
        Assert.Equal("select", Shown(node));            // a double click doesn't take it back
        stage.Step(.4f);
        Press(node);
        Assert.Equal("press_select", Shown(node));
    }

    [Theory]
    [InlineData(true, "disable", "normal", "select")]
    [InlineData(false, "normal", "normal", "select")]
    public void A_disabled_toggle_loses_its_selection(bool hasLook, string disabled, string enabled, string selected)
    {
        var node = Make($"""<stack is="KivToggleButton" touch="true" size="60 40">{Looks}{(hasLook ? "<stack name='disable'/>" : "")}</stack>""");
        var button = node.Get<KivToggleButton>()!;
        button.SetState(true);
        button.SetDisabled(true);
        Tap(node);
        Assert.Equal((disabled, false), (Shown(node), button.IsSelected));
        button.WhyNot = "Profile_Stays";
        button.SetDisabled(true);
        Tap(node);
        Assert.Equal(Texts.Of("Profile_Stays"), stage.Root.GetBelow<ToastMessage>()!.Node.GetBelow<Label>()!.Text);
        button.SetState(true);
        button.SetDisabled(false);
        Assert.Equal(hasLook ? enabled : selected, Shown(node));
        button.SetEnable(true);
        Assert.Equal((selected, true), (Shown(node), button.IsSelected));
    }

    [Fact]
    public void Objects_are_seen_only_while_their_node_is_held()
    {
        var node = Make("<stack is='KivUIPressState' touch='true' size='40'><sprite name='hint' look='tile' size='10'/></stack>");
        stage.Step(.02f);
        Assert.Equal("", Shown(node));
        Press(node);
        Assert.Equal("hint", Shown(node));
        stage.Touch.Up();
        Assert.Equal("", Shown(node));
    }
}
