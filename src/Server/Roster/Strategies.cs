namespace Server;

/// <summary>How the club's players are told to play: six steps from 1 to 5, and two switches for pitchers.</summary>
static class Strategies
{
    const int kinds = 6, least = 1, highest = 5;

    /// <summary>Takes "card=bat,bunt,run,pit,ball,check,keepCloser,quickHook|" for each player.</summary>
    [Post("/roster/@all/strategy")]
    public static object Save(Club club, string strategy)
    {
        Apply(club.Lineup, strategy);
        return new { roster = club.Roster };
    }

    /// <summary>The same for another line-up; the last switch may be missing.</summary>
    public static void Apply(Lineup lineup, string strategy)
    {
        foreach (var record in strategy.Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            int[] Numbers(string text) => [.. text.Split(',').Select(n => int.TryParse(n, out int value) ? value : throw new Refusal("INVALID_PARAMS"))];
            if (record.Split('=') is not [var id, var values] || Numbers(id) is not [var card] || Numbers(values) is not { Length: kinds + 1 or kinds + 2 } steps
                || steps[..kinds].Any(s => s is < least or > highest)) throw new Refusal("INVALID_PARAMS");
            var own = lineup.Find(card) ?? throw new Refusal("NOT_EXIST_TEAM_PLAYER");
            (own.Strategy, own.KeepCloser, own.QuickHook) = (steps[..kinds], steps[kinds] == 1, steps.Length > kinds + 1 ? steps[kinds + 1] == 1 : own.QuickHook);
        }
    }
}
