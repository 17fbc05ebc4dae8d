namespace Game;

/// <summary>Something that the player has just done: what it counts as, and how often.</summary>
public abstract class MissionCounter
{
    public abstract ActionCode ComputeActionCode();
    public virtual int ComputeCount() => 1;
}

public sealed class MissionCounterCommon(ActionCode actionCode) : MissionCounter
{
    public override ActionCode ComputeActionCode() => actionCode;
}

/// <summary>Something done to a player, which only counts if he is a core player.</summary>
public abstract class MissionCounterCorePlayer(int playerId, ActionCode fielder, ActionCode pitcher) : MissionCounter
{
    public override ActionCode ComputeActionCode()
    {
        var missions = GuideMissionManager.Instance;
        return missions.IsCoreFielder(playerId) ? fielder : missions.IsCorePitcher(playerId) ? pitcher : ActionCode.NONE;
    }
}

public sealed class MissionCounterCorePlayerPotential(TeamPlayer player) : MissionCounterCorePlayer(player.playerId, ActionCode.CORE_BAT_POTENTIAL, ActionCode.CORE_PIT_POTENTIAL);
public sealed class MissionCounterCorePlayerSkillChange(int playerId) : MissionCounterCorePlayer(playerId, ActionCode.CORE_BAT_SKILL_CHANGE, ActionCode.CORE_PIT_SKILL_CHANGE);
public sealed class MissionCounterCorePlayerUpgrade(int playerId) : MissionCounterCorePlayer(playerId, ActionCode.CORE_BAT_UPGRADE, ActionCode.CORE_PIT_UPGRADE);
public sealed class MissionCounterCorePlayerUpgradeBonusStat(int playerId) : MissionCounterCorePlayer(playerId, ActionCode.CORE_BAT_STAT, ActionCode.CORE_PIT_STAT);
public sealed class MissionCounterCorePitcherStrategyChange(int playerId) : MissionCounterCorePlayer(playerId, ActionCode.NONE, ActionCode.CORE_PIT_STRATEGY);

/// <summary>A change of places in which the core fielder may be one of the two.</summary>
public sealed class MissionCounterCoreFielderChange(int srcPlayerId, int dstPlayerId) : MissionCounter
{
    public override ActionCode ComputeActionCode() =>
        GuideMissionManager.Instance.IsCoreFielder(srcPlayerId) || GuideMissionManager.Instance.IsCoreFielder(dstPlayerId) ? ActionCode.CORE_BAT_ORDER : ActionCode.NONE;
}

/// <summary>A fielder or a pitcher may have grown enough with a new roster. He need not be a core player.</summary>
public sealed class MissionCounterPlayerMaxLevel(TeamRoster roster) : MissionCounter
{
    const int maxLevel = 15;

    public override ActionCode ComputeActionCode() =>
        IsNew(PlayerCategory.PLAYER_CATEGORY_FIELDER, ActionCode.CORE_BAT_LV_15) ? ActionCode.CORE_BAT_LV_15 : IsNew(PlayerCategory.PLAYER_CATEGORY_PITCHER, ActionCode.CORE_PIT_LV_15) ? ActionCode.CORE_PIT_LV_15 : ActionCode.NONE;

    bool IsNew(PlayerCategory category, ActionCode code) =>
        !GuideMissionManager.Instance.CheckMissionAllClear(code) && roster.players.Exists(p => p.playerCategory == category && p.lv >= maxLevel);
}

/// <summary>Boxes of records in a reward.</summary>
public sealed class MissionCounterGetReward(NEOKAZ.Reward? reward) : MissionCounter
{
    public override int ComputeCount() => reward?.rewardItems.Count(i => i.itemAttrCode.Contains("TRAIT") && i.itemAttrCode.Contains("BOX")) ?? 0;
    public override ActionCode ComputeActionCode() => ComputeCount() > 0 ? ActionCode.TRAIT_BOX_GET : ActionCode.NONE;
}

/// <summary>A special challenge that was won.</summary>
public sealed class MissionCounterGetGMChallengeWin(GameResultHeader game) : MissionCounter
{
    public override ActionCode ComputeActionCode() => LiveEventManager.Instance.CurrentType == LiveEventType.SPECIAL_CHALLENGE && GameData.Instance.CurrentMatchType == GameData.MATCH_TYPE.SINGLE && game.winStatus == WinStatus.WIN ? ActionCode.SC_GM_WIN : ActionCode.NONE;
}
