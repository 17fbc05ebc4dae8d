namespace Tests;

public sealed class RichLabelTests : SceneTest
{
    KivRichLabel Show(string text, string attributes = "pivot='left top'", string type = "KivRichLabel")
    {
        LanguageManager.Instance.CurrentLangType = DeviceLanguage.English;
        var rich = Make($"<stack w='600' h='400'><label name='source' is='{type}' w='500' h='30' size='20' {attributes}/></stack>").GetBelow<KivRichLabel>()!;
        Split(rich, text);
        return rich;
    }

    static void Split(KivRichLabel rich, string text)
    {
        rich.Node.Get<Label>()!.Text = text;
        rich.SplitString();
    }

    static Label[] Runs(KivRichLabel rich) => [.. rich.m_table.Node.All<Label>()];
    static string Lines(KivRichLabel rich) => string.Join("|", rich.m_table.Lines.Select(l => string.Join("·", l.Node.All<Label>().Select(b => b.Text))));

    [Fact]
    public void A_plain_text_is_set_in_bold_lines_and_the_table_is_as_high_as_they()
    {
        var rich = Show("Title\nBody");
        Assert.Equal(("Title|Body", "RobotoCondensed-Bold", 20f, false), (Lines(rich), Runs(rich)[0].Font, Runs(rich)[0].Size, rich.Node.Get<Label>()!.Enabled));
        Assert.Equal([0, 10], rich.m_table.Lines.Select(l => l.OffsetY));
        Assert.Equal(2 * 25 + 10, rich.m_table.GetSize().Y);
        Split(rich, "Other");
        Assert.Equal("Other", Lines(rich));
    }

    [Fact]
    public void Of_several_empty_lines_the_inner_ones_hold_an_empty_run() => Assert.Equal("A||" + "|B", Lines(Show("A\n\nB")));

    [Theory]
    [InlineData("left", 0)]
    [InlineData("", .5f)]
    [InlineData("right", 1)]
    public void Lines_stand_where_the_pivot_says_and_runs_on_one_bottom(string pivot, float share)
    {
        var rich = Show("@{B,30,255,0,0,255}Large{} {N,20,0,255,0,255}small", $"pivot='{pivot}'");
        Label first = Runs(rich)[0], last = Runs(rich)[^1];
        float left = first.Node.LocalPosition.X, right = last.Node.LocalPosition.X + last.Width;
        Assert.Equal(500 * share, left + (right - left) * share, 1f);
        float Bottom(Label l) => l.Node.LocalPosition.Y - l.Height / 2f;
        Assert.Equal(Bottom(first), Bottom(last), 1f);
    }

    [Fact]
    public void A_run_without_a_style_looks_like_the_source_also_after_other_texts()
    {
        var rich = Show("@{B,30,255,0,0,255}Red");
        Split(rich, "@{N,30,255,0,0,255}Red{}plain");
        Assert.Equal([(30f, 1f), (20f, rich.Node.Get<Label>()!.Colour.Red)], Runs(rich).Select(r => (r.Size, r.Colour.Red)));
    }

    [Theory]
    [InlineData(DeviceLanguage.English, "the quick brown fox", 95, "the· quick·|brown· fox")]
    [InlineData(DeviceLanguage.English, "the  fox", 0, "the  fox")]
    [InlineData(DeviceLanguage.English, "a extraordinarily-long word", 80, "a·|extraordinarily-long·|word")]
    [InlineData(DeviceLanguage.Korean, "선수가 홈런을 쳤습니다", 110, "선수가· 홈런을·|쳤습니다")]
    [InlineData(DeviceLanguage.Spanish, "¡Jonrón en la última entrada!", 130, "¡Jonrón· en· la·|última· entrada!")]
    [InlineData(DeviceLanguage.Japanese, "選手が活躍しました", 80, "選手が活|躍し|ました")]
    [InlineData(DeviceLanguage.TraditionalChinese, "球員擊出全壘打", 80, "球員擊出|全壘打")]
    public void A_wrapping_label_breaks_as_the_language_does(DeviceLanguage language, string text, int width, string lines)
    {
        LanguageManager.Instance.CurrentLangType = language;
        var rich = Make($"<stack w='600' h='400'><label is='KivRichLabelWrap' labelW='{width}' w='500' h='30' size='20' pivot='left top'/></stack>").GetBelow<KivRichLabel>()!;
        Split(rich, text);
        Assert.Equal(lines, Lines(rich));
        Assert.All(Runs(rich), r => Assert.InRange(r.Width, 0, width > 0 ? width : 999));
    }

    [Fact]
    public void A_wrapped_run_first_fills_what_is_left_of_the_line()
    {
        LanguageManager.Instance.CurrentLangType = DeviceLanguage.Japanese;
        var rich = Make("<stack w='600' h='400'><label is='KivRichLabelWrap' labelW='100' w='500' h='30' size='20' pivot='left top'/></stack>").GetBelow<KivRichLabel>()!;
        for (int i = 0; i < 2; i++)             // each text begins at the left
        {
            Split(rich, "@{B,20,255,0,0,255}選手{}{N,20,0,0,0,255}活躍しました");
            Assert.Equal("選手·活躍し|ました", Lines(rich));
        }
    }

    [Fact]
    public void A_text_without_marks_stays_one_label_also_after_another_one()
    {
        var rich = Make("<stack w='600' h='400'><label is='KivRichLabel' w='300' size='20' pivot='left top'/></stack>").GetBelow<KivRichLabel>()!;
        var label = rich.Node.Get<Label>()!;
        float height = label.Height;
        rich.Show("Two|lines");
        Assert.Equal("Two|lines", Lines(rich));
        Assert.False(label.Enabled);
        rich.Show("One line");
        Assert.Equal(("One line", true, 0, height), (label.Text, label.Enabled, Runs(rich).Count(), label.Height));
    }
}
