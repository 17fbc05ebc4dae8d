using System.Collections.ObjectModel;

namespace Game;

/// <summary>A division and its clubs.</summary>
public sealed class TeamData(string leagueType, string division, params string[] teams)
{
    public readonly string leagueType = leagueType, division = division;
    public readonly ReadOnlyCollection<string> teams = Array.AsReadOnly([.. teams]);

    public static readonly TeamData AmericanLeagueEast = new("AL", "EAST", "BAL", "BOS", "NYY", "TB", "TOR");
    public static readonly TeamData AmericanLeagueCentral = new("AL", "CENTRAL", "CHW", "CLE", "DET", "KC", "MIN");
    public static readonly TeamData AmericanLeagueWest = new("AL", "WEST", "HOU", "LAA", "OAK", "SEA", "TEX", "ANA");
    public static readonly TeamData NationalLeagueEast = new("NL", "EAST", "ATL", "MIA", "NYM", "PHI", "WSH", "FLA", "MON");
    public static readonly TeamData NationalLeagueCentral = new("NL", "CENTRAL", "CHC", "CIN", "MIL", "PIT", "STL");
    public static readonly TeamData NationalLeagueWest = new("NL", "WEST", "ARI", "COL", "LAD", "SD", "SF");

    static readonly TeamData[] divisions = [AmericanLeagueEast, AmericanLeagueCentral, AmericanLeagueWest, NationalLeagueEast, NationalLeagueCentral, NationalLeagueWest];

    /// <summary>Codes of earlier clubs, which also stand in their divisions.</summary>
    public static readonly ReadOnlyCollection<string> OldTeams = Array.AsReadOnly(["ANA", "FLA", "MON"]);
    public static readonly ReadOnlyCollection<string> AmericanLeagueTeamCodes = Join(divisions[..3]);
    public static readonly ReadOnlyCollection<string> NationalLeagueTeamCodes = Join(divisions[3..]);

    public static string GetLeagueCodeByTeamCode(string? teamCode) => teamCode is not null && AmericanLeagueTeamCodes.Contains(teamCode) ? "AL" : "NL";

    /// <summary>The clubs to choose from, division by division.</summary>
    public static IEnumerable<string> Offered => ByDivision(GameConstant.filterTeamCodes);

    public static IEnumerable<string> ByDivision(IEnumerable<string> codes) => codes.OrderBy(code => Array.FindIndex(divisions, d => d.teams.Contains(code)));

    /// <summary>League and division in one word, such as "ALEast"; empty for an unknown code.</summary>
    public static string GetDivisionName(string? teamCode) => Of(teamCode) is { } d ? d.leagueType + d.division[0] + d.division[1..].ToLowerInvariant() : "";

    /// <summary>The club with its division, in the player's language.</summary>
    public static string FullName(string teamCode) => Script.DeckSvc.NameOf(teamCode) + (Of(teamCode) is { } d ? " · " + Texts.Of($"DeckName_{d.leagueType}_{d.division[0]}") : "");

    static TeamData? Of(string? teamCode) => teamCode is null ? null : Array.Find(divisions, d => d.teams.Contains(teamCode));

    static ReadOnlyCollection<string> Join(params TeamData[] divisions) => Array.AsReadOnly([.. divisions.SelectMany(d => d.teams)]);
}
