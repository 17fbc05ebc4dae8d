namespace Server;

/// <summary>The arena: a few days, a team under strange conditions, and rounds until the lives are gone.</summary>
static class Arenas
{
    const string mode = "ARENA";
    const int starters = 5, relievers = 4, closers = 1;

    static ArenaTable Table(Club club) => club.Tables.Read<ArenaTable>("arena");
    static int Now(Club club) => (int)(club.Now / (Table(club).Every * ServerClock.OneHour));
    static long Start(Club club) => Now(club) * (Table(club).Every * ServerClock.OneHour);
    static ArenaTable.Kind KindOf(Club club) => Table(club).Kinds[Now(club) % Table(club).Kinds.Length];

    static long ReadyFrom(Club club) => Start(club) + Table(club).Period.previewPeriod * 1000L;
    static long PlayFrom(Club club) => ReadyFrom(club) + Table(club).Period.readyPeriod * 1000L;
    static long PlayUntil(Club club) => PlayFrom(club) + Table(club).Period.playPeriod * 1000L;

    /// <summary>The run through today's arena. What an earlier one has won and not taken comes by post.</summary>
    static ArenaRun Run(Club club)
    {
        var run = club.Part<ArenaRun>();
        int now = Now(club);
        if (run.Arena == now) return run;
        var table = Table(club);
        if (run.Wins > run.Taken)
            PostBox.Send(club, new Gift
            {
                Title = new("Arena rewards", "아레나 보상", "アリーナ報酬", "競技場獎勵", "Premios de la arena"),
                Content = new("You had won these rounds.", "승리한 라운드의 보상입니다.", "勝利したラウンドの報酬です。", "你贏得的各輪獎勵。", "Habías ganado estas rondas."),
                Goods = [.. table.Rounds[run.Taken..run.Wins].Select(r => r.Goods)],
            });
        (run.Arena, run.Joined, run.Lives, run.Taken, run.Match) = (now, false, table.GameCond.maxLife, 0, null);
        (run.Startings, run.Starters, run.Relievers, run.Closers, run.Games, run.Left) = ([], [], [], [], [], []);
        run.Cards = table.CardsGiven.ToDictionary(c => c.Code, c => c.Count);
        run.Rules = Rules(club, KindOf(club));
        return run;
    }

    static ArenaRun Run(Club club, int arenaId) => arenaId == Now(club) ? Run(club) : throw new Refusal("NOT_EXIST_ARENA");

    // Never more than the club can field: the league or year that most of its cards are of counts.
    static List<ArenaRule> Rules(Club club, ArenaTable.Kind kind)
    {
        if (kind.Most > 0) return [new() { PlayerType = kind.PlayerType, Count = kind.Most, IsLimit = true }];
        if (kind.Least == 0) return [];
        var cards = club.Lineup.Cards.Select(c => club.World.Find(c.Id)!).DistinctBy(c => c.Season.Person).ToList();
        var best = cards.GroupBy(c => kind.Of == "LEAGUE" ? c.Season.Club.League : $"{c.Season.Year}").MaxBy(g => g.Count())!;
        int count = Math.Min(kind.Least, best.Count() / 2);
        return count == 0 ? [] : [kind.Of == "LEAGUE" ? new() { League = best.Key, Count = count } : new() { Year = int.Parse(best.Key), Count = count }];
    }

    static bool Counts(ArenaRule rule, Card card) => (rule.League == "" || card.Season.Club.League == rule.League) && (rule.Year == 0 || card.Season.Year == rule.Year || card.Kind == CardKind.Franchise)
        && (rule.PlayerType == "" || $"{Card.LetterOf(card.Kind)}" == rule.PlayerType);

    /// <summary>Cards in an arena's team can't be given away from the entry until the last game.</summary>
    public static bool Protects(Club club, int card) => club.Part<ArenaRun>() is { Joined: true } run && run.Arena == Now(club) && club.Now < PlayUntil(club) && run.All.Contains(card);

    // ---- what is shown

    [Get("/arena")]
    public static object Lobby(Club club) => new { arenaMainList = new[] { Document(club, tellsDeeds: false) }, protectedPlayers = Run(club) is { Joined: true } run ? new[] { new { arenaId = run.Arena, playerIds = run.All } } : [] };

