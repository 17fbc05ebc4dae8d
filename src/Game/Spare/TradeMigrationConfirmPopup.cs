namespace Game;

/// <summary>Asks before a card takes the place of another.</summary>
public sealed class TradeMigrationConfirmPopup : UIConfirmPopup
{
    [Node] Label m_lbPlayer = null!;

    public static void create(string playerName, Callback? ok, Callback? cancel, bool isAutoClose, bool isAccumulate)
    {
        var popup = Open<TradeMigrationConfirmPopup>("tradeMigrationConfirmPopup", isAccumulate);
        popup.SetInfo(ok, cancel, isAutoClose);
        popup.m_lbPlayer.Fill(playerName);
    }

    public void ShowSample(JsonNode data) => m_lbPlayer.Fill(JsonUtils.GetString(data, "name"));
}
