namespace Game;

/// <summary>Leads to the shop when cash runs out.</summary>
public sealed class NotEnoughCashPopup : UIPopup
{
    public delegate void CancelCallback();

    [Node] KivSwitch m_switchShop = null!;
    [Node] Label m_lbMessage = null!;
    CancelCallback? m_cancelCallback;

    public static void create(CancelCallback? cancelCallback, bool isAccumulate, JsonNode? errorParams = null)
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_LOSS);
        var popup = Open<NotEnoughCashPopup>("notEnoughCashPopup", isAccumulate);
        popup.m_cancelCallback = cancelCallback;
        bool isSoldOut = JsonUtils.GetBool(errorParams, "soldOut");
        popup.m_switchShop.SetCase(isSoldOut ? "soldOut" : "open");
        if (isSoldOut) popup.m_lbMessage.Id = "Miss_CashNextWeek";
    }

    void OnClickOK() => UILobby.Instance.EnterShop(LAYER_TYPE.SHOP_CASH);

    public override void onCloseClick()
    {
        base.onCloseClick();
        m_cancelCallback?.Invoke();
    }

    public override void onBackBtnClick() => onCloseClick();
}
