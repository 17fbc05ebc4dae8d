namespace Game;

/// <summary>How a player is told to play: six levels and two switches.</summary>
public sealed class Strategy : IEquatable<Strategy>
{
    public const int DEFAULT_STRATEGY = 3;
    public const int PLAYER_STATE_NORMAL = Player.PLAYER_STATE_NORMAL, PLAYER_STATE_TIRED = Player.PLAYER_STATE_TIRED;
    public const int PLAYER_STATE_SP = Player.PLAYER_STATE_SP, PLAYER_STATE_INJURY = Player.PLAYER_STATE_INJURY;

    public int bat, bunt, run, pit, ball, check;
    public bool cp, qh;

    public Strategy() => reset();

    public void reset()
    {
        bat = bunt = run = pit = ball = check = DEFAULT_STRATEGY;
        cp = qh = false;
    }

    public void SetData(JsonNode? data)
    {
        int Level(string key) => data.GetOrDefault(key, DEFAULT_STRATEGY);
        (bat, bunt, run, pit, ball, check) = (Level("bat"), Level("bunt"), Level("run"), Level("pit"), Level("ball"), Level("check"));
        (cp, qh) = (data.GetOrDefault("cp", false), data.GetOrDefault("qh", false));
    }

    public Strategy Clone() => (Strategy)MemberwiseClone();

    /// <summary>Sets one of the six levels; the switches have no name here.</summary>
    public void setValue(string attr, int value)
    {
        switch (attr)
        {
            case "bat": bat = value; break;
            case "bunt": bunt = value; break;
            case "run": run = value; break;
            case "pit": pit = value; break;
            case "ball": ball = value; break;
            case "check": check = value; break;
        }
    }

    public int getValue(string attr) => attr switch
    {
        "bat" => bat, "bunt" => bunt, "run" => run, "pit" => pit, "ball" => ball, "check" => check, _ => 0
    };

    /// <summary>The form in which the server takes it.</summary>
    public string GetString() => $"{bat},{bunt},{run},{pit},{ball},{check},{(cp ? 1 : 0)},{(qh ? 1 : 0)}";

    public void TestTeamPlayerFunc() => LegacyLog.Log("TestTeamPlayerFunc()");

    public bool Equals(Strategy? other) => other is not null && Values == other.Values;
    public override bool Equals(object? obj) => Equals(obj as Strategy);
    public override int GetHashCode() => bat ^ bunt ^ run ^ pit ^ ball ^ check ^ cp.GetHashCode() ^ qh.GetHashCode();
    public static bool operator ==(Strategy? a, Strategy? b) => a is null ? b is null : a.Equals(b);
    public static bool operator !=(Strategy? a, Strategy? b) => !(a == b);

    (int, int, int, int, int, int, bool, bool) Values => (bat, bunt, run, pit, ball, check, cp, qh);
}
