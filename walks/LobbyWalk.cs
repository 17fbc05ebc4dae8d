namespace Walks;

/// <summary>From the login to the main screen, to another screen and back.</summary>
public sealed class LobbyWalk : Walk
{
    protected override void Go()
    {
        Enter();
        Check("the status bar's owner is there", Shown("TopLeft") != null);
        Do("open the player list", () => UILobby.Instance.moveBackScene(LAYER_TYPE.PLAYER_LIST, null));
        Check("the list is shown", IsShown(LAYER_TYPE.PLAYER_LIST));
        Back();
        Until("the main screen again", () => IsShown(LAYER_TYPE.MAIN));
    }
}
