namespace Server;

/// <summary>Clan against clan as a member sees it: the week, today's battle, and the own attacks.</summary>
static partial class ClanBattle
{
    const string mode = "CVC", equipment = "CVC_EQUIP_", booster = "CVC_BOOST_";
    const int tacticSeconds = 20, freshArm = 30, items = 3;

    // ---- the week

    /// <summary>An attack that isn't over comes first.</summary>
    [Get("/cvc")]
    public static object State(Club club)
    {
        var clan = Clans.Own(club);
        return Game(club, clan) is { } game ? new { type = "PLAYING", gameState = game, header = Standings.Header(club.Now, isBattle: true) } : Overview(club, clan);
    }

    /// <summary>Where the clan stands in the week: MAIN on a day with a battle, else READY, REST, or NOT_MATCH when it came too late for all of them.</summary>
    public static string Phase(GameServer server, Clan clan, long time)
    {
        if (Battles.On(server, clan, time) is not null) return "MAIN";
        int today = ServerClock.Weekday(time);
        if (Clans.Table(server).Cvc.MatchDays.Any(day => day > today)) return "READY";
        return Battles.Week(server, clan, time).Battles.Count == 0 ? "NOT_MATCH" : "REST";
    }

    /// <summary>The match day that counts: that of the coming battle, where there is none today.</summary>
    public static int? ShownDay(GameServer server, string? phase, long time) => phase switch
    {
        "READY" => Clans.Table(server).Cvc.MatchDays.First(day => day > ServerClock.Weekday(time)),
        "NOT_MATCH" => Clans.Table(server).Cvc.MatchDays[0],              // of the next week
        _ => null,
    };

    static object Overview(Club club, Clan clan)
    {
        var server = club.Server;
        if (Battles.On(server, clan, club.Now) is not { } battle) return Week(club, clan, Phase(server, clan, club.Now));
        NoteVisit(club, battle);
        var other = Clans.Find(server, battle.Other);
        object Side(Clan one, int stars) => new
        {
            clanId = one.Id, clanName = ClanView.Name(one, club), rank = one.League.Rank, point = one.League.Point, starCnt = stars, tier = Standings.Tier(server, one), stadiumImgPath = ClanView.StadiumPicture(one.Stadium),
        };
        return new
        {
            type = "MAIN", header = Standings.Header(club.Now, isBattle: true), clanId = clan.Id, clanName = ClanView.Name(clan, club), lastChatTime = Clans.Chat(server, clan).LastTime, submitInfo = Submitted(club),
            matchInfo = Side(clan, battle.Stars), otherMatchInfo = Side(other, battle.OtherStars), myMatchTeams = battle.Own.Select(f => Fighter(club, f)), otherMatchTeams = battle.Others.Select(f => Fighter(club, f)),
            atkRewardGoalCnt = Goal(server, clan, battle), atkReward = ClanView.Goods(club, Clans.Table(server).Cvc.AtkReward), cvcChampBadgeCode = Standings.ChampionBadge(server), cvcChampClanName = Standings.ChampionName(club),
        };
    }

    // With the line-up that is attacked.
    static object Fighter(Club viewer, Battle.Fighter fighter)
    {
        var club = viewer.Server.Clubs.Get(fighter.Club);
        var team = Battles.Defence(club);
        return new
        {
            teamId = club.Id, teamName = club.Profile.Name, badgeCode = club.Profile.Badge, overall = team.Overall(club.Server), deckTeamCode = team.DeckTeam, deckYear = team.DeckYear, deckGrade = team.DeckGrade,
            starCnt = fighter.Stars, remainAtkCnt = fighter.AttacksLeft, specialStar = fighter.IsMaster, receivedAtkReward = fighter.HadReward,
        };
    }

