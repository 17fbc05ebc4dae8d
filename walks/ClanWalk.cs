using Server;

namespace Walks;

/// <summary>
/// Founds a clan, lets it fill, hands it over and leaves; joins another, plays a week of battles at its side and a club match to their
/// rewards.
/// </summary>
public sealed class ClanWalk : Walk
{
    protected override void Go()
    {
        Enter();
        Do("save some points", () => Server.With(Club, club => club.Pay(new Good(Good.Ap, 40000), new Good(Good.Cash, 200), new Good("CVC_EQUIP_2", 2))));
        FoundClan();
        LeadClan();
        JoinClan();
        PlayWeek();
        PlayClubMatch();
    }

    void FoundClan()
    {
        Tap("btnClan");
        Until("both ways are open", () => IsShown(LAYER_TYPE.CLAN_INITIAL_LAYER));
        Tap("btnCreate");
        Until("the ballparks stand on their wheel", () => IsShown(LAYER_TYPE.CLAN_CREATE_LAYER));
        Tap("inputClanName");
        Type("Owls");
        LookForPoints();
        Tap("btnCreateClan");
        Tap("btnYes");
        Until("the clubhouse stands, and the present of the first clan is there", () => IsShown(LAYER_TYPE.CLAN_INFO_MAIN) && Popup.Instance.Contains("commonRecvRewardPopup"));
        TakeRewards("it has been taken", () => IsShown(LAYER_TYPE.CLAN_INFO_MAIN));
        Back();
        Until("the clan's lobby is open", () => IsShown(LAYER_TYPE.CLAN_MAIN_LAYER));
    }

    void LeadClan()
    {
        Leave(TimeSpan.FromDays(2));
        Tap("btnInfo");
        Until("others have come", () => IsShown(LAYER_TYPE.CLAN_INFO_MAIN) && Stage.Root.All<ClanInfoMemberSlot>().Count(s => s.Node.ActiveInTree) > 4);
        Tap("btnChat");
        Until("they talk", () => Stage.Root.All<ClanChatSlot>().Count(s => s.Node.ActiveInTree) > 4);
        Pass(.5f);
        Check("nothing can be sent before it is typed", !Shown("btnSend")!.Get<KivButton>()!.IsEnable());
        Tap("inputTextField");
        Type("Hello everybody!");
        Tap("btnSend");
        Until("the words are there", () => Stage.Root.All<ClanChatSlot>().Any(s => s.Node.ActiveInTree && s.Node.All<Label>().Any(l => l.Text == "Hello everybody!")));
        Back();
        Pass(.5f);
        Tap("goBtnManagement");
        Until("the settings are open", () => IsShown(LAYER_TYPE.CLAN_MANAGEMENT_INFO));
        Tap("btnChangeGreeting");
        Do("some letters less", () => { for (int i = 0; i < 4; i++) Stage.Keyboard.Press(Key.Backspace); });
        TapTwice("btnChangeGreeting");
        Until("the clan greets with what was typed", () => Popup.Instance.GetCntPopupList() == 0 && Stage.Root.GetBelow<ClanManagementInfo>()!.Node.Find("lgGreeting")!.Get<Label>()!.Text == Texts.Of("CL_Common_ClanLayer_022")[..^4]);
        Tap("tabMember");
        Until("the members are listed", () => IsShown(LAYER_TYPE.CLAN_MANAGEMENT_MEMBER));
        TapFirst("btnTransfer");
        Tap("btnYes");
        Until("the clan has another master", () => IsShown(LAYER_TYPE.CLAN_INFO_MAIN) && Shown("goBtnManagement") == null);
        Back();
        Until("the way back no longer leads to its management", () => IsShown(LAYER_TYPE.CLAN_MAIN_LAYER));
        Tap("btnInfo");
        Until("the members once more", () => IsShown(LAYER_TYPE.CLAN_INFO_MAIN));
        Tap("btnDetailInfo");
        Until("its history is open", () => IsShown(LAYER_TYPE.CALN_INFO_DETAIL));
        Tap("btnLeave");
        Tap("btnYes");
        Until("the club is free", () => IsShown(LAYER_TYPE.CLAN_INITIAL_LAYER));
        Tap("btnJoin");
        Until("it has to wait a day", () => Popup.Instance.Contains("reJoinImpossiblePopup"));
        Back();
    }

