namespace Game;

// What the club can do with the card: train, upgrade and advance it, and use its record traits and potential.
partial class TeamPlayer
{
    public override bool IsNew() => bNew && !SeenCards.Instance.Contains(playerId);
    public override bool IsLvUp() => !disableLvUp && GetRemainBonusStat() > 0;
    public override int GetUpgradeCnt() => upgradeCnt;
    public override int GetTotalInstructStat() => totalInstructStat;
    public override Skill? GetSkill1() => skills.ElementAtOrDefault(0);
    public override Skill? GetSkill2() => skills.ElementAtOrDefault(1);
    public override bool isShowExpBoost() => expCnt > 0;
    public override List<int> GetTraitUpgradeLevel() => LevelsOf(traitUpgradeFlag);
    public override bool IsTraitActive(int no) => no >= 0 && (traitActiveFlag >> (15 - no) & 1) != 0;
    public override string GetPotentialGrade(int selectNo) => PotentialUtils.GetPotentialGrade(this, selectNo);

    /// <summary>His role in the club's own roster, else the card's.</summary>
    public PitcherPosition GetPitcherPosition()
    {
        var roster = GameContext.Instance.GetRoster();
        if (roster is null) return pitPos;
        return roster.IsStartingPitcher(playerId) ? PitcherPosition.PITCHER_POS_SP
            : roster.IsReliefPitcher(playerId) || roster.IsClosingPitcher(playerId) ? PitcherPosition.PITCHER_POS_RP : pitPos;
    }

    /// <summary>The training points still free.</summary>
    public int GetRemainBonusStat()
    {
        int earned = (lv - 1) * (playerType is PlayerType.ULTIMATE or PlayerType.ULTIMATE_FA ? 2 : 1);
        return earned - (IsFielder ? trPower + trContact + trSpeed + trBattingEye + trDf : trStamina + trMovement + trControl + trOslg + trMt);
    }

    public bool IsTrained() => (trPower | trContact | trSpeed | trBattingEye | trDf | trStamina | trMovement | trControl | trOslg | trMt) != 0;

    /// <summary>Fresh and in normal form again.</summary>
    public void Reset1()
    {
        tiredness = spState = injuryState = 0;
        feeling = FEELING_N;
        isGoodBO = isBadBullpen = false;
    }

    /// <summary>How often an instructor can upgrade him.</summary>
    public int InstructorLimit => playerType == PlayerType.SEASON ? GameConstant.maxUpgradeCnt : GameConstant.maxPayUpgradeCnt;
    public bool IsUpgradeEnabled() => upgradeCnt < InstructorLimit && (playerType != PlayerType.SEASON || seasonBufStat == 0);

    public bool IsAwardActive() => traitActiveIdx != 0;
    public bool IsProtected() => isFirstPlayer || isInstructing || isLock || GameContext.Instance.GetRoster()?.IsFirstPlayer(playerId) == true;
    public bool IsAvailablePlayerAdvance() => isMaxLevel() && !IsProtected();
    public bool IsShortageAdvance() => !isMaxLevel();
    public bool IsBonusMaxLv() => isBonusMaxLevel();
    public bool IsJoker() => playerType is PlayerType.SEASON or PlayerType.FRANCHISE or PlayerType.ACE or PlayerType.CLASSIC;
    public bool IsLive() => playerType == PlayerType.LIVE;

    // ---- potential

    /// <summary>The slot of that number, or for -1 the one in use; an empty one unless it is active.</summary>
    public PotentialStats GetActivePotential(int selectNo) => ActivePotential(selectNo) ?? new(1);

    public bool GetPotentialIsLock(int slotNo) => _potentialStats.Exists(p => p.no == slotNo && p.status == PotentialStats.POTENTIAL_ACTIVE && p.isLock);

    public void ChangeActivePotential(int selectNo)
    {
        foreach (var slot in _potentialStats) slot.status = slot.no == selectNo ? PotentialStats.POTENTIAL_ACTIVE : PotentialStats.POTENTIAL_OPEN;
    }

    PotentialStats? ActivePotential(int selectNo)
    {
        int no = selectNo == -1 ? potentialActiveSlotNo : selectNo;
        foreach (var slot in _potentialStats) if (slot.no == no && slot.status == PotentialStats.POTENTIAL_ACTIVE) return slot;
        return null;
    }

    // ---- record traits

    public bool HasRecords => traitFlag != 0 && playerType is not (PlayerType.NORMAL or PlayerType.CLASSIC);
    public bool IsActive(MetaTrait trait) => IsTraitActive(TraitUtils.GetTraitIndex(playerCategory, trait.traitCode));

    /// <summary>The rows of the traits that the card carries, active or not.</summary>
    public List<MetaTrait> GetRecordList() => TraitUtils.RecordsOf(this);

