namespace Game;

/// <summary>Leads to the shop when cash runs out.</summary>
public sealed class NotEnoughCashPopup : UIPopup
{
    public delegate void CancelCallback();

    CancelCallback? m_cancelCallback;

    public static void create(CancelCallback? cancelCallback, bool isAccumulate)
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_LOSS);
        Open<NotEnoughCashPopup>("notEnoughCashPopup", isAccumulate).m_cancelCallback = cancelCallback;
    }

    void OnClickOK() => UILobby.Instance.EnterShop(LAYER_TYPE.SHOP_CASH);

    public override void onCloseClick()
    {
        base.onCloseClick();
        m_cancelCallback?.Invoke();
    }

    public override void onBackBtnClick() => onCloseClick();
}
