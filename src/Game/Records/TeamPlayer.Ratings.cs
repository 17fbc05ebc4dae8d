namespace Game;

// The ratings, each with the layers that its type counts. Buffs and condition are points on top of every rating and of the
// overall; they are not weighted there. Nothing is kept, so each change shows at once.
partial class TeamPlayer
{
    public override int GetPower(StatType statType) => Shown(statType, power, GrownPower, itemBufStats.power);
    public override int GetContact(StatType statType) => Shown(statType, contact, GrownContact, itemBufStats.contact);
    public override int GetSpeed(StatType statType) => Shown(statType, speed, GrownSpeed, itemBufStats.speed);
    public override int GetBattingEye(StatType statType) => Shown(statType, battingEye, GrownBattingEye, itemBufStats.battingEye);
    public override int GetDf(StatType statType) => Shown(statType, df, GrownDf, itemBufStats.df);
    public override int GetStamina(StatType statType) => Shown(statType, stamina, GrownStamina, itemBufStats.stamina);
    public override int GetMovement(StatType statType) => Shown(statType, movement, GrownMovement, itemBufStats.movement);
    public override int GetControl(StatType statType) => Shown(statType, control, GrownControl, itemBufStats.control);
    public override int GetOslg(StatType statType) => Shown(statType, oslg, GrownOslg, itemBufStats.oslg);
    public override int GetMt(StatType statType) => Shown(statType, mt, GrownMt, itemBufStats.mt);

    public override int GetPowerUp(StatType statType) => GetPower(statType) - power;
    public override int GetContactUp(StatType statType) => GetContact(statType) - contact;
    public override int GetSpeedUp(StatType statType) => GetSpeed(statType) - speed;
    public override int GetBattingEyeUp(StatType statType) => GetBattingEye(statType) - battingEye;
    public override int GetDfUp(StatType statType) => GetDf(statType) - df;
    public override int GetStaminaUp(StatType statType) => GetStamina(statType) - stamina;
    public override int GetMovementUp(StatType statType) => GetMovement(statType) - movement;
    public override int GetControlUp(StatType statType) => GetControl(statType) - control;
    public override int GetOslgUp(StatType statType) => GetOslg(statType) - oslg;
    public override int GetMtUp(StatType statType) => GetMt(statType) - mt;

    public override int GetDfStat(DefPos pos, StatType statType)
    {
        int printed = GetOriginalDfStat(pos);
        if (printed == 0) return 0;                             // he cannot play there
        return Math.Max(1, printed + GameConstant.constDf * GetDfUp(statType));
    }

    public override int GetOverall(StatType statType) => statType switch
    {
        StatType.STAT_TYPE_NORMAL => GetOverallUp(statType) + (IsFielder
            ? Weigh(GrownPower + itemBufStats.power, GrownContact + itemBufStats.contact, GrownSpeed + itemBufStats.speed,
                GrownBattingEye + itemBufStats.battingEye, GrownDf + itemBufStats.df)
            : Weigh(GrownStamina + itemBufStats.stamina, GrownMovement + itemBufStats.movement, GrownControl + itemBufStats.control,
                GrownOslg + itemBufStats.oslg, GrownMt + itemBufStats.mt)),
        StatType.STAT_TYPE_NATIVE => GetNativeOverall(),
        StatType.STAT_TYPE_LADDER_A_CLASS_LIMIT or StatType.STAT_TYPE_ARENA => GetBasicOverall(upgradeStat + seasonBufStat),
        StatType.STAT_TYPE_STANDARD => GetStandardOverall(),
        _ => GetNativeOverall() + deckBufStat
    };

    public override int GetTiredness() => tiredness;
    public override int GetFeeling() => LevelOf(feeling);

    public override int GetState() =>
        injuryState > 0 ? PLAYER_STATE_INJURY
        : spState >= 1 && GameData.Instance.CurrentMatchType is GameData.MATCH_TYPE.LEAGUE or GameData.MATCH_TYPE.TOURNAMENT ? PLAYER_STATE_SP
        : tiredness >= GameConstant.tired ? PLAYER_STATE_TIRED : PLAYER_STATE_NORMAL;

