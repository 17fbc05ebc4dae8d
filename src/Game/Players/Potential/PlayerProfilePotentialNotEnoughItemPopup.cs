namespace Game;

/// <summary>Tells that an item is missing, and where it can be had.</summary>
public sealed class PlayerProfilePotentialNotEnoughItemPopup : UIPopup
{
    public static void create(string name) => Open<PlayerProfilePotentialNotEnoughItemPopup>(name, false);

    public void onOkBtnClick() => Node.Get<LinkController>()!.SetInfo("SHOP_TEAM", LinkController.CALL_BACK_TYPE.HIDE_POPUP);
}
