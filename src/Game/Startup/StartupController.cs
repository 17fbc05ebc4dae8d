namespace Game;

/// <summary>Leads from the first scene to the lobby.</summary>
public sealed class StartupController : SingletonBehaviour<StartupController>
{
    public void onMsg(Msg msg) => LegacyLog.Log($"start-up message {msg.msgType}");
}
