namespace Server;

/// <summary>How the club's players are told to play: six steps from 1 to 5, and two switches for pitchers.</summary>
static class Strategies
{
    const int kinds = 6;

    /// <summary>Takes "card=bat,bunt,run,pit,ball,check,keepCloser,quickHook|" for each player.</summary>
    [Post("/roster/@all/strategy")]
    public static object Save(Club club, string strategy)
    {
        foreach (int player in Apply(club.Lineup, strategy)) club.DidToCore(player, "STRATEGY");
        return new { roster = club.Roster };
    }

    /// <summary>The same for another line-up. Tells whom it has changed.</summary>
    public static List<int> Apply(Lineup lineup, string strategy)
    {
        var changed = new List<int>();
        foreach (var record in strategy.Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            if (record.Split('=') is not [var id, var values] || !int.TryParse(id, out int card)) throw new Refusal("INVALID_REQUEST");
            if (Set(lineup.Find(card) ?? throw new Refusal("NOT_EXIST_TEAM_PLAYER"), values)) changed.Add(card);
        }
        return changed;
    }

    /// <summary>One player's values; the last switch may be missing. Tells whether any of them is new.</summary>
    public static bool Set(OwnCard own, string strategy)
    {
        int[] values = [.. strategy.Split(',').Select(v => int.TryParse(v, out int value) ? value : -1)];
        if (values.Length is not (kinds + 1 or kinds + 2) || values[..kinds].Any(v => v is < 1 or > 5) || values[kinds..].Any(v => v is < 0 or > 1)) throw new Refusal("INVALID_REQUEST");
        var before = (own.Strategy, own.KeepCloser, own.QuickHook);
        (own.Strategy, own.KeepCloser) = (values[..kinds], values[kinds] == 1);
        if (values.Length > kinds + 1) own.QuickHook = values[^1] == 1;
        return !own.Strategy.SequenceEqual(before.Strategy) || (own.KeepCloser, own.QuickHook) != (before.KeepCloser, before.QuickHook);
    }
}
