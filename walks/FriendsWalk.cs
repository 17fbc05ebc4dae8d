using Server;

namespace Walks;

/// <summary>
/// A guest links an account to have friends: asks, accepts and refuses managers, visits one and plays against him, takes every reward of the
/// champion points, and founds a league that is played to its prize.
/// </summary>
public sealed class FriendsWalk : Walk
{
    protected override void Go()
    {
        Enter();
        LinkAccount();
        FindFriends();
        PlayFriend();
        TakePoints();
        Invite();
        FoundLeague();
        PlayLeague();
    }

    void FindFriends()
    {
        Tap("btnFriend");
        Until("clubs to ask", () => IsShown(LAYER_TYPE.FRIEND_MAIN) && Shown("btnFriendReq") != null);
        Check("without a name nobody can be searched for", !Shown("btnSearch")!.Get<KivButton>()!.IsEnable());
        Tap("inputSearch");
        Type("'; %_ {0} [FF0000]");
        Tap("btnSearch");
        Check("nobody is called like that", Shown("goEmptyNoti") != null);
        Tap("btnRecommend");
        for (int i = 0; i < 3; i++)
        {
            TapFirst("btnFriendReq");
            Until("he has been asked", () => Popup.Instance.GetTopMost()?.Name == "commonOKPopup");
            Back();
        }
        TapTab(3);
        Until("three requests wait", () => Shown("friendSendReqLayer")!.Get<FriendSendReqLayer>()!.Count == 3);
        TapFirst("btnDelSlot");
        Agree();
        Until("one was taken back", () => Shown("friendSendReqLayer")!.Get<FriendSendReqLayer>()!.Count == 2);
        Back();
        Do("some more are asked at once", () => Server.With(Club, club =>
        {
            var sent = club.Part<FriendTies>().Sent;
            for (int manager = 901; sent.Count < 12; manager++) if (!sent.Exists(r => r.Club == manager)) sent.Add(new() { Club = manager, Time = sent[0].Time });
            return 0;
        }));
        Leave(TimeSpan.FromDays(4));
        Crash();
        Arrive();
        Until("the account is known", () => IsShown(LAYER_TYPE.MAIN));
        GoHome("home after four days");
        Do("only those who ask have written", () => Server.With(Club, club => club.Part<Post>().Mails.RemoveAll(m => m.Link != LinkController.LINK_FRIEND_REQUESTS)));
        Tap("btnPostBox");
        TapFirst("listTab");
        TapFirst("btnMoreInfo");
        Until("others have asked", () => IsShown(LAYER_TYPE.FRIEND_MAIN) && Shown("btnAccept") != null);
        int asked = Requests;
        TapFirst("btnAccept");
        Until("he is a friend now", () => Requests == asked - 1);
        Back();
        if (Requests > 0) TapFirst("btnDelSlot");
        Until("the next one was refused", () => Requests == Math.Max(0, asked - 2));
    }

    int Requests => Shown("friendRecieveLayer")!.Get<FriendRecieveLayer>()!.Count;

    void PlayFriend()
    {
        TapTab(1);
        TapFirst("btnVisit");
        Until("a friend's club", () => IsShown(LAYER_TYPE.OTHER_TEAMINFO));
        Back();
        Until("the friends again", () => IsShown(LAYER_TYPE.FRIEND_MAIN) && Shown("btnMatch") != null);
        TapFirst("btnMatch");
        LeaveGame();
        Tap("btnFriend");
        WatchGame();
        TakeRewards("the friends after the game", () => IsShown(LAYER_TYPE.FRIEND_MAIN) && Shown("goExistScore") != null);
        Transport.Instead.Enqueue(WalkTransport.Lost);
        TapFirst("btnMatch");
        Until("the next game's answer was lost", () => Popup.Instance.IsPopupActivating());
        Back();
        WatchGame();
        TakeRewards("the friends after that game, too", () => IsShown(LAYER_TYPE.FRIEND_MAIN) && Shown("goExistScore") != null);
        int friends = Server.With(Club, club => club.Part<FriendTies>().Friends.Count);
        TapFirst("btnDelSlot");
        Agree();
        Until("one friend less", () => Server.With(Club, club => club.Part<FriendTies>().Friends.Count) == friends - 1);
        Back();
    }

    void TakePoints()
    {
        foreach (int points in new[] { 80, 160, 240, 320 })
        {
            Do($"friendlies have brought {points} points", () => Server.With(Club, club => club.Part<FriendTies>().Points = points));
            TapTab(0);
            TapTab(1);
            Until("a reward is ready", () => Shown("btnReceiveReward") != null);
            Tap("btnReceiveReward");
            TakeRewards("it has been taken", () => Shown("btnReceiveReward") == null);
        }
        Tap("btnInfoChampReward");
        Until("all steps are told", () => Popup.Instance.Contains("champMatchRewardPopup_ver2"));
        Back();
    }

    void Invite()
    {
        Do("somebody came by the link", () => Server.With(Club, club => club.Part<FriendTies>().Invited = 1));
        Tap("btnHome");
        GoHome("home in between");
        Tap("btnFriend");
        Until("the tab that was left", () => IsShown(LAYER_TYPE.FRIEND_MAIN) && Shown("btnMatch") != null);
        GoHome("home by the back key");
        Tap("btnFriend");
        Until("what waits for invitations comes first", () => Shown("btnGetReward") != null);
        Tap("btnGetReward");
        TakeRewards("the invitation was rewarded", () => Shown("btnGetReward") == null);
        Tap("btnInvite");
        Until("the link can be shared", () => Popup.Instance.Contains("SharePopup"));
        Back();
    }

