namespace Game;

/// <summary>Refills energy or tickets.</summary>
public sealed class EnergyPopup : UIPopup
{
    public enum POPUP_TYPE { ENERGY, TICKET }

    public static void create(POPUP_TYPE popupType, bool bForceRechargeTab, Team team, List<Item> rechargeItems, List<Item> extendItems,
        Dictionary<string, int> ownItems, StatusBar.OnMsgCallback? onMsg, bool isAccumulate) => Open<EnergyPopup>("EnergyPopup", isAccumulate);
}
