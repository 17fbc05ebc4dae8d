namespace Server;

/// <summary>What a day's first look at the news finds beside the games: a birthday, and something that waits elsewhere.</summary>
static class NewsOfTheDay
{
    static readonly (string Situation, string Link, Func<Club, bool> IsTrue)[] links =
    [
        ("linkTraining", "TRAINING", club => Training.Ready(club).Any()),
        ("linkScouting", "NORMAL_SCOUTING", club => Reports.Next(club) == 0),
        ("linkLadder", "LADDER", club => club.Part<LadderSeason>().Week == 0),
        ("linkEnergy", "LEAGUE", club => club.Purse.Energy is { Time: 0 }),
    ];

    public static void Tell(Club club)
    {
        var memory = club.Part<NewsMemory>();
        int today = ServerClock.Day(club.Now);
        if (memory.Day == today) return;
        memory.Day = today;
        if (!links.Where(l => l.IsTrue(club)).Any(l => Point(club, l.Situation, l.Link, l.Link == "TRAINING" ? Training.Ready(club).First().Card : 0))) PointAtSkill(club);
        if (club.Lineup.Cards.Find(c => HasBirthday(club, c.Id)) is { } own && Wordings.Say(club, "birthday", own.Id, ("player", club.NameOf(own.Id))) is { } entry)
        {
            entry.Until = ServerClock.Midnight(club.Now);
            News.Tell(club, entry);
        }
    }

    /// <summary>Nothing waits any longer where the entry leads, its day is over, or what it asks for was done.</summary>
    public static bool IsPast(Club club, NewsEntry entry) => Array.Exists(links, l => l.Link == entry.Link && !l.IsTrue(club)) || entry.Until > 0 && club.Now >= entry.Until
        || entry.Injured > 0 && !(club.Lineup.First.Contains(entry.Injured) && club.Lineup.Find(entry.Injured) is { Injury: > 0 });

    // Everybody has one, on the same day in every year.
    static bool HasBirthday(Club club, int card) => club.World.Find(card)!.Season.Person.Id % 365 + 1 == ServerClock.InKorea(club.Now).DayOfYear;

    static bool Point(Club club, string situation, string link, int player, string data = "")
    {
        if (Wordings.Say(club, situation, player) is not { } entry) return false;
        (entry.Link, entry.LinkData) = (link, data);
        club.Part<NewsFeed>().Entries.RemoveAll(e => (e.Link, e.LinkData) == (link, data));          // it still waits, and stands there once
        News.Tell(club, entry);
        return true;
    }

    // A player dreams of the next level of what he can do.
    static void PointAtSkill(Club club)
    {
        var dreams = club.Lineup.First.Select(club.Lineup.Find).OfType<OwnCard>().SelectMany(own => own.Skills.OfType<string>().Select(code => (own.Id, club.Tables.Skills.GetValueOrDefault(code))))
            .Select(s => (s.Id, Next: club.Tables.Skills.Values.FirstOrDefault(n => n.Name == s.Item2?.Name && n.Lv == s.Item2.Lv + 1))).Where(s => s.Next is not null).ToList();
        if (dreams.Count == 0) return;
        var (player, next) = club.Luck.Pick(dreams);
        Point(club, "linkSkillBook", "SKILL_ALBUM", player, (club.World.Find(player)!.IsPitcher ? "P|" : "F|") + next!.Code);
    }
}
