using SkiaSharp;

namespace Tests;

public sealed class TextTests : SceneTest
{
    TextStyle Body => Content.Look.TextStyle("body")!;

    Label MakeLabel(string attributes) => Make($"<stack around='0'><label {attributes}/></stack>").GetBelow<Label>()!;

    [Theory]
    [InlineData("일요일까지 진행되는 더블 스카우트", 150, 99, "일요일까지 진행되는|더블 스카우트")]
    [InlineData("아직 등록하지 않았습니다. 먼저 등록해 주세요.", 210, 99, "아직 등록하지 않았습니다.|먼저 등록해 주세요.")]
    [InlineData("You have got [FFE3A0]120 cash[-], and more", 130, 99, "You have got 120|cash, and more")]
    [InlineData("日曜日まで開催中、ダブルスカウトが「お得」です。お見逃しなく", 150, 99, "日曜日まで開催中、|ダブルスカウトが「お得」|です。お見逃しなく")]
    [InlineData("試合に勝つとポイントが貯まります。", 190, 99, "試合に勝つとポイントが|貯まります。")]
    [InlineData("今日のお知らせと報酬を受け取りましょう。", 190, 99, "今日のお知らせと報酬を|受け取りましょう。")]
    [InlineData("ポイントが消え、最初からやり直せます。", 185, 99, "ポイントが消え、|最初からやり直せます。")]
    [InlineData("使っている記録はそのままです。いらないものだけを選びましょう。", 180, 99, "使っている記録はそのまま|です。いらないものだけを|選びましょう。")]
    [InlineData("いまここでやめますかそれともまだ", 120, 99, "いまここでやめ|ますかそれともまだ")]
    [InlineData("燈光已亮，就缺一位帶領球隊的人。", 160, 99, "燈光已亮，|就缺一位帶領球隊的人。")]
    [InlineData("贏得比賽就能累積點數。", 130, 99, "贏得比賽就能累積|點數。")]
    [InlineData("其他地方也有能守這個位置的球員可以上場", 185, 99, "其他地方也有能守這個位置的|球員可以上場")]
    [InlineData("每一位經理今天都必須先再選出12支球隊才行", 192, 99, "每一位經理今天都必須先再選出|12支球隊才行")]
    [InlineData("ウェス・ルザロスカに育成ポイントを使う", 118, 99, "ウェス・|ルザロスカに|育成ポイントを使う")]
    [InlineData("練習利用券 ×2", 72, 99, "練習利用券|×2")]
    [InlineData("ランタンズオール", 85, 99, "ランタンズオール")]
    [InlineData("See example.com/a/very/long/address", 130, 99, "See|example.com/a/very/|long/address")]
    [InlineData("More lines than a small box has room for, so the text ends early", 130, 40, "More lines than a small box|has room for, so the text…")]
    [InlineData("Press a player, above or below", 165, 99, "Press a player, above|or below")]
    [InlineData("Division monster player", 120, 0, "Division monster player")]
    [InlineData("Division monster player of your own choice", 120, 0, "Division monster playe…")]
    public void Text_breaks_between_words_and_ends_where_its_room_ends(string text, float width, float height, string lines)
    {
        Content.Labels.Set(["EN"], [["Test_Word", "球員"]]);
        var set = new TextLines(text, Body, height > 0 ? width : 0).Fit(width, height);
        Assert.Equal(lines, string.Join("|", set.Lines.Select(l => l.TrimEnd())));
        Assert.InRange(set.Size.X, 1, width + 1);
    }

    [Theory]
    [InlineData(Overflow.Shrink, 0, "Division monster playe…", 120, 19)]
    [InlineData(Overflow.Clamp, 0, "Division monster pl", 120, 19)]
    [InlineData(Overflow.ResizeFreely, 0, "Division monster player of your own choice", 255, 19)]
    [InlineData(Overflow.ResizeFreely, 150, "Division monster player|of your own choice", 140, 38)]
    [InlineData(Overflow.ResizeHeight, 0, "Division monster|player of your own|choice", 120, 57)]
    public void A_text_without_room_is_handled_as_the_label_says(Overflow overflow, int overflowWidth, string lines, int width, int height)
    {
        var label = MakeLabel("text='-' w='120' h='19'");
        label.Overflow = overflow;
        label.OverflowWidth = overflowWidth;
        label.Text = "Division monster player of your own choice";
        Assert.Equal((lines, width, height), (string.Join("|", label.Fitted.Lines), label.Width, label.Height));
    }

    [Fact]
    public void Lines_beyond_the_most_are_left_out_and_don_t_count()
    {
        var label = MakeLabel("text='One\\nTwo\\nThree'");
        int height = label.Height;
        label.MaxLines = 1;
        Assert.Equal((height / 3, "One…"), (label.Height, label.Fitted.Lines.Single()));
        label.HasMarks = false;
        label.Text = "[FF0000]";
        Assert.Equal("[FF0000]", label.Fitted.Lines.Single());
    }

