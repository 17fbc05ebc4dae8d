namespace Tests;

public sealed class MovingTextTests : SceneTest
{
    public sealed class News : KivNoticeLabel
    {
        public int passed;
        public override void ArrivedLimitPos() => passed++;
    }

    [Fact]
    public void A_notice_runs_across_its_strip_and_starts_again()
    {
        var news = Make("<stack w='400'><notice class='News' w='300' speed='-100' delay='.5'/></stack>").GetBelow<News>()!;
        float Left() => news.trLabelObject.LocalPosition.X - news.ComputeLimitPosX();
        news.InitNoticeLabel("Double scouting until Sunday, and the post box has something for everybody who was there");
        float strip = news.widgetBackground.Width, text = news.lbNoticeText.Width;
        Assert.Equal(strip, Left());
        Run(1.5f);
        Assert.Equal(strip - 100, Left(), 5f);
        Run((strip + text) / 100 - .9f);
        Assert.Equal((1, strip), (news.passed, Left()));
    }

    [Fact]
    public void A_short_notice_stands_still_at_the_left()
    {
        var news = Make("<stack w='400'><notice class='News' w='300'/></stack>").GetBelow<News>()!;
        news.InitNoticeLabel("Short");
        Run(9);
        Assert.Equal((0, news.ComputeLimitPosX()), (news.passed, news.trLabelObject.LocalPosition.X));
    }

    [Fact]
    public void Short_notices_take_turns_at_the_left()
    {
        var news = Make("<stack w='400'><notice class='MainLayerNoticeLabel' w='300' speed='-300' delay='.5'/></stack>").GetBelow<MainLayerNoticeLabel>()!;
        news.SetInfo(["One", "A second one that is far too long for its strip and runs", "Three"]);
        var seen = new List<string>();
        for (int i = 0; i < 300 && seen.Count < 4; i++)
        {
            var text = news.lbNoticeText.Text;
            if (text != seen.LastOrDefault()) seen.Add(text);
            if (text.Length < 9) Assert.Equal(news.ComputeLimitPosX(), news.trLabelObject.LocalPosition.X);
            Run(.1f);
        }
        Assert.Equal(["One", "A second one that is far too long for its strip and runs", "Three", "One"], seen);
    }

    KivTicker MakeTicker() => Make("<stack w='400'><ticker w='200' delay='0' speed='100'/></stack>").GetBelow<KivTicker>()!;

    [Fact]
    public void A_ticker_shows_one_message_after_the_other_and_rests_while_a_popup_is_open()
    {
        var ticker = MakeTicker();
        ticker.Init(["A first message that has no room in the strip", "Second"]);
        Assert.Equal(200, ticker.Node.LocalPosition.X);
        Run(1);
        Assert.Equal(100, ticker.Node.LocalPosition.X, 3f);
        CommonOKPopup.create("Well done", null, true);
        Run(1);
        Assert.Equal(100, ticker.Node.LocalPosition.X, 3f);
        Popup.Instance.Hide();
        Run((200 + ticker.GetTotalWidth()) / 100 + .1f);
        Assert.Equal("Second", ticker.m_label!.Text);
        Assert.InRange(ticker.Node.LocalPosition.X, 180, 200);
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_ticker_centres_what_fits_unless_it_moves_anyway(bool autoMove, bool stands)
    {
        var ticker = MakeTicker();
        (ticker.Center, ticker.AutoMove) = (true, autoMove);
        ticker.Init(["Short"]);
        float before = ticker.Node.LocalPosition.X;
        Run(.5f);
        Assert.Equal((stands, stands), (ticker.Node.LocalPosition.X == before, before == -ticker.GetTotalWidth() / 2));
    }

    [Fact]
    public void A_text_on_its_way_stands_at_its_beginning_once_the_window_has_room_for_it()
    {
        var ticker = Make("<stack around='0'><panel clips='true' left='100' right='500' h='28'><stack is='KivTicker' Speed='50' pivot='left' left='12'><label name='message' Overflow='ResizeFreely' pivot='left' left='0'/></stack></panel></stack>").GetBelow<KivTicker>()!;
        ticker.Init(["Home runs: Teo Marquand in the second, Ivo Castellan in the fourth and the ninth inning, Milo Harcastle"]);
        float FromLeft() => ticker.Node.Position.X + stage.Width / 2 - 100;
        Run(1);
        Assert.InRange(FromLeft(), -40, -30);
        stage.NextWidth = 1280;
        stage.TakeNextWidth();
        Run(1);
        Assert.Equal(12, FromLeft());
        stage.NextWidth = 960;
        stage.TakeNextWidth();
        Run(1);
        Assert.InRange(FromLeft(), -40, -30);
    }

    [Fact]
    public void Home_runs_that_have_run_out_of_their_line_come_back_at_its_right_edge()
    {
        var line = GameContent.Show("ResultLayer").Find("tickerHomerun")!.Get<KivTicker>()!;
        Run(1);
        var text = line.m_listWidget.OfType<Label>().First(l => l.Node.ActiveInTree);
        text.Text = string.Join(", ", Enumerable.Repeat("Teo Marquand 3 (bottom 3, 1 RBI)", 6));
        line.Init();
        float left = line.Node.Position.X, strip = line.Node.Parent!.Width;
        Assert.True(text.Width > strip);
        Run(line.Delay + text.Width / line.Speed + .1f);
        Assert.Equal(left + strip, line.Node.Position.X, 1f);
    }

    [Fact]
    public void A_log_keeps_few_labels_follows_the_newest_line_and_leaves_a_reader_alone()
    {
        var list = Make("<stack around='0'><textList w='300' h='200' size='20'/></stack>").GetBelow<KivTextList>()!;
        (list.TopOffset, list.BottomOffset) = (30, 30);
        for (int i = 0; i < 40; i++) list.Add($"Line {i}");
        IEnumerable<string> Shown() => list.GetListTextCell().Where(c => list.ScrollView!.panel.Shows(c.label.Node.Position + new Vector3(1, -c.label.Height / 2f, 0))).OrderBy(c => c.index).Select(c => c.label.Text);
        Assert.Equal((10, "Line 39"), (list.GetListTextCell().Count, Shown().Last()));
        list.ScrollView!.MoveRelative(new(0, -500, 0));
        Run(1);
        var read = Shown().ToList();
        Assert.Equal(8, read.Count);
        list.Add("Line 40");
        Run(.1f);
        Assert.Equal(read, Shown());
        list.ScrollView.MoveRelative(new(0, 520, 0));
        Run(1);
        Assert.Equal("Line 40", Shown().Last());
        int height = list.GetListTextCell()[0].label.Height;
        list.SetTextSizeUp(10);
        Assert.True(list.GetListTextCell()[0].label.Height > height);
        var high = Make("<stack around='0'><textList w='300' h='500' size='20'/></stack>").GetBelow<KivTextList>()!;
        for (int i = 0; i < 40; i++) high.Add($"Line {i}");
        Assert.InRange(high.GetListTextCell().Sum(c => c.label.Height), 500, 600);
        list.Clear();
        Assert.Equal((0f, 0), (list.Add("New")!.Node.LocalPosition.Y, (int)list.ScrollView.panel.ClipOffset.Y));
    }
}