    void JoinClan()
    {
        Back();
        // To Monday morning, when a week of battles begins.
        Do("wait for Monday", () => { });
        Leave(TimeSpan.FromMilliseconds(ServerClock.WeekEnd(Server.Clock.Now) - Server.Clock.Now + 3_600_000));
        GoHome("the main screen is back");
        Tap("btnClan");
        Until("the club may join again", () => IsShown(LAYER_TYPE.CLAN_INITIAL_LAYER));
        Tap("btnJoin");
        Until("clans are recommended", () => IsShown(LAYER_TYPE.CLAN_JOIN_LAYER));
        TapFirst("btnApply");
        TapFirst("texStadium");
        Until("the page of a clan is open", () => IsShown(LAYER_TYPE.CLAN_INFO_OTHER));
        Back();
        Until("the list remembers the application", () => IsShown(LAYER_TYPE.CLAN_JOIN_LAYER) && Stage.Root.All<KivSwitch>(false).Any(s => s.Case == "applying"));
        Tap("btnImmediateClans");
        Pass(.3f);
        TapFirst("btnApplyImmediate", 1);                  // the first one is the clan that it founded
        Until("the club belongs to a clan", () => IsShown(LAYER_TYPE.CLAN_INFO_MAIN));
        GoHome("it leads home");
        Tap("btnClan");
        Until("its clubhouse is open", () => IsShown(LAYER_TYPE.CLAN_MAIN_LAYER));
        CloseOffers();
    }

    void PlayWeek()
    {
        Tap("btnCvC");
        Until("the battle is on, and a line-up is missing", () => IsShown(LAYER_TYPE.CLAN_MATCH_LAYER) && Popup.Instance.IsPopupActivating());
        Back();
        Tap("btnSubmit");
        Tap("btnYes");
        Until("it has been handed in", () => Popup.Instance.GetTopMost()?.Name == "commonOKPopup");
        Back();
        Attack("the first attack", isByShop: true);
        Attack("the second attack");
        Tap("tabMyTeam");
        TapFirst("goClanMatchMemberMyClanSlot");
        Until("how the own clubs hold out", () => IsShown(LAYER_TYPE.CLAN_MATCH_DEFENSE_LAYER));
        Back();
        Until("the battle again", () => IsShown(LAYER_TYPE.CLAN_MATCH_LAYER));
        Tap("btnInfo");
        Until("every game is listed", () => Popup.Instance.Contains("clanMatchInfoPopup"));
        Tap("tabAttackInfo");
        Back();
        Tap("btnRanking");
        Until("all clans are ranked", () => IsShown(LAYER_TYPE.CLAN_MATCH_LEADERBOARD));
        Tap("btnSearch");
        Tap("a ballpark", () => Stage.Root.All<PopupClanLeaderboardFilterSlot>(false)[5].Node);
        Tap("btnChooseStadium");
        Until("its clans are ranked", () => IsShown(LAYER_TYPE.CLAN_STADIUM_LEADERBOARD));
        var park = Shown("lbStadiumName")!.Get<Label>()!.Text;
        foreach (var visit in new[] { "a clan", "another one" })
        {
            Tap(visit, () => Stage.Root.All<ClanStadiumLeaderboardSlot>(false)[visit == "a clan" ? 0 : 1].Node);
            Until("its page", () => IsShown(LAYER_TYPE.CLAN_INFO_OTHER));
            Back();
            Until("the same ballpark", () => IsShown(LAYER_TYPE.CLAN_STADIUM_LEADERBOARD) && Shown("lbStadiumName")!.Get<Label>()!.Text == park);
        }
        Back();
        Until("all clans again", () => IsShown(LAYER_TYPE.CLAN_MATCH_LEADERBOARD));
        Back();
        Until("the battle once more, with the own clubs", () => IsShown(LAYER_TYPE.CLAN_MATCH_LAYER) && Shown("radioClan")!.Get<KivRadio>()!.PressedButtonKey == "myTeam");
        Leave(TimeSpan.FromDays(6));
        Until("the week is over", () => IsShown(LAYER_TYPE.CLAN_MATCH_CLOSED_LAYER));
        Tap("btnGetReward");
        TakeRewards("its reward has been taken", () => Shown("btnGetReward") == null && IsShown(LAYER_TYPE.CLAN_MATCH_CLOSED_LAYER));
        Back();
        Until("the clubhouse again", () => IsShown(LAYER_TYPE.CLAN_MAIN_LAYER));
    }

