namespace Game;

/// <summary>Notices that reach the player outside the game.</summary>
public sealed class PushManager : SingletonBehaviour<PushManager>
{
    public bool isTournamentPushEnabled() => false;
    public void setTournamentPushEnabled(bool enabled) => LegacyLog.Log($"tournament notices: {enabled}");
}
