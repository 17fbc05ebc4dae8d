namespace Game;

/// <summary>Offers a guest to link an account, once a run.</summary>
public sealed class AccountConnectionPopup : UIPopup
{
    [Node] Label m_lbText = null!;

    public static void Create(bool isAccumulate)
    {
        var label = Open<AccountConnectionPopup>("AccountConnectionPopup", isAccumulate).m_lbText;
        label.Text = LinkController.AccountOfferWith(label.Text);
        GameContext.Instance.isShowAccountConnectionPupup = true;
    }

    void OnClickConnectionNEXO()
    {
        Hide();                                 // a second press would sign the player out
        NexoManager.Instance.acquireNexoUid();
    }
}
