/*
 * Answers requests for a club's page and makes the changes its owner may ask for: core players,
 * name, greeting and badge. Own and Other both end in Profile, which takes the club shown and the
 * club that looks, and picks language and private fields by the second. The changing methods test
 * their input and throw a Refusal before they store anything. Reading has effects too: Other sets
 * a starter, and Profile can raise a line-up's best overall.
 */
namespace Server;

/// <summary>The club's own page, and how others see it.</summary>
static class TeamInfo
{
    /// <summary>
    /// The badge count limits both what is remembered as worn and what the shelf shows.
    /// </summary>
    const int recentBadges = 5, greetingLength = 40;
    /// <summary>
    /// Less Fielder, a category is its index in the line-up's Core: 1 gives 0 and 2 gives 1.
    /// </summary>
    const int Fielder = 1, Pitcher = 2;

    [Get("/teams/@me")]
    public static object Own(Club club) => new { teamInfo = Profile(club, club), teamBadge = Badges.Owned(club).Select(code => Badges.View(club, code)), inventory = club.Inventory, completeAchvs = club.CompleteAchvs };

    [Get("/teams/{teamId}"), Get("/friends/{teamId}"), Get("/friendLeagues/teams/{teamId}"), Get("/ladders/@current/teams/{teamId}")]
    public static object Other(Club club, int teamId)
    {
        var other = club.Server.Clubs.Get(teamId);
        // Comes before Profile, so that the roster in the answer is written after the starter is
        // set.
        SingleGame.SetStarter(club, other);
        return Profile(other, club);
    }

    [Post("/teams/@me/corePlayer")]
    public static object SetCorePlayer(Club club, int category, int playerId)
    {
        club.Own(playerId);
        // The category is tested first, which keeps the index below within 0 and 1. Category 2
        // with a fielder is refused, as IsPitcher is false where true is wanted.
        if (category is not (Fielder or Pitcher) || club.World.Find(playerId)!.IsPitcher != (category == Pitcher)) throw new Refusal("INVALID_REQUEST");
        club.Lineup.Core[category - Fielder] = playerId;
        return new { corePlayerIds = club.Lineup.Core, coreFielder = club.View(club.Lineup.Core[0]), corePitcher = club.View(club.Lineup.Core[1]) };
    }

    [Get("/teams/@me/teamName")]
    public static object NamePrice(Club club) => new { item = Rename(club).View(club) };

    [Post("/teams/@me/teamName")]
    public static object ChangeName(Request request, Club club, string teamName)
    {
        var name = teamName.Trim();
        int Limit(string constant) => club.Constants.GetProperty(constant).GetInt32();
        // Both bounds are allowed lengths, and spaces at the ends are already gone. Length counts
        // UTF-16 units.
        if (name.Length < Limit("minTeamNameLength") || name.Length > Limit("maxTeamNameLength")) throw new Refusal("INVALID_TEAM_NAME_LENGTH");
        if (IsUnseen(name) || name.Any(IsStyle)) throw new Refusal("FORBIDDEN_WORD");
        // Sending the present name again costs nothing and just returns the team.
        if (name != club.Profile.Name)
        {
            // A change of case alone, such as "abc" to "ABC", skips the search for a free name but
            // is still charged. This needs the old name, so the profile is changed only further
            // down.
            if (!name.Equals(club.Profile.Name, StringComparison.OrdinalIgnoreCase) && !request.Server.Clubs.IsFree(name)) throw new Refusal("DUPLICATE_TEAM_NAME");
            // Stands before both writes of the name, so a charge that throws leaves the old one in
            // place.
            club.Charge(Rename(club).Price(club));
            request.Server.Clubs.Set(club, "name", name);
            club.Profile.Name = name;
            // Gets the club and not the name, so it has to follow the change of the profile.
            club.Part<UnseenGames>().Rename(club);
        }
        return club.Team;
    }

    [Post("/teams/@me/greeting")]
    public static object ChangeGreeting(Club club, string greeting)
    {
        greeting = greeting.Trim();
        // From 2 to 40 after trimming, both included.
        if (greeting.Length is < 2 or > greetingLength) throw new Refusal("INVALID_GREETING_LENGTH");
        // Unlike a name, a greeting may hold the signs of IsStyle.
        if (IsUnseen(greeting)) throw new Refusal("FORBIDDEN_WORD");
        club.Profile.Greeting = greeting;
        return new { greeting };
    }

