namespace Game;

/// <summary>Asks before a player is named as the first pick, for a ticket or for cash.</summary>
public sealed class PremiumDraftFirstPickBuyPopup : UIConfirmPopup
{
    enum ItemType { cash, item }

    [Node] KivSwitch itemType = null!;
    [Node] KivRewardItem cashItem = null!, apItem = null!;
    [Node] Label lbQuestion = null!;

    /// <param name="recruiting">What the three cost afterwards.</param>
    public static void create(Player player, KivRewardItemData price, int recruiting, Callback pick)
    {
        var popup = Open<PremiumDraftFirstPickBuyPopup>("PremiumDraftFirstPickBuyPopup", true);
        popup.SetInfo(pick, null, true);
        popup.SetInfo(player.name, price, recruiting, GameContext.Instance.GetTeam()?.cash ?? 0);
    }

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetString(data, "name"), new(JsonUtils.GetString(data, "itemAttrCode"), JsonUtils.GetInt(data, "amount")), JsonUtils.GetInt(data, "recruiting"), JsonUtils.GetInt(data, "cash"));

    void SetInfo(string name, KivRewardItemData price, int recruiting, int cash)
    {
        bool isCash = price.itemAttrCode.Contains("CASH");
        itemType.SetCase($"{(isCash ? ItemType.cash : ItemType.item)}");
        (isCash ? cashItem : apItem).SetInfo(price);
        lbQuestion.Text = Texts.Of(isCash ? "Draft_PickCash" : "Draft_PickTicket", name, KivUtils.ConvertComma(price.amount));
        int left = isCash ? cash - price.amount : cash;
        lbQuestion.Text += "\n" + Texts.Of(left >= 0 && left < recruiting ? "Draft_ThenShort" : "Draft_ThenPay", KivUtils.ConvertComma(recruiting), KivUtils.ConvertComma(left));
    }
}
