using System.Text;

namespace Server;

/// <summary>
/// Plays a game, pitch by pitch, from what both clubs' players can do. Box score, result and replay come from the same events.
/// </summary>
public sealed partial class BallGame
{
    const int Regular = 9, Last = 12;

    sealed record Runner(GamePlayer Player, GamePlayer Pitcher, bool Earned);

    readonly GameRates rates;
    readonly Replay replay = new();
    readonly StringBuilder pitches = new(), moves = new();
    readonly Runner?[] bases = new Runner?[4];  // by number, from 1
    Dice dice;
    GameSide batting, fielding;
    readonly double pace, level;                // the average speed and rating of both line-ups, so that strong leagues play like weak ones
    int outs, missedOuts;

    public BallGame(Club home, Club away, uint seed) : this(new GameSide(home), new(away), seed) { }

    public BallGame(GameSide home, GameSide away, uint seed)
    {
        (Home, Away, Seed) = (home, away, (int)(seed & 0x3FFF));
        dice = new(seed);
        rates = home.Club.Tables.Read<GameRates>("baseball");
        var batters = Home.Batters.Concat(Away.Batters).ToList();
        (pace, level) = (batters.Average(p => p.Speed), batters.Average(p => p.Ratings.Average()));
        (batting, fielding) = (Away, Home);
        Play();
        CreditPitchers();
    }

    public GameSide Home { get; }
    public GameSide Away { get; }
    public int Seed { get; }
    public string ReplayData => replay.ToString();
    public GameSide? Winner => Home.Runs > Away.Runs ? Home : Away.Runs > Home.Runs ? Away : null;
    public List<(GamePlayer Player, int Inning, bool Top, int Runs)> Homeruns { get; } = [];
    public List<(GamePlayer Player, int Inning, bool Top)> Steals { get; } = [];
    public GamePlayer? WinningHitter { get; private set; }

    /// <summary>1 for a club that has won, 0 for a draw, -1 for one that has lost.</summary>
    public int ResultOf(Club club) => Winner is null ? 0 : Winner.Club == club ? 1 : -1;

    /// <summary>For rounds that can't end level: the clubs play until one of them has won.</summary>
    public static BallGame Decided(Func<GameSide> home, Func<GameSide> away, Luck luck)
    {
        BallGame game;
        do game = new(home(), away(), luck.Seed());
        while (game.Winner is null);
        return game;
    }

    /// <summary>The man of the match: on the winning side, or the best of all.</summary>
    public GamePlayer? BestPlayer => (Winner?.Players ?? Home.Players.Concat(Away.Players)).MaxBy(p => Worth(p.Line));

    internal static double Worth(GameLine l) =>
        3 * l.Bases + 2 * l.batRbi + l.batR + l.batBb + 2 * l.batSb - l.batAb * .8 - 2 * l.batE + l.pitIp * .9 + l.pitK * .8 - 4 * l.pitEr - l.pitHit - l.pitBb + 4 * l.pitW + 3 * l.pitS;

    int Inning => batting.Innings.Count;
    bool Top => batting == Away;
    int Lead => fielding.Runs - batting.Runs;

    void Play()
    {
        for (int inning = 1; inning <= Last; inning++)
        {
            (batting, fielding) = (Away, Home);
            Half();
            if (inning >= Regular && Home.Runs > Away.Runs) return;
            (batting, fielding) = (Home, Away);
            Half();
            if (inning >= Regular && Home.Runs != Away.Runs) return;
        }
    }

    void Half()
    {
        batting.Innings.Add(0);
        (outs, missedOuts) = (0, 0);
        Array.Clear(bases);
        while (outs < 3 && !WalkedOff)
        {
            ChangePitcher();
            ChangeBatter();
            (strikes, isFastball) = (0, false);
            UseSkills();
            if (Steal()) continue;
            PlateAppearance();
        }
        replay.EndOfHalf();
    }

