namespace Game;

/// <summary>Asks before a player is named as the first pick, for a ticket or for cash.</summary>
public sealed class PremiumDraftFirstPickBuyPopup : UIConfirmPopup
{
    enum ItemType { cash, item }

    [Node] KivSwitch itemType = null!;
    [Node] KivRewardItem cashItem = null!, apItem = null!;
    [Node] Label lbQuestion = null!;

    public static void create(Player player, KivRewardItemData price, Callback pick)
    {
        var popup = Open<PremiumDraftFirstPickBuyPopup>("PremiumDraftFirstPickBuyPopup", true);
        popup.SetInfo(pick, null, true);
        popup.SetInfo(player.name, price);
    }

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetString(data, "name"), new(JsonUtils.GetString(data, "itemAttrCode"), JsonUtils.GetInt(data, "amount")));

    void SetInfo(string name, KivRewardItemData price)
    {
        bool isCash = price.itemAttrCode.Contains("CASH");
        itemType.SetCase($"{(isCash ? ItemType.cash : ItemType.item)}");
        (isCash ? cashItem : apItem).SetInfo(price);
        lbQuestion.Text = Texts.Of(isCash ? "Draft_PickCash" : "Draft_PickTicket", name, KivUtils.ConvertComma(price.amount));
    }
}
