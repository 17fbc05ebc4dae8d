namespace Game;

/// <summary>Leads to the shop when points run out.</summary>
public sealed class NotEnoughApPopup : UIPopup
{
    public delegate void CancelCallback();

    [Node] KivSwitch _switchIsCashDetailVisible = null!;
    [Node] Label m_lbMessage = null!;
    CancelCallback? m_cancelCallback;
    bool isSoldOut;

    // Where given and bought cash count apart, no points are sold.
    static bool IsSold => !GameContext.Instance.IsCashDetailVisible();

    public static void create(CancelCallback? cancelCallback, bool isAccumulate, JsonNode? errorParams = null)
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_LOSS);
        var popup = Open<NotEnoughApPopup>("notEnoughApPopup", isAccumulate);
        popup.m_cancelCallback = cancelCallback;
        popup.isSoldOut = JsonUtils.GetBool(errorParams, "soldOut");
        popup._switchIsCashDetailVisible.SetCase(IsSold && !popup.isSoldOut ? "FALSE" : "TRUE");
        if (!IsSold) popup.m_lbMessage.Id = "Miss_PointsEarn"; else if (popup.isSoldOut) popup.m_lbMessage.Id = "Miss_PointsTomorrow";
    }

    void OnClickOK()
    {
        if (!IsSold) Hide(); else if (isSoldOut) onCloseClick(); else UILobby.Instance.EnterShop(LAYER_TYPE.SHOP_TEAM, "AP");
    }

    public override void onCloseClick()
    {
        base.onCloseClick();
        m_cancelCallback?.Invoke();
    }

    public override void onBackBtnClick() => onCloseClick();
}
