namespace Game;

/// <summary>What a card's hidden talents are worth, and what it takes to train them.</summary>
public static class PotentialUtils
{
    static readonly string[] fielder = ["CONTACT", "POWER", "BATTING_EYE", "SPEED", "DF"], pitcher = ["MOVEMENT", "CONTROL", "OSLG", "MT", "STAMINA"];

    static bool IsPitcher(Player player) => player.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER;
    public static bool IsUltimate(PlayerType playerType) => playerType is PlayerType.ULTIMATE or PlayerType.ULTIMATE_FA;

    /// <summary>A rating of the set in use, by its place on the profile; none for a place that isn't there.</summary>
    public static PotentialStat GetPotentialStat(TeamPlayer player, int statIndex) => StatsOf(player, -1).ElementAtOrDefault(statIndex)!;

    /// <summary>All stages that a set has, the one in use for -1.</summary>
    public static int GetMaxPotentialStatSum(TeamPlayer player, int selectNo) => StatsOf(player, selectNo).Sum(s => s.max);
    public static int GetCurrPotentialStatSum(TeamPlayer player) => StatsOf(player, -1).Sum(s => s.curr);

    /// <summary>"un" for one that hasn't been opened.</summary>
    public static string GetPotentialGrade(TeamPlayer player, int selectNo) => Grade(player, selectNo).ToLowerInvariant();

    /// <summary>2 for the highest grades, else 1.</summary>
    public static int GetPotentialResetEffectType(TeamPlayer player) => Grade(player, -1) is "R" or "XR" or "UR" ? 2 : 1;

    /// <summary>The name by which the server knows a rating.</summary>
    public static string GetStatName(TeamPlayer player, int statIndex) => (IsPitcher(player) ? pitcher : fielder).ElementAtOrDefault(statIndex) ?? "";

    /// <summary>For the stage that the next step would reach.</summary>
    public static int GetPotentialStatUpPrice(int statNo, PlayerType playerType) => StepOf(statNo, playerType).price;
    public static int GetPotentialStatUpProb(int statNo, PlayerType playerType) => StepOf(statNo, playerType).prob;

    static (int price, int prob) StepOf(int statNo, PlayerType playerType) =>
        (IsUltimate(playerType) ? GameConstant.potentialCostProbInfos_ultimate : GameConstant.potentialCostProbInfos).GetValueOrDefault(statNo);

    static string Grade(TeamPlayer player, int selectNo) =>
        (IsUltimate(player.playerType) ? GameConstant.potentialGradeInfos_ultimate : GameConstant.potentialGradeInfos)
            .GetValueOrDefault(GetMaxPotentialStatSum(player, selectNo), nameof(GameConstant.PotentialGrade.un));

    static PotentialStat[] StatsOf(TeamPlayer player, int selectNo)
    {
        var set = player.GetActivePotential(selectNo);
        return IsPitcher(player) ? [set.movement, set.control, set.oslg, set.mt, set.stamina] : [set.contact, set.power, set.battingEye, set.speed, set.df];
    }
}
