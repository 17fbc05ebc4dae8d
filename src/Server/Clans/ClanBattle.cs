namespace Server;

/// <summary>Clan against clan as a member sees it: the week, today's battle, and the own attacks.</summary>
static class ClanBattle
{
    const string mode = "CVC", equipment = "CVC_EQUIP_", booster = "CVC_BOOST_";
    const int tacticSeconds = 20, freshArm = 30, items = 3;

    // ---- the week

    /// <summary>An attack that isn't over comes first.</summary>
    [Get("/cvc")]
    public static object State(Club club)
    {
        var clan = Clans.Own(club);
        return Game(club, clan) is { } game ? new { type = "PLAYING", gameState = game, header = Standings.Header(club.Now) } : Overview(club, clan);
    }

    static object Overview(Club club, Clan clan)
    {
        var server = club.Server;
        if (Battles.On(server, clan, club.Now) is not { } battle) return Week(club, clan, ServerClock.Weekday(club.Now) == 7 ? "REST" : "READY");
        var other = Clans.Find(server, battle.Other);
        object Side(Clan one, int stars) => new
        {
            clanId = one.Id, clanName = ClanView.Name(one, club), rank = one.League.Rank, point = one.League.Point, starCnt = stars, tier = Standings.Tier(server, one), stadiumImgPath = ClanView.StadiumPicture(one.Stadium),
        };
        return new
        {
            type = "MAIN", header = Standings.Header(club.Now), clanId = clan.Id, clanName = ClanView.Name(clan, club), lastChatTime = Clans.Chat(server, clan).LastTime, submitInfo = Submitted(club),
            matchInfo = Side(clan, battle.Stars), otherMatchInfo = Side(other, battle.OtherStars), myMatchTeams = battle.Own.Select(f => Fighter(club, f)), otherMatchTeams = battle.Others.Select(f => Fighter(club, f)),
            atkRewardGoalCnt = Goal(server, battle), cvcChampBadgeCode = server.Clubs.Get(Clans.All(server).First(c => c.League.Rank == 1).MasterId).Profile.Badge,
        };
    }

    static object Fighter(Club viewer, Battle.Fighter fighter)
    {
        var club = viewer.Server.Clubs.Get(fighter.Club);
        return new
        {
            teamId = club.Id, teamName = club.Profile.Name, badgeCode = club.Profile.Badge, overall = club.Overall, deckTeamCode = club.Lineup.DeckTeam, deckYear = club.Lineup.DeckYear, deckGrade = club.Lineup.DeckGrade,
            starCnt = fighter.Stars, remainAtkCnt = fighter.AttacksLeft, specialStar = fighter.IsMaster, receivedAtkReward = fighter.HadReward,
        };
    }

    static object Week(Club club, Clan clan, string? type)
    {
        var ties = club.Part<ClanTies>();
        var week = Battles.Week(club.Server, clan, club.Now);
        return new
        {
            type, header = Standings.Header(club.Now), clanId = clan.Id, clanName = ClanView.Name(clan, club), lastChatTime = Clans.Chat(club.Server, clan).LastTime, submitInfo = Submitted(club), rank = clan.League.Rank,
            reward = ties.DueWeek > 0, seasonReward = ties.DueSeason > 0, histories = Clans.Table(club.Server).Cvc.MatchDays.Select(day => Day(club, clan, week.Battles.Find(b => b.No == day), day)),
        };
    }

    [Get("/cvc/summary")]
    public static object Summary(Club club) => Week(club, Clans.Own(club), null);

    static object Day(Club club, Clan clan, Battle? battle, int day)
    {
        var (ours, theirs) = (battle?.Attacks.Where(a => a.IsOurs).ToList() ?? [], battle?.Attacks.Where(a => !a.IsOurs).ToList() ?? []);
        var best = theirs.Where(a => !a.IsWon).GroupBy(a => a.Defender).MaxBy(g => g.Count());
        var defender = best is null ? null : club.Server.Clubs.Get(best.Key);
        return new
        {
            matched = battle is not null, header = Standings.Header(club.Now, day), clanName = ClanView.Name(clan, club), otherClanName = battle?.OtherName.In(club.Profile.Language) ?? "", starCnt = battle?.Stars ?? 0,
            otherStarCnt = battle?.OtherStars ?? 0, stadiumImgPath = ClanView.StadiumPicture(clan.Stadium), otherStadiumImgPath = ClanView.StadiumPicture(battle?.OtherStadium ?? clan.Stadium), gameHistory = new
            {
                totalAtkCnt = ours.Count, atkWinCnt = ours.Count(a => a.IsWon), totalDefCnt = theirs.Count, defWinCnt = theirs.Count(a => !a.IsWon), mostDefCnt = best?.Count() ?? 0,
                mostDefTeamName = defender?.Profile.Name ?? "", mostDefTeamBadgeCode = defender?.Profile.Badge ?? "",
            },
        };
    }

