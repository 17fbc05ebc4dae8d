namespace Game;

/// <summary>Leads to the shop's team items when the club has none of something left.</summary>
public sealed class NotEnoughItemPopup : UIPopup
{
    [Node] Label m_lbMessage = null!;
    [Node] Node picture = null!;

    public static void create(string itemName, string imgPath, bool isAccumulate)
    {
        var popup = Open<NotEnoughItemPopup>("NotEnoughItemPopup", isAccumulate);
        popup.m_lbMessage.Fill(itemName);
        RewardPicture.Show(popup.picture, imgPath);
    }

    void OnClickOK() => UILobby.Instance.EnterShop(LAYER_TYPE.SHOP_TEAM);
}