    void FoundLeague()
    {
        Do("save some points", () => Server.With(Club, club => club.Pay(new Good(Good.Ap, 30000))));
        Tap("btnFriendLeague");
        Until("leagues to join", () => IsShown(LAYER_TYPE.FRIEND_LEAGUE_LIST));
        string members = Members;
        Leave(TimeSpan.FromHours(3));
        Until("the list tells who has joined meanwhile", () => Members != members);
        TapFirst("btnVisit");
        Until("a look into one of them", () => IsShown(LAYER_TYPE.FRIEND_LEAGUE_WAIT));
        TapFirst("goFriendLeagueReadySlot");
        Until("the founder's club", () => IsShown(LAYER_TYPE.OTHER_TEAMINFO_FRIENDLEAGUE));
        Back();
        Until("the same league again", () => IsShown(LAYER_TYPE.FRIEND_LEAGUE_WAIT));
        Back();
        Until("the list again", () => IsShown(LAYER_TYPE.FRIEND_LEAGUE_LIST));
        Tap("btnOpenLeague");
        Until("the kinds of leagues", () => IsShown(LAYER_TYPE.FRIEND_LEAGUE_CREATE));
        Do("for stakes", () => Touch(Shown("radioBtn")!.Get<KivRadio>()!.toggleButtons[1].Node));
        Tap("inputLeagueName");
        Type("Night Ten");
        Tap("inputPassward");
        Type("k%'1");
        LookForPoints();
        Check("what was entered is still there", Shown("lbLeagueName")?.Get<Label>()?.Text == "Night Ten" && Shown("lbPassward")?.Get<Label>()?.Text == "k%'1");
        Tap("btnOption");
        Until("conditions can be set", () => Popup.Instance.Contains("Popup_friendLeagueCreateOption"));
        Tap("btnOk");
        Tap("btnOpenLeague");
        Tap("btnYes");
        Until("the league waits for others", () => IsShown(LAYER_TYPE.FRIEND_LEAGUE_WAIT) && Shown("btnExit") != null);
        Back();
        Until("the friends meanwhile", () => IsShown(LAYER_TYPE.FRIEND_MAIN));
        Tap("btnFriendLeague");
        Until("the own league again", () => IsShown(LAYER_TYPE.FRIEND_LEAGUE_WAIT));
        Check("its password can still be passed on", Shown("lbPassward")?.Get<Label>()?.Text == "k%'1");
    }

    string Members => string.Join(' ', Shown("goSlotList")!.All<FriendLeagueListSlot>().Select(s => s.Node.Find("lbTeamCnt")!.Get<Label>()!.Text));

    void PlayLeague()
    {
        Leave(TimeSpan.FromHours(12));
        Until("ten clubs are there", () => IsShown(LAYER_TYPE.FRIEND_LEAGUE_MAIN));
        Tap("btnSchedule");
        Until("all games are listed", () => IsShown(LAYER_TYPE.FRIEND_LEAGUE_SCHEDULE));
        Back();
        Until("the league again", () => IsShown(LAYER_TYPE.FRIEND_LEAGUE_MAIN));
        Tap("btnRoster");
        Until("the own team", () => IsShown(LAYER_TYPE.ROSTER_OTHER_TEAM_FRIENDLEAGUE));
        Back();
        Until("the league after that", () => IsShown(LAYER_TYPE.FRIEND_LEAGUE_MAIN));
        Do("look at the last one", () => Touch(Shown("listFriendLeagueMainSlot")!));
        Until("another member", () => IsShown(LAYER_TYPE.OTHER_TEAMINFO_FRIENDLEAGUE));
        Back();
        Until("the league once more", () => IsShown(LAYER_TYPE.FRIEND_LEAGUE_MAIN));
        Tap("btnPlay");
        Until("key players are offered", () => IsShown(LAYER_TYPE.KEY_PLAYER));
        Tap("listKeyPlayerSlot");
        LeaveGame();
        Tap("btnFriend");
        Until("the friends after the restart", () => IsShown(LAYER_TYPE.FRIEND_MAIN));
        Tap("btnFriendLeague");
        WatchGame();
        TakeRewards("the league after the game", () => IsShown(LAYER_TYPE.FRIEND_LEAGUE_MAIN));
        Check("the game counts", Shown("lbPlayCnt")!.Get<Label>()!.Text == "1");
        Leave(TimeSpan.FromDays(3));
        Until("the league is over", () => Shown("goBtnOk") != null);
        int before = GameContext.getAp();
        Tap("goBtnOk");
        Until("the best are honoured", () => IsShown(LAYER_TYPE.FRIEND_LEAGUE_RESULT));
        Tap("btnOk");
        Until("the own prize", () => Popup.Instance.Contains("friendLeagueFinishPopup"));
        Back();
        Until("other leagues are open", () => IsShown(LAYER_TYPE.FRIEND_LEAGUE_LIST));
        Check("nothing was lost", GameContext.getAp() >= before);
        Back();
        Until("the friends at the end", () => IsShown(LAYER_TYPE.FRIEND_MAIN));
        GoHome("home again");
    }

    // ---- steps that come again

    void LeaveGame()
    {
        Until("the game", () => IsShown(LAYER_TYPE.LIVE_TOTAL));
        Crash();
        Begin();
        Until("the account is still known", () => IsShown(LAYER_TYPE.MAIN));
        GoHome("home again in between");
    }

    void TapTab(int key) => Tap($"tab {key}", () => Button("radioTab", $"{key}"));
}
