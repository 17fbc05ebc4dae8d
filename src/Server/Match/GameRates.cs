namespace Server;

/// <summary>
/// How often things happen when both sides are equally good, and what a point of each rating changes.
/// Together they give the averages of a professional season, so a change of one may ask for others.
/// </summary>
sealed class GameRates
{
    /// <summary>Parts of all pitches, of those in or outside the zone, of the swings and of the balls that were met.</summary>
    public double Strike, SwingAtStrike, SwingAtBall, MeetStrike, MeetBall, FoulStrike, FoulBall, HitByPitch;
    /// <summary>Of the balls in play in this order, each of what those before have left.</summary>
    public double HomeRun, Hit, Error, Grounder;
    /// <summary>Of the hits, of the grounders with a runner on first, and of the flies with one on third.</summary>
    public double Double, Triple, DoublePlay, SacrificeFly;
    /// <summary>How often a bunt or a steal is tried, and how often the runner is safe.</summary>
    public double Bunt, Steal, Safe;
    /// <summary>Of the balls in play, those that were fastballs.</summary>
    public double Fastball;
    /// <summary>After how many pitches a starter and a reliever are taken out.</summary>
    public double Start, Relief;
    /// <summary>Points that each pitch takes from a pitcher, and by how many he is better or worse from day to day.</summary>
    public double Wear, Form;
    /// <summary>Points of each rating that the home club's players gain.</summary>
    public double AtHome;
    /// <summary>By how much overall a side must be the better one to let up, from which lead on, and how many points its batters lose with each further run.</summary>
    public double Better, Enough, Ease;
    /// <summary>What a point more than the other side, or than the level of the game, changes.</summary>
    public double EyePoint, ContactPoint, PowerPoint, DefencePoint, NervePoint, StaminaPoint;
}
