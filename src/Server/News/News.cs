namespace Server;

/// <summary>The club's news.</summary>
static class News
{
    const int most = 90;                        // about a season
    const int near = 2;                         // below the latest, which may ask something

    /// <summary>Any feature may have something to tell.</summary>
    public static void Tell(Club club, NewsEntry entry)
    {
        var feed = club.Part<NewsFeed>();
        // Of what a player wants, the last time he has asked stands there.
        if (entry.Replies.Find(r => r.Does is "REST" or "STAY") is { } wish) feed.Entries.RemoveAll(e => e.Player == entry.Player && e.Replies.Exists(r => r.Does == wish.Does));
        entry.No = ++feed.LastNo;
        feed.Entries.Insert(0, entry);
        if (feed.Entries.Count > most) feed.Entries.RemoveAt(feed.Entries.FindLastIndex(e => e.Kind != "MISSION"));       // the day's missions stay, however much happens
    }

    /// <summary>How many entries wait for an answer and came after another one.</summary>
    public static int Questions(Club club, int since) => club.Part<NewsFeed>().Entries.Count(e => e.No > since && IsOpen(club, e));

    /// <summary>How many of them the player hasn't seen yet, with the rewards that he hasn't taken.</summary>
    public static int Marks(Club club)
    {
        NewsChoices.RenewMissions(club);
        var feed = club.Part<NewsFeed>();
        return feed.Entries.Count(e => (e.No > feed.Seen || e.Kind == "MISSION") && IsOpen(club, e));
    }

    /// <summary>Nothing is told of a game that is still to be shown.</summary>
    static bool IsEarly(Club club, NewsEntry entry) => LeaguePlay.Of(club) is { IsCutOff: true } season && entry.No > season.NewsBefore && entry.Kind != "MISSION";

    static bool IsOpen(Club club, NewsEntry entry) => !IsGone(club, entry) && !IsEarly(club, entry) && (entry.Answers.Count > 0 || NewsChoices.Waits(club, entry));

    /// <summary>Who has left the club has taken his words with him: in nobody else's mouth would they be true. And whoever has learned everything has no use for a contract.</summary>
    static bool IsGone(Club club, NewsEntry entry) => entry.Creator == "PLAYER" && (club.Lineup.Find(entry.Player) is not { } own || !club.Learns(own) && entry.Replies.Exists(r => r.Does == "STAY"));

    [Get("/feeds")]
    public static object Show(Club club)
    {
        Lessons.Did(club, Lessons.News);
        if (!Lessons.IsRunning(club)) NewsOfTheDay.Tell(club);
        Leagues.SeeNews(LeaguePlay.Of(club));
        return new { feeds = Open(club) };
    }

    /// <summary>The news as the player sees them now. Missions with something to take needn't be searched for.</summary>
    public static IEnumerable<object> Open(Club club)
    {
        NewsChoices.RenewMissions(club);
        var feed = club.Part<NewsFeed>();
        feed.Entries.RemoveAll(e => NewsOfTheDay.IsPast(club, e));
        int place = feed.Entries.FindIndex(e => e.Kind == "MISSION" && IsOpen(club, e));
        if (place > near)
        {
            var missions = feed.Entries[place];
            feed.Entries.RemoveAt(place);
            feed.Entries.Insert(near, missions);
        }
        feed.Seen = feed.Entries.Where(e => !IsEarly(club, e)).Select(e => e.No).DefaultIfEmpty().Max();
        return View(club);
    }

