namespace Server;

/// <summary>The rankings of all clans, and of those of one stadium.</summary>
static class ClanRankings
{
    const int most = 100;

    [Get("/cvc/leaderboard"), Get("/clans/leaderboards"), Get("/cvc/leaderboard/{stadiumId}")]
    public static object League(Club club, int stadiumId = 0) => Board(club, stadiumId, c => c.League, club.Now);

    /// <summary>The club matches are ranked by stadium only, in the season that their main screen shows.</summary>
    [Get("/clanWar/leaderboards"), Get("/clanWar/leaderboards/{stadiumId}")]
    public static object Matches(Club club, int stadiumId = 0) => Board(club, stadiumId == 0 ? Clans.Of(club)?.Stadium ?? 1 : stadiumId, c => ClubMatch.Shown(club, c), ClubMatch.ShownTime(club));

    static object Board(Club club, int stadium, Func<Clan, ClanStanding> of, long time)
    {
        if (stadium != 0) ClanManagement.CheckStadium(club.Server, stadium);
        var clans = Clans.All(club.Server).Where(c => stadium == 0 || c.Stadium == stadium).OrderBy(c => of(c).Rank).ToList();
        var own = Clans.Of(club);
        // Of those with equally many titles the one that won last: today's places don't decide it.
        var (champion, (year, no)) = (clans.MaxBy(c => (of(c).Titles, of(c).LastTitle, -c.Id)), Standings.Season(ServerClock.Season(time)));
        var rank = own is null || stadium != 0 && own.Stadium != stadium ? null : ClanView.Standing(own, club, of(own));
        return new
        {
            leaderboard = new
            {
                header = Standings.Header(club.Now), year, no, rank, myRank = rank, ranks = clans.Take(most).Select(c => ClanView.Standing(c, club, of(c))), champCnt = champion is null ? 0 : of(champion).Titles,
                topChampClanName = champion is null ? "" : ClanView.Name(champion, club), stadiumId = stadium, stadiumName = stadium == 0 ? "" : ClanView.StadiumName(club, stadium),
                stadiumImgPath = ClanView.StadiumPicture(Math.Max(1, stadium)), stadiumBadgeCode = ClanView.StadiumBadge(Math.Max(1, stadium)), myStadium = own?.Stadium == stadium, stadiumLeaderboard = stadium != 0,
            },
            info = ClanView.Stadiums(club),
        };
    }
}