    [Fact]
    public void A_text_that_just_fits_takes_the_height_of_one_line()
    {
        var natural = MakeLabel("text='Division monster player'").NaturalSize;
        var label = Make($"<column w='{natural.X - .4f}' align='stretch'><label text='Division monster player' wrap='true'/></column>").GetBelow<Label>()!;
        Assert.Equal(((int)natural.Y, 1), (label.Height, label.Fitted.Lines.Count()));
    }

    [Fact]
    public void Marks_colour_what_follows_until_they_end()
    {
        var set = new TextLines("[FF0000]■[0000FF]■[-]■[-]■", Body with { Font = "text700", Size = 40 });
        using var surface = SKSurface.Create(new SKImageInfo((int)set.Size.X, (int)set.Size.Y));
        set.Draw(surface.Canvas, SKRect.Create(set.Size.X, set.Size.Y), Align.Start, 1, SKColors.Lime);
        using var pixels = surface.PeekPixels();
        var boxes = set.GlyphBoxes();
        Assert.Equal([SKColors.Red, SKColors.Blue, SKColors.Red, SKColors.Lime], boxes.Select(b => pixels.GetPixelColor((int)b.MidX, (int)b.MidY)));
    }

    [Fact]
    public void A_broken_text_keeps_its_marks_and_begins_with_an_empty_line_where_nothing_fits()
    {
        var label = MakeLabel("text='-'");
        Assert.Equal("You have got [FFE3A0]120\ncash[-], and more", label.WrapText("You have got [FFE3A0]120 cash[-], and more", 130));
        Assert.StartsWith("\nW", label.WrapText("WW", 5));
    }

    [Theory]
    [InlineData("{0} {0:game|games}, {1:0.0}", "1 game, 2.5", 1)]
    [InlineData("{0} {0:game|games}, {1:0.0}", "0 games, 2.5", 0)]
    [InlineData("{0:Queda|Quedan} {0}", "Queda 1", "1")]
    public void A_word_agrees_with_its_number(string pattern, string text, object number) => Assert.Equal(text, TextFormat.Fill(pattern, number, 2.5f));

    [Theory]
    [InlineData("Teo Marquand won the game for us", 100)]
    [InlineData("우편함에 선물이 도착했어요", 70)]
    [InlineData("A\n\nB", 0)]
    public void A_caret_is_found_where_it_stands(string text, int width)
    {
        var set = new TextLines(text, Body, width);
        var area = SKRect.Create(10, 20, 130, set.Size.Y);
        for (int i = 0; i <= text.Length; i++)
        {
            var caret = set.CaretAt(i, area, Align.Centre);
            Assert.Equal(i, set.CaretNear(new(caret.Left, caret.MidY), area, Align.Centre));
        }
    }

    [Fact]
    public void Glyph_boxes_are_as_tight_as_the_glyphs()
    {
        var boxes = new TextLines("a g", Body with { Size = 40 }).GlyphBoxes();
        Assert.Equal(2, boxes.Count);
        Assert.Equal(boxes[0].Top, boxes[1].Top, 1f);
        Assert.InRange(boxes[1].Bottom - boxes[0].Bottom, 5, 12);
        Assert.InRange(boxes[0].Bottom, 38, 44);                    // the baseline
    }

    [Theory]
    [InlineData("KO", "text500", false, "Pretendard JP Regular")]
    [InlineData("JA", "text700", false, "Pretendard JP Bold")]
    [InlineData("TW", "text500", false, "Noto Sans CJK TC Regular")]
    [InlineData("TW", "NotoSansKR-Bold", false, "Noto Sans CJK TC Bold")]
    [InlineData("TW", "NotoSansKR-Bold", true, "Pretendard JP Bold")]
    [InlineData("ES", "RobotoCondensed-Bold", false, "Pretendard JP Bold")]
    public void The_language_and_the_weight_choose_the_face(string language, string font, bool isDefault, string face)
    {
        var fonts = new Fonts(Path.Combine(Content.Folder, "fonts"), language);
        Assert.Equal(face, fonts.FaceFor('直', new() { Font = font, InDefaultFont = isDefault }));
    }

    [Fact]
    public void An_unchanged_label_costs_no_memory_in_a_frame()
    {
        var label = MakeLabel("text='Ready'");
        for (int i = 0; i < 3; i++)
        {
            stage.Step(.02f);
            stage.HasChanged();
        }
        long before = GC.GetAllocatedBytesForCurrentThread();
        stage.Step(.02f);
        stage.HasChanged();
        _ = label.Width + label.FinalSize;
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
