namespace Tests;

public sealed class InputFieldTests : SceneTest
{
    sealed class Form : Component
    {
        public int submits;
        void OnChangeName(Node field) => field.Get<InputField>()!.Label.Text = field.Get<InputField>()!.Text.Replace("☺", "");
        void OnSubmitName() => submits++;
    }

    InputField Open(string attributes = "", string part = "input")
    {
        var form = Make($"<stack is='Form' around='0'><{part} name='inputName' label='lbName' w='200' Change='OnChangeName' Submit='OnSubmitName' {attributes}/></stack>");
        var field = form.GetBelow<InputField>()!;
        Tap(field.Node);
        return field;
    }

    void Press(params string[] keys)
    {
        foreach (var key in keys)
        {
            var words = key.Split('+');
            stage.Keyboard.Press(Enum.Parse<Key>(words[^1]), words.Contains("Shift"), words.Contains("Command"));
        }
    }

    [Theory]
    [InlineData("", "Saltwick")]
    [InlineData("Left Left Backspace", "Saltwck")]
    [InlineData("Home Delete Right Delete", "atwick")]
    [InlineData("Shift+Left Shift+Left Shift+Left Backspace", "Saltw")]
    [InlineData("Command+A Command+X Command+V Command+V", "SaltwickSaltwick")]
    [InlineData("Home Shift+End Delete", "")]
    [InlineData("Command+Left Delete", "altwick")]
    public void Keys_edit_the_text(string keys, string text)
    {
        var field = Open();
        stage.Keyboard.Type("Saltwick");
        Press(keys.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        Assert.Equal(text, field.Text);
    }

    [Theory]
    [InlineData("", true)]                     // the caret was only there to begin with
    [InlineData("a", false)]
    public void Escape_leaves_a_field_that_was_used_before_it_means_back(string typed, bool isBack)
    {
        stage.Keyboard.Focus = Make("<stack around='0'><input name='inputName' label='lbName' w='200'/></stack>").GetBelow<InputField>()!.Node;
        stage.Keyboard.Type(typed);
        stage.Keyboard.Press(Key.Escape);
        Assert.Equal(isBack, stage.Keyboard.WentUp(Key.Escape));
    }

    [Fact]
    public void Korean_is_composed_at_the_caret_and_counts_when_it_is_done()
    {
        var field = Open("limit='3' placeholder='Name'");
        stage.Keyboard.Type("팀");
        stage.Keyboard.Compose("하", 1);
        Assert.Equal(("팀", "팀하"), (field.Text, field.Label.Fitted.Lines.Single()));
        stage.Keyboard.Compose("");
        stage.Keyboard.Type("한글");
        Press("Home");
        stage.Keyboard.Type("a");
        Assert.Equal("팀한글", field.Text);
        stage.Keyboard.Compose("ㅎ", 1);
        stage.Keyboard.Focus = null;
        Assert.Equal(("팀한글", false), (field.Text, field.Node.Find("placeholder")!.Active));
    }

    [Fact]
    public void A_handler_may_take_characters_away_and_the_caret_stays_in_its_place()
    {
        var field = Open();
        stage.Keyboard.Type("ab");
        Press("Left");
        stage.Keyboard.Type("☺");
        stage.Keyboard.Type("x\r\ny\0\tz");
        Assert.Equal("ax y zb", field.Text);
        Press("Enter");
        Assert.Equal(1, field.Node.GetAbove<Form>()!.submits);
    }

    [Theory]
    [InlineData("☺Hawks", "Hawks", false)]
    [InlineData("Hawks☺", "Hawks", false)]
    [InlineData("☺Hawks!", "Hawks", true)]
    public void What_a_handler_takes_away_does_not_count(string pasted, string kept, bool isFull)
    {
        var field = Open("limit='5'");
        stage.Keyboard.Type(pasted);
        Assert.Equal((kept, isFull), (field.Text, field.Node.Find("full")!.Parent!.Active));
    }

    [Fact]
    public void What_code_writes_into_the_label_is_edited_and_the_prompt_means_nothing()
    {
        var field = Open("placeholder='Name'");
        field.Label.Text = "Old";
        stage.Step(.1f);
        stage.Keyboard.Type("er");
        Assert.Equal("Older", field.Text);
        field.Label.Text = "Name";
        stage.Step(.1f);
        Assert.Equal(("", true), (field.Text, field.Node.Find("placeholder")!.Active));
    }

    [Fact]
    public void A_password_shows_dots_and_can_t_be_copied()
    {
        var field = Open("password='true'");
        stage.Keyboard.Type("1234");
        stage.Device.Clipboard = "";
        Press("Command+A", "Command+C");
        Assert.Equal(("1234", "••••", ""), (field.Text, field.Label.Fitted.Lines.Single(), stage.Device.Clipboard));
    }

    [Fact]
    public void A_long_line_scrolls_so_that_the_caret_is_seen()
    {
        var field = Open();
        stage.Keyboard.Type("A name that is much longer than the field in which it stands");
        Assert.InRange(field.CaretArea.Left, 80, 90);
        stage.Keyboard.Focus = null;
        Assert.Equal(0, field.Label.Node.Shift.X);
        stage.Keyboard.Focus = field.Node;
        Press("Home");
        Assert.InRange(field.CaretArea.Left, -90, -86);
    }

    [Fact]
    public void Several_lines_break_and_the_caret_moves_between_them()
    {
        var field = Open(part: "inputArea");
        stage.Keyboard.Type("First\nSecond");
        Press("Home", "Up", "End", "Enter");
        stage.Keyboard.Type("New");
        Assert.Equal("First\nNew\nSecond", field.Text);
    }
}