    /// <summary>From now on the trait counts, as good as this row says.</summary>
    public void SwitchOn(MetaTrait trait)
    {
        int no = TraitUtils.GetTraitIndex(playerCategory, trait.traitCode), shift = 60 - 4 * no;
        if (no < 0) return;
        traitActiveFlag |= 1u << (15 - no);
        traitUpgradeFlag = traitUpgradeFlag & ~(15ul << shift) | (ulong)trait.upgradeLv << shift;
        SetTraitStat();
    }

    void SetTraitStat()
    {
        traitPower = traitContact = traitSpeed = traitBattingEye = traitDf = traitStamina = traitMovement = traitControl = traitOslg = traitMt = 0;
        foreach (var trait in TraitUtils.RecordsOf(this, IsTraitActive)) SetTraitStatUp(trait.stat);
    }

    void SetTraitStatUp(Stat addedTraitStat)
    {
        traitContact += addedTraitStat.contact;
        traitPower += addedTraitStat.power;
        traitBattingEye += addedTraitStat.battingEye;
        traitSpeed += addedTraitStat.speed;
        traitDf += addedTraitStat.df;
        traitMovement += addedTraitStat.movement;
        traitControl += addedTraitStat.control;
        traitOslg += addedTraitStat.oslg;
        traitMt += addedTraitStat.mt;
        traitStamina += addedTraitStat.stamina;
    }

    // ---- advancing

    /// <summary>Notes why the card cannot be advanced. For normal, special, monster and free-agent cards only.</summary>
    public void CheckPlayerStatus(TokenItems tokenItems, PlayerAdvanceRequireInfo playerAdvanceRequireInfo)
    {
        playerStatusType = PlayerStatusType.NOPROBLEM;
        var require = playerType switch
        {
            PlayerType.NORMAL => playerAdvanceRequireInfo.NormalPlayerAdvanceRequirements,
            PlayerType.SPECIAL => playerAdvanceRequireInfo.SpecialPlayerAdvanceRequirements,
            PlayerType.MONSTER => playerAdvanceRequireInfo.MonsterPlayerAdvanceRequirements,
            PlayerType.FA => playerAdvanceRequireInfo.FAPlayerAdvanceRequirements,
            _ => null
        };
        int? reference = require?.Require_Trophy_Token.calcRefType switch { "COST" => cost, "MAX_LV" => GetCurrentMaxLevel(), _ => null };
        if (require is not null && reference is { } level && (
            tokenItems.TrophyToken.amount < require.GetRequireAmount_TorphyToken(level) || tokenItems.GloveToken.amount < require.GetRequireAmount_GloveToken(level)
            || tokenItems.BallToken.amount < require.GetRequireAmount_BallToken(level) || tokenItems.BatToken.amount < require.GetRequireAmount_BatToken(level)
            || tokenItems.UltimateToken.amount < require.GetRequireAmount_UltimateToken(level)))
            playerStatusType |= PlayerStatusType.TOKENSHORTAGE;
        if (playerType == PlayerType.MONSTER && GetCurrentMaxLevel() <= 24) playerStatusType |= PlayerStatusType.LEVELSHORTAGE;
        if (GameContext.Instance.GetRoster()?.IsFirstPlayer(playerId) == true) playerStatusType |= PlayerStatusType.FIRSTPLAYER;
        if (GameContext.Instance.FaPlayerId != 0 && GameContext.Instance.FaPlayerId == playerId) playerStatusType |= PlayerStatusType.FANEGOTIATION;
        if (isInstructing) playerStatusType |= PlayerStatusType.INSTRUCTING;
        if (isLock) playerStatusType |= PlayerStatusType.LOCK;
    }

    /// <summary>Notes whether tokens are missing to raise the highest level.</summary>
    public void CheckPlayerStatusForMaxLvUp(TokenItems tokenItems, PlayerMaxLvUpRequireInfo playerMaxLvUpRequireInfo) => playerStatusType =
        tokenItems.TrophyToken.amount < playerMaxLvUpRequireInfo.GetRequireAmount_TorphyToken(playerType, cost)
        || tokenItems.GloveToken.amount < playerMaxLvUpRequireInfo.GetRequireAmount_GloveToken(playerType, cost)
        || tokenItems.BatToken.amount < playerMaxLvUpRequireInfo.GetRequireAmount_BatToken(playerType, cost)
        || tokenItems.BallToken.amount < playerMaxLvUpRequireInfo.GetRequireAmount_BallToken(playerType, cost)
            ? PlayerStatusType.TOKENSHORTAGE : PlayerStatusType.NOPROBLEM;

    public void DbgStats()
    {
        LegacyLog.LogWarning("name = " + name);
        foreach (var (label, value) in new[] { ("dfC", dfC), ("dfB1", dfB1), ("dfB2", dfB2), ("dfB3", dfB3), ("dfSS", dfSS), ("dfOF", dfOF) })
            LegacyLog.LogWarning($"{label} = {value}");
    }
}
