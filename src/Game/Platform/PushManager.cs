namespace Game;

/// <summary>Notices that reach the player outside the game.</summary>
public sealed class PushManager : SingletonBehaviour<PushManager>
{
    /// <summary>Tells the player later that energy or tickets are full.</summary>
    public void registerRefillablePushes() => LegacyLog.Log("notices of refills");
    public bool isTournamentPushEnabled() => false;
    public void setTournamentPushEnabled(bool enabled) => LegacyLog.Log($"tournament notices: {enabled}");
}