    // ---- the line-up that defends

    static object Submitted(Club club)
    {
        var ties = club.Part<ClanTies>();
        return new { submittable = ServerClock.Weekday(club.Now) < 7, submitStatus = (ties.Next ?? ties.Current) is null ? "UNSUBMITTED" : "OK" };
    }

    /// <summary>It defends from the next battle on, the first one at once.</summary>
    [Post("/cvc/roster")]
    public static object? Submit(Club club)
    {
        Clans.Own(club);
        SingleGame.Check(club);
        var ties = club.Part<ClanTies>();
        ties.Next = club.Lineup.Standing();
        ties.Current ??= ties.Next;
        return null;
    }

    [Get("/cvc/roster")]
    public static object Roster(Club club) => Rosters(club);

    [Get("/cvc/roster/{teamId}")]
    public static object Roster(Club club, int teamId) => Rosters(club.Server.Clubs.Get(teamId));

    static object Rosters(Club club)
    {
        if (club.IsComputer) return new { current = club.Roster };
        var ties = club.Part<ClanTies>();
        return new { current = ties.Current is null ? null : club.RosterOf(ties.Current), next = ties.Next is null ? null : club.RosterOf(ties.Next) };
    }

    // ---- today's battle

    static (Clan Clan, Battle Battle) Now(Club club)
    {
        var clan = Clans.Own(club);
        return (clan, Battles.On(club.Server, clan, club.Now) ?? throw new Refusal("INVALID_CVC_PLAY_TIME"));
    }

    static Battle.Fighter Find(List<Battle.Fighter> side, int club) => side.Find(f => f.Club == club) ?? throw new Refusal("NOT_EXIST_CVC_MATCH_TEAM");

    [Get("/cvc/match/{teamId}")]
    public static object Opponent(Club club, int teamId)
    {
        var (_, battle) = Now(club);
        var (own, other) = (Find(battle.Own, club.Id), Find(battle.Others, teamId));
        object Team(Battle.Fighter fighter, int stadium)
        {
            var one = club.Server.Clubs.Get(fighter.Club);
            return new { teamId = one.Id, teamName = one.Profile.Name, badgeCode = one.Profile.Badge, overall = one.Overall, stadiumImgPath = ClanView.StadiumPicture(stadium), specialStar = fighter.IsMaster };
        }
        object[] Items(string code) => [.. Enumerable.Range(1, items).Select(no => new { no, itemImgPath = club.PictureOf(code + no), amount = club.Count(code + no) })];
        return new
        {
            matchTeam = Team(own, Clans.Own(club).Stadium), otherMatchTeam = Team(other, battle.OtherStadium), otherSpInfos = TargetsOf(club, other), equipItems = Items(equipment), boosterItems = Items(booster),
            mySpInfos = club.Lineup.Starters.Select((card, i) => new { sp = i + 1, status = own.AttacksLeft == 0 || own.Thrown.Contains(i) ? "FINISHED" : "NOT_MATCHED", player = Card(club, club.Lineup, card) }),
        };
    }

    static object TargetsOf(Club viewer, Battle.Fighter fighter)
    {
        var club = viewer.Server.Clubs.Get(fighter.Club);
        return fighter.Targets.Select((target, i) =>
        {
            var last = target.Attacker == 0 ? null : viewer.Server.Clubs.Get(target.Attacker);
            return new
            {
                sp = i + 1, status = target.Beaten ? "FINISHED" : "NOT_MATCHED", player = Card(viewer, Battles.Defence(club), target.Card), contDefCnt = target.Held, myScore = target.Runs, otherScore = target.Against,
                teamName = last?.Profile.Name ?? "", badgeCode = last?.Profile.Badge ?? "",
            };
        }).ToArray();
    }

    // The line-up may have changed since the battle began.
    static object Card(Club viewer, Lineup lineup, int card) =>
        new CardView(viewer.World.Find(card)!, lineup.Find(card) ?? new() { Id = card }, viewer.Server, viewer.Profile.Language, true);

    [Get("/cvc/match/{teamId}/log")]
    public static object Log(Club club, int teamId)
    {
        var (_, battle) = Now(club);
        var fighter = Find(battle.Own, teamId);
        var team = club.Server.Clubs.Get(teamId);
        object Line(Battle.Attack attack, bool attacks)
        {
            var other = club.Server.Clubs.Get(attacks ? attack.Defender : attack.Attacker);
            return new
            {
                playDate = ClanView.When(club, attack.Time), mySpName = NameOf(club, attacks ? attack.Starter : attack.Target), spName = NameOf(club, attacks ? attack.Target : attack.Starter), teamName = other.Profile.Name,
                badgeCode = other.Profile.Badge, overall = other.Overall, myScore = attacks ? attack.Runs : attack.Against, otherScore = attacks ? attack.Against : attack.Runs,
            };
        }
        return new
        {
            teamId, teamName = team.Profile.Name, badgeCode = team.Profile.Badge, overall = team.Overall, defOverall = Battles.Defence(team).Overall(club.World), spInfos = TargetsOf(club, fighter),
            atkLogs = battle.Attacks.Where(a => a.IsOurs && a.Attacker == teamId).Reverse().Select(a => Line(a, true)), defLogs = battle.Attacks.Where(a => !a.IsOurs && a.Defender == teamId).Reverse().Select(a => Line(a, false)),
        };
    }

