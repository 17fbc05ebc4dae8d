namespace Server;

/// <summary>How the club's players are told to play: six steps from 1 to 5, and two switches for pitchers.</summary>
static class Strategies
{
    const int kinds = 6;

    /// <summary>Takes "card=bat,bunt,run,pit,ball,check,keepCloser,quickHook|" for each player.</summary>
    [Post("/roster/@all/strategy")]
    public static object Save(Club club, string strategy)
    {
        var pitcher = club.Lineup.Find(club.Lineup.Core[1]);
        var before = pitcher?.Strategy;
        Apply(club.Lineup, strategy);
        if (pitcher is not null && !pitcher.Strategy.SequenceEqual(before!)) club.DidToCore(pitcher.Id, "STRATEGY");
        return new { roster = club.Roster };
    }

    /// <summary>The same for another line-up.</summary>
    public static void Apply(Lineup lineup, string strategy)
    {
        foreach (var record in strategy.Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            if (record.Split('=') is not [var id, var values] || !int.TryParse(id, out int card)) throw new Refusal("INVALID_REQUEST");
            Set(lineup.Find(card) ?? throw new Refusal("NOT_EXIST_TEAM_PLAYER"), values);
        }
    }

    /// <summary>One player's values; the last switch may be missing.</summary>
    public static void Set(OwnCard own, string strategy)
    {
        int[] values = [.. strategy.Split(',').Select(v => int.TryParse(v, out int value) ? value : -1)];
        if (values.Length is not (kinds + 1 or kinds + 2) || values[..kinds].Any(v => v is < 1 or > 5) || values[kinds..].Any(v => v is < 0 or > 1)) throw new Refusal("INVALID_REQUEST");
        (own.Strategy, own.KeepCloser) = (values[..kinds], values[kinds] == 1);
        if (values.Length > kinds + 1) own.QuickHook = values[^1] == 1;
    }
}
