/*
 * Builds the objects that answers carry about clans: stadiums, a clan in short, its members, its
 * standings and its activity. Page joins Of, Season, Standing, Members and Activity into one
 * answer, and ClubMatch uses several of the same pieces for its own screens. Methods that show
 * names or look clubs up take the viewer, whose language and server they use. Nothing is kept here
 * between calls. Lists are lazy queries, so their rows are worked out only when somebody
 * enumerates them.
 */
namespace Server;

/// <summary>How answers show a clan and its members.</summary>
static class ClanView
{
    public static string StadiumPicture(int stadium) => $"stadium/stadium_{stadium}.png";
    public static string StadiumBadge(int stadium) => $"STADIUM_{stadium}";

    /// <summary>
    /// Stadiums count from 1 and the array from 0, hence i + 1 here and stadium - 1 in StadiumName.
    /// </summary>
    public static object Stadiums(Club viewer) => Clans.Texts(viewer.Server).Stadiums.Select((name, i) =>
        new { stadiumId = i + 1, stadiumName = name.In(viewer.Profile.Language), clientImgPath = StadiumPicture(i + 1), badgeCode = StadiumBadge(i + 1), maxTeamCnt = Clans.Table(viewer.Server).Most.Teams });

    /// <summary>
    /// Needs a number from 1 to the count of names: stadium 1 reads entry 0, while 0 would read
    /// outside the array.
    /// </summary>
    public static string StadiumName(Club viewer, int stadium) => Clans.Texts(viewer.Server).Stadiums[stadium - 1].In(viewer.Profile.Language);

    public static object Of(Clan clan, Club viewer) => new
    {
        clanId = clan.Id, clanName = Name(clan, viewer), teamCnt = clan.Members.Count, maxTeamCnt = Clans.Table(viewer.Server).Most.Teams, recruitable = clan.Recruits, immediatelyJoinable = clan.Immediate,
        apply = clan.Applicants.Exists(a => a.Club == viewer.Id), greeting = clan.Greeting.In(viewer.Profile.Language), stadiumImgPath = StadiumPicture(clan.Stadium), stadiumId = clan.Stadium,
        stadiumName = StadiumName(viewer, clan.Stadium), stadiumBadgeCode = StadiumBadge(clan.Stadium), rank = clan.League.Rank, point = clan.League.Point,
    };

    public static string Name(Clan clan, Club viewer) => clan.Name.In(viewer.Profile.Language);

    /// <summary>The master first, then his deputies, then who does most; each with today's team or the one that plays for the clan.</summary>
    public static object Members(Clan clan, Club viewer, Func<Club, Lineup>? lineupOf = null) => clan.Members
        .OrderBy(m => m.Role == ClanMember.Master ? 0 : m.Role == ClanMember.Submaster ? 1 : 2).ThenByDescending(m => m.Activity).Select(m => Member(m, viewer, lineupOf));

    static object Member(ClanMember member, Club viewer, Func<Club, Lineup>? lineupOf)
    {
        var club = viewer.Server.Clubs.Get(member.Club);
        // Without lineupOf today's line-up is shown. ClubMatch passes its own function, so that
        // overall and deck are those of the team that plays for the clan.
        var lineup = lineupOf?.Invoke(club) ?? club.Lineup;
        // Three wins in four games show as .750. Without a game the ratio is a dash, which also
        // avoids dividing zero by zero.
        int games = member.Wins + member.Losses;
        return new
        {
            managerType = member.Role, teamId = club.Id, teamName = club.Profile.Name, badgeCode = club.Profile.Badge, overall = lineup.Overall(club.Server), atkWinCnt = member.AttackWins, defWinCnt = member.DefenceWins,
            cwPlayCnt = games, winCnt = member.Wins, loseCnt = member.Losses, winRatio = games == 0 ? "-" : $"{(double)member.Wins / games:.000}", activityPoint = member.Activity,
            lastLoginDate = Friends.Ago(viewer, Math.Max(club.IsComputer ? member.Seen : 0, Friends.LastSeen(club))), regDate = ServerClock.Date(member.Joined),
            deckTeamCode = lineup.DeckTeam, deckYear = lineup.DeckYear, deckGrade = lineup.DeckGrade,
        };
    }

    /// <summary>
    /// A given end replaces only endDate, as for the clan's page, which counts down to the end of
    /// the week. The endDateStr stays that of the season, taken just before the next one starts so
    /// that it names the last day.
    /// </summary>
    public static object Season(long now, long? end = null)
    {
        var (year, no) = Standings.Season(ServerClock.Season(now));
        return new { year, no, endDate = end ?? ServerClock.SeasonEnd(now), startDateStr = "", endDateStr = ServerClock.Date(ServerClock.SeasonEnd(now) - 1) };
    }

