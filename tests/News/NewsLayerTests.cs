namespace Tests;

public class NewsLayerTests : SceneTest
{
    [Fact]
    public void A_refusal_that_comes_without_the_news_has_them_asked_for()
    {
        var news = GameContent.Show("NewsLayer").Get<NewsLayer>()!;
        KivNet.Transport = new TestTransport
        {
            Answer = url => url.EndsWith("/feeds") ? """{"resultCode":"SUCCESS","data":{"feeds":[{"feedNo":7}]}}""" : """{"resultCode":"ALREADY_REPLY","errorParams":{}}""",
        };
        news.FeedNodesList[0].OnClickBtn(1);
        Run(.3f);
        Popup.Instance.GetTopMost()!.GetBelow<CommonOKPopup>()!.onClickedOK();
        Run(.3f);
        Assert.Equal(7, Assert.Single(news.FeedNodesList).m_feed.feedNo);
    }
}
