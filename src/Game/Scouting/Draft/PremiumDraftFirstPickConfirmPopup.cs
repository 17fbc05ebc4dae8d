namespace Game;

/// <summary>The first pick of a deal up close.</summary>
public sealed class PremiumDraftFirstPickConfirmPopup : BigPlayerCardPopup
{
    public static void create(Player player)
    {
        var popup = Open<PremiumDraftFirstPickConfirmPopup>("PremiumDraftFirstPickConfirmPopup", false);
        popup.SetInfo(null, "DEFAULT");
        popup.SetInfo(player);
    }

    public void ShowSample(JsonNode data) => SetInfo(new Player(JsonUtils.GetNode(data, "player")));

    void SetInfo(Player player) => SetInfo(new PlayerCardInfo(player, CardMode.All, 0, true, false));
}
