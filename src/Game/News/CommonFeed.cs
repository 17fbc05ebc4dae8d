namespace Game;

/// <summary>The base of what stands below a message of the news. It reports choices to its entry.</summary>
public abstract class CommonFeed : Component
{
    /// <summary>Room above and below, and the height: as the template says.</summary>
    public int EMPTY_HEIGHT_UP, EMPTY_HEIGHT_DOWN;
    public float m_sizeBg;

    protected FeedNode m_feedNode { get; private set; } = null!;
    protected static bool IsTutorial => TutorialManager.IsRunning;

    public void SetInfo(TeamFeed feed, FeedNode feedNode)
    {
        m_feedNode = feedNode;
        Show(feed);
    }

    protected abstract void Show(TeamFeed feed);

    protected void Reply(int replyNo) => m_feedNode.OnClickBtn(replyNo);

    /// <summary>In the tutorial a button may be closed, or pointed at.</summary>
    protected static void Point(Node? hint, bool isFocus)
    {
        if (IsTutorial && hint != null) hint.LocalScale = isFocus ? Vector3.One : default;
    }

    /// <summary>What the answer left out is shown as nothing.</summary>
    protected internal static string Text(string? text) => text is null or "null" ? "" : text;
}