    static string NameOf(Club viewer, int card) => viewer.World.NameOf(viewer.World.Find(card)!.Season.Person, viewer.Profile.Language);

    [Get("/cvc/match/result")]
    public static object Result(Club club)
    {
        var (clan, battle) = Now(club);
        return Day(club, clan, battle, battle.No);
    }

    /// <summary>Every game of the day, the last one first.</summary>
    [Get("/cvc/match/summary")]
    public static object Games(Club club)
    {
        var (_, battle) = Now(club);
        object Team(int id, int pitcher)
        {
            var (one, card) = (club.Server.Clubs.Get(id), club.World.Find(pitcher)!);
            return new { teamName = one.Profile.Name, badgeCode = one.Profile.Badge, overall = one.Overall, spPlayerName = NameOf(club, pitcher), spPlayerYear = card.Season.Year, spPlayerSeasonCode = "" };
        }
        return battle.Attacks.AsEnumerable().Reverse().Select(a =>
        {
            var (attacker, defender) = (Team(a.Attacker, a.Starter), Team(a.Defender, a.Target));
            return new
            {
                gameType = a.IsOurs ? "ATK" : "DEF", win = a.IsOurs == a.IsWon, myClanTeamScore = a.IsOurs ? a.Runs : a.Against, otherClanTeamScore = a.IsOurs ? a.Against : a.Runs,
                myClanStarCnt = a.IsOurs && a.IsWon ? 1 : 0, otherClanStarCnt = !a.IsOurs && a.IsWon ? 1 : 0, myTeamInfo = a.IsOurs ? attacker : defender, otherTeamInfo = a.IsOurs ? defender : attacker,
            };
        });
    }

    // ---- the attack reward

    // A small clan can't play as many attacks as a full one.
    static int Goal(GameServer server, Battle battle) => Math.Min(Clans.Table(server).Cvc.AtkRewardGoal, battle.Own.Count * Clans.Table(server).Cvc.Attacks * 2 / 3);

    public static bool CanTakeAttackReward(Club club, Clan clan, Battle battle) =>
        battle.Own.Find(f => f.Club == club.Id) is { HadReward: false } && battle.Attacks.Count(a => a.IsOurs) >= Goal(club.Server, battle);

    [Post("/cvc/atkReward")]
    public static object TakeAttackReward(Club club)
    {
        var (clan, battle) = Now(club);
        if (!CanTakeAttackReward(club, clan, battle)) throw new Refusal("CANNOT_RECV_REWARD");
        Find(battle.Own, club.Id).HadReward = true;
        return ClanRewards.Pay(club, Clans.Table(club.Server).Cvc.AtkReward);
    }

    // ---- an attack

    [Post("/cvc/match/{teamId}/{sp}")]
    public static object Begin(Club club, int teamId, int sp, int mySp, int equipNo, int boosterNo)
    {
        var (clan, battle) = Now(club);
        var (own, other) = (Find(battle.Own, club.Id), Find(battle.Others, teamId));
        if (Game(club, clan) is not null) throw new Refusal("ALREADY_PLAYING_CVC");
        if (own.AttacksLeft == 0) throw new Refusal("EXCEED_CVC_GAME_LIMIT");
        if (other.Next is not { } target || other.Targets.IndexOf(target) != sp - 1) throw new Refusal("INVALID_CVC_STATUS");
        if (mySp < 1 || mySp > club.Lineup.Starters.Count || own.Thrown.Contains(mySp - 1) || equipNo is < 0 or > items || boosterNo is < 0 or > items) throw new Refusal("INVALID_REQUEST");
        SingleGame.Check(club);
        if (equipNo > 0) club.Charge(new Good(equipment + equipNo));
        if (boosterNo > 0) club.Charge(new Good(booster + boosterNo));
        var attack = club.Part<ClanAttack>();
        (attack.Defender, attack.Target, attack.Starter, attack.EquipNo, attack.BoosterNo) = (teamId, target.Card, mySp - 1, equipNo, boosterNo);
        attack.Offer = KeyPlayers.Offer(club, Attackers(club, attack));
        return Game(club, clan)!;
    }

