namespace Game;

/// <summary>Leads to the shop when points run out.</summary>
public sealed class NotEnoughApPopup : UIPopup
{
    public delegate void CancelCallback();

    CancelCallback? m_cancelCallback;

    public static void create(CancelCallback? cancelCallback, bool isAccumulate)
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_LOSS);
        Open<NotEnoughApPopup>("notEnoughApPopup", isAccumulate).m_cancelCallback = cancelCallback;
    }

    // Where given and bought cash count apart, no points are sold.
    void OnClickOK()
    {
        if (GameContext.Instance.IsCashDetailVisible()) Hide(); else UILobby.Instance.EnterShop(LAYER_TYPE.SHOP_TEAM);
    }

    public override void onCloseClick()
    {
        base.onCloseClick();
        m_cancelCallback?.Invoke();
    }

    public override void onBackBtnClick() => onCloseClick();
}
