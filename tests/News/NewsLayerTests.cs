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

    [Fact]
    public void News_of_a_tournament_follow_the_rounds_while_they_are_read()
    {
        var news = GameContent.Show("NewsLayer").Get<NewsLayer>()!;
        int asked = 0;
        KivNet.Transport = new TestTransport { Answer = _ => $$$"""{"resultCode":"SUCCESS","data":{"feeds":[{"feedNo":{{{++asked}}}}]}}""" };
        GameContext.Instance.setMainInfo(new(new JsonObject
        {
            ["tm"] = new JsonObject { ["baseDate"] = GameData.Instance.ServerTime + 1000, ["roundPeriod"] = 4, ["playingPeriod"] = 2, ["maxRoundNo"] = 2 },
        }));
        news.SetInfo(new JsonObject { ["feeds"] = new JsonArray() }, NewsLayer.FROM_LAYER.TOURNAMMENT, false);
        Popup.Instance.HideAll();
        Run(12);
        Assert.Equal((3, 3), (asked, Assert.Single(news.FeedNodesList).m_feed.feedNo));
    }
}