    [Post("/cvc/tactics/{no}")]
    public static object Play(Club club, int no)
    {
        var (server, clan, attack) = (club.Server, Clans.Own(club), club.Part<ClanAttack>());
        if (attack.Target == 0) throw new Refusal("INVALID_CVC_STATUS");
        var key = KeyPlayers.Choose(attack.Offer, no);
        // Somebody else of the clan, or midnight, may have been quicker.
        var battle = Battles.On(server, clan, club.Now);
        var (own, other) = (battle?.Own.Find(f => f.Club == club.Id), battle?.Others.Find(f => f.Club == attack.Defender));
        if (own is null || other?.Next?.Card != attack.Target) return Cancel(club, clan, attack);

        var defenders = server.Clubs.Get(attack.Defender);
        var game = new BallGame(new GameSide(club, Attackers(club, attack), key), new GameSide(defenders, Defenders(defenders, attack.Target)), club.Luck.Seed());
        Battles.Count(server, clan, battle!, true, own, attack.Starter, other, game.Home.Runs, game.Away.Runs, club.Now);
        var points = Clans.Table(server).Activity.Points;
        bool won = game.Winner == game.Home;
        club.Did("CVC_ATTACK");
        if (won) club.Did("CVC_WIN");
        var reward = club.Pay(won ? Clans.Table(server).Cvc.Win : Clans.Table(server).Cvc.Loss);
        reward.clanActivityPoint = points["CVC_ATTACK"] + (won ? points["CVC_WIN"] : 0);
        club.Part<UnseenGames>().Keep(mode, new(game, club, mode) { Reward = reward, Tier = c => Standings.Tier(server, c == club ? clan : Clans.Find(server, battle!.Other)), CompleteAchvs = club.CompleteAchvs });
        attack.Target = 0;
        return new { state = "PLAYING", checkDelay = 1, gameTip = "" };
    }

    [Get("/cvc/result")]
    public static object Watch(Club club)
    {
        var clan = Clans.Own(club);
        return Game(club, clan) ?? new { state = "NOT_MATCHED", team = club.Team, info = Overview(club, clan) };
    }

    [Post("/cvc/proceed")]
    public static object Proceed(Club club)
    {
        club.Part<UnseenGames>().Watched(mode);
        return State(club);
    }

    // The state of the own attack, or none.
    static object? Game(Club club, Clan clan)
    {
        if (club.Part<UnseenGames>().Find(mode) is { } result) return new { state = "FINISHED", team = club.Team, gameResult = result };
        var attack = club.Part<ClanAttack>();
        if (attack.Target == 0) return null;
        var (other, attackers) = (club.Server.Clubs.Get(attack.Defender), Attackers(club, attack));
        object Team(Club one) => new { teamId = one.Id, teamName = one.Profile.Name, badgeCode = one.Profile.Badge, tier = Standings.Tier(club.Server, clan) };
        return new
        {
            state = "TACTIC", team = club.Team, homeTeam = Team(club), awayTeam = Team(other), homeRoster = club.RosterOf(attackers), awayRoster = other.RosterOf(Defenders(other, attack.Target)), spNo = attack.Starter + 1,
            tacticTimeout = tacticSeconds, keyPlayers = KeyPlayers.View(club, attack.Offer),
        };
    }

    static object Cancel(Club club, Clan clan, ClanAttack attack)
    {
        var used = new List<Good>();
        if (attack.EquipNo > 0) used.Add(new(equipment + attack.EquipNo));
        if (attack.BoosterNo > 0) used.Add(new(booster + attack.BoosterNo));
        club.Pay(used);
        attack.Target = 0;
        return new { state = "NOT_MATCHED", team = club.Team, info = Overview(club, clan) };
    }

    // Today's team with the chosen starter, and with what the items do for it.
    static Lineup Attackers(Club club, ClanAttack attack)
    {
        var lineup = club.Lineup.Standing();
        lineup.NextStarter = attack.Starter;
        int more = attack.EquipNo == 0 ? 0 : attack.EquipNo;
        foreach (var card in lineup.Cards)
        {
            for (int i = 0; i < card.Training.Length; i++) card.Training[i] += more;
            if (attack.BoosterNo == 1 && card.Id == lineup.Starters[attack.Starter]) card.Training[4] += freshArm;
            if (attack.BoosterNo == 2 && (lineup.Relievers.Contains(card.Id) || lineup.Closers.Contains(card.Id))) card.Tiredness = 0;
            if (attack.BoosterNo == 3) card.Feeling = "G1";
        }
        return lineup;
    }

    static Lineup Defenders(Club club, int pitcher)
    {
        var lineup = Battles.Defence(club).Standing();
        lineup.NextStarter = Math.Max(0, lineup.Starters.IndexOf(pitcher));
        return lineup;
    }
}