    void Attack(string what, bool isByShop = false)
    {
        TapFirst("goClanMatchMemberOtherClanSlot");
        Until(what, () => IsShown(LAYER_TYPE.CLAN_MATCH_ATTACK_LAYER));
        Pass(1.5f);
        if (isByShop)
        {
            Tap("another pitcher", () => Stage.Root.All<ClanMatchAttackMySlot>(false).ElementAt(1).Node);
            int Chosen() => Stage.Root.All<ClanMatchAttackMyClan>(false).Single().SelectedSp;
            int sp = Chosen();
            Do("a look at the league", () => BannerMissionManager.Instance.GoLinkLayer(NuMissionManager.Instance.Missions.First(m => m.link == LinkController.LINK_LEAGUE)));
            Until("the league in between", () => !IsShown(LAYER_TYPE.CLAN_MATCH_ATTACK_LAYER));
            Back();
            Until("the attack once more", () => IsShown(LAYER_TYPE.CLAN_MATCH_ATTACK_LAYER) && Chosen() == sp);
            Pass(1.5f);
            TapFirst("texStadiumImage");
            Until("the other club's line-up", () => IsShown(LAYER_TYPE.CLAN_CVC_ROSTER_LAYER));
            Back();
            Until("his pitcher is still chosen", () => IsShown(LAYER_TYPE.CLAN_MATCH_ATTACK_LAYER) && Chosen() == sp);
            Pass(1.5f);
            Tap("btnMatchStart");
            Tap("btnClanShop");
            Until("the clan's shop", () => Stage.Root.All<ClanMatchAttackLayer>(false).FirstOrDefault() == null && !Popup.Instance.IsPopupActivating());
            Back();
            Until("the same pitcher is chosen", () => IsShown(LAYER_TYPE.CLAN_MATCH_ATTACK_LAYER) && Chosen() == sp);
            Pass(1.5f);
        }
        Tap("btnMatchStart");
        Until("items are offered", () => Popup.Instance.Contains("clanMatchUpItemPopup"));
        Tap("btnStart");
        Until("key players are offered", () => IsShown(LAYER_TYPE.KEY_PLAYER));
        PlayGame(() => IsShown(LAYER_TYPE.CLAN_MATCH_LAYER));
    }

    void PlayGame(Func<bool> isBack)
    {
        Tap("listKeyPlayerSlot");
        WatchGame();
        TakeRewards("back in the match", isBack);
    }

    void PlayClubMatch()
    {
        CloseOffers();
        Tap("btnClubMatch");
        Until("the club match is open", () => Shown("switchStartButton") != null);
        var list = () => Stage.Root.All<ClubMatchInfoMemberSlot>(false).First().Node.GetAbove<ScrollView>()!;
        Do("scroll to the last member", () => list().SetDragAmount(0, 1, false));
        float place = list().Node.LocalPosition.Y;
        Tap("btnRanking");
        Until("a ballpark's ranking", () => Shown("lbStadiumName") != null);
        Back();
        Until("the last member once more", () => Shown("switchStartButton") != null && Math.Abs(list().Node.LocalPosition.Y - place) < 1);
        Tap("btnStart");
        Until("an opponent is looked for", () => Popup.Instance.Contains("ClubMatchingPopup"));
        Until("an opponent was found", () => Shown("gridMyTeams") != null);
        Do("most of the clubs have played already", () => Server.With(Club, club =>
        {
            var match = club.Part<ClubMatchGames>().Current!;
            foreach (var side in match.Own.Skip(2).Concat(match.Others.Skip(2))) side.IsBeaten = true;
            return 0;
        }));
        while (Shown("gridMyTeams") != null)
        {
            Pass(2);
            Tap("btnClubMatchStart");
            Until("key players are offered", () => IsShown(LAYER_TYPE.KEY_PLAYER));
            PlayGame(() => Shown("gridMyTeams") != null || Shown("gridResults") != null);
        }
        Until("the match is decided", () => Shown("btnProcess") != null);
        Tap("btnProcess");
        TakeRewards("its reward has been taken", () => Shown("switchStartButton") != null);
        Back();
        Until("home in the clubhouse", () => IsShown(LAYER_TYPE.CLAN_MAIN_LAYER));
        CloseOffers();
        Tap("btnClanZone");
        Until("the shop is open", () => Shown("goPlayerList") != null);
        Check("the clan's music plays on", Music == BGMPlayer.MUSIC_BGM_004);
        Tap("tabItem");
        Back();
        Until("the end", () => IsShown(LAYER_TYPE.CLAN_MAIN_LAYER));
    }
}
