namespace Walks;

/// <summary>From the login to the main screen, to another screen and back in each of the three ways.</summary>
public sealed class LobbyWalk : Walk
{
    protected override void Go()
    {
        Enter();
        foreach (var wayBack in new Action[] { Back, () => Tap("btnBack"), () => Tap("btnHome") })
        {
            Do("open the player list", () => UILobby.Instance.moveBackScene(LAYER_TYPE.PLAYER_LIST, null));
            Check("the list is shown", IsShown(LAYER_TYPE.PLAYER_LIST));
            wayBack();
            GoHome("the main screen again");
        }
        Leave(TimeSpan.FromHours(2));
    }
}
