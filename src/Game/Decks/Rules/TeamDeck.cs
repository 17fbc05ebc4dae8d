using Game;

namespace Script;

/// <summary>Players of one club, of any season.</summary>
public sealed class TeamDeck : Deck
{
    /// <summary>The club that the roster has most cards of.</summary>
    public string? teamCode;
    public readonly TeamInfo teamInfo;

    public TeamDeck(TeamInfo teamInfo) => mainTeamCode = (this.teamInfo = teamInfo).mainTeamCode;

    public override DeckType GetDeckType() => DeckType.TEAM;
    public override int GetMainStat() => grade switch { DeckGrade.S => 12, DeckGrade.A => 6, DeckGrade.B => 4, _ => 1 };
    public override string GetName() => DeckSvc.Fill("CL_TeamDeckName_Team", teamInfo.name);

    public override DeckCond GetDeckCond()
    {
        var clubs = teamInfo.familyTeamCodes.Select(c => DeckSvc.NameOf(c)).Distinct().Take(3).ToList();
        var label = clubs.Count switch { 1 => "CL_TeamDeckDesc_Common", 2 => "CL_TeamDeckDesc_Family_01", _ => "CL_TeamDeckDesc_Family_02" };
        return new(teamInfo.mainTeamCode, DeckSvc.Fill(label, [.. clubs, GetDeckReqCnt()]), GetTotal());
    }

    /// <summary>Franchise players and aces of an earlier code get the bonus, but aren't counted.</summary>
    public override int GetTotal() => basicPlayers.Count + MainAces + JokerCount;

    public override void PostProcess(List<Player> players)
    {
        var counts = new Dictionary<string, int>();
        foreach (var player in players) counts[player.teamCode] = counts.GetValueOrDefault(player.teamCode) + 1;
        mainTeamCode = teamCode = getMaxTeamCode(counts, teamInfo.mainTeamCode);
    }

    /// <summary>The code with the highest count; the given one when several share it.</summary>
    public static string? getMaxTeamCode(Dictionary<string, int> countMap, string mainTeamCode)
    {
        if (countMap.Count == 0) return null;
        int most = countMap.Values.Max();
        var best = countMap.Where(c => c.Value == most).Select(c => c.Key).ToList();
        return best.Count == 1 ? best[0] : mainTeamCode;
    }

    /// <summary>The players who are the club's own.</summary>
    internal int OwnCount => basicPlayers.Count + MainAces;

    protected override bool IsBasic(Player player) => IsAce(player);
    protected override bool IsAce(Player player) => teamInfo.familyTeamCodes.Contains(player.teamCode);

    int MainAces => acePlayers.Count(p => p.teamCode == teamInfo.mainTeamCode);
}
