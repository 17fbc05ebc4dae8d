namespace Game;

/// <summary>Says where a recommended package is found again before it is closed.</summary>
public sealed class NPUConfirmPopup : UIPopup
{
    public delegate void Callback();

    [Node] KivLabelChangerParser m_lbText = null!;
    Callback? m_confirm;

    public static void create(FloatingManager.FLOATING_TYPE type, Callback? confirmCallback, bool isAccumulate)
    {
        var popup = Open<NPUConfirmPopup>("NPUConfirmPopup", isAccumulate);
        popup.m_confirm = confirmCallback;
        popup.m_lbText.SetLabel(type == FloatingManager.FLOATING_TYPE.NPU ? 0 : 1);
    }

    void OnClickConfirm()
    {
        Hide();
        m_confirm?.Invoke();
    }

    // The offer behind it would only ask again.
    public override void onBackBtnClick() => OnClickConfirm();
}
