namespace Game;

/// <summary>Offers a guest to link an account, once a run.</summary>
public sealed class AccountConnectionPopup : UIPopup
{
    public static void Create(bool isAccumulate)
    {
        Open<AccountConnectionPopup>("AccountConnectionPopup", isAccumulate);
        GameContext.Instance.isShowAccountConnectionPupup = true;
    }

    void OnClickConnectionNEXO()
    {
        Hide();                                 // a second press would sign the player out
        NexoManager.Instance.acquireNexoUid();
    }
}
