namespace Game;

/// <summary>Tells where the line-up was stored.</summary>
public sealed class SaveRosterStorageResultPopup : UIAlertPopup
{
    [Node] Label m_lbNumMsg = null!;

    public static void create(int no, bool bAutoClose, bool isAccumulate) => Open<SaveRosterStorageResultPopup>("saveRosterStorageResultPopup", isAccumulate).SetInfo(no);

    public void SetInfo(JsonNode data) => SetInfo(JsonUtils.GetInt(data, "no"));
    public void SetInfo(int no) => m_lbNumMsg.Fill(no);
}
