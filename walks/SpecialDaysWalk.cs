using Server;

namespace Walks;

/// <summary>Lives through a month of special days: each mark is seen, and each reduced price is charged as it is shown.</summary>
public sealed class SpecialDaysWalk : Walk
{
    int date = 4;                               // of May

    int Has(string code) => Server.With(Club, club => club.Count(code));

    protected override void Go()
    {
        Enter();
        Do("packs have their clubs' colours", GameContext.Instance.GenerateCardPackColorInfo);
        Server.With(Club, club =>
        {
            club.Pay([new(Good.Ap, 3_000_000), new(Good.Cash, 5000)]);
            var card = Server.World.Cards(CardKind.Monster).First(c => !c.IsPitcher && club.Lineup.Find(c.Id) is null);
            club.Receive(card);
            club.Lineup.Find(card.Id)!.Lv = 20;
            return club.Lineup.Core[0] = card.Id;
        });
        SpecialReport();
        ComeOn(5);
        LivePacks();
        ComeOn(6);
        Auctions();
        Skill();
        ComeOn(7);
        FasterReports();
        ComeOn(8);
        Packs();
        ComeOn(9);
        ShopWeekend();
        ComeOn(10);
        Upgrade();
        ComeOn(11);
        Extras();
        ComeOn(14);
        Monsters();
        ComeOn(15);
        Cash("lbMileageBonus", "more mileage");
        // The bonus of the first purchase is greater, and shown in its place.
        Server.With(Club, club =>
        {
            club.Part<Purchases>().Add("purchases", "MONTHLY", club.Now);
            return club.Purse.Purchased = true;
        });
        ComeOn(16);
        Cash("lbBonus", "more cash");
        NewBadge();
        ComeOn(32);
        NewPack();
    }

    void ComeOn(int day)
    {
        GoHome($"the {date}th is over");
        Leave(TimeSpan.FromDays(day - date));
        date = day;
        Do("come back", MainLayer.goToMain);
        GoHome($"the {day}th has begun");
        Do("the client knows its money", () => (GameContext.Instance.GetTeam().ap, GameContext.Instance.GetTeam().cash) = (Has(Good.Ap), Has(Good.Cash)));
    }

    void Scouts()
    {
        Tap("btnScout");
        Until("the department is open", () => Shown("btnSpecialReport") != null);
    }

    // What the player reads is what he pays.
    void Pays(string what, string code, int shown, Action buy)
    {
        int before = Has(code);
        buy();
        Until($"{what} is paid as shown: {shown}", () => before - Has(code) == shown);
    }

    static int Read(Node? label) => int.Parse(label!.Get<Label>()!.Text.Replace(",", ""));

    void SpecialReport()
    {
        Scouts();
        Tap("btnSpecialReport");
        Until("the special report is open", () => Shown("btnRefresh") != null);
        Tap("btnRefresh");
        Until("the free one is there", () => Shown("lbPrice") != null && Shown("lbBeforeCash") != null);
        Pays("the report", Good.Cash, 24, () =>
        {
            Check("its price is reduced", Read(Shown("lbBeforeCash")) == 30 && Read(Stage.Root.GetBelow<ScoutReportSpecialLayer>()!.Node.Find("lbCash")) == 24);
            Tap("btnRefresh");
            Tap("btnYes");
        });
    }

    void LivePacks()
    {
        Scouts();
        Tap("btnLive");
        Until("the packs are there", () => Shown("lbBefore") != null);
        Pays("five live cards", Good.Ap, 10_800, () =>
        {
            Tap("the second pack", () => Stage.Root.All<ScoutPlayerPackageLive>(false).Last().Node);
            Tap("btnYes");
        });
        Until("they are dealt", () => Shown("goBtnOk") != null);
        Tap("goBtnOk");
        Until("the packs are there again", () => Shown("lbBefore") != null);
        Leave(TimeSpan.FromDays(1));
        date++;
        Until("the sale is over", () => Shown("lbBefore") == null);
    }

    void Auctions()
    {
        Scouts();
        Check("it is auction day", Shown("goFADaySprite") != null);
        Tap("btnFAMarket");
        Until("one player more is there", () => Stage.Root.All<PostingPlayerSlot>(false).Count() == 4);
        GoHome("home from the auction");
    }

    void OpenProfile()
    {
        Do("to the core fielder", () => LinkController.Instance.SetInfo(LinkController.LINK_SKILL_FIELDER, LinkController.CALL_BACK_TYPE.NONE));
        Until("his profile is open", () => IsShown(LAYER_TYPE.PLAYER_PROFILE) && Shown("goSkillLeft") != null);
    }

