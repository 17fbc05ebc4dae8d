namespace Game;

/// <summary>Two or three answers to choose from.</summary>
public sealed class FeedSelect : CommonFeed
{
    [Node] List<Label> m_listReply1 = [], m_listReply2 = [];
    [Node(Optional = true)] List<Label> m_listReply3 = [];

    protected override void Show(TeamFeed feed)
    {
        var data = (SelectFeedData)feed.data!;
        foreach (var (labels, text) in new[] { (m_listReply1, data.reply1), (m_listReply2, data.reply2), (m_listReply3, data.reply3) })
            foreach (var label in labels) label.Text = Text(text);
    }

    void OnClickBtn1() => Reply(1);
    void OnClickBtn2() => Reply(2);
    void OnClickBtn3() => Reply(3);
}