    /// <summary>Labels show nothing for the word that stands for a missing text.</summary>
    internal static bool IsUnseen(string text) => text == "null" || text.Any(IsUnseen);

    // Control characters, emoji, letters that look like nothing, and the bracket that begins a colour.
    static bool IsUnseen(char c) => char.IsControl(c) || char.IsSurrogate(c) || c is '\u3164' or '\u2800' or '[';

    /// <summary>Signs that style the commentary, the news and the mails, which would swallow them in a name.</summary>
    internal static bool IsStyle(char c) => c is '@' or '{' or '}' or '|';

    [Post("/teams/@me/badge")]
    public static object WearBadge(Club club, string badgeCode)
    {
        if (!Badges.Owned(club).Contains(badgeCode)) throw new Refusal("INVALID_REQUEST");
        var recent = club.Profile.RecentBadges;
        // Taken out before it is remembered, so a badge worn again moves instead of standing there
        // twice.
        recent.Remove(badgeCode);
        recent.Remember(badgeCode, recentBadges);
        club.Profile.Badge = badgeCode;
        return new { team = club.Team };
    }

    // What others see of a club. Each feature fills its own line.
    internal static object Profile(Club club, Club viewer, bool isOver = false)
    {
        int tier = LadderPlay.TierOf(viewer, club);             // as the league has shown it: the next line may be the first look at the ladder
        var (ladderGroupName, ladderRank, best) = LadderDocument.PlaceOf(viewer, club);
        var lineup = club.Lineup;
        // Only ever raises the best: at 80 with a ladder best of 83, the roster below is written
        // from what Standing returns, with 83. The core players are still read from the club's own
        // line-up.
        if (best > club.HighOverall) (lineup = lineup.Standing()).HighOverall = best;
        // May be null; the clan's name is then null and its tier 0.
        var clan = Clans.OfAny(club);
        var top = club.IsComputer ? ComputerClubs.RunsOf(club, viewer) : Leagues.RunsOf(club);
        return new
        {
            team = club.TeamFor(viewer), teamRoster = club.RosterOf(lineup, isOver), overall = club.Overall, highOverall = best, badges = Shelf(club).Select(b => Badges.View(club, b)),
            greeting = Greeting(club, viewer), greetingRestricted = false, instructFinished = club == viewer && Training.Finished(club) > 0, trainingEvent = club == viewer && Training.IsSale(club), friendReqAvailable = Friends.CanAsk(viewer, club),
            coreFielder = club.View(club.Lineup.Core[0]), corePitcher = club.View(club.Lineup.Core[1]), crtDate = club.IsComputer ? ComputerClubs.Founded(club) : ServerClock.Date(club.Profile.Founded),
            ladderGroupName, ladderRank, tier,
            contChampWinCnt = top.Titles, maxContChampWinCnt = top.MostTitles, contChampCnt = top.Stays, maxContChampCnt = top.MostStays,
            clanName = clan?.Name.In(viewer.Profile.Language), cvcTier = clan is null ? 0 : Standings.Tier(club.Server, clan),
        };
    }

    // The first one, which nobody wrote, speaks the reader's language.
    static string Greeting(Club club, Club viewer)
    {
        var first = ComputerClubs.Greeting(club);
        // A stored greeting that matches the first one counts as unwritten, even if the owner
        // typed it. A computer club's stored greeting is not looked at.
        return club.IsComputer || first.Is(club.Profile.Greeting) ? first.In(viewer.Profile.Language) : club.Profile.Greeting;
    }

    // Those last worn, and then what else the club has, the newest first.
    static IEnumerable<string> Shelf(Club club) => club.Profile.RecentBadges.Union(Badges.Owned(club).OrderByDescending(code => Badges.WonAt(club, code))).Take(recentBadges);

    /// <summary>
    /// The price shown and the price charged both come from this offer, so they agree. The tables
    /// must hold one with this code, or First throws.
    /// </summary>
    static Offer Rename(Club club) => club.Tables.Offers.Values.First(o => o.itemAttrCode == "CHANGE_TEAM_NAME");
}
