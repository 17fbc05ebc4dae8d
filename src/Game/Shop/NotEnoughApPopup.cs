namespace Game;

/// <summary>Leads to the shop when points run out.</summary>
public sealed class NotEnoughApPopup : UIPopup
{
    public delegate void CancelCallback();

    [Node] KivSwitch _switchIsCashDetailVisible = null!;
    [Node] Label m_lbMessage = null!;
    CancelCallback? m_cancelCallback;

    // Where given and bought cash count apart, no points are sold.
    static bool IsSold => !GameContext.Instance.IsCashDetailVisible();

    public static void create(CancelCallback? cancelCallback, bool isAccumulate)
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_LOSS);
        var popup = Open<NotEnoughApPopup>("notEnoughApPopup", isAccumulate);
        popup.m_cancelCallback = cancelCallback;
        popup._switchIsCashDetailVisible.SetCase(IsSold ? "FALSE" : "TRUE");
        if (!IsSold) popup.m_lbMessage.Id = "Miss_PointsEarn";
    }

    void OnClickOK()
    {
        if (IsSold) UILobby.Instance.EnterShop(LAYER_TYPE.SHOP_TEAM, "AP"); else Hide();
    }

    public override void onCloseClick()
    {
        base.onCloseClick();
        m_cancelCallback?.Invoke();
    }

    public override void onBackBtnClick() => onCloseClick();
}
