namespace Walks;

/// <summary>A season on the ladder: join, play, break off in the middle of a game and go on, be attacked, and take the reward.</summary>
public sealed class LadderWalk : Walk
{
    protected override void Go()
    {
        Enter();
        Tap("btnLadder");
        Until("the groups", () => IsShown(LAYER_TYPE.LADDER_JOIN));
        Tap("btnInfoRewardPoint");
        Until("what points will bring", () => Shown("goRoad") != null);
        Back();
        Until("the groups again", () => IsShown(LAYER_TYPE.LADDER_JOIN));
        Check("with the bar above them", StatusBar.Instance.Node.LocalPosition.Y == 0);
        Tap("btnJoin");
        Tap("btnYes");
        Until("the season", () => IsShown(LAYER_TYPE.LADDER_MAIN));
        int tickets = Tickets;

        Search();
        Crash();
        Enter();
        Tap("btnLadder");
        Until("the season is still there", () => IsShown(LAYER_TYPE.LADDER_MAIN));
        Search("btnGoOn");
        Check("the game has cost one ticket", Tickets == tickets - 1);
        Play();
        Play(isFound: false);
        PlayLeft();

        Leave(TimeSpan.FromDays(1));
        GoHome("a day later");
        Tap("btnLadder");
        Settled();
        Tap("tabDefence");
        Check("somebody has attacked", Season.defGames.Count > 0);
        Check("the points add up", Season.team.point == GameConstant.ladderStartPoint + Season.atkGames.Concat(Season.defGames).Sum(g => g.point));
        TapFirst("goDefenseSlot");
        Until("the club that did", () => IsShown(LAYER_TYPE.OTHER_TEAMINFO_LADDER));
        Back();
        Until("the attacks as they were left", () => IsShown(LAYER_TYPE.LADDER_MAIN) && Shown("goDefenseSlot") != null);
        Tap("btnRanking");
        Until("the ranking", () => IsShown(LAYER_TYPE.LADDER_LEADERBOARD));
        Tap("btnJump");
        Until("the climbers", () => Shown("lbDelta") != null);
        Tap("a club", () => Stage.Root.All<LadderLeaderboardJumpSlot>(false)[1].Node);
        Until("its page", () => IsShown(LAYER_TYPE.OTHER_TEAMINFO_LADDER));
        Tap("btnRoster");
        Until("its line-up", () => IsShown(LAYER_TYPE.ROSTER_OTHER_TEAM));
        Tap("goCash");
        Until("the shop", () => IsShown(LAYER_TYPE.SHOP_CASH));
        Back();
        Until("the line-up again", () => IsShown(LAYER_TYPE.ROSTER_OTHER_TEAM));
        Back();
        Until("the page again", () => IsShown(LAYER_TYPE.OTHER_TEAMINFO_LADDER));
        Back();
        Until("the climbers again", () => IsShown(LAYER_TYPE.LADDER_LEADERBOARD) && Shown("lbDelta") != null);
        Tap("btnHistory");
        Do("the champions", () => Pass(.3f));
        Do("a mission leads to the ladder", () => BannerMissionManager.Instance.GoLinkLayer(NuMissionManager.Instance.Missions.First(m => m.link == LinkController.LINK_LADDER)));
        Settled();
        Tap("btnRanking");
        Until("this season's ranking, not what was left", () => IsShown(LAYER_TYPE.LADDER_LEADERBOARD) && Shown("lbHeader") != null);
        Back();
        Settled();

        Leave(TimeSpan.FromDays(7));
        GoHome("the season is over");
        Tap("btnLadder");
        Until("the reward waits", () => Shown("btnGetReward") != null);
        int points = GameContext.getAp();
        Tap("btnGetReward");
        Until("the reward is shown", () => Shown("goConfirmBtn") != null);
        Tap("goConfirmBtn");
        Until("the next season", () => IsShown(LAYER_TYPE.LADDER_JOIN));
        Check("the place was paid", GameContext.getAp() > points);
        Back();
        Check("the main screen", IsShown(LAYER_TYPE.MAIN));
    }

    int Tickets => Server.With(Club, club => club.Purse.Ticket.Count);
    static LadderMainInfo Season => LadderMainInfo.Current;

    // On the way in it may tell of a new tier, achievements or a reward.
    void Settled() => Until("the ladder", () =>
    {
        if (Shown("btnAccept") is var accept && accept != null) accept.Send("OnClick");
        else if (Shown("goRoad") != null)
        {
            Stage.Keyboard.Press(Key.Escape);
            Pass(1);
        }
        return IsShown(LAYER_TYPE.LADDER_MAIN) && !Popup.Instance.IsPopupActivating();
    });

    void Search(string start = "btnStart")
    {
        Tap(start);
        var again = Middle(Shown(start)!);
        Stage.Touch.Down(again.X, again.Y);
        Check("it can't be pressed again", Stage.Touch.Pressed!.GetAbove<LadderMatchPopup>() != null);
        Stage.Touch.Cancel();
        Until("an opponent is found", () => Shown("ladderMatched") != null);
        Until("the starting pitchers", () => IsShown(LAYER_TYPE.LADDER_STARTING_PITCHER));
    }

    void PlayLeft()
    {
        Server.With(Club, club => club.Lineup.Find(club.Lineup.Relievers[0])!.Injury = 3);
        Stage.One<KivNetAPI.State>().isClubOld = true;                  // an answer was lost before
        Tap("btnStart");
        Until("the question whether to play with an injured player", () => Shown("btnYes") != null);
        Pass(1);
        Tap("btnYes");
        Until("the key players", () => IsShown(LAYER_TYPE.KEY_PLAYER));
        Tap("listKeyPlayerSlot");
        Until("the game", () => IsShown(LAYER_TYPE.LIVE_TOTAL));
        Crash();
        Enter();
        Tap("btnLadder");
        Until("the game again", () => IsShown(LAYER_TYPE.LIVE_TOTAL));
        WatchGame();
        Settled();
    }

    void Play(bool isFound = true)
    {
        int before = Season.atkGames.Count;
        if (!isFound) Search();
        Until("the key players", () => IsShown(LAYER_TYPE.KEY_PLAYER));
        Tap("listKeyPlayerSlot");
        WatchGame();
        Settled();
        Check("the game is in the list", Season.atkGames.Count == before + 1);
    }
}