    /// <summary>With the last game, which clients show that haven't done so: it may have been left before its end.</summary>
    [Get("/arena/{arenaId}")]
    public static object Show(Club club, int arenaId)
    {
        var run = Run(club, arenaId);
        FindOpponent(club, run);
        var lastGame = run.Games.Count > 0 ? club.Part<UnseenGames>().Find(mode) : null;
        var answer = Document(club, tellsDeeds: true, lastGame);
        club.Part<UnseenGames>().Told(mode, lastGame);
        return answer;
    }

    // The list of arenas has no room for achievements: who reads it is still to hear of them.
    static object Document(Club club, bool tellsDeeds, object? lastGame = null)
    {
        var (table, run, kind, id) = (Table(club), Run(club), KindOf(club), Now(club));
        var language = club.Profile.Language;
        // The list tells nothing of a game that is still to be shown.
        bool isEarly = !tellsDeeds && run.Games.Count > 0 && club.Part<UnseenGames>().Find(mode) is not null;
        int lives = run.Lives + (isEarly && !run.Games[^1].Win ? 1 : 0);
        return new
        {
            arena = new { arenaId = id, startTime = Start(club), arenaType = new { name = kind.Title.In(language), logo = new { imgPath = kind.Logo } }, period = table.Period, gameCond = table.GameCond },
            myTeamNameCard = run.Joined ? NameCard(club, Team(club, run).Overall(club.Server)) : null,
            otherTeamNameCard = run.Match is { } match && club.Server.Clubs.Get(match.Other) is var other ? NameCard(other, Others(club, run, other).Overall(club.Server)) : null,
            roundReward = table.Rounds.Select(r =>
            {
                var item = club.ItemOf(r.Goods.Code);
                return new
                {
                    roundNo = r.RoundNo, itemAttrCode = r.Goods.Code, amount = r.Goods.Count, received = r.RoundNo <= run.Taken,
                    itemAttr = new { name = item.Name.In(language), descr = item.Descr.In(language), clientImgPath = item.Picture, thumbnailCode = r.Picture },
                };
            }),
            deckConditions = run.Rules.Select(r => new { playerCondition = new { league = r.League, playerType = r.PlayerType, year = r.Year }, cnt = r.Count, compOperator = r.IsLimit ? "LE" : "GE", checkBoth = true }),
            games = run.Games.SkipLast(isEarly ? 1 : 0).Select((g, i) => new { arenaId = id, matchNo = i + 1, teamId = club.Id, homeScore = g.Own, awayScore = g.Others, win = g.Win }),
            maches = run.Match is { } now ? new[] { new { arenaId = id, matchNo = run.Games.Count + 1, teamId = club.Id, otherTeamId = now.Other, spNo = now.Starter } } : [],
            cards = table.Cards, teamCards = run.Cards.Select(c => new { arenaCardCode = c.Key, arenaId = id, cnt = c.Value, teamId = club.Id }),
            completeAchvs = tellsDeeds ? club.CompleteAchvs : null, currLifeCnt = lives, gameResult = lastGame,
            myTeamRoster = run.Startings.Count == 0 ? null : new { startings = run.Startings.Select(s => new { pos = s.Pos, playerId = s.Card }), spIds = run.Starters, rpIds = run.Relievers, cpIds = run.Closers },
        };
    }

    static object NameCard(Club club, int overall) => new { teamId = club.Id, teamName = club.Profile.Name, badgeCode = club.Profile.Badge, overall };

    // Each game has the next one of the rotation.
    static int Starter(ArenaRun run) => run.Games.Count % starters;

    // Cards count as they have grown: what happened elsewhere makes nobody tired here, and equipment stays outside.
    static Lineup Team(Club club, ArenaRun run)
    {
        var team = new Lineup
        {
            Cards = [.. run.Left.Concat(club.Lineup.Cards).DistinctBy(c => c.Id)], Startings = run.Startings, Starters = run.Starters, Relievers = run.Relievers, Closers = run.Closers, Limit = club.Lineup.Limit,
            Core = club.Lineup.Core, NextStarter = Starter(run),
        }.Rested();
        team.HighOverall = club.HighOverall;
        return team;
    }

