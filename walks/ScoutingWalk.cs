using Server;
using Honours = Game.Achievements;

namespace Walks;

/// <summary>A player in each way that the scouting department knows, until the money runs out.</summary>
public sealed class ScoutingWalk : Walk
{
    int Cards => Server.With(Club, club => club.Lineup.Cards.Count);

    protected override void Go()
    {
        Enter();
        Tap("btnScout");
        Until("the department is open", () => Shown("btnSpecialReport") != null);
        Offers();
        Draft();
        Packs();
        Report();
        Auction();
        Live();
        Talks();
        Check("the roster is the server's", HasServersCards());
    }

    void Packs()
    {
        Tap("btnCardPack");
        Until("the shop is open", () => Shown("packRoot") != null);
        Do("look at the first pack", () => Stage.Root.All<ScoutCardPackSlot>(false)[0].Node.Send("OnClick"));
        Until("its page is there", () => Shown("leftBuy") != null);
        Check("the scouts' music plays on", Music == BGMPlayer.MUSIC_BGM_002);
        Tap("btnOdds");
        Until("the odds are told", () => Shown("lbOdds") != null);
        Back();
        int before = Cards;
        Buy("leftBuy");
        Check("the free card is there", Cards == before + 1);
        Check("the next one costs points", GameContext.Instance.TokenInventory!.IsContainTokenCode("PACK_ALL_TOKEN"));
        Buy("leftBuy");
        Check("the second is paid", GameContext.getAp() == Server.With(Club, club => club.Purse.Ap));
        int poor = GameContext.getAp();
        Tap("rightBuy");
        Until("asked about ten", () => Shown("btnYes") != null);
        Tap("btnYes");
        Until("there is not enough money", () => Popup.Instance.Contains("notEnoughApPopup"));
        Check("nothing was charged", poor == Server.With(Club, club => club.Purse.Ap));
        Do("close it", Popup.Instance.HideAll);
        Back();
        Until("back at the shelf", () => Shown("shelf") != null);
        Back();
        Until("back in the department", () => Shown("btnSpecialReport") != null);
    }

    void Report()
    {
        Tap("btnScout");
        Until("the names come onto the board", () => Shown("btnTicketNormal") != null);
        Until("all are there", () => Shown("lbPrice") != null);
        Check("a notice will tell of the next names", Stage.Device.SettingsOf("notices").GetText("scheduled").Contains($"{PushManager.LOCAL_PUSH_SR_ID}"));
        int before = Cards;
        Server.With(Club, club => club.Pay(new Good(Good.Ap, 60_000), new Good("SCOUT_REPORT_70")));
        Tap("lbPrice");
        Until("he has signed", () => Cards == before + 1);
        Check("he counts for the honours", Honours.Instance.Count(Honours.Of(Honours.Players).First()) == 1);
        Joins();
        Check("money is the server's", GameContext.getAp() == Server.With(Club, club => club.Purse.Ap));
        Lock();
        Back();
        Until("back in the department", () => Shown("btnSpecialReport") != null);
        Tap("btnSpecialReport");
        Until("the special report is open", () => Shown("btnRefresh") != null);
        Tap("btnRefresh");
        Until("rarer players are found", () => Shown("lbPrice") != null);
        SignAll();
        Back();
        Until("back in the department", () => Shown("btnSpecialReport") != null);
    }

    // The list saves when it closes, and stays open until that has worked.
    void Lock()
    {
        Tap("btnRecent");
        Until("he is on the list", () => Shown("toggleLock") != null);
        Tap("toggleLock");
        Transport.Instead.Enqueue(null);
        Back();
        Until("nobody answers", () => Stage.Root.GetBelow<ServerErrorPopup>() != null);
        Do("try again", Stage.Root.GetBelow<ServerErrorPopup>()!.onOkBtnClick);
        Until("he is locked", () => Server.With(Club, club => club.Lineup.Cards.Exists(c => c.Locked)) && Shown("toggleLock") == null);
    }

