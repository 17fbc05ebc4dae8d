namespace Server;

/// <summary>The rankings of the ladder's groups. Without a group it is the club's own one.</summary>
static class LadderBoards
{
    const int pageSize = 50, climbers = 30;

    static LadderGroup Own(Club club)
    {
        var code = club.Part<LadderSeason>() is { Week: > 0 } season ? season.Code : LadderPlay.Table(club).Groups.First(g => LadderDocument.Fits(club, g)).ladderGroupCode;
        return LadderPlay.Of(club).Find(code);
    }

    static Dictionary<string, object?> Head(Club club, LadderGroup group)
    {
        var (year, no) = LadderDocument.Number(LadderPlay.Of(club).Week);
        return new()
        {
            ["year"] = year, ["no"] = no, ["ladderId"] = LadderPlay.Of(club).Week, ["version"] = 6, ["endDate"] = ServerClock.WeekEnd(club.Now),
            ["group"] = LadderDocument.Group(club, LadderPlay.Table(club).Of(group.Code)), ["groups"] = LadderDocument.Groups(club),
        };
    }

    [Get("/ladders/@current/leaderboard")]
    public static object Season(Club club, int page = 1) => Season(club, Own(club), page);

    [Get("/ladders/@current/leaderboards/{ladderGroupCode}")]
    public static object SeasonOf(Club club, string ladderGroupCode, int page = 1) => Season(club, LadderPlay.Of(club).Find(ladderGroupCode), page);

    static object Season(Club club, LadderGroup group, int page)
    {
        page = Math.Clamp(page, 1, 2);
        var board = Head(club, group);
        (board["page"], board["listSize"]) = (page, pageSize);
        board["teams"] = group.Ranked.Select((c, i) => (Club: c, Rank: i + 1)).Skip((page - 1) * pageSize).Take(pageSize).Select(c => LadderDocument.Team(club, c.Club, c.Rank, 0));
        if (group.Find(club.Id) is { } own) board["team"] = LadderDocument.Team(club, own, group);
        return board;
    }

    [Get("/ladders/@current/jumpups")]
    public static object Climbers(Club club) => Climbers(club, Own(club));

    [Get("/ladders/@current/jumpups/{ladderGroupCode}")]
    public static object ClimbersOf(Club club, string ladderGroupCode) => Climbers(club, LadderPlay.Of(club).Find(ladderGroupCode));

    static object Climbers(Club club, LadderGroup group)
    {
        var board = Head(club, group);
        board["today"] = $"{ServerClock.InKorea(club.Now):M/d}";
        board["teams"] = group.Clubs.Where(c => c.Point > c.Morning).OrderByDescending(c => c.Point - c.Morning).ThenBy(c => c.Id).Take(climbers).Select((c, i) =>
        {
            var profile = club.Server.Clubs.Get(c.Id).Profile;
            return new { teamId = c.Id, teamName = profile.Name, badgeCode = profile.Badge, rank = i + 1, gameCnt = c.Today, point = c.Point, delta = c.Point - c.Morning };
        });
        return board;
    }

    [Get("/ladders/@prev/winners")]
    public static object Champions(Club club) => Champions(club, Own(club));

    [Get("/ladders/@prev/winners/{ladderGroupCode}")]
    public static object ChampionsOf(Club club, string ladderGroupCode) => Champions(club, LadderPlay.Of(club).Find(ladderGroupCode));

    static object Champions(Club club, LadderGroup group)
    {
        var board = Head(club, group);
        board["winners"] = group.Champions.Select(c => LadderDocument.Winner(club, c));
        return board;
    }
}
