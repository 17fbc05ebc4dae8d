namespace Server;

/// <summary>How much of everything a club has got and given since its founding, by the feature that paid or charged.</summary>
public sealed class Ledger
{
    /// <summary>What energy and tickets gain by themselves.</summary>
    internal const string Rest = "Rest";

    public Dictionary<string, Dictionary<string, int>> Got = [], Given = [];

    /// <summary>What was given is below 0.</summary>
    internal void Note(string code, int count, string feature)
    {
        if (count == 0) return;
        var side = count > 0 ? Got : Given;
        if (!side.TryGetValue(code, out var counts)) side[code] = counts = [];
        counts[feature] = counts.GetValueOrDefault(feature) + Math.Abs(count);
    }

    /// <summary>What must be left of a good.</summary>
    internal int Left(string code) => Sum(Got, code) - Sum(Given, code);

    internal static int Sum(Dictionary<string, Dictionary<string, int>> side, string code) => side.GetValueOrDefault(code)?.Values.Sum() ?? 0;
}
