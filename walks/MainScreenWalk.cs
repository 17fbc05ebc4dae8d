namespace Walks;

/// <summary>Opens everything that the main screen leads to, and comes back.</summary>
public sealed class MainScreenWalk : Walk
{
    protected override void Go()
    {
        Enter();
        Tap("btnSideOpenClose");
        Until("the menu is out", () => Shown("btnSideSetting") != null);
        Tap("btnSideOpenClose");
        Until("the menu is in", () => Shown("btnSideSetting") == null);
        foreach (var button in new[] { "btnPostBox", "btnFeed", "btnLeague", "btnLockedLadder", "btnDailyPick", "btnTeamInfo", "btnScout", "btnShop", "btnClan", "btnFriend", "btnMission", "btnRecordExchange", "btnTotalRanking" })
        {
            Tap(button);
            Pass(.5f);
            GoHome("back at the main screen");
        }
        var round = GameContext.Instance.getMainInfo().leagueInfo!.maxRoundNo;
        Check("the league has its rounds", round > 0);
        Leave(TimeSpan.FromDays(1));
        Do("come back", MainLayer.goToMain);
        Until("the new day greets the player", () => Popup.Instance.IsPopupActivating());
        GoHome("the rewards of the day are taken");
    }
}
