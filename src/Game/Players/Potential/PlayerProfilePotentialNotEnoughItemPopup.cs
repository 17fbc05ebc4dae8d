namespace Game;

/// <summary>Tells that an item is missing, and where it can be had.</summary>
public sealed class PlayerProfilePotentialNotEnoughItemPopup : UIPopup
{
    string itemAttrCode = "";

    public static void create(string name, string itemAttrCode) => Open<PlayerProfilePotentialNotEnoughItemPopup>(name, false).itemAttrCode = itemAttrCode;

    public void onOkBtnClick() =>
        DataParameter.PushParam(ShopTeamLayer.Wanted, itemAttrCode, () => Node.Get<LinkController>()!.SetInfo("SHOP_TEAM", LinkController.CALL_BACK_TYPE.HIDE_POPUP));
}
