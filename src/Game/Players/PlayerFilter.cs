namespace Game;

/// <summary>Which cards a list shows: by overall, club, year, kind and all-star league. A selection with all values lets every card pass.</summary>
public sealed class PlayerFilter
{
    const int LowestBucket = 40, HighestBucket = 80, FirstStep = 50;

    public List<int> overalls = [.. GameConstant.filterOveralls], years = [.. GameConstant.filterYears];
    public List<string> teamCodes = [.. GameConstant.filterTeamCodes], allstarType = [];
    public List<PlayerType> playerTypes;
    readonly int allKinds;
    Action restore;

    public PlayerFilter(bool isFaButtonEnable)
    {
        PlayerType[] ofFreeAgents = isFaButtonEnable ? [PlayerType.FA, PlayerType.ULTIMATE_FA] : [];
        playerTypes = [PlayerType.NORMAL, PlayerType.SEASON, PlayerType.SPECIAL, PlayerType.MONSTER, PlayerType.FRANCHISE,
            .. ofFreeAgents, PlayerType.PREVIEW, PlayerType.CLASSIC, PlayerType.ULTIMATE];
        allKinds = playerTypes.Count;
        restore = Clear;
    }

    /// <summary>Whether a card passes; the caller chooses which of its overalls counts.</summary>
    public bool Check(Player player, int overall) =>
        (IsAllOverall() || overalls.Contains(BucketOf(overall)))
        && (IsAllTeamCode() || teamCodes.Contains(ClubOfToday(player.teamCode)))
        && (player.playerType is PlayerType.ACE or PlayerType.FRANCHISE || IsAllYear() || years.Contains(player.year))
        && (IsAllPlayerType() || playerTypes.Contains(player.playerType))
        && (allstarType.Count == 0 || TraitUtils.IsAllstarPlayer(player) && allstarType.Contains(TeamData.GetLeagueCodeByTeamCode(player.teamCode)));

    // The names that a club has played under before have no buttons of their own.
    static string ClubOfToday(string code) => GameConstant.filterTeamCodes.Contains(code) ? code
        : GameConstant.filterTeamCodes.Find(c => GameConstant.familyTeamCodes?.IsFamilyTeamCode(c, code) == true) ?? code;

    static int BucketOf(int overall) => overall < FirstStep ? LowestBucket : Math.Min(HighestBucket, overall / 5 * 5);

    // ---- changes

    /// <summary>Notes the selection, for Reset to bring back.</summary>
    public void BackUp()
    {
        var (o, t, y, p, a) = (overalls.ToArray(), teamCodes.ToArray(), years.ToArray(), playerTypes.ToArray(), allstarType.ToArray());
        restore = () => (overalls, teamCodes, years, playerTypes, allstarType) = ([.. o], [.. t], [.. y], [.. p], [.. a]);
    }

    public void Reset() => restore();
    public void Clear() => (overalls, teamCodes, years, playerTypes, allstarType) = ([], [], [], [], []);

    public void SetOverall(int overall) => overalls.Add(overall);
    public void SetTeamCode(string teamCode) => teamCodes.Add(teamCode);
    public void RemoveTeamCode(string teamCode) => teamCodes.Remove(teamCode);
    public void SetYear(int year) => years.Add(year);
    public void SetPlayerType(PlayerType playerType) => playerTypes.Add(playerType);
    public void SetAllstarType(string league) => allstarType.Add(league);

    /// <summary>It leaves nobody out.</summary>
    public bool IsAll => IsAllOverall() && IsAllTeamCode() && IsAllYear() && IsAllPlayerType() && allstarType.Count == 0;
    public bool IsAllOverall() => overalls.Count == GameConstant.filterOveralls.Count;
    public bool IsAllTeamCode() => teamCodes.Count == GameConstant.filterTeamCodes.Count;
    public bool IsAllYear() => years.Count == GameConstant.filterYears.Count;
    public bool IsAllPlayerType() => playerTypes.Count == allKinds;
}
