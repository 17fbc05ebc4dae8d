namespace Server;

// An attack, from the choice of its opponent to its result.
static partial class ClanBattle
{
    [Post("/cvc/match/{teamId}/{sp}")]
    public static object Begin(Club club, int teamId, int sp, int mySp, int equipNo, int boosterNo)
    {
        var (clan, battle) = Now(club);
        var (own, other) = (Find(battle.Own, club.Id), Find(battle.Others, teamId));
        var attack = club.Part<ClanAttack>();
        int pitcher = club.Lineup.Starters.ElementAtOrDefault(mySp - 1);
        // Sent again, because its answer was lost: the attack has begun.
        if (Game(club, clan) is { } begun) return attack.Target != 0 && (attack.Defender, attack.Starter, attack.EquipNo, attack.BoosterNo) == (teamId, pitcher, equipNo, boosterNo) ? begun : throw new Refusal("ALREADY_PLAYING_CVC");
        if (!Battles.IsOpen(club.Server, club.Now)) throw new Refusal("INVALID_CVC_PLAY_TIME");
        if (own.AttacksLeft == 0) throw new Refusal("EXCEED_CVC_GAME_LIMIT");
        if (other.Next is not { } target || other.Targets.IndexOf(target) != sp - 1) throw new Refusal("INVALID_CVC_STATUS");
        if (pitcher == 0 || own.Thrown.Contains(pitcher) || equipNo is < 0 or > items || boosterNo is < 0 or > items) throw new Refusal("INVALID_REQUEST");
        SingleGame.Check(club);
        if (equipNo > 0) club.Charge(new Good(equipment + equipNo));
        if (boosterNo > 0) club.Charge(new Good(booster + boosterNo));
        (attack.Defender, attack.Target, attack.Starter, attack.EquipNo, attack.BoosterNo) = (teamId, target.Card, pitcher, equipNo, boosterNo);
        attack.Offer = KeyPlayers.Offer(club, Attackers(club, attack));
        return Game(club, clan)!;
    }

    [Post("/cvc/tactics/{no}")]
    public static object Play(Club club, int no)
    {
        var (server, clan, attack) = (club.Server, Clans.Own(club), club.Part<ClanAttack>());
        // Sent again, because its answer was lost: the game is there.
        if (club.Part<UnseenGames>().Find(mode) is not null) return Playing(club);
        if (Aim(club, clan, attack) is not var (battle, own, other)) return Watch(club);
        var key = KeyPlayers.Choose(attack.Offer, no);
        var defenders = server.Clubs.Get(attack.Defender);
        var game = new BallGame(new GameSide(club, Attackers(club, attack), key), new GameSide(defenders, Defenders(Battles.Defence(defenders), attack.Target)), club.Luck.Seed());
        Battles.Count(server, clan, battle, true, own, attack.Starter, other, game.Home.Runs, game.Away.Runs, club.Now);
        var points = Clans.Table(server).Activity.Points;
        bool won = game.Winner == game.Home;
        club.Did("CVC_ATTACK");
        if (won) club.Did("CVC_WIN");
        var reward = ClanRewards.PayWhatFits(club, won ? Clans.Table(server).Cvc.Win : Clans.Table(server).Cvc.Loss);
        reward.ShowClanPoints();
        reward.clanActivityPoint = points["CVC_ATTACK"] + (won ? points["CVC_WIN"] : 0);
        club.Part<UnseenGames>().Keep(mode, new(game, club, mode) { Reward = reward, Tier = c => Standings.Tier(server, c == club ? clan : Clans.Find(server, battle.Other)), CompleteAchvs = club.CompleteAchvs });
        attack.Target = 0;
        return Playing(club);
    }

    static object Playing(Club club) => new { state = "PLAYING", checkDelay = 1, gameTip = club.GameTip };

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
        if (Aim(club, clan, attack) is not var (battle, _, _))
        {
            Leave(club);
            return null;
        }
        var (other, attackers) = (club.Server.Clubs.Get(attack.Defender), Attackers(club, attack));
        if (!KeyPlayers.IsOf(attackers, attack.Offer)) attack.Offer = KeyPlayers.Offer(club, attackers);
        object Team(Club one, Clan its) => one.Simple(Standings.Tier(club.Server, its));
        return new
        {
            state = "TACTIC", team = club.Team, homeTeam = Team(club, clan), awayTeam = Team(other, Clans.Find(club.Server, battle.Other)), homeRoster = club.RosterOf(attackers), awayRoster = other.RosterOf(Defenders(Battles.Defence(other), attack.Target)), spNo = attackers.NextStarter + 1,
            tacticTimeout = tacticSeconds, keyPlayers = KeyPlayers.View(club, attack.Offer),
        };
    }

    // Whom the attack is for, or none: somebody else of the clan, or the end of the battle, may have been quicker, or its pitcher starts no longer.
    static (Battle Battle, Battle.Fighter Own, Battle.Fighter Other)? Aim(Club club, Clan clan, ClanAttack attack)
    {
        if (attack.Target == 0 || !club.Lineup.Starters.Contains(attack.Starter) || !MayFinish(club) || Battles.On(club.Server, clan, club.Now) is not { } battle) return null;
        var (own, other) = (battle.Own.Find(f => f.Club == club.Id), battle.Others.Find(f => f.Club == attack.Defender));
        return own is not null && other?.Next?.Card == attack.Target ? (battle, own, other) : null;
    }

    // Whoever began in the last seconds may still choose his key player.
    static bool MayFinish(Club club) => Battles.IsOpen(club.Server, club.Now) || Battles.IsOpen(club.Server, club.Now - 2 * tacticSeconds * 1000);

    /// <summary>Breaks off the attack that has begun, if there is one, and gives its items back. One that was played isn't shown any more.</summary>
    public static void Leave(Club club)
    {
        var attack = club.Part<ClanAttack>();
        club.Part<UnseenGames>().Watched(mode);
        if (attack.Target == 0) return;
        var used = new List<Good>();
        if (attack.EquipNo > 0) used.Add(new(equipment + attack.EquipNo));
        if (attack.BoosterNo > 0) used.Add(new(booster + attack.BoosterNo));
        club.Pay(used);
        attack.Target = 0;
    }

    // Today's team with the chosen starter, and with what the items do for it.
    static Lineup Attackers(Club club, ClanAttack attack)
    {
        var lineup = club.Lineup.Standing();
        lineup.NextStarter = club.Lineup.Starters.IndexOf(attack.Starter);
        foreach (var card in lineup.Cards)
        {
            for (int i = 0; i < card.Training.Length; i++) card.Training[i] += attack.EquipNo;
            if (attack.BoosterNo == 1 && card.Id == lineup.Starters[lineup.NextStarter]) card.Training[4] += freshArm;
            if (attack.BoosterNo == 2 && (lineup.Relievers.Contains(card.Id) || lineup.Closers.Contains(card.Id))) (card.Tiredness, card.Training[4]) = (0, card.Training[4] + freshArm);
            if (attack.BoosterNo == 3 && card.Feeling != "G2") card.Feeling = "G1";
        }
        return lineup;
    }

    // The first starter pitches, unless another one's star is attacked.
    static Lineup Defenders(Lineup team, int pitcher)
    {
        var lineup = team.Standing();
        lineup.NextStarter = Math.Max(0, lineup.Starters.IndexOf(pitcher));
        return lineup;
    }
}
