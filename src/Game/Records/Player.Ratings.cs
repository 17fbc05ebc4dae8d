/*
 * Works out a card's ratings, overall, cost and grades from its printed fields. The virtual
 * methods that take a StatType ignore it here and return the printed value or a neutral default,
 * which a subclass can replace. GetOverall passes five ratings through Weigh and Round, and
 * GetCost derives the cost from that overall, not from the cost field. The non-virtual methods
 * GetCost and GetDfGrade call virtual ones, so an override changes their results too.
 */
namespace Game;

// What a card is worth. Cards of the club answer with more than what is printed.
partial class Player
{
    public virtual int GetDfStat(DefPos pos, StatType statType) => GetOriginalDfStat(pos);

    /// <summary>The place where he defends best; of equals the first.</summary>
    public virtual DefPos GetTopDefPos()
    {
        var best = DefPos.DEF_POS_C;
        // Walks the enum in its declared order, so a new place must keep the values unbroken
        // between B1 and OF. The strict comparison keeps the earlier place: dfC 40, dfB1 55 and
        // dfSS 55 give B1, and a card with only zeros gives C. It compares printed ratings, so
        // overriding GetDfStat alone doesn't move the place.
        for (var pos = DefPos.DEF_POS_B1; pos <= DefPos.DEF_POS_OF; pos++)
            if (GetOriginalDfStat(pos) > GetOriginalDfStat(best)) best = pos;
        return best;
    }

    public virtual int GetPower(StatType statType) => power;
    public virtual int GetContact(StatType statType) => contact;
    public virtual int GetSpeed(StatType statType) => speed;
    public virtual int GetBattingEye(StatType statType) => battingEye;
    public virtual int GetDf(StatType statType) => df;
    public virtual int GetStamina(StatType statType) => stamina;
    public virtual int GetMovement(StatType statType) => movement;
    public virtual int GetControl(StatType statType) => control;
    public virtual int GetOslg(StatType statType) => oslg;
    public virtual int GetMt(StatType statType) => mt;

    /// <summary>
    /// Takes the fields themselves, not GetPower and its siblings, so overriding those leaves this
    /// sum unchanged. The arguments must stand in Weigh's order, since all are plain ints and a
    /// swap would compile.
    /// </summary>
    public virtual int GetOverall(StatType statType) =>
        playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER ? Weigh(power, contact, speed, battingEye, df) : Weigh(stamina, movement, control, oslg, mt);

    public virtual int GetTiredness() => 0;
    public virtual int GetState() => PLAYER_STATE_NORMAL;
    public virtual bool IsNew() => false;
    public virtual bool IsLvUp() => false;
    public virtual int GetUpgradeCnt() => 0;
    public virtual int GetTotalInstructStat() => 0;

    public virtual int GetContactUp(StatType statType) => 0;
    public virtual int GetPowerUp(StatType statType) => 0;
    public virtual int GetSpeedUp(StatType statType) => 0;
    public virtual int GetBattingEyeUp(StatType statType) => 0;
    public virtual int GetDfUp(StatType statType) => 0;
    public virtual int GetControlUp(StatType statType) => 0;
    public virtual int GetMovementUp(StatType statType) => 0;
    public virtual int GetOslgUp(StatType statType) => 0;
    public virtual int GetStaminaUp(StatType statType) => 0;
    public virtual int GetMtUp(StatType statType) => 0;

    /// <summary>1, the worst, to 6.</summary>
    public virtual int GetFeeling() => LevelOf(FEELING_N);
    public virtual Skill? GetSkill1() => teamSkill;
    public virtual Skill? GetSkill2() => null;
    public virtual bool isShowExpBoost() => false;
    /// <summary>
    /// Bonus levels count towards the maximum, so a card at maxLv with bonusMaxLv above 0 can still
    /// rise.
    /// </summary>
    public virtual bool isMaxLevel() => lv >= GetCurrentMaxLevel();
    /// <summary>
    /// Sixteen zeros, one for each trait slot, so callers can index it just like GetTraitLevel.
    /// </summary>
    public virtual List<int> GetTraitUpgradeLevel() => LevelsOf(0);
    public virtual bool IsTraitActive(int no) => false;
    public virtual string GetPotentialGrade(int selectNo) => nameof(GameConstant.PotentialGrade.un);

