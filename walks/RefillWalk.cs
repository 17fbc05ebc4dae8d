using Server;

namespace Walks;

/// <summary>Buys and uses a larger energy tank, then starts the energy time, pauses it and goes on.</summary>
public sealed class RefillWalk : Walk
{
    protected override void Go()
    {
        Enter();
        Server.With(Club, club =>
        {
            club.Purse.FreeCash += 200;
            return club.Pay(new Good("EXTEND_MAX_ENERGY_1"));
        });
        Tap("btnTeamInfo");
        Do("look at the items", () => Touch(Choice("item")));
        Do("those to use", () => Touch(Choice("playItems")));
        Transport.Instead.Enqueue(WalkTransport.Lost);
        Tap("btnUseItem");
        Until("nobody answers", () => Stage.Root.GetBelow<ServerErrorPopup>() != null);
        Do("go on", () =>
        {
            Stage.Root.GetBelow<ServerErrorPopup>()!.onOkBtnClick();
            Pass(2);
        });
        Check("the same items are there", Shown("btnUseItem") != null);
        int tanks = CountTanks();
        var looked = Choices.Last(c => !IsTank(c.item));
        Do("look at another one", () => Stage.Root.GetBelow<TeamInfoItem>()!.SetAllSlots(looked));
        Open("tabExpansion");
        Tap("btnUse");
        Until("the tank is larger", () => GameContext.Instance.GetTeam().energy.extendTime > 0);
        Until("it comes with an energy time", () => Shown("tabTime") != null);
        Back();
        Until("the item is gone from the list", () => tanks > 0 && CountTanks() == tanks - 1);
        Check("the same one is looked at", Choices.Single(c => c.isSelected).item.itemAttrCode == looked.item.itemAttrCode);
        Do("choose the other one", () => Touch(Stage.Root.All<InventoryItemSlot>().First(s => s.Index == Items.FindIndex(IsTank)).Node));
        Check("it tells how long the tank stays large", Shown("lbRemainTime")!.Get<Label>()!.Text == Texts.Of("CL_remainTime_01", 1));
        Open("tabExpansion");
        var (cash, end) = (GameContext.getCash(), GameContext.Instance.GetTeam().energy.extendTime);
        Tap("btnBuy");
        Tap("btnConfirm");
        Until("what is bought works at once", () => Popup.Instance.GetCntPopupList() == 0 && GameContext.getCash() < cash && GameContext.Instance.GetTeam().energy.extendTime > end);
        Open("tabTime");
        Tap("btnStart");
        Do("confirm", () => Popup.Instance.GetTopMost()!.Get<EnergyTimeActivePopup>()!.OnClickConfirm());
        Until("the energy time runs", () => StatusBar.Instance.isNowEnergyFeverActive() && Popup.Instance.GetCntPopupList() == 1);
        Tap("btnPause");
        Until("it rests", () => StatusBar.Instance.IsPausingEnergyTime);
        Do("take a break", () => Pass(10));
        Tap("btnPause");
        Until("it goes on", () => StatusBar.Instance.isNowEnergyFeverActive());
        var left = (long)Shown("listRemainTimerEnergyTime")!.Get<KivRemainTimer>()!.EndTime - GameData.Instance.ServerTime;
        Check("the break has cost nothing", Math.Abs(left / 1000f - StatusBar.Instance.GetRemainSecondEnergyTime()) < 2);
        Do("use it up", () => Pass(60));
        Check("no more today", Shown("btnStart")!.Get<KivButton>()!.IsEnable() == false);
        Do("wait for tomorrow", () => Skip(TimeSpan.FromDays(1)));
        Until("it can start again", () => Shown("btnStart")!.Get<KivButton>()!.IsEnable());
        Back();
        Check("nothing is open", Popup.Instance.GetCntPopupList() == 0);
    }

    static bool IsTank(InventoryItem item) => item.itemAttrCode.Contains("EXTEND_MAX_ENERGY");

    List<ClubChoice<InventoryItem>> Choices => Stage.Root.GetBelow<TeamInfoItem>()!.Node.GetBelow<KivFastGrid>()!.m_listData.ConvertAll(c => (ClubChoice<InventoryItem>)c);
    List<InventoryItem> Items => Choices.ConvertAll(c => c.item);

    int CountTanks() => Items.Where(IsTank).Sum(i => i.cnt);

    void Open(string tab)
    {
        Tap("goEnergy");
        Until("the refills are offered", () => Shown(tab) != null);
        Tap(tab);
    }
}
