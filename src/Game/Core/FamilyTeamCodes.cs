namespace Game;

/// <summary>Which club codes belong together, such as those that a club has played under.</summary>
public sealed class FamilyTeamCodes
{
    public readonly Dictionary<string, List<string>> listFamilyTeam = [];

    public FamilyTeamCodes() { }

    /// <summary>Only the codes of the filter count.</summary>
    public FamilyTeamCodes(JsonNode? data, List<string> filterTeamCode)
    {
        foreach (var code in filterTeamCode)
            if (JsonUtils.IsNotNull(data, code)) listFamilyTeam[code] = JsonUtils.GetList(data, code, c => c!.GetValue<string>());
    }

    public List<string> GetListFamilyTeam(string? teamName) => teamName is null ? [] : listFamilyTeam.GetValueOrDefault(teamName) ?? [];

    /// <summary>A code is in its own family only when the server lists it there.</summary>
    public bool IsFamilyTeamCode(string teamCodeOrigin, string teamCodeCompare) => GetListFamilyTeam(teamCodeOrigin).Contains(teamCodeCompare);
}
