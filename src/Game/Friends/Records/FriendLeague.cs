namespace Game;

/// <summary>A league among friends.</summary>
public sealed class FriendLeague(JsonNode? data)
{
    public const string BASIC = "BASIC", CHALLENGE = "CHALLENGE", SPONSOR = "SPONSOR";

    public readonly int friendLeagueId = JsonUtils.GetInt(data, "friendLeagueId"), teamCnt = JsonUtils.GetInt(data, "teamCnt");
    public readonly string title = JsonUtils.GetString(data, "title"), typeName = JsonUtils.GetString(data, "typeName"), typeCategory = JsonUtils.GetString(data, "typeCategory"),
        overallTypeName = JsonUtils.GetString(data, "overallTypeName");
    /// <summary>The club whose deck every team must be; empty for any.</summary>
    public readonly string deckTeamCode = JsonUtils.GetText(data, "deckTeamCode");
    public readonly bool isStarted = JsonUtils.GetBool(data, "started"), hasPassword = JsonUtils.GetBool(data, "hasPassword");
    public readonly SimpleTeam creater = new(JsonUtils.GetNode(data, "creator"));

    /// <summary>Who may play, in words: whose deck, and up to which overall.</summary>
    public static string LimitOf(string deckTeamCode, string overallTypeName) => deckTeamCode == "" ? overallTypeName : $"{Script.DeckSvc.NameOf(deckTeamCode)} · {overallTypeName}";

    /// <summary>The mark of a category.</summary>
    public static string ModeOf(string category) => category switch { CHALLENGE => "2", SPONSOR => "3", _ => "1" };
}