    /// <summary>What the condition takes: an injury a share of the overall, tiredness as much as a bad feeling.</summary>
    public int GetTiredOverall() =>
        injuryState > 0 ? -Round(GameConstant.injuryOverall * GetNativeOverall())
        : tiredness >= GameConstant.tiredCritical ? GameConstant.feelingB3Overall
        : tiredness < GameConstant.tired ? 0 : GameConstant.feelingB2Overall;

    public int GetFeelingOverall() => feeling switch
    {
        FEELING_G2 => GameConstant.feelingG2Overall,
        FEELING_G1 => GameConstant.feelingG1Overall,
        FEELING_B1 => GameConstant.feelingB1Overall,
        FEELING_B2 => GameConstant.feelingB2Overall,
        FEELING_B3 => GameConstant.feelingB3Overall,
        _ => 0
    };

    bool IsFielder => playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER;

    int Shown(StatType statType, int printed, int grown, int equipment) => statType switch
    {
        StatType.STAT_TYPE_STANDARD => printed,
        StatType.STAT_TYPE_NORMAL => grown + GetOverallUp(statType) + equipment,
        _ => grown + GetOverallUp(statType)
    };

    int GetOverallUp(StatType statType) => statType switch
    {
        StatType.STAT_TYPE_NORMAL => upgradeStat + deckBufStat + seasonBufStat + classicSkillBufStat + GetTiredOverall() + GetFeelingOverall(),
        StatType.STAT_TYPE_NATIVE => upgradeStat,
        StatType.STAT_TYPE_DECK => upgradeStat + deckBufStat + seasonBufStat + classicSkillBufStat,
        StatType.STAT_TYPE_PURE => upgradeStat + deckBufStat,
        StatType.STAT_TYPE_LADDER_A_CLASS_LIMIT or StatType.STAT_TYPE_ARENA => upgradeStat + seasonBufStat,
        _ => 0
    };

    int GetBasicOverall(int overallUp) => overallUp + (IsFielder
        ? Weigh(GrownPower, GrownContact, GrownSpeed, GrownBattingEye, GrownDf)
        : Weigh(GrownStamina, GrownMovement, GrownControl, GrownOslg, GrownMt));

    int GetStandardOverall() => base.GetOverall(StatType.STAT_TYPE_STANDARD);
    int GetNativeOverall() => GetBasicOverall(upgradeStat + seasonBufStat + classicSkillBufStat);

    // Each rating with what the player has grown by himself.
    int GrownPower => power + trPower + insPower + traitPower + allStarStats.power + (ActivePotential(-1)?.power.curr ?? 0);
    int GrownContact => contact + trContact + insContact + traitContact + allStarStats.contact + (ActivePotential(-1)?.contact.curr ?? 0);
    int GrownSpeed => speed + trSpeed + insSpeed + traitSpeed + allStarStats.speed + (ActivePotential(-1)?.speed.curr ?? 0);
    int GrownBattingEye => battingEye + trBattingEye + insBattingEye + traitBattingEye + allStarStats.battingEye + (ActivePotential(-1)?.battingEye.curr ?? 0);
    int GrownDf => df + trDf + insDf + traitDf + allStarStats.df + (ActivePotential(-1)?.df.curr ?? 0);
    int GrownStamina => stamina + trStamina + insStamina + traitStamina + allStarStats.stamina + (ActivePotential(-1)?.stamina.curr ?? 0);
    int GrownMovement => movement + trMovement + insMovement + traitMovement + allStarStats.movement + (ActivePotential(-1)?.movement.curr ?? 0);
    int GrownControl => control + trControl + insControl + traitControl + allStarStats.control + (ActivePotential(-1)?.control.curr ?? 0);
    int GrownOslg => oslg + trOslg + insOslg + traitOslg + allStarStats.oslg + (ActivePotential(-1)?.oslg.curr ?? 0);
    int GrownMt => mt + trMt + insMt + traitMt + allStarStats.mt + (ActivePotential(-1)?.mt.curr ?? 0);
}
