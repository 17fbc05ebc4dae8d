namespace Game;

/// <summary>The leagues that can be founded.</summary>
public sealed class FriendLeagueCreateInfo(JsonNode? data)
{
    public readonly int createAp = JsonUtils.GetInt(data, "createAp");
    public readonly string rewardImgPath = JsonUtils.GetText(data, "rewardImgPath");
    public readonly Dictionary<string, List<FriendLeagueType>> types = Map(data, "types", list => JsonUtils.GetList(list, t => new FriendLeagueType(t)));
    /// <summary>The limits on the overall that each category allows; number n has the name n - 1.</summary>
    public readonly Dictionary<string, List<int>> overallOptions = Map(data, "overallOptions", list => JsonUtils.GetList(list, o => int.Parse($"{o}")));
    public readonly List<string> overallTypeNames = JsonUtils.GetList(data, "overallTypeNames", n => $"{n}");
    /// <summary>The clubs whose decks a league can be for, by family: a league for one is open to its whole family.</summary>
    public readonly Dictionary<string, List<string>> familyDecks = Map(data, "familyDecks", list => JsonUtils.GetList(list, c => $"{c}"));

    /// <summary>What the club's own team doesn't meet.</summary>
    public readonly List<string> unfitDecks = JsonUtils.GetList(data, "unfitDecks", c => $"{c}");
    public readonly List<int> unfitOverallTypes = JsonUtils.GetList(data, "unfitOverallTypes", o => int.Parse($"{o}"));

    public string getOverallTypeName(int overallType) => overallTypeNames.ElementAtOrDefault(overallType - 1) ?? $"{overallType}";

    public IEnumerable<string> FamilyOf(string deck) => familyDecks.Values.Where(f => f.Contains(deck)).SelectMany(f => f);

    static Dictionary<string, T> Map<T>(JsonNode? data, string member, Func<JsonNode?, T> read) => (JsonUtils.GetNode(data, member) as JsonObject ?? []).ToDictionary(p => p.Key, p => read(p.Value));
}
