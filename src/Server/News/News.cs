namespace Server;

/// <summary>The club's news.</summary>
static class News
{
    const int most = 30;

    /// <summary>Any feature may have something to tell.</summary>
    public static void Tell(Club club, NewsEntry entry)
    {
        var feed = club.Part<NewsFeed>();
        entry.No = ++feed.LastNo;
        feed.Entries.Insert(0, entry);
        if (feed.Entries.Count > most) feed.Entries.RemoveAt(most);
    }

    [Get("/feeds")]
    public static object Show(Club club) => new { feeds = View(club) };

    [Post("/feeds/{feedNo}/reply/{replyNo}")]
    public static object Reply(Club club, int feedNo, int replyNo)
    {
        var entry = club.Part<NewsFeed>().Entries.Find(e => e.No == feedNo);
        if (entry is null || entry.Answers.Count == 0) throw new Refusal("ALREADY_REPLY", new { team = club.Team, roster = club.Roster, feeds = View(club) });
        if (replyNo < 1 || replyNo > entry.Answers.Count) throw new Refusal("INVALID_REQUEST");
        var reward = entry.Goods.Count == 0 ? null : club.Pay(entry.Goods);
        entry.Answers.Clear();
        return new { team = club.Team, roster = club.Roster, result = reward is null ? null : new { type = "REWARD", reward }, feeds = View(club) };
    }

    /// <summary>The news, and what the league has to compare after a game.</summary>
    public static object View(Club club, object? comparison = null) => club.Part<NewsFeed>().Entries
        .Select(e => new { feedNo = e.No, creator = e.Creator, type = e.Answers.Count > 0 ? "REPLY" : "INFO", msg = e.Text.In(club.Profile.Language), view = e.View, player = club.ViewShort(e.Player), data = Content(club, e) })
        .Concat(comparison is null ? [] : [new { feedNo = 0, creator = "ANALYST", type = "INFO", msg = "", view = "ALL", player = (object?)null, data = (object?)comparison }]);

    static object? Content(Club club, NewsEntry entry)
    {
        string Text(int answer) => answer < entry.Answers.Count ? entry.Answers[answer].In(club.Profile.Language) : "";
        if (entry.Answers.Count > 0) return new { type = "SELECT", replyCnt = entry.Answers.Count, reply1 = Text(0), reply2 = Text(1), reply3 = Text(2) };
        return entry.Link == "" ? null : new { type = "LINK", linkLabel = entry.LinkText.In(club.Profile.Language), linkLoc = entry.Link, linkData = "", enable = true, focus = false };
    }
}