    // The other side keeps to the same rules: whoever breaks them leaves his place to somebody who is about as strong.
    static Lineup Others(Club club, ArenaRun run, Club other)
    {
        var (world, team) = (club.World, other.Lineup.Standing());
        var dice = new Dice(Dice.Mix((uint)other.Id, (uint)run.Arena));
        var people = team.Cards.Select(c => world.Find(c.Id)!.Season.Person).ToHashSet();
        foreach (var rule in run.Rules)
        {
            var wrong = team.First.Where(id => Counts(rule, world.Find(id)!) == rule.IsLimit).OrderBy(id => world.Find(id)!.Overall).ToList();
            foreach (int id in wrong.Take(rule.IsLimit ? wrong.Count - rule.Count : wrong.Count + rule.Count - Lineup.Places))
            {
                var (card, own) = (world.Find(id)!, team.Find(id)!);
                var place = GameSide.PlaceOf(team.Startings.Find(s => s.Card == id).Pos) ?? card.Season.Position;
                var joins = ComputerClubs.Hire(world, place, Growth.Overall(card, own), ref dice, c => Counts(rule, c) != rule.IsLimit && !people.Contains(c.Season.Person));
                people.Add(world.Find(joins.Id)!.Season.Person);
                team.Cards[team.Cards.IndexOf(own)] = joins;
                team.Replace(id, joins.Id);
            }
        }
        return team;
    }

    [Get("/arena/{arenaId}/roster/{teamId}")]
    public static object Roster(Club club, int arenaId, int teamId)
    {
        var run = Run(club, arenaId);
        if (teamId == club.Id) return club.RosterOf(Team(club, run));
        var other = club.Server.Clubs.Get(teamId);
        return other.RosterOf(Others(club, run, other));
    }

    // ---- the team

    [Post("/arena/{arenaId}/roster")]
    public static object SetRoster(Club club, int arenaId, string startings, string spIds, string rpIds, string cpIds)
    {
        var run = Run(club, arenaId);
        if (run.Joined) throw new Refusal("CANNOT_CHANGE_ARENA_ROSTER");
        (run.Startings, run.Starters, run.Relievers, run.Closers) = (Lineups.Places(startings), Lineups.Ids(spIds), Lineups.Ids(rpIds), Lineups.Ids(cpIds));
        Check(club, run);
        return new { };
    }

    // Own cards in places that they can play, nobody twice, and no more of a kind than allowed.
    static void Check(Club club, ArenaRun run)
    {
        if (!run.Startings.Select(s => s.Pos).Order().SequenceEqual(Lineups.Positions.Order()) || run.Starters.Count != starters || run.Relievers.Count != relievers || run.Closers.Count != closers) throw new Refusal("INVALID_ROSTER");
        var people = new HashSet<Person>();
        Card? Find(int id) => id == 0 ? null : club.Lineup.Find(id) is null || club.World.Find(id) is not { } card || !people.Add(card.Season.Person) ? throw new Refusal("INVALID_ROSTER") : card;
        foreach (var (pos, id) in run.Startings)
            if (Find(id) is { } card && (card.IsPitcher || GameSide.PlaceOf(pos) is { } place && card.Defence[(int)place] == 0)) throw new Refusal("INVALID_ROSTER_POSITION");
        foreach (var id in run.Starters.Concat(run.Relievers).Concat(run.Closers)) if (Find(id) is { IsPitcher: false }) throw new Refusal("INVALID_ROSTER_POSITION");
        if (run.Rules.Any(r => r.IsLimit && Matching(club, run, r) > r.Count)) throw new Refusal("INVALID_ROSTER");
    }

    static int Matching(Club club, ArenaRun run, ArenaRule rule) => run.All.Count(id => id > 0 && Counts(rule, club.World.Find(id)!));

