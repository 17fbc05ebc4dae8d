namespace Walks;

/// <summary>Opens everything that the main screen leads to, and comes back.</summary>
public sealed class MainScreenWalk : Walk
{
    protected override void Go()
    {
        Enter();
        Check("nobody is announced before the season, while the clubs can be drawn anew", GameContext.Instance.getMainInfo() is { notices.Count: 1, leagueInfo.opponentName: "" });
        BeginSeason();
        GoHome("the season has begun");
        Check("the notices tell of the next game", GameContext.Instance.getMainInfo().notices.Count == 2);
        Do("an idle frame allocates nothing", MeasureIdle);
        Tap("btnSideOpenClose");
        Until("the menu is out", () => Shown("btnSideSetting") != null);
        Tap("btnSideOpenClose");
        Until("the menu is in", () => Shown("btnSideSetting") == null);
        foreach (var button in new[] { "btnPostBox", "btnFeed", "btnLeague", "btnLadder", "btnDailyPick", "btnTeamInfo", "btnScout", "btnShop", "btnClan", "btnFriend", "btnMission", "btnRecordExchange", "btnTotalRanking" })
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

    // A second in which no notice changes is idle.
    void MeasureIdle()
    {
        long least = long.MaxValue;
        for (int second = 0; second < 4; second++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < 60; i++) Stage.Step(1 / 60f);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        if (least > 0) throw new WalkFailedException("an idle second", $"allocates {least} bytes");
    }
}
