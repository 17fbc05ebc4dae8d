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
}