    // The money is enough for the first of them only.
    void SignAll()
    {
        int before = Cards;
        Server.With(Club, club => club.Purse.Ap = club.Part<SpecialReports.Book>().Names[0].Ap);
        Tap("toggleAll");
        Tap("lbAllPrice");
        Until("the first has signed", () => Cards == before + 1);
        Until("it is said why the others haven't", () => Popup.Instance.Contains("notEnoughApPopup"));
        Do("close it", Popup.Instance.HideAll);
    }

    void Auction()
    {
        Tap("btnFAMarket");
        Until("the hall is open", () => Shown("btnBidding") != null);
        Tap("btnBidding");
        Until("the keypad is there", () => Shown("key_9") != null);
        Server.With(Club, club => club.Pay(new Good(Good.Ap, 199_000)));
        Do("the client hears of the money", () => GameContext.Instance.GetTeam().ap = Server.With(Club, club => club.Purse.Ap));
        int money = GameContext.getAp();
        Tap("key_9");
        Check("so little can't win", !Shown("btnOk")!.Get<KivButton>()!.IsEnabled());
        Do("type on", () => Stage.Keyboard.Type("5000"));
        foreach (var key in new[] { "btnOk", "btnYes" }) Tap(key);
        Until("that is taken", () => Server.With(Club, club => club.Purse.Ap) == money - 95_000);
        Do("close it", Popup.Instance.HideAll);
        Tap("another player", () => Stage.Root.All<PostingPlayerSlot>(false).First().Node.Find("btnBidding")!);
        Until("the keypad is there again", () => Shown("key_9") != null);
        Do("press Enter without a bid", () => Stage.Keyboard.Press(Key.Enter));
        Check("nothing is offered", Shown("btnYes") == null);
        Do("type the bid", () => Stage.Keyboard.Type("90000"));
        Do("the roster is full", () => GameContext.Instance.GetRoster().rosterLimit = Cards);
        Do("press Enter", () => Stage.Keyboard.Press(Key.Enter));
        Check("it is said that he lacks a place", Shown("msgLabel")!.Get<Label>()!.Text.EndsWith(Texts.Of("Auction_NoPlace"), StringComparison.Ordinal));
        Tap("btnYes");
        Until("the bid stands", () => Server.With(Club, club => club.Purse.Ap) == money - 185_000);
        Do("close it", Popup.Instance.HideAll);
        Leave(TimeSpan.FromMinutes(125));
        Until("the hammer has fallen", () => Shown("btnRecruit") != null);
        int before = Cards;
        Tap("btnRecruit");
        Until("he has joined", () => Cards == before + 1);
        Joins();
        Back();
        Until("back in the department", () => Shown("btnSpecialReport") != null);
    }

    // Who was signed by name needs no show.
    void Joins()
    {
        Until("he is on the roster", HasServersCards);
        Check("nothing lies over the screen", Popup.Instance.GetCntPopupList() == 0);
    }

