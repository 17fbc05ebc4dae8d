namespace Server;

/// <summary>How many points and how much cash a club has got and given since its founding, by the feature that paid or charged.</summary>
public sealed class Ledger
{
    public Dictionary<string, Dictionary<string, int>> Got = new() { [Good.Ap] = [], [Good.Cash] = [] }, Given = new() { [Good.Ap] = [], [Good.Cash] = [] };

    /// <summary>Other goods aren't noted.</summary>
    internal static void Note(Dictionary<string, Dictionary<string, int>> side, Good good, string feature)
    {
        if (good.Count > 0 && side.TryGetValue(good.Code, out var counts)) counts[feature] = counts.GetValueOrDefault(feature) + good.Count;
    }
}
