namespace Server;

/// <summary>What members get for the clan's activity, for its place of the week and for that of the season.</summary>
static class ClanRewards
{
    public const int SeasonsKept = 12;
    /// <summary>The club match counts from here.</summary>
    public const int FirstMatchPoint = 1200;

    /// <summary>What a member did counts for the clan.</summary>
    public static int Count(Club club, string action, int count)
    {
        if (!Clans.Table(club.Server).Activity.Points.TryGetValue(action, out int points) || club.Part<ClanTies>().Clan == 0 || Clans.Of(club) is not { } clan) return 0;
        clan.Find(club.Id)!.Activity += points * count;
        return points * count;
    }

    // ---- stages of activity

    /// <summary>The stages that the clan has reached this week and this club was not paid for.</summary>
    public static List<ClanTable.Stage> Waiting(Club club, Clan clan, long time)
    {
        var taken = Taken(club, time);
        return [.. Clans.Table(club.Server).Activity.Stages.Where(s => s.Point <= clan.Activity && !taken.Contains(s.Lv))];
    }

    /// <summary>The stage that is paid next: a full purse of clan points holds up only those that bring some.</summary>
    public static ClanTable.Stage? Next(Club club, Clan clan)
    {
        var waiting = Waiting(club, clan, club.Now);
        return waiting.Find(s => HasRoom(club, s.Goods)) ?? waiting.FirstOrDefault();
    }

    public static List<int> Taken(Club club, long time)
    {
        var ties = club.Part<ClanTies>();
        if (ties.Week != ServerClock.Week(time)) (ties.Week, ties.Stages) = (ServerClock.Week(time), []);
        return ties.Stages;
    }

    [Post("/clan/activity/reward")]
    public static object TakeStage(Club club)
    {
        var clan = Clans.Own(club);
        if (Next(club, clan) is not { } stage) throw new Refusal("CANNOT_RECV_REWARD");
        Taken(club, club.Now).Add(stage.Lv);
        return Pay(club, stage.Goods);
    }

    // ---- places

    /// <summary>After the last match day the places are paid: on the day off by hand, afterwards by mail.</summary>
    public static void Announce(GameServer server, List<Clan> clans, long time)
    {
        bool isSeasonOver = IsLastWeek(time);
        foreach (var (clan, club) in Players(server, clans))
        {
            if (!HasEarned(clan, club, time)) continue;
            var ties = club.Part<ClanTies>();
            ties.DueWeek = clan.League.Rank;
            if (isSeasonOver) ties.DueSeason = clan.League.Rank;
        }
    }

    static bool IsLastWeek(long time) => ServerClock.Week(time) % 4 == 3;

    // A place is earned in half a week at least.
    static bool HasEarned(Clan clan, Club club, long time) => clan.Find(club.Id)!.Joined <= time - 3 * ServerClock.OneDay;

    [Post("/cvc/reward")]
    public static object TakeWeek(Club club) => TakePlace(club, club.Part<ClanTies>().DueWeek, Clans.Table(club.Server).Cvc.WeekRewards, t => t.DueWeek = 0);

    [Post("/cvc/seasonReward")]
    public static object TakeSeason(Club club) => TakePlace(club, club.Part<ClanTies>().DueSeason, Clans.Table(club.Server).Cvc.SeasonRewards, t => t.DueSeason = 0);

    [Post("/clanWar/reward")]
    public static object TakeMatches(Club club) => TakePlace(club, club.Part<ClanTies>().DueMatches, Clans.Table(club.Server).ClanMatch.SeasonRewards, t => t.DueMatches = 0);

    /// <summary>Whether a badge waits that the club hasn't won in another way meanwhile.</summary>
    public static bool IsBadgeDue(Club club) => club.Part<ClanTies>().DueBadge && !Badges.Owned(club).Contains(Clans.Table(club.Server).ClanMatch.Badge);