    void Draft()
    {
        Server.With(Club, club => club.Pay(new Good(Good.Cash, 800), new Good("DRAFT_TARGET_TICKET")));
        Tap("btnDraft");
        Until("the packs are on the wheel", () => Shown("btnOpen") != null || Shown("goDraftPackOpened") != null || IsShown(LAYER_TYPE.PREMIUMDRAFT_PACK_SELECT_LAYER));
        Do("open the pack", () => Shown("switchPremiumDraft")!.Find("deal")!.Send("OnClick"));
        Tap("btnYes");
        Until("cards fly in", () => Stage.Root.All<PremiumDraftCardSlot>(false).Count > 0);
        Do("half of them are there", () => Pass(1));
        Until("they land", () => Shown("goSkipButton") != null);
        Do("turn one by hand", () => Stage.Root.All<PremiumDraftCardSlot>(false).First().Node.Find("back")!.Send("OnClick"));
        Until("it lies open", () => Stage.Root.All<PremiumDraftCardSlot>(false).First().IsOpened);
        Tap("goSkipButton");
        Until("all lie open", () => Shown("btnBuy") != null);
        Tap("btnRefresh");
        Tap("btnYes");
        Until("other cards fly in", () => Shown("btnBuy") == null && Stage.Root.All<PremiumDraftCardSlot>(false).Count > 0);
        Do("touch the table", () => Stage.Touch.Down(20, 20));
        Do("let go", () => Stage.Touch.Up());
        Until("they lie there at once", () => Shown("goSkipButton") != null);
        Back();
        Until("all lie open", () => Shown("btnBuy") != null);
        Do("look at the last one", () => Stage.Root.All<PremiumDraftCardSlot>(false).Last().Node.Find("front")!.Send("OnClick"));
        Tap("btnFirstPick");
        Tap("btnYes");
        int pick = Stage.Root.All<PremiumDraftCardSlot>(false).Last().Player.playerId;
        Until("he has the seal", () => GameContext.Instance.PremiumDraftInfo!.firstPickTeamPlayer?.playerId == pick);
        int before = Cards;
        Tap("btnBuy");
        TapTwice("btnYes");
        Until("three have joined", () => Cards == before + 3);
        Check("the first pick among them", Server.With(Club, club => club.Lineup.Find(pick) is not null));
        for (int i = 0; i < 3; i++)
        {
            Until($"card {i + 1} is shown", () => Shown("btnAccept") != null);
            Tap("btnAccept");
        }
        Until("the deal is over", () => Popup.Instance.Contains("commonOKPopup"));
        Back();
        Until("back in the department", () => Shown("btnSpecialReport") != null);
    }

    // The second menu leads to the same places, and the way back to it.
    void Offers()
    {
        Tap("btnOffers");
        Until("the offers are on the wheel", () => Shown("goSteps") != null);
        var wheel = Stage.Root.Find("coverPageScroll")!.Get<KivCoverPageScroll>()!;
        Do("bring the next one to the front", () => Stage.Root.All<ScoutSlotTotal>(false)[(wheel.NowCur() + 1) % 3].Node.Send("OnClick"));
        Pass(1);
        Do("open the one in front", () => Stage.Root.All<ScoutSlotTotal>(false)[wheel.NowCur()].Node.Send("OnClick"));
        Until("it is open", () => Shown("goSteps") == null);
        Back();
        Until("back at the offers", () => Shown("goSteps") != null);
        Tap("btnTrade");
        Until("the trade is open", () => Shown("goSteps") == null);
        Back();
        Until("back at the offers", () => Shown("goSteps") != null);
        Back();
        Until("back in the department", () => Shown("btnOffers") != null);
    }