    /// <summary>A row of the rankings, of the league or of the club matches.</summary>
    public static object Standing(Clan clan, Club viewer, ClanStanding standing) => new
    {
        clanId = clan.Id, clanName = Name(clan, viewer), stadiumId = clan.Stadium, stadiumName = StadiumName(viewer, clan.Stadium), rank = standing.Rank, stadiumRank = standing.StadiumRank,
        prevRank = standing.BeforeRank, upDownRank = standing.BeforeRank == 0 ? 0 : standing.BeforeRank - standing.Rank, winCnt = standing.Wins, drawCnt = standing.Draws, loseCnt = standing.Losses,
        point = standing.Point, tier = Standings.Tier(viewer.Server, clan),
        // Who joined later has seen no change.
        prevTier = standing.BeforeTier == 0 || clan.Find(viewer.Id)?.Joined > standing.TierSince ? Standings.Tier(viewer.Server, clan) : standing.BeforeTier,
    };

    /// <summary>The clan's page, for members with their own rewards. Its time is that of the activity, which begins anew each week.</summary>
    public static object Page(Clan clan, Club viewer)
    {
        // Null for a viewer from outside, who then gets no role, 0 as the time of the last chat,
        // and the current club match standing instead of the one that waits for his reward.
        var own = clan.Find(viewer.Id);
        return new
        {
            type = "MAIN", version = 3, clan = Of(clan, viewer), season = Season(viewer.Now, ServerClock.WeekEnd(viewer.Now)), crtDate = ServerClock.Date(clan.Founded), myClan = own is not null, clanMaster = own?.Role == ClanMember.Master,
            clanSubmaster = own?.Role == ClanMember.Submaster, applicantCnt = clan.Waiting(viewer.Now).Count(), lastChatTime = own is null ? 0 : Clans.Chat(viewer.Server, clan).LastTime,
            champCnt = clan.League.Titles, cvcTopRank = clan.League.Best, cwTopRank = clan.Matches.Best, cvcRank = Standing(clan, viewer, clan.League), cwRank = Standing(clan, viewer, own is null ? clan.Matches : ClubMatch.Shown(viewer, clan)),
            clanTeams = Members(clan, viewer), activityInfo = Activity(clan, viewer),
        };
    }

    /// <summary>What a gift holds that waits for the clan.</summary>
    public static object Goods(Club viewer, Good[] goods) => goods.Select(g => new { itemAttrCode = viewer.CodeOf(g), amount = g.Count });

    /// <summary>
    /// Stage points add up from the start of the week, while the bar shows only the part within one
    /// stage. With stages at 100 and 300 and a clan at 150, currPoint is 50 and totalPoint 200.
    /// </summary>
    public static object Activity(Clan clan, Club viewer)
    {
        var stages = Clans.Table(viewer.Server).Activity.Stages;
        // The first stage not yet reached. A clan with exactly 100 points has passed the stage at
        // 100 and starts the next one at 0.
        int points = clan.Activity, at = Array.FindIndex(stages, s => s.Point > points);
        // With all stages reached the last one stays and Math.Min fills its bar: 350 points with
        // stages at 100 and 300 give 200 of 200.
        if (at < 0) at = stages.Length - 1;
        int Before(int stage) => stage == 0 ? 0 : stages[stage - 1].Point;
        // An outsider has taken nothing, so for him a stage is never RECEIVED, only PROGRESS or
        // UNAVAILABLE by the clan's points.
        var taken = clan.Find(viewer.Id) is null ? [] : ClanRewards.Taken(viewer, viewer.Now);
        // Must be an entry of the same stages: IndexOf would otherwise give -1, and Before would
        // read outside the array.
        var waiting = clan.Find(viewer.Id) is null ? null : ClanRewards.Next(viewer, clan);
        return new
        {
            lv = stages[at].Lv, rewardEnabled = waiting is not null, currPoint = Math.Min(points, stages[at].Point) - Before(at), totalPoint = stages[at].Point - Before(at),
            currAllPoint = points, totalAllPoint = stages[^1].Point, lvForReward = waiting?.Lv ?? 0, pointForReward = waiting is null ? 0 : waiting.Point - Before(Array.IndexOf(stages, waiting)), completed = points >= stages[^1].Point,
            pointRewardInfos = stages.Select(s => new { lv = s.Lv, point = s.Point, status = taken.Contains(s.Lv) ? "RECEIVED" : s.Point <= points ? "PROGRESS" : "UNAVAILABLE", goods = Goods(viewer, s.Goods) }),
        };
    }
}