    [Post("/clanWar/badge")]
    public static object TakeBadge(Club club)
    {
        if (!IsBadgeDue(club)) throw new Refusal("CANNOT_RECV_REWARD");
        var reward = new Reward();
        reward.badgeCodes.Add(WinBadge(club));
        return club.Took(reward);
    }

    static string WinBadge(Club club)
    {
        club.Part<ClanTies>().DueBadge = false;
        var badge = Clans.Table(club.Server).ClanMatch.Badge;
        Badges.Win(club, badge);
        return badge;
    }

    static object TakePlace(Club club, int rank, ClanTable.Place[] places, Action<ClanTies> clear)
    {
        if (rank == 0) throw new Refusal("CANNOT_RECV_REWARD");
        clear(club.Part<ClanTies>());
        return Pay(club, Of(places, rank));
    }

    static Good[] Of(ClanTable.Place[] places, int rank) => places.First(p => rank <= p.Rank).Goods;

    /// <summary>Whether the purse can hold all clan points among these.</summary>
    public static bool HasRoom(Club club, IEnumerable<Good> goods) =>
        goods.Where(g => g.Code == Good.ClanPoint).Sum(g => g.Count) is var points && (points == 0 || points <= Room(club));

    /// <summary>Refuses what a full purse of clan points couldn't hold.</summary>
    public static object Pay(Club club, IEnumerable<Good> goods)
    {
        if (!HasRoom(club, goods)) throw new Refusal("EXCEED_MAX_CP");
        return club.Took(club.Pay(goods));
    }

    /// <summary>Pays what the purse has room for. Clan points beyond that wait in the club match until some were spent.</summary>
    public static Reward PayWhatFits(Club club, IReadOnlyCollection<Good> goods)
    {
        int points = goods.Where(g => g.Code == Good.ClanPoint).Sum(g => g.Count), paid = Math.Min(points, Room(club));
        if (points > paid) club.Part<ClubMatchGames>().Due.Add(new(Good.ClanPoint, points - paid));
        return club.Pay(goods.Where(g => g.Code != Good.ClanPoint).Concat(paid > 0 ? [new(Good.ClanPoint, paid)] : []));
    }

    public static int Room(Club club) => Clans.Table(club.Server).Shop.MaxCp - club.Count(Good.ClanPoint);

    // ---- what nobody took

    /// <summary>Who was there that day gets it also when he didn't take it, or when his mates reached the goal after his last visit.</summary>
    public static void SendAttackReward(GameServer server, Clan clan, Battle battle)
    {
        foreach (var (_, club) in Players(server, [clan]))
        {
            if (!ClanBattle.CanTakeAttackReward(club, clan, battle) || battle.Own.Find(f => f.Club == club.Id) is not { Came: true } own) continue;
            own.HadReward = true;
            Send(club, clan, Clans.Table(server).Cvc.AtkReward, "attackReward", "attackReward");
        }
    }

    /// <summary>At the end of the week nothing is lost.</summary>
    public static void SendRest(GameServer server, Clan clan, long lastWeek)
    {
        foreach (var (_, club) in Players(server, [clan]))
            SendPlaces(club, clan, [.. Waiting(club, clan, lastWeek).Concat(IsLastWeek(lastWeek) ? ClubMatch.Waiting(club, clan, lastWeek) : []).SelectMany(s => s.Goods)]);
    }

    /// <summary>Who leaves a clan can't take there any more what waits for him.</summary>
    public static void SendAll(Club club, Clan clan, long time)
    {
        var (stages, ofMatches) = (Waiting(club, clan, time), ClubMatch.Waiting(club, clan, time).ToList());
        Taken(club, time).AddRange(stages.Select(s => s.Lv));
        ClubMatch.Taken(club, time).AddRange(ofMatches.Select(s => s.Lv));
        var games = club.Part<ClubMatchGames>();
        List<Good> goods = [.. stages.Concat(ofMatches).SelectMany(s => s.Goods), .. games.Due];
        games.Due = [];
        if (IsBadgeDue(club)) WinBadge(club);
        if (Battles.On(club.Server, clan, time) is { } battle && ClanBattle.CanTakeAttackReward(club, clan, battle))
        {
            battle.Own.Find(f => f.Club == club.Id)!.HadReward = true;
            goods.AddRange(Clans.Table(club.Server).Cvc.AtkReward);
        }
        SendPlaces(club, clan, goods);
    }

