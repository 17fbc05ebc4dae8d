namespace Game;

/// <summary>Leads to the shop's team items when the club has none of something left.</summary>
public sealed class NotEnoughItemPopup : UIPopup
{
    [Node] Label m_lbMessage = null!;

    public static void create(string itemName, bool isAccumulate) => Open<NotEnoughItemPopup>("NotEnoughItemPopup", isAccumulate).m_lbMessage.Fill(itemName);

    void OnClickOK() => UILobby.Instance.EnterShop(LAYER_TYPE.SHOP_TEAM);
}
