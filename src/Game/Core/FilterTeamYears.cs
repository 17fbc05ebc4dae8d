namespace Game;

/// <summary>The seasons that can be chosen for each club code.</summary>
public sealed class FilterTeamYears
{
    public readonly Dictionary<string, List<int>> listTeamYear = [];

    public FilterTeamYears() { }

    /// <summary>Only the codes of the filter count.</summary>
    public FilterTeamYears(JsonNode? data, List<string> filterTeamCode)
    {
        foreach (var code in filterTeamCode)
            if (JsonUtils.IsNotNull(data, code)) listTeamYear[code] = JsonUtils.GetInts(data, code);
    }

    public List<int> GetListTeamYear(string? teamName) => teamName is null ? [] : listTeamYear.GetValueOrDefault(teamName) ?? [];

    public override string ToString() =>
        $"string Datas count : {listTeamYear.Count}" + string.Concat(listTeamYear.Select(t => $" [{t.Key}] : {string.Join(", ", t.Value)}"));
}
