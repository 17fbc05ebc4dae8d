namespace Walks;

/// <summary>Buys one of every kind in the shop, turns the lucky machine, and is told when money runs out.</summary>
public sealed class ShopWalk : Walk
{
    protected override void Go()
    {
        Enter();
        Server.With(Club, club => club.Purse.Ap = 58_000);
        Server.With(Club, club => club.Purse.FreeCash = 100);
        Server.With(Club, club => club.Purse.Mileage = 50);
        Do("the store of this machine opens", () =>
        {
            InAppManager.Instance.setProductIds(["cash_100", "new_team_3"]);
            InAppManager.Instance.initializeInApp();
        });
        Tap("btnShop");
        Until("the shop is open", () => IsShown(LAYER_TYPE.SHOP_MAIN));
        Check("its window is decorated", Stage.Root.All<ShopBannerSlot>(false).Count() == 3);

        Visit("btnTeam", LAYER_TYPE.SHOP_TEAM);
        Buy("btnPay", () => GameContext.getAp() == 63_000);
        Check("that was all for today", First("switchSaleTime")!.Get<KivSwitch>()!.Case == "end");
        Check("and nobody can press for more", !First("btnPay")!.Get<KivButton>()!.IsEnable());
        Back();

        Visit("btnEquip", LAYER_TYPE.SHOP_EQUIPMENT);
        Tap("a piece that the club lacks", () => Stage.Root.All<ShopShelfSlot>(false).FirstOrDefault(s => !s.Node.Find("goOwned")!.Active)?.Node);
        Buy("btnBuy", () => GameContext.getAp() == 60_000);
        Back();

        Visit("btnBadge", LAYER_TYPE.SHOP_BADGE);
        Buy("btnBuy", () => GameContext.getAp() == 50_000);
        Check("nobody needs a badge twice", !Shown("btnBuy")!.Get<KivButton>()!.IsEnable());
        Back();

        Visit("btnMshop", LAYER_TYPE.SHOP_MILEAGE);
        TapFirst("btnBuy");
        Tap("btnYes");
        TakeReward();
        Until("mileage is spent", () => Shown("lbNumMileage")!.Get<Label>()!.Text == "30");
        Back();

        Visit("btnCash", LAYER_TYPE.SHOP_CASH);
        int cash = GameContext.getCash();
        Do("an earlier purchase waits in the store", () => StorePurchases.Instance.Add(StorePurchase.Make(GameContext.Instance.getUserId(), "", new()
        {
            ["orderId"] = "earlier", ["packageName"] = CsConfig.APP_ID, ["productId"] = "cash_100", ["quantity"] = 1, ["currency"] = "USD", ["micros"] = 990_000,
        })));
        Pay(() => First("btnBuy"));
        Pass(1);
        Check("cash arrives with the bonus of the first time", Shown("Label_First") != null && GameContext.getCash() == cash + 200);
        Tap("btnOk");
        Until("then the earlier one does", () => Shown("btnOk") != null && GameContext.getCash() == cash + 300);
        Tap("btnOk");
        Back();

        Visit("listBtnEZone", LAYER_TYPE.SHOP_EZONE);
        Tap("btnPlay");
        TakeReward();
        Until("the machine rests", () => !Popup.Instance.IsPopupActivating() && Shown("lbCurrCnt")!.Get<Label>()!.Text == "1");
        Back();

        Until("the window shows the packages", () => Banner.Get<ShopBannerSlot>()!.Link == "PRODUCT_ATTR");
        Tap("the banner", () => Banner);
        Until("the packages are shown", () => IsShown(LAYER_TYPE.SHOP_PACKAGE));
        Pay(() => Shown("btnPurchase"));
        Tap("btnOk");
        TakeReward();
        Until("the package isn't offered twice", () => !Popup.Instance.IsPopupActivating() && Stage.Root.Tree(false).Count(n => n.IsCalled("Texture_shop_bt")) == 4);
        Tap("btnPurchase");
        Until("the next package takes some days", () => Stage.Root.All<Label>(false).Any(l => l.Text.StartsWith(Texts.Of("Shop_PackageRation").Split("{0}")[0])));
        GoHome("back at the main screen");

        Server.With(Club, club => club.Purse.FreeCash = club.Purse.PaidCash = 0);
        Tap("btnShop");
        Visit("btnTeam", LAYER_TYPE.SHOP_TEAM);
        Tap("btnPay", () => Stage.Root.Tree(false).Where(n => n.IsCalled("btnPay")).ElementAt(1));
        Tap("btnConfirm");
        Until("cash is missing", () => Shown("btnToShop") != null);
        Tap("btnToShop");
        Until("the shop has some", () => IsShown(LAYER_TYPE.SHOP_CASH) && !Popup.Instance.IsPopupActivating());
        GoHome("at home again");

        Leave(TimeSpan.FromDays(7));
        Do("come back", MainLayer.goToMain);
        Until("after the rewards of the day a package is recommended", () =>
        {
            if (Popup.Instance.GetTopMost() is var top && top != null && top.GetBelow<NPUPopup>() != null) return true;
            if (Shown("goConfirmBtn") is var take && take != null) take.Send("OnClick");
            else if (Popup.Instance.IsPopupActivating()) Stage.Keyboard.Press(Key.Escape);
            return false;
        });
        Tap("btnPurchase");
        Do("no answer comes", () => Transport.Instead.Enqueue(null));
        Tap("btnYes");
        Until("it can be tried again", () => Popup.Instance.GetCntPopupList() == 2);
        Do("not now", () => Stage.Keyboard.Press(Key.Escape));
        Tap("btnClose");
        Do("the back key leaves it for good", () => Stage.Keyboard.Press(Key.Escape));
        Check("it doesn't come again", Popup.Instance.GetCntPopupList() == 0 || Popup.Instance.GetTopMost()!.GetBelow<NPUPopup>() == null);
        GoHome("the day begins");
    }

    Node Banner => Stage.Root.All<CentreOnChild>(false).First().Centred!;

    void Visit(string department, LAYER_TYPE page)
    {
        Tap(department);
        Until($"{page} is open", () => IsShown(page));
    }

    void Buy(string button, Func<bool> isPaid)
    {
        TapFirst(button);
        Tap("btnConfirm");
        Until("it is bought", () => Shown("btnOk") != null && isPaid());
        Tap("btnOk");
    }

    void Pay(Func<Node?> button)
    {
        Tap("the price", button);
        Tap("btnYes");
        Until("it is credited", () => Shown("btnOk") != null);
    }

    void TakeReward()
    {
        Until("a reward comes", () => Shown("goConfirmBtn") != null);
        CloseOffers();
    }
}