    static object Week(Club club, Clan clan, string? type)
    {
        var ties = club.Part<ClanTies>();
        var week = Battles.Week(club.Server, clan, club.Now);
        return new
        {
            type, header = Standings.Header(club.Now, ShownDay(club.Server, type, club.Now), isBattle: week.Battles.Exists(b => b.No == ServerClock.Weekday(club.Now)), isWeekOver: type == "NOT_MATCH"), clanId = clan.Id, clanName = ClanView.Name(clan, club), lastChatTime = Clans.Chat(club.Server, clan).LastTime, submitInfo = type is null ? null : Submitted(club), rank = clan.League.Rank,
            reward = ties.DueWeek > 0, seasonReward = ties.DueSeason > 0, histories = Clans.Table(club.Server).Cvc.MatchDays.Select(day => Day(club, clan, week.Battles.Find(b => b.No == day), day)),
        };
    }

    /// <summary>Only to look at: no line-up is asked for.</summary>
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
        return new { submittable = true, submitStatus = (ties.Next ?? ties.Current) is null ? "UNSUBMITTED" : "OK", grown = Clans.HasGrown(club, ties.Next ?? ties.Current) };
    }

    /// <summary>It defends from the next battle on, the first one at once.</summary>
    [Post("/cvc/roster")]
    public static object? Submit(Club club)
    {
        Clans.Own(club);
        SingleGame.Check(club);
        var ties = club.Part<ClanTies>();
        ties.Next = club.Lineup.Rested();
        ties.Current ??= ties.Next;
        return null;
    }

    [Get("/cvc/roster")]
    public static object Roster(Club club) => Rosters(club, club);

    /// <summary>Who of the clan has chosen a line-up.</summary>
    [Get("/cvc/roster/info")]
    public static object RosterInfo(Club club) => new
    {
        header = Standings.Header(club.Now), teams = Clans.Own(club).Members.Select(m => club.Server.Clubs.Get(m.Club)).Select(c => new
        {
            teamName = c.Profile.Name, badgeCode = c.Profile.Badge, overall = c.Overall, deckTeamCode = c.Lineup.DeckTeam, deckYear = c.Lineup.DeckYear, deckGrade = c.Lineup.DeckGrade,
            existRoster = c.IsComputer || (c.Part<ClanTies>().Next ?? c.Part<ClanTies>().Current) is not null,
        }),
    };

    [Get("/cvc/roster/{teamId}")]
    public static object Roster(Club club, int teamId) => Rosters(club, club.Server.Clubs.Get(teamId));

    // Next pitches whose star is attacked next, as long as there is one. A day without a battle has only the line-up of the coming one.
    static object Rosters(Club viewer, Club club)
    {
        var battle = Clans.Of(viewer) is { } clan ? Battles.On(viewer.Server, clan, viewer.Now) : null;
        var fighter = battle?.Own.Concat(battle.Others).FirstOrDefault(f => f.Club == club.Id);
        if (fighter is not null) Battles.Relieve(club, fighter);
        int target = fighter?.Next?.Card ?? 0;
        bool isOver = fighter is not null && (target == 0 || viewer.Now >= Battles.EndOf(viewer.Now));
        if (club.IsComputer) return new { current = club.RosterOf(Defenders(club.Lineup, target), isOver) };
        var ties = club.Part<ClanTies>();
        return new { current = battle is null || ties.Current is null ? null : club.RosterOf(Defenders(Battles.Defence(club), target), isOver), next = club.Lineup.HandedIn(ties.Next) is { } next ? club.RosterOf(Defenders(next, Battles.Defenders(club.Server, next).First())) : null };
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
        Battles.Relieve(club.Server.Clubs.Get(teamId), other);
        object Team(Battle.Fighter fighter, int stadium)
        {
            var one = club.Server.Clubs.Get(fighter.Club);
            return new { teamId = one.Id, teamName = one.Profile.Name, badgeCode = one.Profile.Badge, overall = one.Overall, stadiumImgPath = ClanView.StadiumPicture(stadium), specialStar = fighter.IsMaster, remainAtkCnt = fighter.AttacksLeft };
        }
        object[] Items(string code) => [.. Enumerable.Range(1, items).Select(no => new { no, itemImgPath = club.PictureOf(code + no), amount = club.Count(code + no) })];
        return new
        {
            endDate = Battles.EndOf(club.Now), matchTeam = Team(own, Clans.Own(club).Stadium), otherMatchTeam = Team(other, battle.OtherStadium), otherSpInfos = TargetsOf(club, other), equipItems = Items(equipment), boosterItems = Items(booster),
            mySpInfos = club.Lineup.Starters.Select((card, i) => (Card: card, No: i)).OrderByDescending(s => club.Lineup.Overall(club.Server, s.Card)).Select(s => new
            {
                // The first who may pitch is proposed.
                sp = s.No + 1, status = own.Thrown.Contains(s.Card) ? "FINISHED" : own.AttacksLeft == 0 ? "NO_ATTACK" : "NOT_MATCHED", player = Card(club, club.Lineup, s.Card),
            }),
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

    /// <summary>A player in the short form. The line-up may have changed since the game was arranged.</summary>
    internal static object Card(Club viewer, Lineup lineup, int card, Club? playsFor = null) =>
        new CardView(viewer.World.Find(card)!, lineup.Find(card) ?? new() { Id = card }, viewer.Server, viewer.Profile.Language, true) { PlaysIn = lineup, PlaysFor = playsFor };

    [Get("/cvc/match/{teamId}/log")]
    public static object Log(Club club, int teamId)
    {
        var (_, battle) = Now(club);
        var fighter = Find(battle.Own, teamId);
        var team = club.Server.Clubs.Get(teamId);
        Battles.Relieve(team, fighter);
        object Line(Battle.Attack attack, bool attacks)
        {
            var other = club.Server.Clubs.Get(attacks ? attack.Defender : attack.Attacker);
            return new
            {
                playDate = Friends.Ago(club, attack.Time), mySpName = NameOf(club, attacks ? attack.Starter : attack.Target), spName = NameOf(club, attacks ? attack.Target : attack.Starter), teamName = other.Profile.Name,
                badgeCode = other.Profile.Badge, overall = other.Overall, myScore = attacks ? attack.Runs : attack.Against, otherScore = attacks ? attack.Against : attack.Runs,
            };
        }
        return new
        {
            teamId, teamName = team.Profile.Name, badgeCode = team.Profile.Badge, overall = team.Overall, defOverall = Battles.Defence(team).Overall(club.Server), spInfos = TargetsOf(club, fighter),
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
            return new { teamName = one.Profile.Name, badgeCode = one.Profile.Badge, overall = one.Overall, spPlayerName = NameOf(club, pitcher), spPlayerYear = card.Season.Year, spPlayerSeasonCode = card.MonthCode };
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

    // A small clan can't play as many attacks as a full one, nor an easygoing one as many as a busy one.
    static int Goal(GameServer server, Clan clan, Battle battle) => Math.Min(Clans.Table(server).Cvc.AtkRewardGoal, battle.Own.Count * (clan.Busy + 1) / 2);

    public static bool CanTakeAttackReward(Club club, Clan clan, Battle battle) =>
        battle.Own.Find(f => f.Club == club.Id) is { HadReward: false } && battle.Attacks.Count(a => a.IsOurs) >= Goal(club.Server, clan, battle);

    public static void NoteVisit(Club club, Battle? battle)
    {
        if (battle?.Own.Find(f => f.Club == club.Id) is { } own) own.Came = true;
    }

    [Post("/cvc/atkReward")]
    public static object TakeAttackReward(Club club)
    {
        var (clan, battle) = Now(club);
        if (!CanTakeAttackReward(club, clan, battle)) throw new Refusal("CANNOT_RECV_REWARD");
        Find(battle.Own, club.Id).HadReward = true;
        return ClanRewards.Pay(club, Clans.Table(club.Server).Cvc.AtkReward);
    }
}
