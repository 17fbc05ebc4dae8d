namespace Walks;

/// <summary>Opens a gift of the post box: its reward is presented, and the status bar counts it.</summary>
public sealed class RewardWalk : Walk
{
    protected override void Go()
    {
        Enter();
        int before = GameContext.getAp() + GameContext.getCash();
        Tap("btnPostBox");
        Until("the post box is open", () => Shown("tabGift") != null);
        Tap("tabGift");
        Tap("btnRecvAll");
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
