namespace Server;

/// <summary>How answers show friend leagues.</summary>
static class FriendLeagueView
{
    public static object Of(FriendLeague league, Club viewer)
    {
        var type = FriendLeagueLife.TypeOf(viewer.Server, league);
        return new
        {
            friendLeagueId = league.Id, title = league.Title.In(viewer.Profile.Language), teamCnt = league.Members.Count, typeName = type.Name.In(viewer.Profile.Language), typeCategory = type.Category,
            started = league.Started > 0, hasPassword = league.Password is not null, creator = viewer.Server.Clubs.Get(league.Creator).Simple(), deckTeamCode = league.Deck, overallTypeName = Limit(league.OverallType, viewer), version = 2,
        };
    }

    public static object Type(FriendTable.LeagueType type, Club viewer) => new
    {
        typeCode = type.TypeCode, category = type.Category, name = type.Name.In(viewer.Profile.Language), sponsorAp = type.SponsorAp, joinAp = type.JoinAp, prizes = type.Prizes,
    };

    /// <summary>What a limit on the overall is called.</summary>
    public static string Limit(int no, Club viewer)
    {
        int most = Friends.Table(viewer).League.OverallTypes[no - 1].Most;
        var texts = Friends.Texts(viewer);
        return (most == 0 ? texts.AnyOverall : texts.UpTo.Fill(most)).In(viewer.Profile.Language);
    }

    public static IEnumerable<object> Teams(FriendLeague league, Club viewer) => league.Table().Select(s =>
    {
        var club = viewer.Server.Clubs.Get(s.Club);
        return new { teamId = club.Id, teamName = club.Profile.Name, badgeCode = club.Profile.Badge, winCnt = s.Wins, drawCnt = s.Draws, loseCnt = s.Losses, rank = s.Rank, overall = club.IsComputer || league.Started > 0 ? FriendLeagueLife.OverallIn(league, club) : club.Overall };
    });

    // None where they play for the honour.
    static string Prize(FriendLeague league, Club viewer) => FriendLeagueLife.TypeOf(viewer.Server, league).Prizes[0] > 0 ? viewer.PictureOf(Good.Ap) : "";

    public static object Wait(FriendLeague league, Club viewer, string password) => new
    {
        league = Of(league, viewer), teams = Teams(league, viewer), type = Type(FriendLeagueLife.TypeOf(viewer.Server, league), viewer), joined = league.Find(viewer.Id) is not null, creator = league.Creator == viewer.Id,
        closeDate = league.Closes, password, rewardImgPath = Prize(league, viewer),
    };

    public static object Begun(FriendLeague league, Club viewer)
    {
        var (server, own) = (viewer.Server, league.Find(viewer.Id)!);
        int perDay = Friends.Table(viewer).League.GamesPerDay, day = FriendLeaguePlay.Day(league, viewer);
        bool isNext = own.Home.Count < league.Members.Count - 1;
        return new
        {
            league = Of(league, viewer), teams = Teams(league, viewer), todayGameCnt = own.Home.Count - (day - 1) * perDay, todayGameLimit = perDay, totalGameCnt = own.Home.Count, totalGameLimit = league.Members.Count - 1,
            day, todayEndDate = league.Started + day * ServerClock.OneDay, rewardImgPath = Prize(league, viewer), prizes = FriendLeagueLife.TypeOf(server, league).Prizes, finished = FriendLeagueLife.IsOver(server, league, viewer.Now),
            homeTeam = isNext ? viewer.Simple() : null, awayTeam = isNext ? server.Clubs.Get(league.Guest(own, own.Home.Count).Club).Simple() : null,
        };
    }
}
