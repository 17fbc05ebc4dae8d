namespace Server;

/// <summary>All clubs that one meets on the ladder and in the league, by their strength and their points on the ladder.</summary>
static class TotalRanking
{
    const int pageSize = 50, pages = 2, weeksKept = 11, championsKept = 20, contenders = 3;
    // The three highest tiers are for the first places.
    static readonly int[] topPlaces = [60, 30, 10];
    // Nobody remembers a champion of before.
    static readonly int firstSeason = ServerClock.Season(new DateTimeOffset(2026, 1, 12, 0, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds());

    readonly record struct Place(int Club, int Overall, int Point, int Before);

    // For the player's eyes, without a ladder game that is still to be shown.
    static List<Place> Rank(Club club, bool isShown = true)
    {
        var (table, world) = (LadderPlay.Table(club), LadderPlay.Of(club));
        var places = new Dictionary<int, Place>();
        void Add(int id, int point, int before)
        {
            int overall = (id == club.Id ? club : club.Server.Clubs.Get(id)).Overall;
            int then = id == club.Id && world.Overall > 0 ? world.Overall : overall;
            if (!places.TryGetValue(id, out var place) || place.Point < overall + point) places[id] = new(id, overall, overall + point, then + before);
        }
        foreach (var other in world.Groups.SelectMany(g => g.Clubs)) Add(other.Id, isShown && other.Id == club.Id ? Ladder.PointOf(club, other) : other.Point, other.Morning);
        // Who hasn't joined the ladder counts as one who begins there.
        if (!places.ContainsKey(club.Id)) Add(club.Id, LadderPlay.StartOf(club), LadderPlay.StartOf(club));
        foreach (var other in LeaguePlay.Of(club).Clubs) if (!places.ContainsKey(other.Id)) Add(other.Id, table.Start, table.Start);
        return InOrder(places.Values);
    }

    static List<Place> InOrder(IEnumerable<Place> places) => [.. places.OrderByDescending(p => p.Point).ThenBy(p => p.Club)];

    // The next weeks of a club that stays away: it has what the ladder leaves it.
    static List<Place> WithoutGames(Club club, List<Place> all)
    {
        var table = LadderPlay.Table(club);
        return LadderPlay.Of(club).Groups.All(g => g.Find(club.Id) is null) ? all
            : InOrder(all.Select(p => p.Club == club.Id ? p with { Point = p.Overall + table.Carry(p.Point - p.Overall) } : p));
    }

    // ---- tiers

    static int PointOf(LadderTable.TierRow tier) => (int)(tier.Overall * Lineup.Places) + tier.Point;
    static LadderTable.TierRow[] ByPoints(Club club) => LadderPlay.Table(club).Tiers[..^topPlaces.Length];

    static int PlaceOfTier(Club club, int point, int rank)
    {
        var tiers = ByPoints(club);
        int top = topPlaces.Count(p => rank <= p);
        return top > 0 ? tiers.Length - 1 + top : Math.Max(0, Array.FindLastIndex(tiers, t => PointOf(t) <= point));
    }

    static object Tier(Club club, int place)
    {
        var tiers = LadderPlay.Table(club).Tiers;
        place = Math.Min(place, tiers.Length - 1);
        int top = place - (tiers.Length - topPlaces.Length);
        return new { tier = tiers[place].Tier, tierPoint = place == 0 ? 0 : PointOf(tiers[place]), tierRank = top >= 0 ? topPlaces[top] : 0, absoluteRank = top >= 0 };
    }

    // ---- rows

    static RankWeek Row(Club club, List<Place> all, int index)
    {
        var (place, rank) = (all[index], index + 1);
        return new()
        {
            Week = ServerClock.Week(club.Now), Club = place.Club, Point = place.Point, Rank = rank, Percent = RankWeek.PercentOf(rank, all.Count),
            Tier = LadderPlay.Table(club).Tiers[PlaceOfTier(club, place.Point, rank)].Tier, Overall = place.Overall,
        };
    }

    static object View(Club club, RankWeek row, int before = 0)
    {
        var (other, season) = (row.Club == club.Id ? club : club.Server.Clubs.Get(row.Club), Standings.Season(row.Week / 4));
        return new
        {
            teamId = row.Club, teamName = other.Profile.Name, badgeCode = other.Profile.Badge, clanName = Clans.OfAny(other) is { } clan ? ClanView.Name(clan, club) : "", year = season.Year, seasonNo = season.No, weekNo = row.Week % 4 + 1,
            overall = row.Overall, tier = row.Tier, absoluteRank = row.Rank <= topPlaces[0], rank = row.Rank, rankPer = row.Percent, prevRank = before, point = row.Point,
        };
    }

    // This morning's place; a club of today had none.
    static int Before(Club club, List<Place> all, Place place) => place.Club == club.Id && ServerClock.Day(club.Profile.Founded) == ServerClock.Day(club.Now) ? 0
        : 1 + all.Count(p => p.Before > place.Before || p.Before == place.Before && p.Club < place.Club);

    // ---- time

    /// <summary>Notes how a week, and with it perhaps a season, has ended.</summary>
    public static void Pass(Club club, long from, long until)
    {
        int end = ServerClock.Week(until);
        var (book, seen, first) = (club.Part<RankBook>(), Rank(club, isShown: false), ServerClock.Week(from));
        var unseen = WithoutGames(club, seen);
        for (int week = Math.Max(first, end - championsKept * 4); week < end; week++)
        {
            var all = week == first ? seen : unseen;
            int place = all.FindIndex(p => p.Club == club.Id);
            var own = Row(club, all, place);
            own.Week = week;
            book.Weeks.Remember(own, weeksKept);
            if ((week + 1) % 4 != 0) continue;
            var winner = all[0];
            if (week > first && week + 4 < end || week - first >= 4)
            {
                // Of seasons that nobody saw any of the best of the others may have won, with the club behind him.
                winner = Once(club, all, club.Luck.Pick(Others(club, all).Take(contenders).ToList()));
                (winner, own.Rank) = (winner with { Point = Math.Max(winner.Point, own.Point + club.Luck.Next(1, 100)) }, Math.Max(2, own.Rank));
            }
            book.Champions.Remember(Champion(club, winner, week), championsKept);
        }
    }

    static RankWeek Champion(Club club, Place winner, int week)
    {
        var champion = Row(club, [winner], 0);
        (champion.Week, champion.Percent) = (week, 1);
        return champion;
    }

    // Earlier champions had about as many points then as the best of the others has today.
    static Place Once(Club club, List<Place> all, Place winner, int best = 0) => winner with { Point = Math.Max(best, Others(club, all).First().Point) - club.Luck.Next(1, 100) };

    static IEnumerable<Place> Others(Club club, List<Place> all) => all.Where(p => p.Club != club.Id);

    // ---- answers

    [Get("/totalRank")]
    public static object Show(Club club)
    {
        var all = Rank(club);
        var own = Row(club, all, all.FindIndex(p => p.Club == club.Id));
        int tier = PlaceOfTier(club, own.Point, own.Rank);
        return new { currTierInfo = Tier(club, tier), nextTierInfo = Tier(club, tier + 1), teams = club.Part<RankBook>().Weeks.Prepend(own).Select(w => View(club, w)), completeAchvs = club.CompleteAchvs };
    }

    [Get("/totalRank/seasons/@current")]
    public static object Season(Club club, int page = 1)
    {
        var (team, teams) = Page(club, ref page);
        return new { seasonNo = Standings.Season(ServerClock.Season(club.Now)).No, page, listSize = pageSize, team, teams };
    }

    /// <summary>The same places by the calendar.</summary>
    [Get("/totalRank/months/@current")]
    public static object Month(Club club, int page = 1)
    {
        var ((team, teams), today) = (Page(club, ref page), ServerClock.InKorea(club.Now));
        return new { year = today.Year, month = today.Month, page, listSize = pageSize, team, teams };
    }

    static (object Own, IEnumerable<object> Rows) Page(Club club, ref int page)
    {
        var all = Rank(club);
        object At(int index) => View(club, Row(club, all, index), Before(club, all, all[index]));
        page = Math.Clamp(page, 1, pages);
        return (At(all.FindIndex(p => p.Club == club.Id)), Enumerable.Range((page - 1) * pageSize, pageSize).Where(i => i < all.Count).Select(At));
    }

    [Get("/totalRank/winners")]
    public static object Winners(Club club)
    {
        var champions = club.Part<RankBook>().Champions;
        RecallChampions(club, champions);
        return new { teams = champions.Select(c => View(club, c)) };
    }

    // Others have won before the club came, each of them once.
    static void RecallChampions(Club club, List<RankWeek> champions)
    {
        champions.RemoveAll(c => c.Week / 4 < firstSeason);
        int last = (champions.Count > 0 ? champions[^1].Week / 4 : ServerClock.Season(club.Now)) - 1, missing = Math.Min(last - firstSeason + 1, championsKept - champions.Count);
        if (missing <= 0) return;
        var all = Rank(club);
        var winners = club.Luck.Deal(Others(club, all).Take(championsKept), missing);
        // A season ends with more points than a week begins with: a champion has as many as the last one that was seen, or as the best of last week's ladder.
        int best = champions.FindLast(c => c.Club != club.Id)?.Point
            ?? LadderPlay.Of(club).Groups.SelectMany(g => g.Champions.Take(1)).Select(c => c.Club).Where(c => c.Id != club.Id).Max(c => (int?)(club.Server.Clubs.Get(c.Id).Overall + c.Point)) ?? 0;
        champions.AddRange(winners.Select((winner, i) => Champion(club, Once(club, all, winner, best), (last - i) * 4 + 3)));
    }
}
