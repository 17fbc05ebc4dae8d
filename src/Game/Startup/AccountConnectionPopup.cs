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
        SoundPlayer.Instance.Play("EF_008");
        Hide();                                 // a second press would sign the player out
        NexoManager.Instance.acquireNexoUid();
    }
}
