namespace Game;

/// <summary>What the guide missions ask for about the two core players.</summary>
public abstract class MissionCounterCorePlayer(int playerId) : MissionCounter
{
    public int PlayerId => playerId;
}

public sealed class MissionCounterCorePlayerPotential(TeamPlayer player) : MissionCounterCorePlayer(player.playerId);
public sealed class MissionCounterCorePlayerUpgrade(int playerId) : MissionCounterCorePlayer(playerId);
public sealed class MissionCounterCorePlayerUpgradeBonusStat(int playerId) : MissionCounterCorePlayer(playerId);
public sealed class MissionCounterCorePitcherStrategyChange(int playerId) : MissionCounterCorePlayer(playerId);
