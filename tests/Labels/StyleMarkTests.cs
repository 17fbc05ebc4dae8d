using SkiaSharp;

namespace Tests;

public sealed class StyleMarkTests : SceneTest
{
    [Theory]
    [InlineData("@{B,30,255,0,0,255}Hi{}\nYo", "|{B,30,255,0,0,255}|Hi|{}|||Yo")]
    [InlineData("{}{N,20,0,0,0,255}x", "|{}|{N,20,0,0,0,255}|x")]
    [InlineData("A\nB", "A||B")]
    [InlineData("A\n\nB", "A||||B")]
    [InlineData("a}b", "a}|b")]
    [InlineData("me@home", "mehome")]
    public void A_text_falls_into_marks_runs_and_breaks(string text, string tokens) => Assert.Equal(tokens, string.Join('|', LabelStyle.Split(text)));

    [Theory]
    [InlineData("{N,42,255,255,255,255,24,10}", "N 42 24 10")]
    [InlineData("{bold,30,217,171,12,255}", "bold 30 30 0")]
    [InlineData("{B,30,0,0,0,255,40}", "B 30 40 0")]
    public void A_style_mark_is_read(string mark, string expected)
    {
        var style = new LabelStyle();
        style.SetStyle(mark);
        Assert.Equal(expected, $"{style.weight} {style.fontSize} {style.height} {style.spaceY}");
    }

    [Theory]
    [InlineData("{B,30,0,0,0}")]
    [InlineData("{B,30,0,0,0,255,tall}")]
    public void A_wrong_style_mark_is_refused_and_the_text_still_shows(string mark)
    {
        Assert.Throws<FormatException>(() => new LabelStyle().SetStyle(mark));
        Assert.Single(Show($"@{mark}Hello").Runs);
        Assert.Contains(log, l => l.Contains(mark));
    }

    KivLabel Show(string text, string attributes = "", int height = 0)
    {
        var label = Make($"<stack w='400' h='300'><stack is='KivLabel' w='400' {(height > 0 ? $"h='{height}'" : "")} left='0' top='0' {attributes}/></stack>").GetBelow<KivLabel>()!;
        label.Text = text;
        return label;
    }

    static string Style(int size, int height) => $"{{N,{size},255,255,255,255,{height}}}";

    [Fact]
    public void Runs_on_a_line_share_their_bottom()
    {
        float Top(string text, int i) => Show(text).Runs.ElementAt(i).Top;
        Assert.Equal((12, 0), (Top($"@{Style(30, 30)}small{Style(42, 42)}large", 0), Top($"@{Style(30, 30)}small{Style(42, 42)}large", 1)));
        Assert.Equal((0, 12), (Top($"@{Style(42, 42)}large{Style(30, 30)}small", 0), Top($"@{Style(42, 42)}large{Style(30, 30)}small", 1)));
    }

    [Fact]
    public void Empty_lines_add_what_the_style_s_height_has_above_its_size()
    {
        float Second(string text, int height = 0) => Show(text, height: height).Runs.Last().Top;
        float tight = Second($"@{Style(20, 20)}A\nB");
        Assert.Equal(tight, Second($"@{Style(20, 20)}A\n\nB"));
        Assert.Equal(tight + 30, Second($"@{Style(20, 30)}A\n\nB"));
        Assert.InRange(Second("A\nB", height: 40), 36, 44);            // a plain text's lines are as high as the label
    }

    [Theory]
    [InlineData("TopRight", 1)]
    [InlineData("Center", .5f)]
    public void Each_line_stands_where_the_pivot_says(string pivot, float share)
    {
        foreach (var line in Show("One\nAnother", $"m_Pivot2='{pivot}'", 40).Runs) Assert.Equal(400 * share, line.Left + line.Width * share, 8f);
    }

    [Fact]
    public void Two_labels_share_a_text_by_weight()
    {
        var manager = Make("<stack w='400' h='60'><stack is='KivLabelMng' w='400' h='60' m_BoldTrueTypeFont='text700'/></stack>").GetBelow<KivLabelMng>()!;
        var text = new KivLabelCommon();
        text.GetComponent(manager.Node);
        text.text = "@{N,20,255,255,255,255}Plain {B,20,255,0,0,255}Bold";
        KivLabel normal = manager.mLabel_Normal!, bold = manager.mLabel_Bold!;
        Assert.Equal((1, 1, manager.m_Text), (normal.Runs.Count(), bold.Runs.Count(), text.text));
        float plain = new TextLines("Plain", Content.Look.TextStyle("body")! with { Font = "text700", Size = 20 }).GlyphBoxes()[^1].Right;
        Assert.Equal(plain + 1, bold.Runs.Single().Left, 2f);
        manager.SetSize(300, 60);
        Assert.Equal(300, bold.Runs.Any() ? bold.Width : 0);
        manager.Node.DestroyNow();
        Assert.True(bold.IsDestroyed);
    }
}