    bool WalkedOff => !Top && Inning >= Regular && batting.Runs > fielding.Runs;

    // ---- pitch by pitch

    // Ratings count against each other, so that strong clubs meet strong clubs in ordinary games.
    static double Odds(double part, double by) => 1 / (1 + (1 - part) / part * Math.Exp(-by));

    void PlateAppearance()
    {
        var (batter, pitcher) = (batting.Batters[batting.Next], fielding.Pitcher);
        batting.Next = (batting.Next + 1) % batting.Batters.Count;
        char side = batter.Card.Season.Person.Bats, hand = pitcher.Card.Season.Person.Throws;
        double edge = batting.Lift + (Top ? -rates.AtHome : rates.AtHome) + (side == 'S' ? 1 : side == hand ? -3 : 3) + Wear(pitcher) - pitcher.Form + (bases[2] ?? bases[3]) switch { null => 0, _ => (level - pitcher.Nerve) * rates.NervePoint };
        if (batting.Overall - fielding.Overall > rates.Better) edge -= Math.Max(0, -Lead - rates.Enough) * rates.Ease;
        // Each plan has its price: a big swing misses more, fastballs fly farther, strikes are easier to hit, and throws to first distract.
        int bold = batter.Own.Strategy[0] - 3, heat = pitcher.Own.Strategy[3] - 3, middle = pitcher.Own.Strategy[4] - 3, watches = pitcher.Own.Strategy[5] - 3;
        pitches.Clear();
        if (Bunts(batter)) return;
        int balls = 0;
        while (true)
        {
            if (strikes == 2) UseSkills();
            double eye = (batter.Eye - pitcher.Control + edge) * rates.EyePoint + watches * .02, contact = (batter.Contact - pitcher.Movement + edge) * rates.ContactPoint - bold * .092 - heat * .04 + middle * .046;
            fielding.Pitcher.Line.pitches++;
            bool zone = dice.Chance(Odds(rates.Strike + (balls == 3 ? .07 : 0) - (strikes == 2 ? .05 : 0) + middle * .02, -eye * .5));
            bool swings = dice.Chance(zone ? Odds(rates.SwingAtStrike + bold * .02 + (strikes == 2 ? .18 : 0), 0) : Odds(rates.SwingAtBall + bold * .015 + (strikes == 2 ? .07 : 0), -eye));
            if (!swings)
            {
                if (!zone && dice.Chance(rates.HitByPitch))
                {
                    pitches.Append('H');
                    batter.Line.batHbp++;
                    Walk(batter, "HBP");
                    return;
                }
                pitches.Append(zone ? 'C' : 'B');
                if (zone) strikes++;
                else balls++;
            }
            else if (!dice.Chance(Odds(zone ? rates.MeetStrike : rates.MeetBall, contact)))
            {
                pitches.Append('S');
                strikes++;
            }
            else if (dice.Chance(zone ? rates.FoulStrike : rates.FoulBall))
            {
                pitches.Append('F');
                if (strikes < 2) strikes++;
            }
            else
            {
                pitches.Append('X');
                InPlay(batter, contact - (zone ? 0 : .25), edge);
                return;
            }
            if (balls == 4)
            {
                batter.Line.batBb++;
                pitcher.Line.pitBb++;
                Walk(batter, "BB");
                return;
            }
            if (strikes < 3) continue;
            batter.Line.batSo++;
            pitcher.Line.pitK++;
            AtBat(batter);
            Finish(batter, "SO");
            return;
        }
    }

    void AtBat(GamePlayer batter)
    {
        batter.Line.batAb++;
        fielding.Pitcher.Line.pitAb++;
        if ((bases[2] ?? bases[3]) is null) return;
        batter.Line.batRispAb++;
        fielding.Pitcher.Line.pitRispAb++;
    }

