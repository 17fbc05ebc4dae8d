namespace Game;

/// <summary>Notices that reach the player outside the game.</summary>
public sealed class PushManager : SingletonBehaviour<PushManager>
{
    /// <summary>Tells the player later that energy or tickets are full.</summary>
    public void registerRefillablePushes() => LegacyLog.Log("notices of refills");
    public bool isTournamentPushEnabled() => false;
    public void setTournamentPushEnabled(bool enabled) => LegacyLog.Log($"tournament notices: {enabled}");
    public void setUid(string uid) => LegacyLog.Log("notices: the player changes");
    public void initializePush() => LegacyLog.Log("notices: begin");
    public void registerScoutReportPush(ulong time) => LegacyLog.Log($"notices: scout report at {time}");
}
