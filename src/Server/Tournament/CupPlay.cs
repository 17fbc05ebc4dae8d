namespace Server;

/// <summary>Draws a tournament and plays its rounds as their time comes.</summary>
static class CupPlay
{
    public const string Mode = "TOURNAMENT", Final = "TOURNAMENT_FINAL";
    const int limitStep = 50, sameClub = 3, rest = 3, remembered = 10;

    public static CupTable Table(Club club) => club.Tables.Read<CupTable>("tournament");

    /// <summary>Today's tournament as it stands now.</summary>
    public static Cup Of(Club club)
    {
        var (cup, table) = (club.Part<Cup>(), Table(club));
        int now = table.At(club.Now);
        if (cup.No != now)
        {
            if (cup.No > 0) Close(club, cup);
            Open(club, cup, now);
            club.Part<UnseenGames>().Watched(Mode);
            club.Part<UnseenGames>().Watched(Final);
        }
        // Who grows while the entries are open still belongs to the clubs of his strength.
        if (cup.Slots.Count == 0) cup.Limit = Math.Max(cup.Limit, LimitFor(club, now));
        Advance(club, cup, club.Now);
        return cup;
    }

    static int LimitFor(Club club, int no) => Table(club).Of(no).Cond == "OVERALL_LIMIT" ? (club.HighOverall / limitStep + 1) * limitStep : 0;

    /// <summary>Games are played while nobody looks, with the players whom the club has then, and a good guess is paid.</summary>
    public static void Pass(Club club, long from, long until)
    {
        if (club.Part<Cup>() is { Applied: true } or { Vote: > 0 }) Of(club);
    }

    static void Open(Club club, Cup cup, int no)
    {
        var table = Table(club);
        (cup.No, cup.Rounds, cup.Applied, cup.Vote, cup.RewardTaken, cup.VoteRewardTaken) = (no, table.maxRoundNo, false, 0, false, false);
        cup.Limit = LimitFor(club, no);
        (cup.Slots, cup.Started, cup.News, cup.Starter, cup.Spirit, cup.Gear, cup.Place) = ([], [], [], 0, 0, 0, 0);
    }

    // What has been won and not taken comes by post.
    static void Close(Club club, Cup cup)
    {
        var table = Table(club);
        Advance(club, cup, long.MaxValue);
        Remember(cup);
        var goods = new List<Good>();
        if (cup.Applied && !cup.RewardTaken) goods.AddRange(table.Reward(cup.LastRoundOf(club.Id), cup.Rounds));
        if (HasVotedWell(cup) && !cup.VoteRewardTaken) goods.AddRange(table.PollReward);
        if (goods.Count == 0) return;
        PostBox.Send(club, new Gift
        {
            Title = new("Tournament rewards", "토너먼트 보상", "トーナメント報酬", "錦標賽獎勵", "Premios del torneo"),
            Content = cup is { Applied: true, RewardTaken: false } ? How(club, cup) : Gift.LeftBehind, Goods = goods,
        });
    }

    // Who wasn't there at the end learns by post how far he came.
    static LocalText How(Club club, Cup cup)
    {
        int last = cup.LastRoundOf(club.Id);
        return Table(club).Texts[last > cup.Rounds ? "champion" : last == cup.Rounds ? "runnerUp" : "outIn"].Fill(1 << (cup.Rounds - last + 1));
    }

    static void Remember(Cup cup) => cup.Past.Remember(EndOf(cup), remembered);

    static PastCup EndOf(Cup cup) => new() { No = cup.No, First = cup.Champion, Second = cup.Slots[cup.Rounds - 1].Find(s => !s.Won)!.Club, Limit = cup.Limit };

    /// <summary>Plays those that the club has missed, so that there are always some champions to look up to. Today's is among them once it is known.</summary>
    public static IEnumerable<PastCup> Past(Club club, int count)
    {
        var cup = Of(club);
        for (int no = cup.No - count; no < cup.No; no++)
        {
            if (cup.Past.Exists(p => p.No == no)) continue;
            var missed = new Cup { Past = cup.Past };
            Open(club, missed, no);
            Advance(club, missed, long.MaxValue);
            Remember(missed);
        }
        cup.Past.Sort((a, b) => b.No - a.No);
        return (cup.IsOver && !CupDocument.HasSecret(club, cup) ? cup.Past.Prepend(EndOf(cup)) : cup.Past).Take(count);
    }

    /// <summary>A place that no drawing leaves empty.</summary>
    public static int PlaceFor(Club club, Cup cup) => 2 * club.Luck.Next(1 << (cup.Rounds - 1)) + 1;

    public static bool HasVotedWell(Cup cup) => cup.Vote > 0 && cup.IsOver && cup.Slots[cup.Rounds - 1][cup.Vote - 1].Won;

    /// <summary>Whether the club has something to take at the end, as far as is known.</summary>
    public static bool MayReward(Cup cup) => cup.Applied && !cup.RewardTaken || cup.Vote > 0 && !cup.VoteRewardTaken && (!cup.IsOver || HasVotedWell(cup));

    // ---- who plays

    public static bool Fits(Club club, Cup cup, CupTable.Field field) => field.Cond switch
    {
        "OVERALL_LIMIT" => club.Overall <= cup.Limit,
        "ONE_CLUB_3" => club.Lineup.First.GroupBy(id => club.World.Find(id)!.Season.Club.Today).Any(c => c.Count() >= sameClub),
        _ => true,
    };

