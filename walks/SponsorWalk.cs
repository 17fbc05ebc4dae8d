namespace Walks;

/// <summary>Watches a sponsor for a free reward, leaves another one too early, and looks at the honours.</summary>
public sealed class SponsorWalk : Walk
{
    protected override void Go()
    {
        Enter();
        Do("advertisements are allowed", () =>
        {
            GameContext.Instance.AdvertiseVisible = true;
            AdManager.Initialize();
            StatusBar.Instance.GoToMain();
        });
        Until("the button is there", () => Shown("goButtonFreeReward") != null);
        int points = GameContext.getAp();
        Tap("goButtonFreeReward");
        Until("the rewards are offered", () => Shown("btnReward") != null);
        Tap("btnReward");
        Pass(2);
        Back();
        Check("there is nothing for half of it", GameContext.getAp() == points);
        Tap("btnReward");
        Pass(9);
        TapTwice("btnAccept");
        Until("the reward is there", () => Shown("goConfirmBtn") != null);
        Tap("goConfirmBtn");
        Until("the next one has to wait", () => GameContext.getAp() > points && Shown("goTimer") != null && Shown("btnReward") == null);
        Back();
        Tap("btnPGS");
        Check("the honours are shown", Popup.Instance.Contains("AchievementPopup"));
        Back();
    }
}
