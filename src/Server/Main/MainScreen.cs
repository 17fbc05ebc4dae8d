using System.Globalization;

namespace Server;

/// <summary>The summary behind the main screen. Each feature fills its own line.</summary>
static class MainScreen
{
    [Get("/main")]
    public static object Info(Club club) => new
    {
        leagueInfo = League(club),
        freeDraftAvailable = Drafts.IsFree(club), postingEnabled = Auctions.IsOpen(club), postingMonsterExist = Auctions.HasMonster(club), nextSrRefreshTime = Reports.Next(club),
        ladderEnabled = true,
        ladderInfo = Ladder.Line(club),
        friendReqBadgeNum = club.Part<FriendTies>().Received.Count, champBadgeNum = Friends.Champions(club), friendLeagueAvailable = true, friendLeagueWaits = FriendLeagues.IsWaiting(club),
        instructFinishedCnt = Training.Finished(club),
        instructEvent = Training.IsSale(club),
        giftBadgeNum = PostBox.Waiting(club),
        tm = CupDocument.Line(club),
        notice = Notice(club),
        previewFreeTicketExist = LivePacks.Free(club).IsReady(club), nextFreePreviewScout = LivePacks.Free(club).Next(club), srEvents = Scouting.Events(club), cardPackSale = CardPacks.HasSale(club), cardPackMonsterProb = SpecialDays.IsOn(club, SpecialDays.Monsters),
        shopStatus = Shop.Status(club), specialProductEnabled = Packages.IsAnyShown(club), newLimitProductExist = Packages.IsAnyNew(club),
        clanRewardExist = ClanLobby.IsRewardWaiting(club), firstJoinRewardAvailable = !club.Part<ClanTies>().HadPresent,
        albumRewardExist = LiveAlbums.IsRewardWaiting(club),
        missionAchvRewardCnt = Missions.Waiting(club) + Achievements.Ready(club),
        newMission = Missions.AreNew(club),
        nuMissionFinished = NewbieMissions.IsFinished(club),
        nuMissionRewardCnt = NewbieMissions.Ready(club),
        nuGrowthMissionRewardCnt = NewbieMissions.ReadyGrowth(club),
        tutorial = Lessons.IsRunning(club),
        liveStatus = "OPEN", wtpInfo = ClubPicks.Status(club, Picks.Of(club)), prpInfo = StarPicks.Status(club, Picks.Of(club)), liveAvailableReward = Picks.IsWaiting(club), livePickEvent = Evening.Today(club).Bonus > 100,
        livePostSeason = LiveEvents.PostSeason(club, club.Now) is { } on ? new { startTime = on.From, endTime = on.Until } : null,
        taxInclusive = true,
    };

    static object League(Club club)
    {
        var season = LeaguePlay.Of(club);
        var own = season is { IsCutOff: true, Before: { } before } ? before : season.LineOf(club.Id);             // nothing tells of a game that is still to be shown
        return new
        {
            grade = season.Grade, gradeName = LeagueGrades.Name(season.Grade, club.Profile.Language), roundNo = Math.Min(own.Round, LeaguePlay.Rounds), maxRoundNo = LeaguePlay.Rounds,
            isPostSeason = own.IsPostSeason, rank = own.Rank, winCnt = own.Wins, drawCnt = own.Draws, loseCnt = own.Losses,
            energy = Leagues.Table(club).Energy, isOver = season is { IsCutOff: false, Status: "POST_SEASON_END" or "CHAMPION" or "RESULT" }, gameWaits = season.IsCutOff,
            opponent = LeagueDocument.Opponent(club, season) is { } other ? new { teamName = other.Profile.Name, badgeCode = other.Profile.Badge, overall = other.Overall } : null,
        };
    }

    // One line each: the next game of the regular season, then what holds every day.
    static string Notice(Club club)
    {
        string Line(string name) => club.Tables.Read<Dictionary<string, LocalText>>("notices")[name].In(club.Profile.Language);
        var season = LeaguePlay.Of(club);
        if (season.Mode != "PR" || LeagueDocument.Opponent(club, season) is not { } opponent) return Line("daily");
        return string.Format(CultureInfo.InvariantCulture, Line("nextGame"), season.Round, opponent.Profile.Name) + "\n" + Line("daily");
    }

    [Get("/periodItems")]
    public static object PeriodItems(Club club)
    {
        var energy = club.Purse.Energy;
        var time = club.Part<EnergyTime>();
        bool isRunning = time.IsRunning(club.Now);
        if (energy.ExtendTime <= club.Now && !isRunning) return new { items = Array.Empty<object>() };
        int left = isRunning ? time.Left : time.LeftAt(club.Now, EnergySeconds(club));          // while it runs, clients count from its start
        return new { items = new[] { new { itemAttrCode = "ENERGY_FEVER", startDate = time.Started, remainSecond = left, expireDate = energy.ExtendTime, active = isRunning } } };
    }

    /// <summary>Starts, pauses or resumes energy time.</summary>
    [Post("/periodItems/{itemAttrCode}/active")]
    public static object SetEnergyTime(Club club, string itemAttrCode, bool active)
    {
        var time = club.Part<EnergyTime>();
        int left = time.LeftAt(club.Now, EnergySeconds(club));
        bool isExtended = club.Purse.Energy.ExtendTime > club.Now;
        if (itemAttrCode != "ENERGY_FEVER" || active && !isExtended) throw new Refusal("NOT_EXIST_TEAM_PERIOD_ITEM");
        if (active && left == 0) throw new Refusal("CANNOT_USE_ENERGY_FEVER");
        // Without the larger tank it couldn't be resumed, so it runs to its end.
        if (!active && !(isExtended && time.IsRunning(club.Now))) throw new Refusal("INVALID_TEAM_PERIOD_ITEM");
        (time.Active, time.Left, time.Started) = (active, left, club.Now);
        return PeriodItems(club);
    }

    [Post("/teams/@me/fever")]
    public static object StartEnergyTime(Club club) => SetEnergyTime(club, "ENERGY_FEVER", true);

    [Get("/tokenInventory")]
    public static object Tokens(Club club) => club.Tokens;

    static int EnergySeconds(Club club) => club.Constants.GetProperty("feverSeconds").GetInt32();
}
