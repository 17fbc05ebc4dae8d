namespace Server;

/// <summary>The rankings of the ladder's groups. Without a group it is the club's own one.</summary>
static class LadderBoards
{
    const int pageSize = 50, climbers = 30;

    static LadderGroup Find(Club club, string code)
    {
        if (code == "") code = club.Part<LadderSeason>() is { Week: > 0 } season ? season.Code : LadderPlay.Table(club).Groups.First(g => LadderDocument.Fits(club, g)).ladderGroupCode;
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

    [Get("/ladders/@current/leaderboard"), Get("/ladders/@current/leaderboards/{ladderGroupCode}")]
    public static object Season(Club club, string ladderGroupCode = "", int page = 1)
    {
        var group = Find(club, ladderGroupCode);
        page = Math.Clamp(page, 1, 2);
        var board = Head(club, group);
        (board["page"], board["listSize"]) = (page, pageSize);
        board["teams"] = group.Ranked.Select((c, i) => (Club: c, Rank: i + 1)).Skip((page - 1) * pageSize).Take(pageSize).Select(c => LadderDocument.Team(club, c.Club, c.Rank, 0));
        if (group.Find(club.Id) is { } own) board["team"] = LadderDocument.Team(club, own, group);
        return board;
    }

    [Get("/ladders/@current/jumpups"), Get("/ladders/@current/jumpups/{ladderGroupCode}")]
    public static object Climbers(Club club, string ladderGroupCode = "")
    {
        var group = Find(club, ladderGroupCode);
        var board = Head(club, group);
        board["today"] = LadderDocument.Date(club, club.Now);
        board["teams"] = group.Clubs.Where(c => c.Today > 0 && c.Point > c.Morning).OrderByDescending(c => c.Point - c.Morning).ThenBy(c => c.Id).Take(climbers).Select((c, i) =>
        {
            var profile = club.Server.Clubs.Get(c.Id).Profile;
            return new { teamId = c.Id, teamName = profile.Name, badgeCode = profile.Badge, rank = i + 1, gameCnt = c.Today, point = c.Point, delta = c.Point - c.Morning };
        });
        return board;
    }

    [Get("/ladders/@prev/winners"), Get("/ladders/@prev/winners/{ladderGroupCode}")]
    public static object Champions(Club club, string ladderGroupCode = "")
    {
        var group = Find(club, ladderGroupCode);
        var board = Head(club, group);
        board["winners"] = group.Champions.Select(c => LadderDocument.Winner(club, c));
        return board;
    }
}