    void InPlay(GamePlayer batter, double contact, double edge)
    {
        var pitcher = fielding.Pitcher;
        isFastball = dice.Chance(rates.Fastball + (pitcher.Own.Strategy[3] - 3) * .1);
        UseSkills();
        double power = (batter.Power - pitcher.Ground + edge) * rates.PowerPoint + (batter.Own.Strategy[0] - 3) * .12 + (pitcher.Own.Strategy[3] - 3) * .08, defence = (fielding.Defence() - level) * rates.DefencePoint;
        AtBat(batter);
        if (dice.Chance(Odds(rates.HomeRun, power)))
        {
            batter.Line.batHr++;
            pitcher.Line.pitHr++;
            int runs = 1 + bases.Count(b => b is not null);
            Homeruns.Add((batter, Inning, Top, runs));
            Hit(batter, 4, "HR");
            return;
        }
        if (dice.Chance(Odds(rates.Hit, contact * .55 + (batter.Speed - pace) * .002 - defence)))
        {
            double far = Odds(rates.Double, power * .55);
            bool triple = dice.Chance(Math.Clamp(rates.Triple + (batter.Speed - pace) * .0012, .004, .07));
            bool extra = triple || dice.Chance(far);
            int reached = Math.Min(triple ? 3 : extra ? 2 : 1, MostBases());
            if (reached == 3) batter.Line.bat3b++;
            else if (reached == 2) batter.Line.bat2b++;
            Hit(batter, reached, reached switch { 3 => "3B", 2 => "2B", _ => "HIT" });
            return;
        }
        if (dice.Chance(Math.Clamp(rates.Error - defence * .04, .012, .06)))
        {
            var place = Error();
            Advance(batter, 1, earned: false, counts: false);
            Finish(batter, "ERR", errorAt: place);
            return;
        }
        if (dice.Chance(Odds(rates.Grounder, (pitcher.Ground - level) * .01))) Grounder(batter, defence);
        else Fly(batter);
    }

    void Grounder(GamePlayer batter, double defence)
    {
        bool isFull = bases[1] is not null && bases[2] is not null && bases[3] is not null;
        if (bases[1] is not null && outs < 2 && dice.Chance(rates.DoublePlay + defence - (batter.Speed - pace) * .003))
        {
            batter.Line.batGdp++;
            Out(1);
            outs++;
            if (outs < 3) Push(isForced: isFull);
            Finish(batter, "DP");
            return;
        }
        if (bases[1] is not null && dice.Chance(.5))
        {
            // a forced runner is out, the batter stands on first
            Out(isFull && outs < 2 ? 3 : 1);
            if (outs < 3) Push(batter);
            Put(batter, 1, earned: true);
            Finish(batter, "GO", isOut: false);
            return;
        }
        if (outs < 2) Push(batter, isForced: isFull);
        Finish(batter, "GO");
    }

    void Fly(GamePlayer batter)
    {
        if (outs < 2 && bases[3] is { } third && dice.Chance(rates.SacrificeFly + (third.Player.Speed - pace) * .004))
        {
            // no time at bat after all, and he stood on third
            batter.Line.batAb--;
            batter.Line.batRispAb--;
            fielding.Pitcher.Line.pitAb--;
            fielding.Pitcher.Line.pitRispAb--;
            batter.Line.batSf++;
            Move(3, 4, batter);
            Finish(batter, "SF");
            return;
        }
        Finish(batter, "FLY");
    }

    // Late in a close game a weak batter moves the runner on.
    bool Bunts(GamePlayer batter)
    {
        if (outs > 0 || bases[3] is not null || (bases[1] ?? bases[2]) is null || Inning < 6 || Math.Abs(Lead) > 1) return false;
        double wish = rates.Bunt * (batter.Own.Strategy[1] - 1) * (batter.Power < level - 10 ? 4 : 1);
        if (!dice.Chance(wish)) return false;
        fielding.Pitcher.Line.pitches++;
        pitches.Append('X');
        batter.Line.batSh++;
        Push(batter);
        Finish(batter, "SH");
        return true;
    }
}
