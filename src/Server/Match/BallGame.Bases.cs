namespace Server;

// Runners: who stands where, who comes home, and who is charged with it.
public sealed partial class BallGame
{
    void Hit(GamePlayer batter, int far, string code)
    {
        batter.Line.batHit++;
        fielding.Pitcher.Line.pitHit++;
        fielding.Pitcher.Line.pitBases += far;
        if ((bases[2] ?? bases[3]) is not null)
        {
            batter.Line.batRisp++;
            fielding.Pitcher.Line.pitRisp++;
        }
        Advance(batter, far, earned: true, counts: true);
        Finish(batter, code);
    }

    // A hit that wins the game counts for as many bases as the winning run needs.
    int MostBases()
    {
        if (Top || Inning < Regular) return 4;
        int needed = Lead + 1, last = 3;
        while (last > 0 && (bases[last] is null || --needed > 0)) last--;
        return 4 - last;
    }

    // Everybody runs as far as the ball allows; fast men take one base more.
    void Advance(GamePlayer batter, int far, bool earned, bool counts)
    {
        int free = 4;                           // the last base that nobody stands on
        for (int from = 3; from > 0; from--)
        {
            if (bases[from] is not { } runner) continue;
            int to = from + far;
            double more = (runner.Player.Speed - pace) * .006 + (outs == 2 ? .15 : 0);
            if (far == 1 && from == 2 && dice.Chance(.58 + more) || far == 1 && from == 1 && free > 3 && dice.Chance(.26 + more) || far == 2 && from == 1 && dice.Chance(.4 + more)) to++;
            to = Math.Min(Math.Min(to, free), WalkedOff && far < 4 ? 3 : 4);     // the winning run ends the game
            Move(from, to, counts ? batter : null, earned);
            if (to < 4) free = to - 1;
        }
        if (far < 4)
        {
            Put(batter, Math.Min(far, free), earned);
            return;
        }
        moves.Append(moves.Length > 0 ? " 04" : "04");
        Score(new(batter, fielding.Pitcher, earned), batter, earned);
    }

    void Put(GamePlayer batter, int on, bool earned)
    {
        moves.Append(moves.Length > 0 ? " 0" : "0").Append(on);
        bases[on] = new(batter, fielding.Pitcher, earned);
    }

    void Move(int from, int to, GamePlayer? batter, bool earned = true)
    {
        var runner = bases[from]!;
        bases[from] = null;
        if (moves.Length > 0) moves.Append(' ');
        moves.Append(from).Append(to);
        if (to < 4) bases[to] = runner;
        else Score(runner, batter, earned);
    }

    void Out(int from)
    {
        bases[from] = null;
        if (moves.Length > 0) moves.Append(' ');
        moves.Append(from).Append('-');
        outs++;
        fielding.Pitcher.Line.pitIp++;
    }

    // Each runner one base on, the leading one first, where the way is free. From third it takes some luck.
    void Push(GamePlayer? batter = null, bool isForced = false)
    {
        for (int from = 3; from > 0; from--)
            if (bases[from] is not null && (from == 3 ? isForced || dice.Chance(.6) : bases[from + 1] is null)) Move(from, from + 1, batter);
    }

    void Walk(GamePlayer batter, string code)
    {
        // only those who are forced
        int full = 0;
        while (full < 3 && bases[full + 1] is not null) full++;
        for (int from = full; from > 0; from--) Move(from, from + 1, batter);
        Put(batter, 1, earned: true);
        Finish(batter, code);
    }

    void Score(Runner runner, GamePlayer? batter, bool earned)
    {
        bool ahead = batting.Runs == fielding.Runs;
        batting.Runs++;
        batting.Innings[^1]++;
        runner.Player.Line.batR++;
        runner.Pitcher.Line.pitR++;
        if (earned && runner.Earned && outs + missedOuts < 3) runner.Pitcher.Line.pitEr++;
        if (batter is not null) batter.Line.batRbi++;
        if (batting.Runs == fielding.Runs && entries.GetValueOrDefault(fielding.Pitcher).MaySave) blown.Add(fielding.Pitcher);
        if (!ahead) return;
        // whoever is now in front decides the game, if it stays so
        (WinningHitter, leader, winner, loser) = (batter, batting, batting.Pitcher, runner.Pitcher);
    }

    // Where the one stands who makes it.
    string Error()
    {
        missedOuts++;
        int at = dice.Next(fielding.Batters.Count);
        // the one who bats only can't drop a ball
        if (GameSide.PlaceOf(fielding.Places[at]) is null) at = (at + 1) % fielding.Batters.Count;
        fielding.Batters[at].Line.batE++;
        return fielding.Places[at];
    }

    bool Steal()
    {
        int from = bases[1] is not null && bases[2] is null ? 1 : bases[2] is not null && bases[3] is null && bases[1] is null ? 2 : 0;
        if (from == 0 || outs == 2 && from == 2 || Math.Abs(Lead) > 5) return false;
        var runner = bases[from]!.Player;
        int watched = fielding.Pitcher.Own.Strategy[5] - 3;
        double defence = fielding.Defence(), catcher = (fielding.At("C")?.Defence(Position.C) ?? defence) - defence;
        double wish = Math.Clamp(rates.Steal + (runner.Speed - pace) * .0055 + (runner.Own.Strategy[2] - 3) * .02 - watched * .01, 0, .3) * (from == 1 ? 1 : .25);
        if (!dice.Chance(wish) || Inning > 7 && Lead > 1) return false;         // late in the game his run alone isn't worth an out
        moves.Clear();
        if (dice.Chance(Math.Clamp(rates.Safe + (runner.Speed - pace) * .003 - catcher * .004 - watched * .04, .35, .95)))
        {
            runner.Line.batSb++;
            Steals.Add((runner, Inning, Top));
            Move(from, from + 1, null);
        }
        else
        {
            runner.Line.batCs++;
            Out(from);
        }
        replay.Steal(runner, moves.ToString());
        moves.Clear();
        return true;
    }

    void Finish(GamePlayer batter, string code, bool? isOut = null, string? errorAt = null)
    {
        if (isOut ?? code is "SO" or "GO" or "FLY" or "SH" or "SF")
        {
            outs++;
            fielding.Pitcher.Line.pitIp++;
        }
        else if (code == "DP") fielding.Pitcher.Line.pitIp++;       // the batter; the runner was counted
        replay.Batter(batter, pitches.ToString(), code, moves.ToString(), code == "SH" ? "" : Told(batting, batter), Told(fielding, fielding.Pitcher), errorAt);
        moves.Clear();
    }
}
