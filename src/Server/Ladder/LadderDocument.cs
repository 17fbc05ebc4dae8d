using System.Globalization;

namespace Server;

/// <summary>The ladder as answers show it.</summary>
static class LadderDocument
{
    const int top = 10, days = 7;

    /// <summary>The answer to nearly every request of the ladder: where the club stands, or which groups it may join.</summary>
    public static object Of(Club club, object? lastGame = null)
    {
        var (world, season) = (LadderPlay.Of(club), club.Part<LadderSeason>());
        var table = LadderPlay.Table(club);
        bool isIn = season.Week > 0;
        int week = isIn ? season.Week : world.Week;
        var (year, no) = Number(week);
        long end = ServerClock.WeekStart(week + 1);             // one whose reward waits is over
        var info = new Dictionary<string, object?>
        {
            ["mode"] = !isIn ? "JOIN" : season.Result is null ? "READY" : "REWARD", ["year"] = year, ["no"] = no, ["version"] = 6,
            ["startDateStr"] = Date(club, end - days * ServerClock.OneDay), ["endDateStr"] = Date(club, end - 1), ["endDate"] = end,
            ["matched"] = season.Match is not null, ["gameOff"] = season.IsGameOff,
            ["protected"] = isIn && LadderPlay.IsProtected(club, season, club.Now), ["deckInfo"] = Deck(club),
            ["overall"] = club.Lineup.Rested().Overall(club.Server),       // what the team would defend with
        };
        var code = isIn ? season.Code : table.Groups.First(g => Fits(club, g)).ladderGroupCode;
        if (world.Find(code).Champions is [var champion, ..]) info["prevWinner"] = Winner(club, champion);
        if (!isIn) (info["groups"], info["startPoint"]) = (Groups(club), LadderPlay.StartOf(club));
        else Stand(club, world, season, table, info);
        // Who is to choose a group hears of his achievements afterwards.
        return new { ladderInfo = info, tier = season.Tier, prevTier = season.TierBefore, seasonRankId = season.Week, completeAchvs = isIn ? club.CompleteAchvs : null, gameResult = lastGame, team = club.Team };
    }

    static void Stand(Club club, LadderWorld world, LadderSeason season, LadderTable table, Dictionary<string, object?> info)
    {
        var group = world.Find(season.Code);
        var own = season.Result?.Own ?? group.Find(club.Id)!;
        info["groupInfo"] = Group(club, table.Of(season.Code));
        info["team"] = season.Result is { } result ? Team(club, own, result.Rank, result.Percent) : Team(club, own, group);
        info["rankTeams"] = (season.Result?.Top ?? group.Ranked.Take(top)).Select((c, i) => Team(club, c, i + 1, 0));
        info["atkGames"] = season.Attacks.Select(g => Game(club, g));
        info["defGames"] = season.Defences.Select(g => Game(club, g));
        int today = season.Result is null ? ServerClock.Day(club.Now) : ServerClock.Day(ServerClock.WeekStart(season.Week + 1)) - 1, known = -1;
        info["logs"] = Enumerable.Range(today - days + 1, days).Select(day =>
        {
            // Nothing happened on a day without an entry.
            known = season.Days.GetValueOrDefault(day, known);
            return new { first = Date(club, ServerClock.Start(day)), second = known };
        }).ToList();
        info["pointRewardInfo"] = new
        {
            currPoint = own.Point, maxPoint = season.Best, maxProtectPoint = table.ProtectPoint, endDate = info["endDate"], ladderId = season.Week, rewardTypeCode = "", rewards = Steps(club, season.Taken),
        };
    }

    public static object Steps(Club club, List<int> taken) =>
        LadderPlay.Table(club).PointRewards.Select(r => new { point = r.Point, received = taken.Contains(r.Point), itemAttrCode = club.CodeOf(r.Goods), amount = r.Goods.Count });

    // ---- groups

    public static object Groups(Club club) => LadderPlay.Table(club).Groups.Select(g => Group(club, g));

    public static object Group(Club club, LadderTable.Group group)
    {
        bool fits = Fits(club, group);
        return new
        {
            group.ladderGroupCode, name = NameOf(group.ladderGroupCode), rewardDescr = Rewards(club, group),
            joinable = fits, groupState = fits ? 0 : IsInRange(club, group) ? 2 : 1, joinableCnt = 1, condDescr = group.Condition.In(club.Profile.Language), eventGroup = false,
        };
    }

    static string Rewards(Club club, LadderTable.Group group)
    {
        var table = LadderPlay.Table(club);
        return Places(club, table.SeasonRewards.Select(r => (r.Percent, table.Rewards(group, r.Percent))));
    }