    // Computer clubs around the strength that is wanted; with more places than clubs some stay empty.
    static void Draw(Club club, Cup cup)
    {
        var field = Table(club).Of(cup.No);
        int size = 1 << cup.Rounds, wanted = size - (cup.Applied ? 1 : 0), target = club.HighOverall + field.Strength;
        var near = ComputerClubs.About(club.Server, (double)target / Lineup.Places).Union(ComputerClubs.From(target)).Select(club.Server.Clubs.Get)
            .Where(c => Fits(c, cup, field)).Take(2 * wanted).OrderBy(c => Math.Abs(c.Overall - target)).ToList();
        var ids = near.Where(c => c.Profile.Badge != club.Profile.Badge).DistinctBy(c => c.Profile.Badge).Concat(near).Distinct().Take(wanted).Select(c => c.Id).ToList();
        if (cup.Applied) ids.Add(club.Id);
        ids = club.Luck.Deal(ids, ids.Count);
        // whoever has no opponent goes on at once, so no game has two empty places
        var slots = Enumerable.Range(0, size).Select(_ => new CupSlot()).ToList();
        for (int i = 0; i < ids.Count; i++) slots[i < size / 2 ? 2 * i : 2 * (i - size / 2) + 1].Club = ids[i];
        if (cup.Applied && cup.Place > 0)
        {
            int drawn = slots.FindIndex(s => s.Club == club.Id);
            (slots[drawn], slots[cup.Place - 1]) = (slots[cup.Place - 1], slots[drawn]);
        }
        cup.Slots.Add(slots);
    }

    // ---- the games

    static void Advance(Club club, Cup cup, long now)
    {
        var table = Table(club);
        if (!cup.IsDrawn)
        {
            if (now < table.Begins(cup.No)) return;
            Draw(club, cup);
        }
        while (!cup.IsOver && now >= table.Decided(cup.No, cup.Next)) PlayRound(club, cup);
    }

    static void PlayRound(Club club, Cup cup)
    {
        var slots = cup.Slots[^1];
        var winners = new List<CupSlot>();
        for (int i = 0; i < slots.Count; i += 2)
        {
            var (away, home) = (slots[i], slots[i + 1]);
            if (away.Club != 0 && home.Club != 0) (away.Runs, home.Runs) = Play(club, cup, away.Club, home.Club, slots.Count == 2);
            bool isHome = away.Club == 0 || home.Club != 0 && home.Runs > away.Runs;
            (away.Won, home.Won) = (!isHome, isHome);
            winners.Add(new() { Club = (isHome ? home : away).Club });
        }
        cup.Slots.Add(winners);
        if (!cup.Applied) return;
        if (cup.Champion == club.Id) club.Did("TOURNAMENT_WIN");
        CupNews.Prepare(club, cup);
    }

    static (int Away, int Home) Play(Club club, Cup cup, int awayId, int homeId, bool isFinal)
    {
        var (away, home) = (club.Server.Clubs.Get(awayId), club.Server.Clubs.Get(homeId));
        bool isOwn = away == club || home == club;
        // A club that has sold its pitchers doesn't turn up.
        if (isOwn && !SingleGame.CanPlay(club)) return away == club ? (0, 1) : (1, 0);
        if (!isOwn && !isFinal)
        {
            var runs = QuickGame.Play(home.Overall, away.Overall, club.Luck);
            return (runs.Away, runs.Home);
        }
        var team = Team(club, cup);
        GameSide Side(Club of) => of == club ? new(club, team, bonus: cup.Gear + cup.Spirit) : new(of, Turn(of, cup));
        var game = BallGame.Decided(() => Side(home), () => Side(away), club.Luck);
        if (isOwn)
        {
            cup.Started.Add(team.Starters[team.NextStarter]);
            (cup.Starter, cup.Spirit) = (0, 0);
        }
        var result = new GameResult(game, club, Mode) { Owner = isOwn ? null : game.Winner!.Club };
        if (isOwn) club.Part<UnseenGames>().Keep(Mode, result);
        if (isOwn) cup.IsWatched = false;
        // Missed tournaments are only played for their champions.
        if (isFinal && cup == club.Part<Cup>()) club.Part<UnseenGames>().Keep(Final, result);
        return (game.Away.Runs, game.Home.Runs);
    }

    // Another club's starters rest, too: each round the next one pitches.
    static Lineup Turn(Club other, Cup cup)
    {
        var team = other.Lineup.Standing();
        team.NextStarter = cup.Next - 1;
        return team;
    }

    /// <summary>The club's players of today, told to play as the tournament wants it.</summary>
    public static Lineup Team(Club club, Cup cup)
    {
        var team = club.Lineup.Standing();
        foreach (var own in team.Cards) if (cup.Strategy.TryGetValue(own.Id, out var strategy)) Strategies.Set(own, strategy);
        // One defeat ends it all: unless somebody was chosen, the best who doesn't rest pitches.
        int starter = team.Starters.Contains(cup.Starter) ? cup.Starter : team.Starters.Where(id => CupNews.MayAllStart(cup) || !Rests(cup, id)).DefaultIfEmpty().MaxBy(id => team.Overall(club.Server, id));
        team.NextStarter = Math.Max(0, team.Starters.IndexOf(starter));
        return team;
    }

    public static bool Rests(Cup cup, int card) => cup.Started.TakeLast(rest).Contains(card);
}
