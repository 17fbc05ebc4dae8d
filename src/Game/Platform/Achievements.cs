namespace Game;

/// <summary>The platform's achievements, with how often each was advanced. They are kept on this machine, whatever club the player has.</summary>
public sealed class Achievements
{
    public const string Games = "games", Players = "players", Trades = "trades", Skills = "skills", Friends = "friends";

    static readonly (string Series, int[] Goals)[] all =
    [
        (Games, [10, 50, 200, 500, 1000]), (Players, [5, 20, 50, 100, 250]), (Trades, [3, 10, 30, 60, 120]), (Skills, [5, 20, 60, 120, 250]), (Friends, [3, 15, 50, 100, 200]),
    ];

    readonly Settings store = Stage.Current.Device.SettingsOf("achievements");

    public static Achievements Instance => Stage.Current.One<Achievements>();
    public static IEnumerable<string> AllSeries => all.Select(a => a.Series);

    public static IEnumerable<Achievement> Of(string series) => all.First(a => a.Series == series).Goals.Select((goal, i) => new Achievement(series, i + 1, goal));

    public int Count(Achievement achievement) => Math.Min(store.GetInt(achievement.Id), achievement.Goal);

    /// <summary>Brings the achievement if this has completed it.</summary>
    public Achievement? Advance(string id, int steps)
    {
        if (AllSeries.SelectMany(Of).FirstOrDefault(a => a.Id == id) is not { } achievement || Count(achievement) == achievement.Goal) return null;
        store.Set(id, store.GetInt(id) + steps);
        return Count(achievement) == achievement.Goal ? achievement : null;
    }
}