    /// <summary>A rank, as the best of so many percent, and its reward in turn, a line each.</summary>
    public static string Places(Club club, IEnumerable<(double Percent, IEnumerable<Good> Goods)> places)
    {
        var (table, language) = (LadderPlay.Table(club), club.Profile.Language);
        return string.Join('\n', places.Select(p => (p.Percent < 100 ? table.RankText.Fill(p.Percent) : table.RestText).In(language) + "\n"
            + string.Join(", ", p.Goods.Select(g => $"{club.ItemOf(g.Code).Name.In(language)} {g.Count:#,##0}"))));
    }

    /// <summary>The class for the best the club ever was; who has players too weak for it may stay a class below.</summary>
    public static bool Fits(Club club, LadderTable.Group group)
    {
        var groups = LadderPlay.Table(club).Groups;
        int own = Array.FindIndex(groups, g => IsInRange(club, g));
        if (own > 0 && !HasPlayers(club, groups[own])) own--;
        return groups[Math.Max(0, own)] == group;
    }

    static bool IsInRange(Club club, LadderTable.Group group) => club.HighOverall is var high && high >= group.HighOverall[0] && high <= group.HighOverall[1];

    /// <summary>What the players are worth by themselves and through their records; equipment doesn't count.</summary>
    public static bool HasPlayers(Club club, LadderTable.Group group)
    {
        if (group.LeastPlayer == 0) return true;
        var records = new TeamBonus(club.Lineup).WithoutEquipment;
        return club.Lineup.First.All(id => Growth.Overall(club.World.Find(id)!, club.Lineup.Find(id)!, records) >= group.LeastPlayer);
    }

    // ---- clubs and games

    public static object Team(Club viewer, LadderClub club, LadderGroup group)
    {
        int rank = group.RankOf(club);
        return Team(viewer, club, rank, 100.0 * rank / group.Clubs.Count);
    }

    public static object Team(Club viewer, LadderClub club, int rank, double percent)
    {
        var profile = viewer.Server.Clubs.Get(club.Id).Profile;
        return new { teamId = club.Id, teamName = profile.Name, badgeCode = profile.Badge, point = club.Point, rank, rankPer = percent, winCnt = club.Wins, drawCnt = club.Draws, loseCnt = club.Losses };
    }

    /// <summary>
    /// What a club's page tells of this season: the group's name and the rank, or nothing, and the most that the club ever was. While the
    /// viewer still sees the end of the last season, he and its first clubs stand where he sees them.
    /// </summary>
    public static (string? Group, int Rank, int Best) PlaceOf(Club viewer, Club club)
    {
        const int above = 100;
        var season = viewer.Part<LadderSeason>();
        if (club == viewer && season.Result is { } result) return (NameOf(season.Code), result.Rank, club.HighOverall);
        var group = LadderPlay.Of(viewer).Groups.Find(g => g.Find(club.Id) is not null);
        if (group is null) return (null, 0, club.HighOverall);
        // Whoever climbs in a class was once good enough to join it.
        int least = LadderPlay.Table(viewer).Of(group.Code).HighOverall[0];
        int ended = season.Result?.Top.FindIndex(c => c.Id == club.Id) ?? -1;
        var (code, rank) = ended >= 0 ? (season.Code, ended + 1) : (group.Code, club == viewer ? Ladder.RankOf(club, group) : group.RankOf(group.Find(club.Id)!));
        return (NameOf(code), rank, club.IsComputer && least > 0 ? Math.Max(club.HighOverall, least + club.Id % above) : club.HighOverall);
    }

    static string NameOf(string code) => code.Split('_') is [var letter, _, var number] ? $"{letter} {number}" : code;

    public static object Winner(Club viewer, LadderChampion champion)
    {
        var profile = viewer.Server.Clubs.Get(champion.Club.Id).Profile;
        return new
        {
            seasonNo = Number(champion.Week).No, teamId = champion.Club.Id, teamName = profile.Name, badgeCode = profile.Badge,
            winCnt = champion.Club.Wins, drawCnt = champion.Club.Draws, loseCnt = champion.Club.Losses, point = champion.Club.Point,
        };
    }

    static object Game(Club club, LadderLog game)
    {
        var other = club.Server.Clubs.Get(game.Other).Profile;
        return new
        {
            dateStr = Friends.Ago(club, game.Time), otherTeamId = game.Other, otherTeamName = other.Name, otherBadgeCode = other.Badge, myScore = game.Own, otherScore = game.Others, point = game.Point,
        };
    }

    static object? Deck(Club club) => LadderPlay.Defence(club) is { Starters.Count: > 0 } team
        ? new { overall = team.Overall(club.Server), deckYear = team.DeckYear, deckTeamCode = team.DeckTeam, deckGrade = team.DeckGrade } : null;

    /// <summary>A day of this season, the month first where the language has it so.</summary>
    public static string Date(Club club, long time) => ServerClock.InKorea(time).ToString(club.Profile.Language == "ES" ? "d/M" : "M/d", CultureInfo.InvariantCulture);

    /// <summary>Seasons are counted by the year in which their Monday lies.</summary>
    public static (int Year, int No) Number(int week) => ServerClock.Numbered(ServerClock.WeekStart(week), days);
}
