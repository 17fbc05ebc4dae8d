namespace Server;

/// <summary>The clans' places and tiers, and the calendar that they share.</summary>
static class Standings
{
    /// <summary>By points, and equals as they stood before: a new season, to which all bring the same, begins in the order of the last one.</summary>
    public static void Rank(GameServer server)
    {
        Rank(c => c.League);
        Rank(c => c.Matches);
        void Rank(Func<Clan, ClanStanding> of)
        {
            int rank = 0;
            var parks = new Dictionary<int, int>();
            foreach (var clan in Clans.All(server).OrderByDescending(c => of(c).Point).ThenBy(c => of(c).Rank is 0 ? int.MaxValue : of(c).Rank).ThenBy(c => c.Id))
            {
                var standing = of(clan);
                standing.Rank = ++rank;
                standing.StadiumRank = parks[clan.Stadium] = parks.GetValueOrDefault(clan.Stadium) + 1;
            }
        }
    }

    public static int Tier(GameServer server, Clan clan) => TierOf(server, clan).No;
    public static ClanTable.Tier TierOf(GameServer server, Clan clan) => Clans.Table(server).Tiers.Last(t => t.Point <= Math.Max(0, clan.League.Point));

    /// <summary>Whoever comes days after a clan has moved to another tier is still told.</summary>
    public static void NoteTier(GameServer server, Clan clan, int before, long time)
    {
        if (Tier(server, clan) != before) (clan.League.BeforeTier, clan.League.TierSince) = (before, time);
    }

    /// <summary>Of those who won the last season; before the first one has ended, of those in front.</summary>
    static Clan Champion(GameServer server) => Clans.All(server).FirstOrDefault(c => c.League.Past is [{ Rank: 1 }, ..]) ?? Clans.All(server).First(c => c.League.Rank == 1);

    /// <summary>Clans have no crest: that of its master.</summary>
    public static string ChampionBadge(GameServer server) => server.Clubs.Get(Champion(server).MasterId).Profile.Badge;
    public static string ChampionName(Club viewer) => ClanView.Name(Champion(viewer.Server), viewer);

    // ---- the calendar

    /// <summary>The season's year, and its number in it.</summary>
    public static (int Year, int No) Season(int season) => ServerClock.Numbered(ServerClock.SeasonStart(season), 28);

    /// <summary>Which day of the league week it is, with the end of the phase: of the day, or of its battle while that is on.</summary>
    public static object Header(long now, int? day = null, bool isBattle = false, bool isWeekOver = false)
    {
        long counted = isWeekOver ? ServerClock.WeekEnd(now) : now;                  // what is shown belongs to the next week
        var (year, no) = Season(ServerClock.Season(counted));
        int today = ServerClock.Weekday(now), shown = day ?? today;
        bool isOpen = today < 7 && now < Battles.EndOf(now);
        return new
        {
            year, seasonNo = no, weekNo = ServerClock.Week(counted) % 4 + 1, matchNo = Math.Min(shown, 6), day = shown, nowDate = now, endDate = isWeekOver ? ServerClock.WeekEnd(now) : isBattle && isOpen ? Battles.EndOf(now) : ServerClock.Midnight(now), playAvailableTime = isOpen,
        };
    }
}