    [Post("/arena/{arenaId}/join")]
    public static object Join(Club club, int arenaId)
    {
        var run = Run(club, arenaId);
        if (run.Joined) return new { };             // sent again, because its answer was lost
        if (club.Now < ReadyFrom(club) || club.Now >= PlayUntil(club) || club.HighOverall < Table(club).Opens) throw new Refusal("CANNOT_JOIN_ARENA");
        if (!run.IsFull || run.Rules.Any(r => !r.IsLimit && Matching(club, run, r) < r.Count)) throw new Refusal("INVALID_ROSTER");
        Check(club, run);
        run.Joined = true;
        return new { };
    }

    // ---- the rounds

    // The next one opens some hours after the last, whenever that was played.
    static bool IsOpen(Club club, ArenaRun run) => run is { Joined: true, Lives: > 0 } && run.Wins < Table(club).Rounds.Length
        && club.Now >= PlayFrom(club) + Table(club).Period.nextRoundPeriod * 1000L * run.Wins && club.Now < PlayUntil(club);

    static void FindOpponent(Club club, ArenaRun run)
    {
        if (run.Match is not null || !IsOpen(club, run)) return;
        var met = run.Games.Select(g => g.Other).ToHashSet();
        var near = ComputerClubs.Closest(club, (double)Team(club, run).Overall(club.Server) + Table(club).Rounds[run.Wins].Strength, c => !met.Contains(c.Id));
        // The rules cost some clubs more than others: whoever comes after a win is still stronger than the one before.
        int Strength(Club other) => Others(club, run, other).Overall(club.Server);
        int beaten = run.Games.FindLast(g => g.Win) is { } last ? Strength(club.Server.Clubs.Get(last.Other)) : 0;
        var harder = near.FindAll(c => Strength(c) > beaten);
        var other = harder.Count > 0 ? club.Luck.Pick(harder) : near.MaxBy(Strength)!;
        run.Match = new(other.Id, Starter(run));
    }

    /// <summary>Costs energy or tickets, whichever the player likes; a tactic card makes everybody better.</summary>
    [Post("/arena/{arenaId}/play")]
    public static object Play(Club club, int arenaId, string refillableCode, string arenaCardCode = "")
    {
        var (table, run) = (Table(club), Run(club, arenaId));
        FindOpponent(club, run);
        if (run.Match is not { } match || !IsOpen(club, run)) throw new Refusal("CANNOT_PLAY_ARENA");
        club.Charge(refillableCode == "T" ? new Good(Good.Ticket, table.GameCond.ticket) : new Good(Good.Energy, table.GameCond.energy));
        int bonus = 0;
        if (arenaCardCode != "")
        {
            if (run.Cards.GetValueOrDefault(arenaCardCode) < 1) throw new Refusal("NOT_EXIST_TEAM_ITEM");
            run.Cards[arenaCardCode]--;
            bonus = int.Parse(Array.Find(table.Cards, c => c.arenaCardCode == arenaCardCode)!.cardBuf);
        }
        var other = club.Server.Clubs.Get(match.Other);
        var away = Others(club, run, other);
        away.NextStarter = match.Starter;
        var game = BallGame.Decided(() => new(club, Team(club, run), bonus: bonus), () => new(other, away), club.Luck);
        bool won = game.Winner == game.Home;
        run.Games.Add(new(match.Other, game.Home.Runs, game.Away.Runs, won));
        run.Match = null;
        if (won) club.Did("ARENA_WIN");
        else run.Lives--;
        club.Part<UnseenGames>().Keep(mode, new(game, club, mode) { CompleteAchvs = club.CompleteAchvs });
        return new { team = club.Team, gameTip = club.GameTip, checkDelay = 1 };
    }

    [Get("/arena/{arenaId}/result")]
    public static object Result(Club club, int arenaId) => new { checkDelay = 1, gameResult = club.Part<UnseenGames>().Find(mode) ?? throw new Refusal("INVALID_REQUEST") };

    [Post("/arena/{arenaId}/reward")]
    public static object Reward(Club club, int arenaId)
    {
        var run = Run(club, arenaId);
        if (run.Taken >= run.Wins) throw new Refusal(run.Taken > 0 ? "ALREADY_RECV_REWARD" : "CANNOT_RECV_REWARD");
        return club.Took(club.Pay(Table(club).Rounds[run.Taken++].Goods));
    }
}
