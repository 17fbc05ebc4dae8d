namespace Game;

/// <summary>Two or three answers to choose from.</summary>
public sealed class FeedSelect : CommonFeed
{
    [Node] List<Label> m_listReply1 = [], m_listReply2 = [];
    [Node(Optional = true)] List<Label> m_listReply3 = [];
    SelectFeedData data = null!;

    protected override void Show(TeamFeed feed)
    {
        data = (SelectFeedData)feed.data!;
        foreach (var (labels, text) in new[] { (m_listReply1, data.reply1), (m_listReply2, data.reply2), (m_listReply3, data.reply3) })
            foreach (var label in labels) label.Text = Text(text);
    }

    void OnClickBtn1() => Answer(1, data.reply1);
    void OnClickBtn2() => Answer(2, data.reply2);
    void OnClickBtn3() => Answer(3, data.reply3);

    // An answer names its price, and is asked for once more like all that is paid for in the news.
    void Answer(int replyNo, string text)
    {
        if (data.IsFree(replyNo)) Reply(replyNo); else CommonYesNoPopup.create(text, () => Reply(replyNo), null, true, false);
    }
}
