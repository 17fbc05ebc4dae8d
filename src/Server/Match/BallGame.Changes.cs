namespace Server;

// The managers: who comes in when, and who gets the decision.
public sealed partial class BallGame
{
    // The lead that a pitcher came in with, whether the tying run was near, and whether he may earn a save or a hold.
    readonly Dictionary<GamePlayer, (int Lead, bool IsTight, bool MaySave)> entries = [];
    readonly HashSet<GamePlayer> blown = [];    // who let the lead slip
    GamePlayer? winner, loser;
    GameSide? leader;

    bool MaySave => Lead is > 0 and <= 3;
    // At home from the ninth inning on: no lead can come there that he could save.
    bool HoldsTie => Lead == 0 && Inning >= (Top ? Regular : Regular + 1);

    void ChangePitcher()
    {
        var pitcher = fielding.Pitcher;
        if (entries.TryAdd(pitcher, default)) Enter(pitcher);               // who starts earns neither
        int over = pitcher.Line.pitches - LimitOf(pitcher);
        bool starter = fielding.Pitchers.Count == 1, fresh = outs == 0 && bases.All(b => b is null);
        bool beaten = pitcher.Line.pitR >= (starter ? pitcher.Own.QuickHook ? 4 : 5 : 3) && pitcher.Line.pitches > (starter ? 50 : 12);
        bool tired = over > (pitcher.Own.QuickHook ? -8 : 0) && (fresh || over > 12);
        bool closes = fielding.Closer is { } closer && !fielding.Pitchers.Contains(closer) && Inning >= Regular - (closer.Own.KeepCloser ? 1 : 0) && fresh && (MaySave || HoldsTie);
        if (!closes && !beaten && !tired) return;
        var next = closes ? fielding.Closer : Reliever();
        if (next is null) return;
        fielding.Pitcher = next;
        fielding.Pitchers.Add(next);
        fielding.Bullpen.Remove(next);
        bool isTight = Lead > 0 && Lead <= bases.Count(b => b is not null) + 2, hasInning = Inning < Regular || outs == 0;
        entries[next] = (Lead, isTight, isTight || MaySave && hasInning);
        Enter(next);
        replay.NewPitcher(next);
    }

    void Enter(GamePlayer pitcher)
    {
        pitcher.Line.pitG++;
        pitcher.Form = dice.Around(rates.Form);
    }

    // Pitches after which he is taken out when the inning is over.
    int LimitOf(GamePlayer pitcher) => (int)(pitcher.Card.Season.Position == Position.SP ? rates.Start + Math.Clamp((pitcher.Stamina - level) * .5, -15, 15)
        : rates.Relief * (pitcher == fielding.Closer && pitcher.Own.KeepCloser ? 3 : 1));

    // Points that he has lost with the pitches of this game.
    double Wear(GamePlayer pitcher) => Math.Clamp(pitcher.Line.pitches * (rates.Wear - (pitcher.Stamina - level) * rates.StaminaPoint), 0, 15);

    // The best when it is close, else whoever has rested longest. The closer waits for the end.
    GamePlayer? Reliever()
    {
        var free = fielding.Bullpen;
        if (free.Count == 0) return Inning >= Regular && fielding.Closer is { } closer && !fielding.Pitchers.Contains(closer) ? closer : null;
        return Inning >= 7 && Lead is >= -1 and <= 3 ? free.MaxBy(p => p.Overall - p.Own.Tiredness / 4) : free.AsEnumerable().Reverse().MinBy(p => (p.Own.Injury > 0, p.Own.Tiredness));
    }

    // Behind or level late in the game, a better bat from the bench who is fit and can take the place.
    void ChangeBatter()
    {
        if (Inning < 7 || batting.Runs > fielding.Runs || batting.Bench.Count == 0 || bases.Any(b => b?.Player == batting.Batters[batting.Next])) return;
        var batter = batting.Batters[batting.Next];
        if (batter.Id == batting.Key?.Player) return;               // his club trusts him
        var place = GameSide.PlaceOf(batting.Places[batting.Next]);
        var best = batting.Bench.Where(p => p.Own.Injury == 0 && (place is not { } at || p.Card.Defence[(int)at] > 0)).MaxBy(Bat);
        if (best is null || Bat(best) < Bat(batter) + 6) return;
        batting.Bench.Remove(best);
        batting.Batters[batting.Next] = best;
        batting.Fielders.Add(best);
        replay.NewBatter(best, batter);
    }

    static int Bat(GamePlayer player) => player.Contact + player.Power + player.Eye / 2;

    void CreditPitchers()
    {
        foreach (var side in new[] { Home, Away })
        {
            var starter = side.Pitchers[0].Line;
            starter.pitGs = 1;
            if (starter.pitIp >= 18 && starter.pitEr <= 3) starter.pitQs = 1;
            foreach (var player in side.Fielders) player.Line.batG = 1;
        }
        foreach (var pitcher in blown) pitcher.Line.pitBs = 1;
        foreach (var side in new[] { Home, Away })
            foreach (var pitcher in side.Pitchers.Skip(1).SkipLast(1))
                if (entries[pitcher].MaySave && !blown.Contains(pitcher) && pitcher.Line.pitIp > 0) pitcher.Line.pitH = 1;
        if (Winner is not { } won || leader != won) return;
        // a starter must last five innings to win
        if (winner == won.Pitchers[0] && winner.Line.pitIp < 15 && won.Pitchers.Count > 1)
            winner = won.Pitchers.Skip(1).MaxBy(p => (p.Line.pitIp, -p.Line.pitR))!;
        winner!.Line.pitW = 1;
        winner.Line.pitH = 0;
        loser!.Line.pitL = 1;
        var last = won.Pitchers[^1];
        var (lead, tight, _) = entries[last];
        int outsMade = last.Line.pitIp;
        if (last != winner && lead > 0 && outsMade > 0 && !blown.Contains(last) && (tight || lead <= 3 && outsMade >= 3 || outsMade >= 9)) last.Line.pitS = 1;
    }
}
