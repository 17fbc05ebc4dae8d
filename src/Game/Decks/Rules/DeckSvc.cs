using System.Collections.Frozen;
using System.Text.RegularExpressions;
using Game;

namespace Script;

/// <summary>The deck rules' clubs and divisions, and the texts that name decks.</summary>
public static partial class DeckSvc
{
    public const int DeckCond_S = 19, DeckCond_A = 10, DeckCond_B = 5, DeckCond_C = 3;
    /// <summary>Its logo stands for decks of a season.</summary>
    public const string LeagueCode = "kaz";
    /// <summary>Ends the code of a league's all-star deck.</summary>
    public const string AllStarGame = "ASG";

    static readonly (string Main, string Former)[] moved = [("LAA", "ANA"), ("WSH", "MON"), ("MIA", "FLA")];
    static readonly TeamData[] divisions =
    [
        TeamData.NationalLeagueWest, TeamData.NationalLeagueEast, TeamData.NationalLeagueCentral,
        TeamData.AmericanLeagueWest, TeamData.AmericanLeagueEast, TeamData.AmericanLeagueCentral
    ];

    public static readonly FrozenDictionary<string, Division> divisionInfos = divisions.Select(d => new Division(CodeOf(d), $"{d.leagueType} {d.division[0]}{d.division[1..].ToLowerInvariant()}"))
        .ToFrozenDictionary(d => d.code);

    public static readonly FrozenDictionary<string, TeamInfo> teamInfos = divisions.SelectMany(d => d.teams, (d, code) =>
    {
        var (main, former) = moved.FirstOrDefault(m => m.Main == code || m.Former == code);
        return new TeamInfo(code, main ?? code, Array.AsReadOnly<string>(main is null ? [code] : [main, former]), divisionInfos[CodeOf(d)]);
    }).ToFrozenDictionary(t => t.name);

    public static TeamInfo? FindTeam(string code) => teamInfos.GetValueOrDefault(code);

    public static int RequiredFor(DeckGrade grade) => grade switch { DeckGrade.S => DeckCond_S, DeckGrade.A => DeckCond_A, DeckGrade.B => DeckCond_B, _ => DeckCond_C };

    /// <summary>The code of the division that stands for a division or a league.</summary>
    public static string GetDivisionCode(string code)
    {
        var upper = code.ToUpperInvariant();
        return divisionInfos.ContainsKey(upper) ? upper : upper.Contains("NL") ? "NL_W" : upper.Contains("AL") ? "AL_W" : code;
    }

    /// <summary>A label with its values. Clubs are given by their codes and called by their names.</summary>
    internal static string Fill(string label, params object[] values) => TextFormat.Fill(FormatChangerFromLua(Texts.Of(label)),
        [.. values.Select(v => v is string code && teamInfos.ContainsKey(code) ? NameOf(code) : v)]);

    /// <summary>Turns the labels' %s and %02d into numbered places.</summary>
    public static string FormatChangerFromLua(string luaFormat)
    {
        int k = 0;
        return Conversion().Replace(luaFormat, found => found.Value switch { "%s" => $"{{{k++}}}", "%02d" => $"{{{k++}:d2}}", _ => "" });
    }

    /// <summary>What players call a club, division or league; the other text, or else the code, where no label names it.</summary>
    internal static string NameOf(string code, string? other = null) => Texts.Of("DeckName_" + code) is var name && name.StartsWith("DeckName_", StringComparison.Ordinal) ? other ?? code : name;

    static string CodeOf(TeamData division) => $"{division.leagueType}_{division.division[0]}";

    [GeneratedRegex("%(s|02d)?")]
    private static partial Regex Conversion();
}