    void Live()
    {
        int before = Cards;
        Tap("btnLive");
        Until("live packs are there", () => Shown("textureBg") != null);
        Node Single() => Stage.Root.All<ScoutPlayerPackageLive>(false)[0].Node;
        Do("take the free one", () => Single().Send("OnClick"));
        TapTwice("btnYes");
        Until("it lies there all the same", () => Shown("goBtnOk") != null);
        Tap("goBtnOk");
        Until("it is called free no more", () => Single().Find("switchPrice")!.Get<KivSwitch>()!.Case == "AP");
        Check("it says when the next free one comes", Shown("remainTimerIsFree") != null);
        Check("only one came", Cards == ++before);
        Do("buy one", () => Single().Send("OnClick"));
        Tap("btnYes");
        Until("a card came", () => Cards == before + 1);
        Until("it lies beside its pack", () => Shown("goBtnOk") != null);
        Tap("goBtnOk");
        Until("the packs are there again", () => Popup.Instance.GetCntPopupList() == 0);
        Back();
        Until("back in the department", () => Shown("btnSpecialReport") != null);
        Tap("btnClassic");
        Until("the hall of classics is open", () => Shown("textureBG") != null);
        Do("look at a frame", () => Stage.Root.All<ScoutPlayerPackageClassic>(false)[0].Node.Send("OnClick"));
        Until("the pack is open to see", () => Stage.Root.All<ClassicPackUnit>(false).Count > 0);
        Tap("btnOdds");
        Back();
        before = Cards;
        Tap("one card", () => Stage.Root.All<ClassicPackUnit>(false).First().Node);
        Tap("btnYes");
        Until("a classic came", () => Cards == before + 1);
        Until("he is shown", () => Shown("btnAccept") != null);
        Tap("btnAccept");
        Until("the pack is open again", () => Stage.Root.All<ClassicPackUnit>(false).Count > 0);
        Do("look at a legend", () => Stage.Root.All<ScoutPlayerCardSlot>(false).First().Node.Find("playerCard")!.Send("OnClick"));
        Until("his great season is told", () => Popup.Instance.Contains("ClassicPlayerCareerPopup"));
        Back();
        Check("the pack is still open", Stage.Root.All<ClassicPackUnit>(false).Count > 0);
        const string free = "PACK_PLAYER_C_TOKEN";
        Server.With(Club, club => club.Purse.Tokens.Remove(free));              // the next free one came while he looked
        Tap("one more card", () => Stage.Root.All<ClassicPackUnit>(false).First().Node);
        Tap("btnYes");
        Until("he is shown", () => Shown("btnAccept") != null);
        Tap("btnAccept");
        Until("no door calls it free any more", () => ScoutCardPackUtils.GetFreeTokenEndDate(free) == Server.With(Club, club => club.Purse.Tokens[free].Expires));
        Until("the pack is open again", () => Stage.Root.All<ClassicPackUnit>(false).Count > 0);
        Back();
        Back();
        Until("back in the department", () => Shown("btnSpecialReport") != null);
    }

    void Talks()
    {
        Server.With(Club, club => club.Pay(new Good(Good.Ap, 500_000), new Good("PACK_ALL_MONSTER", 3), new Good("S_FA_TICKET")));
        Server.With(Club, club => club.Lineup.Equipment = [.. Enumerable.Repeat(5, 10)]);
        Do("the client hears of them", ReadRoster);
        Tap("btnTalks");
        Until("the chair is empty", () => Shown("btnPlayerSelect") != null);
        Tap("btnPlayerSelect");
        Until("somebody can be invited", () => Shown("btnConfirm") != null);
        Tap("a player", () => Stage.Root.All<FANegotiationPlayerListSlot>(false).First().Node);
        Tap("btnConfirm");
        Until("he sits down", () => Shown("btnAbandon") != null);
        int worth = GameContext.Instance.GetRoster().GetPlayer(GameContext.Instance.FaPlayerId)!.GetOverall(StatType.STAT_TYPE_NORMAL);
        Check("he is worth as much as in the team", Shown("lbOverall")!.Get<Label>()!.Text == $"{worth % 100:00}");
        Tap("itemSlot2_greatSuccessUp");
        for (int i = 0; i < 60 && Server.With(Club, club => !club.Lineup.Cards.Exists(c => c.Id % 100 == (int)CardKind.Fa)); i++)
        {
            Tap("btnNegotiation");
            Until("he answers", () => Shown("results") != null);
            Do("read it", () => Pass(.6f));
            Do("go on", () => Stage.Touch.Down(20, 20));
            Do("let go", () => Stage.Touch.Up());
            Until("the odds are there again", () => Popup.Instance.GetCntPopupList() > 0 || Shown("btnNegotiation") != null);
        }
        Until("he signs", () => Shown("btnAccept") != null);
        Tap("btnAccept");
        Until("the chair is empty again", () => Shown("btnPlayerSelect") != null);
        Check("the roster is the server's", HasServersCards());
    }

    void Buy(string button)
    {
        int before = Cards;
        Tap(button);
        Until("asked before", () => Shown("btnYes") != null);
        Tap("btnYes");
        Until("the card is drawn", () => Cards > before);
        TakeCard();
    }
}
