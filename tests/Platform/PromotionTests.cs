
namespace Tests;

public sealed class PromotionTests : SceneTest
{
    const string Board = """{"resultCode":"SUCCESS","data":{"entries":[{"title":"One"},{"title":"Two","lines":[{"name":"a","value":"1"}]}]}}""";
    readonly TestTransport server = new();
    readonly List<bool> closed = [];

    public PromotionTests()
    {
        KivNet.Transport = server;
        QuillonManager.Instance.initialize();
    }

    // Whoever opened a board waits for its end, whatever the server says.
    [Theory]
    [InlineData(Board, true)]
    [InlineData("""{"resultCode":"SUCCESS","data":{"entries":[]}}""", false)]
    [InlineData("""{"resultCode":"SUCCESS","data":{"entries":[7,"x"]}}""", false)]
    [InlineData("""{"resultCode":"SUCCESS","data":[]}""", false)]
    [InlineData("""{"resultCode":"INVALID_SESSION"}""", false)]
    [InlineData(null, false)]
    public void A_board_tells_once_that_it_closed(string? answer, bool isShown)
    {
        server.Answer = _ => answer;
        QuillonManager.Instance.ShowQuillonForEvent(closed.Add);
        Run(.2f);
        Assert.Equal(isShown, Popup.Instance.Contains("EventBoard"));
        Assert.Equal(isShown, closed.Count == 0);
        if (isShown) Popup.Instance.GetTopMost()!.Get<BoardPopup>()!.onBackBtnClick();
        Run(.2f);
        Assert.Equal([true], closed);
    }

    [Fact]
    public void A_board_without_end_stops_nobody()
    {
        string Many(string entry) => string.Join(',', Enumerable.Repeat(entry, 100_000));
        server.Answer = _ => """{"resultCode":"SUCCESS","data":{"entries":[{"title":"One","lines":[""" + Many("{}") + "]}," + Many("""{"title":"More"},7""") + "]}}";
        QuillonManager.Instance.ShowQuillonForEvent(closed.Add);
        Until(() => Popup.Instance.Contains("EventBoard"));
        Assert.InRange(Popup.Instance.GetTopMost()!.Tree().Count(), 10, 2000);
    }

    [Theory]
    [InlineData("0\t1", 1), InlineData("-6\t3", 1), InlineData("0\t5", 1), InlineData("0\t2", 0), InlineData("0\t9", 0), InlineData("1", 0), InlineData("0\tclosed", 0)]
    public void Only_the_end_of_notices_and_events_counts(string answer, int told)
    {
        QuillonManager.Instance.ShowQuillonForNotice(closed.Add);
        QuillonManager.Instance.Node.Send("setPromotionViewHandler", answer);
        Assert.Equal(told, closed.Count);
    }

    [Fact]
    public void An_invitation_is_copied_and_leads_back_to_who_sent_it()
    {
        QuillonManager.Instance.requestUAInfo("7", "a&b\tc");
        Run(.2f);
        var popup = Popup.Instance.GetTopMost()!.Get<SharePopup>()!;
        popup.Node.Send("OnClickCopy");
        var link = stage.Device.Clipboard.Split('\n')[^1];
        GameActivity.Open(stage.Device, link);
        Assert.Equal("a&b\tc", new GameActivity().getDeepLinkUAToken());
        Run(.2f);
        QuillonManager.Instance.Node.Send("setPromotionAppInvitationDataHandler", """0	{"inviteCommonLink":"x"}""");
        QuillonManager.Instance.Node.Send("setPromotionAppInvitationDataHandler", """-5	{"inviteCommonLink":"x","inviteMessage":"y"}""");
        Run(.2f);
        Assert.Equal(0, Popup.Instance.GetCntPopupList());
    }
}
