namespace Game;

/// <summary>Shows a message with its link, for the player to copy and send himself.</summary>
public sealed class SharePopup : ModulePopup
{
    [Node] Label m_lbMessage = null!, m_lbLink = null!;

    public static void Create(string message, string link, Action<bool> closed) => Open<SharePopup>("SharePopup", closed).Show(message, link);

    public void ShowSample(JsonNode data) => Show(JsonUtils.GetString(data, "message"), JsonUtils.GetString(data, "link"));

    void Show(string message, string link) => (m_lbMessage.Text, m_lbLink.Text) = (message, link);

    void OnClickCopy()
    {
        Stage.Current.Device.Clipboard = $"{m_lbMessage.Text}\n{m_lbLink.Text}";
        ToastPopupManager.Instance.create(Texts.Of("Share_Copied"));
        OnClickAccept();
    }
}