    /// <summary>
    /// A value outside the six places gives 0, which GetDfGrade turns into no grade.
    /// </summary>
    public int GetOriginalDfStat(DefPos pos) => pos switch
    {
        DefPos.DEF_POS_C => dfC, DefPos.DEF_POS_B1 => dfB1, DefPos.DEF_POS_B2 => dfB2,
        DefPos.DEF_POS_B3 => dfB3, DefPos.DEF_POS_SS => dfSS, DefPos.DEF_POS_OF => dfOF, _ => 0
    };

    public string? GetDfGrade(DefPos pos) => GetDfGrade(GetDfStat(pos, StatType.STAT_TYPE_NORMAL));

    /// <summary>
    /// The first threshold reached wins, so the tests must run from the highest down. Only exactly
    /// 0 means no grade; a stat of 1 that is below dfGradeC is still "d".
    /// </summary>
    public string? GetDfGrade(int stat) =>
        stat == 0 ? null
        : stat >= GameConstant.dfGradeXR ? "xr"
        : stat >= GameConstant.dfGradeR ? "r"
        : stat >= GameConstant.dfGradeSSS ? "sss"
        : stat >= GameConstant.dfGradeSS ? "ss"
        : stat >= GameConstant.dfGradeS ? "s"
        : stat >= GameConstant.dfGradeA ? "a"
        : stat >= GameConstant.dfGradeB ? "b"
        : stat >= GameConstant.dfGradeC ? "c" : "d";

    /// <summary>
    /// An overall of 87 costs 5, as 87 / 10 - 3 in whole numbers; 49 costs 1, 50 costs 2, and from
    /// 100 on it stays at 7.
    /// </summary>
    public int GetCost() => GetCost(GetOverall(StatType.STAT_TYPE_NORMAL));
    public int GetNativeCost() => GetCost(GetOverall(StatType.STAT_TYPE_NATIVE));

    /// <summary>1 below 50, then one more for each ten, up to 7.</summary>
    public static int GetCost(int overall) => overall < 50 ? 1 : Math.Min(7, overall / 10 - 3);

    public int GetCurrentMaxLevel() => maxLv + bonusMaxLv;
    public bool isBonusMaxLevel() => bonusMaxLv >= GameConstant.GetMaxBonusLevel(playerType);

    public List<int> GetTraitLevel() => LevelsOf(traitFlag);

    /// <summary>The weighted sum of the five ratings of its category, in the order of the overall's formula.</summary>
    protected int Weigh(int powerOrStamina, int contactOrMovement, int speedOrControl, int eyeOrOslg, int dfOrMt)
    {
        // The same five slots carry different weights for fielders and pitchers. A category other
        // than fielder takes the pitcher's weights, as in GetOverall, and the two choices must
        // agree.
        int sum = playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER
            ? powerOrStamina * GameConstant.powerWeight + contactOrMovement * GameConstant.contactWeight + speedOrControl * GameConstant.speedWeight
                + eyeOrOslg * GameConstant.battingEyeWeight + dfOrMt * GameConstant.dfWeight
            : powerOrStamina * GameConstant.staminaWeight + contactOrMovement * GameConstant.movementWeight + speedOrControl * GameConstant.controlWeight
                + eyeOrOslg * GameConstant.oslgWeight + dfOrMt * GameConstant.mtWeight;
        // The scale is applied once to the whole sum, so rounding happens a single time and not
        // for each rating.
        return Round(GameConstant.weightScale * sum);
    }

    /// <summary>Halves go up. Single precision as on the server, else some cards differ by one.</summary>
    protected static int Round(float value) => (int)MathF.Floor(value + .5f);

    /// <summary>
    /// FEELING_N has no arm of its own: it gets 4 by the default, as does an empty or unknown text.
    /// </summary>
    protected static int LevelOf(string feeling) => feeling switch
    {
        FEELING_G2 => 6, FEELING_G1 => 5, FEELING_B1 => 3, FEELING_B2 => 2, FEELING_B3 => 1, _ => 4
    };

    protected static List<int> LevelsOf(ulong flag)
    {
        var levels = new List<int>(16);
        // Shift 60 yields the first level and shift 0 the sixteenth, each from 0 to 15. A flag of
        // 0x3A00000000000000 gives 3, 10 and then fourteen zeros.
        for (int shift = 60; shift >= 0; shift -= 4) levels.Add((int)(flag >> shift & 15));
        return levels;
    }
}
