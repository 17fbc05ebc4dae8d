namespace Server;

/// <summary>How far a club has come in each event, by its key.</summary>
public sealed class EventBook
{
    public Dictionary<int, EventRun> Runs = [];
    /// <summary>Games that were still to be shown when the program ended, by event, with the points for them: they would tell the end.</summary>
    public Dictionary<int, int> CutOff = [];
}

/// <summary>One event's matches, and the game that is under way.</summary>
public sealed class EventRun
{
    public const string None = "NO_MATCHES", Creating = "CREATING", Created = "CREATED", Playing = "PLAYING", Finished = "FINISHED", Reward = "REWARD";

    public string Status = None;
    /// <summary>When matches in the making or a running game are ready.</summary>
    public long Ready;
    /// <summary>When these matches began and end.</summary>
    public long From, Until;
    /// <summary>The opponents, the matches won so far, and the prizes taken.</summary>
    public List<int> Others = [], Won = [], Taken = [];
    /// <summary>The last opponent of the matches before these.</summary>
    public int Former;
    /// <summary>The match played last, from 1, and whether it was won, for the first time or again.</summary>
    public int Last = -1;
    public bool IsWin, IsFirst;
    /// <summary>Games of this day.</summary>
    public int Day, Played;
}
