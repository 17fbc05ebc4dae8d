namespace Game;

/// <summary>Renews the session when the player comes back.</summary>
public sealed class CommonController : Component
{
    public static Node create(Action? callback, bool enabled) => new Node("CommonController").Add<CommonController>().Node;

    public void SetAuthRefreshEnable(bool enabled) => LegacyLog.Log("session renewal: " + enabled);
}