    // With the rewards for places that wait.
    static void SendPlaces(Club club, Clan clan, List<Good> goods)
    {
        var (table, ties) = (Clans.Table(club.Server), club.Part<ClanTies>());
        if (ties.DueWeek > 0) goods.AddRange(Of(table.Cvc.WeekRewards, ties.DueWeek));
        if (ties.DueSeason > 0) goods.AddRange(Of(table.Cvc.SeasonRewards, ties.DueSeason));
        if (ties.DueMatches > 0) goods.AddRange(Of(table.ClanMatch.SeasonRewards, ties.DueMatches));
        (ties.DueWeek, ties.DueSeason, ties.DueMatches) = (0, 0, 0);
        Send(club, clan, goods.GroupBy(g => g.Code).Select(g => new Good(g.Key, g.Sum(one => one.Count))), "weekOver", "weekPoints");
    }

    // Clan points without room in the purse come by themselves, so that they don't hold up the others.
    static void Send(Club club, Clan clan, IEnumerable<Good> goods, string text, string ofPoints)
    {
        bool isFull = !HasRoom(club, goods);
        foreach (var gift in goods.ToLookup(g => isFull && g.Code == Good.ClanPoint))
            PostBox.Send(club, new Gift { Title = clan.Name, Content = Clans.Texts(club.Server).Texts[gift.Key ? ofPoints : text], Goods = [.. gift], Days = 14 });
    }

    public static void NewSeason(GameServer server, long lastSeason)
    {
        int no = ServerClock.Season(lastSeason);
        // A club match's game that waits to be watched belongs to the season it was played in.
        foreach (var (clan, club) in Players(server, Clans.All(server))) ClubMatch.CountLast(club, clan);
        foreach (var (clan, club) in Players(server, Clans.All(server)))
        {
            if (clan.Matches.Wins + clan.Matches.Losses == 0 || !HasEarned(clan, club, lastSeason)) continue;
            var ties = club.Part<ClanTies>();
            ties.DueMatches = clan.Matches.Rank;
            ties.DueBadge |= clan.Matches.Rank <= Clans.Table(server).ClanMatch.BadgeRank;
        }
        EndSeason(server, no);
    }

    /// <summary>Half of the points stay, so that good clans begin higher.</summary>
    static void EndSeason(GameServer server, int no)
    {
        foreach (var clan in Clans.All(server))
        {
            int tier = Standings.Tier(server, clan);
            foreach (var standing in new[] { clan.League, clan.Matches })
            {
                standing.FormerBest = standing.Best;
                // A clan that came on its last days has no part in a season.
                if (standing.Wins + standing.Draws + standing.Losses > 0)
                    standing.Past.Remember(new() { No = no, Rank = standing.Rank, Wins = standing.Wins, Draws = standing.Draws, Losses = standing.Losses, Point = standing.Point, Stadium = clan.Stadium }, SeasonsKept);
                if (standing.Rank == 1) standing.Titles++;
                (standing.Wins, standing.Draws, standing.Losses) = (0, 0, 0);
                standing.Point = standing == clan.League ? standing.Point / 2 : FirstMatchPoint;
            }
            Standings.NoteTier(server, clan, tier, server.Clock.Now);
        }
        Standings.Rank(server);
    }

    static IEnumerable<(Clan, Club)> Players(GameServer server, IEnumerable<Clan> clans) =>
        clans.SelectMany(clan => clan.Members.Where(m => !ComputerClubs.Has(m.Club)).Select(m => (clan, server.Clubs.Get(m.Club))));
}
