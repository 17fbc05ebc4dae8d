namespace Game;

/// <summary>Leads to the shop's team items when the club has none of something left.</summary>
public sealed class NotEnoughItemPopup : UIPopup
{
    [Node] Label m_lbMessage = null!;
    [Node] Node picture = null!;
    string itemAttrCode = "";

    public static void create(string itemAttrCode, string itemName, string imgPath, bool isAccumulate) => Create(itemAttrCode, imgPath, isAccumulate).m_lbMessage.Fill(itemName);

    /// <summary>In other words than that there is none of the item.</summary>
    public static void Tell(string itemAttrCode, string text, string imgPath) => Create(itemAttrCode, imgPath, false).m_lbMessage.Text = text;

    static NotEnoughItemPopup Create(string itemAttrCode, string imgPath, bool isAccumulate)
    {
        var popup = Open<NotEnoughItemPopup>("NotEnoughItemPopup", isAccumulate);
        popup.itemAttrCode = itemAttrCode;
        RewardPicture.Show(popup.picture, imgPath);
        return popup;
    }

    void OnClickOK() => UILobby.Instance.EnterShop(LAYER_TYPE.SHOP_TEAM, itemAttrCode);
}