    void Skill()
    {
        OpenProfile();
        Tap("goSkillLeft");
        Tap("btnOpenSkill");
        Tap("btnYes");
        Until("the first one is free", () => Shown("btnChangeSkill") != null);
        Check("changing it is on sale", Shown("goSaleInfo") != null);
        Tap("btnChangeSkill");
        Pays("the change", Good.Cash, 9, () =>
        {
            Check("its price is reduced", Read(Shown("lbAfterSaleCashPrice")) == 9);
            Tap("btnYes");
        });
        CloseOffers();
    }

    void FasterReports()
    {
        Scouts();
        Check("reports come faster", Shown("goIsRefreshTimeEvent") != null);
        Tap("btnScout");
        Until("the names are there", () => Shown("lbPrice") != null);
        Check("the next one in six hours", Server.With(Club, club => Reports.Next(club) - club.Now) is > 5 * ServerClock.OneHour and <= 6 * ServerClock.OneHour);
    }

    void OpenPack()
    {
        Scouts();
        Tap("btnCardPack");
        Until("the shelf is there", () => Shown("shelf") != null);
        Tap("the clubs' packs", () => Stage.Root.All<KivTabButton>(false).First(t => t.tabKey == "CARDPACK_SPECIAL").Node);
        Tap("the own one", () => Stage.Root.All<ScoutCardPackSlot>(false).First().Node);
        Until("its page is there", () => Shown("leftBuy") != null);
    }

    void Packs()
    {
        Scouts();
        Check("packs are on sale", Shown("cardPackSaleLabel") != null);
        GoHome("home");
        OpenPack();
        Pays("the pack", Good.Ap, 9600, () =>
        {
            Tap("leftBuy");
            Tap("btnYes");
        });
        CloseOffers();
    }

    void Shop(string department, LAYER_TYPE page)
    {
        Check("the shop has its mark", GameContext.Instance.getMainInfo()!.shopStatus == "EVENT");
        Tap("btnShop");
        Until("the shop is open", () => IsShown(LAYER_TYPE.SHOP_MAIN));
        Tap(department);
        Until("its page is open", () => IsShown(page));
    }

    void ShopWeekend()
    {
        Shop("btnTeam", LAYER_TYPE.SHOP_TEAM);
        Do("to the end of the shelf", () => Stage.Root.All<ScrollView>(false).First().SetDragAmount(0, 1, false));
        Check("something is sold this weekend only", Shown("timerSaleEndTimer") != null);
    }

    void Upgrade()
    {
        OpenProfile();
        Check("upgrades are on sale", Shown("goSaleTraining") != null);
        Tap("the training page", () => Button("radioTab", "1"));
        Tap("btnUpgrade");
        if (Shown("btnTryItem") != null) Tap("btnCash");
        Pays("the instructor", Good.Cash, 60, () =>
        {
            Check("his price is reduced", Read(Shown("lbAfterSalePrice")) == 60);
            Tap("btnYes");
        });
        CloseOffers();
    }

    void Extras()
    {
        Shop("btnTeam", LAYER_TYPE.SHOP_TEAM);
        int before = Has(Good.Ap);
        Check("the shelf says that there is more", Shown("lbExtra") != null);
        TapFirst("btnPay");
        Check("more is promised", Shown("lbBonus") != null);
        Tap("btnConfirm");
        Until("and given", () => Has(Good.Ap) == before + 5500);
        Tap("btnOk");
    }

    void Monsters()
    {
        Scouts();
        Check("more monsters are promised", Shown("monsterEventLabel") != null);
        GoHome("home");
        OpenPack();
        Check("the page says it", Shown("objectMonsterEvent") != null);
        Tap("btnOdds");
        Until("and the odds follow", () => Stage.Root.All<Label>(false).Any(l => l.Text.StartsWith("10")));
    }

    void Cash(string mark, string what)
    {
        Shop("btnCash", LAYER_TYPE.SHOP_CASH);
        Check(what, Stage.Root.Tree(false).Any(n => n.IsCalled(mark)));
    }

    // The shop is open while the day begins.
    void NewBadge()
    {
        Back();
        Until("the shop's front is shown", () => IsShown(LAYER_TYPE.SHOP_MAIN));
        Check("no badge is new yet", Shown("goNotiBadge") == null);
        Leave(TimeSpan.FromDays(1));
        date++;
        Until("a new badge is announced", () => Shown("goNotiBadge") != null);
        Tap("btnBadge");
        Until("and marked", () => IsShown(LAYER_TYPE.SHOP_BADGE) && Stage.Root.All<ShopShelfSlot>(false).Count(s => s.Node.Find("switchCondition")!.Get<KivSwitch>()!.Case == "new") == 1);
    }

    void NewPack()
    {
        Scouts();
        Tap("btnCardPack");
        Until("the shelf is there", () => Shown("shelf") != null);
    }
}
