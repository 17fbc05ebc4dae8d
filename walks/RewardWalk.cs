namespace Walks;

/// <summary>Follows a link with a coupon while the game runs, and opens the gifts of the post box: their reward is presented, and the status bar counts it.</summary>
public sealed class RewardWalk : Walk
{
    protected override void Go()
    {
        Enter();
        int before = GameContext.getAp() + GameContext.getCash();
        Tap("btnShop");
        Until("the shop is open", () => IsShown(LAYER_TYPE.SHOP_MAIN));
        Do("a link in a mail is followed", () => DeepLinkManager.Instance.Follow("floodlight-league://open?coupon=playball"));
        Until("the gift has come", () => Popup.Instance.GetCntPopupList() == 1);
        Back();
        Back();
        Tap("btnPostBox");
        Until("the post box is open", () => Shown("tabGift") != null);
        Tap("tabGift");
        TapTwice("btnRecvAll");
        Until("the reward is shown", () => Shown("goConfirmBtn") != null);
        Tap("goConfirmBtn");
        Until("everything has been presented", () =>
        {
            if (Popup.Instance.GetTopMost()?.Name == "postBoxPopup") return true;
            if (Shown("btnAccept") is var seen && seen != null) seen.Send("OnClick");
            return false;
        });
        Back();
        Check("the club is richer", GameContext.getAp() + GameContext.getCash() > before);
        Tap("goEnergy");
        Until("the refills are offered", () => Popup.Instance.Contains("EnergyPopup"));
        Back();
        Check("nothing is open", Popup.Instance.GetCntPopupList() == 0);
    }
}