    /// <summary>Gives one of an entry's answers: once, at its price, and with what it promised.</summary>
    [Post("/feeds/{feedNo}/reply/{replyNo}")]
    public static object Reply(Club club, int feedNo, int replyNo)
    {
        var entry = club.Part<NewsFeed>().Entries.Find(e => e.No == feedNo);
        if (entry is null || entry.Answers.Count == 0 && entry.Kind == "") throw Answered(club, "ALREADY_REPLY");
        object? result = null;
        if (entry.Kind != "") result = NewsChoices.Choose(club, entry, replyNo);
        else
        {
            if (replyNo < 1 || replyNo > entry.Answers.Count) throw new Refusal("INVALID_REQUEST");
            entry.Text = entry.Text.Then(entry.Answers[replyNo - 1].Map(said => $"[A9BDBA]— {said}[-]"));
            if (replyNo <= entry.Replies.Count)
            {
                var reply = entry.Replies[replyNo - 1];
                NewsDeeds.Do(club, reply, entry.Player);
                entry.Text = entry.Text.Then(reply.Reaction);
            }
            if (entry.Goods.Count > 0) result = new { type = "REWARD", reward = club.Pay(entry.Goods) };
            entry.Answers.Clear();
            entry.Replies.Clear();
        }
        return new { team = club.Team, roster = club.Roster, result, feeds = View(club) };
    }

    /// <summary>A refusal with the news as they are now.</summary>
    public static Refusal Answered(Club club, string code) => new(code, new { team = club.Team, roster = club.Roster, feeds = View(club) });

    /// <summary>The news; on top, when a league game comes next, the club beside its opponent.</summary>
    public static IEnumerable<object> View(Club club)
    {
        var season = LeaguePlay.Of(club);
        var entries = club.Part<NewsFeed>().Entries.Where(e => !IsGone(club, e) && !IsEarly(club, e)).Select(e => Entry(club, e, e.Answers.Count > 0 ? "REPLY" : "INFO", Content(club, e)));
        if (Lessons.IsRunning(club)) return entries.Prepend(Lesson(club, season));
        if (season.IsCutOff)
        {
            var texts = CupPlay.Table(club).Texts;
            var unwatched = new NewsEntry { Text = texts["unwatched"], Link = "LEAGUE", LinkText = texts["watch"] };
            return entries.Prepend(Entry(club, unwatched, "INFO", Content(club, unwatched)));
        }
        return season.Status is not ("READY" or "FEED") ? entries : entries.Prepend(Entry(club, club.Part<NewsMemory>().Next ?? new(), "COMPARE", LeagueDocument.Comparison(club, season)));
    }

    // The only line that leads on.
    static object Lesson(Club club, LeagueSeason season)
    {
        var (text, link, linkText) = Lessons.Line(club);
        var entry = new NewsEntry { Text = text };
        return link == "" ? Entry(club, entry, "COMPARE", LeagueDocument.Comparison(club, season, focus: true))
            : Entry(club, entry, "INFO", new { type = "LINK", linkLabel = linkText.In(club.Profile.Language), linkLoc = link, linkData = "", enable = true, focus = true });
    }

    // Before the next game whoever opens the line-up speaks for one who has left.
    static object Entry(Club club, NewsEntry e, string type, object? data) => new
    {
        feedNo = e.No, creator = e.Creator, type, msg = Said(club, e.Text), view = e.View, gameResult = e.GameResult, player = club.ViewShort(IsGone(club, e) ? club.Lineup.Startings[0].Card : e.Player), data,
    };

    /// <summary>The club's own name follows as late as this: it may have changed since.</summary>
    internal static string Said(Club club, LocalText text) => (text.In(club.Profile.Language) ?? "").Replace("{club}", club.Profile.Name);

    static object? Content(Club club, NewsEntry entry)
    {
        string Text(int answer) => answer < entry.Answers.Count ? Said(club, entry.Answers[answer]) : "";
        if (entry.Kind != "") return NewsChoices.View(club, entry);
        if (entry.Answers.Count > 0) return new { type = "SELECT", replyCnt = entry.Answers.Count, reply1 = Text(0), reply2 = Text(1), reply3 = Text(2), prices = entry.Replies.Select(r => r.Ap) };
        return entry.Link == "" ? null : new { type = "LINK", linkLabel = entry.LinkText.In(club.Profile.Language), linkLoc = entry.Link, linkData = entry.LinkData, enable = !Lessons.IsRunning(club), focus = false };
    }
}
