using static Game.AutoLeagueInfo;

namespace Game;

/// <summary>How automatic games are played: how many, watched or not, and what may refill the energy.</summary>
public sealed class AutoLeagueSettingPopup : UIPopup
{
    const string HelpKey = "CL_HelpAutoLeagueTap_001";
    static readonly AutoEnergyRefilUsageType[] tickets = [AutoEnergyRefilUsageType.ENERGY_10, AutoEnergyRefilUsageType.ENERGY_20];

    [Node] Label normalCount = null!;
    [Node] KivSlider leagueCountSlider = null!;
    [Node] KivSwitch switchIsEnergyTime = null!;
    [Node] KivToggleButton toggleSummaryType = null!, toggleAllType = null!, togglePurchaseOn = null!, togglePurchaseOff = null!;
    [Node] AutoLeagueSettingPopupSlot energyTicketUseSlotObject = null!, purchaseTicketSlotObject = null!;
    readonly List<AutoLeagueSettingPopupSlot> useTicketSlotList = [], buyTicketSlotList = [];
    int usualCount;

    static AutoLeagueInfo Info => AutoLeagueManager.Instance.info;
    static AutoLeagueInfo.Settings Wanted => Info.settings;
    /// <summary>How many items the games could still use, allowed or not.</summary>
    public static int TicketsLeft => tickets.Sum(t => Info.ownItems.GetValueOrDefault(t.ToString()));
    // No more than the season or the series still has.
    static int MostGames => Math.Max(1, Info.GetCurrentLeagueMaxRoundNo() + 1 - Math.Max(1, Info.currentMainLeagueInfo.roundNo));
    // What the player wants for whole seasons isn't forgotten in a short series.
    static int PossibleGames => Math.Min(Wanted.autoLeagueCount, MostGames);

    /// <summary>The callback begins the games.</summary>
    public static void Create(PopupCloseCallback closeCallback, bool isAccumulate) => Open<AutoLeagueSettingPopup>("autoLeagueSettingPopup", isAccumulate).SetInfo(closeCallback);

    public void SetInfo(PopupCloseCallback closeCallback)
    {
        popupCloseCallback = closeCallback;
        Info.RestoreSettingInfo();
        usualCount = Wanted.autoLeagueCount;
        ShowEnergyTime();
        ShowCount(PossibleGames);
        ShowType();
        Rows.Fill(useTicketSlotList, energyTicketUseSlotObject, tickets, (slot, item) =>
        {
            int count = Info.ownItems.GetValueOrDefault(item.ToString());
            slot.SetInfo(item.ToString(), $"X{count}", count > 0);
            if (count > 0) slot.Toggle.SetState(Wanted.autoEnergyRefilUsageType.HasFlag(item));
        });
        Rows.Fill(buyTicketSlotList, purchaseTicketSlotObject, Info.rechargeItems, (slot, item) => slot.SetInfo(item.itemAttrCode, $"{item.cash}", item.buyable));
        ShowPurchase();
    }

    // It may end meanwhile.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (switchIsEnergyTime.Case != EnergyTimeCase) ShowEnergyTime();
    }

    static string EnergyTimeCase => Info.isEnergyTime ? "TRUE" : "FALSE";

    void ShowEnergyTime() => switchIsEnergyTime.SetCase(EnergyTimeCase);

    // ---- how many

    public int SetLeagueCount(int count)
    {
        ShowCount(count);
        return Wanted.autoLeagueCount = count;
    }

    void ShowCount(int count)
    {
        leagueCountSlider.Value = (float)count / MostGames;
        normalCount.Text = count.ToString();
    }

    void OnClickCountSlider(float value)
    {
        Wanted.autoLeagueCount = Math.Max(1, (int)(value * MostGames));
        normalCount.Text = Wanted.autoLeagueCount.ToString();
    }

    void OnClickCountButton() => CommonCalculatorPopup.create(PossibleGames, MostGames, count => SetLeagueCount(count), null);

    // ---- choices

    void OnClickPlayTypeSummary() => Choose(AutoLeagueType.SUMMARY);
    void OnClickPlayTypeAll() => Choose(AutoLeagueType.TOTAL);

    void Choose(AutoLeagueType type)
    {
        Wanted.autoLeagueType = type;
        ShowType();
    }

    void ShowType()
    {
        toggleSummaryType.SetState(Wanted.autoLeagueType == AutoLeagueType.SUMMARY);
        toggleAllType.SetState(Wanted.autoLeagueType == AutoLeagueType.TOTAL);
    }

    void OnClickToggleButtonUseTicket()
    {
        Wanted.autoEnergyRefilUsageType = tickets.Where((_, i) => useTicketSlotList[i].Toggle.IsSelected).Aggregate(AutoEnergyRefilUsageType.NONE, (all, item) => all | item);
    }

    void OnClickPurchaseOn() => SetPurchase(true);
    void OnClickPurchaseOff() => SetPurchase(false);

    void SetPurchase(bool isOn)
    {
        Wanted.autoCashBuyable = isOn;
        ShowPurchase();
    }

    void ShowPurchase()
    {
        togglePurchaseOn.SetState(Wanted.autoCashBuyable);
        togglePurchaseOff.SetState(!Wanted.autoCashBuyable);
        // What was chosen once may not be sold any more, such as the crate without a larger tank.
        if (Wanted.autoCashBuyable && Info.rechargeItems.ElementAtOrDefault(Wanted.energyRefilBuyIndex) is not { buyable: true }) Wanted.energyRefilBuyIndex = Math.Max(0, Info.rechargeItems.FindIndex(i => i.buyable));
        for (int i = 0; i < buyTicketSlotList.Count; i++)
        {
            bool canBuy = Wanted.autoCashBuyable && Info.rechargeItems[i].buyable;
            buyTicketSlotList[i].Toggle.WhyNot = Wanted.autoCashBuyable ? "Energy_TimeNoTank" : "Contest_AutoBuyOff";
            buyTicketSlotList[i].Toggle.SetEnable(canBuy);
            if (canBuy) buyTicketSlotList[i].Toggle.SetState(i == Wanted.energyRefilBuyIndex);
        }
    }

    void OnClickToggleButtonPurchaseTicket(Node button)
    {
        Wanted.energyRefilBuyIndex = Math.Max(0, buyTicketSlotList.FindIndex(s => s.Node == button));
        ShowPurchase();
    }

    // ---- leaving

    void OnClickAutoStart()
    {
        if (Wanted.autoLeagueCount == 0)
        {
            ForgetNone();
            AutoLeagueManager.Instance.AutoLeagueStop(true, false);
            Hide();
            return;
        }
        Info.StoreSettingInfo();
        OnClickYes();
    }

    // No games are wanted this time, not the next time.
    void ForgetNone()
    {
        if (Wanted.autoLeagueCount == 0) Wanted.autoLeagueCount = usualCount;
    }

    public override void onCloseClick()
    {
        ForgetNone();
        Info.StoreSettingInfo();
        AutoLeagueManager.Instance.AutoLeagueStop(true, true);
        Hide();
    }

    public override void onBackBtnClick() => onCloseClick();

    void OnClickHelpButton() => HelpPopup.create(HelpKey, true);

    public void ShowSample(JsonNode data)
    {
        Info.rechargeItems = JsonUtils.GetList(JsonUtils.GetNode(data, "items"), i => new Item(i));
        Info.ownItems = JsonUtils.GetCounts(data, "ownItems");
        Info.currentMainLeagueInfo.maxRoundNo = 27;
        SetInfo(static () => { });
    }
}

/// <summary>An energy item, with how many the club has or what it costs.</summary>
public sealed class AutoLeagueSettingPopupSlot : Component
{
    [Node] Label labels = null!;
    [Node] TextureWidget iconTextures = null!;

    public KivToggleButton Toggle => Node.Get<KivToggleButton>()!;

    public void SetInfo(string itemAttrCode, string number, bool isEnabled)
    {
        labels.Text = number;
        KivUtils.SetTexture($"itemAttr/{itemAttrCode.ToUpperInvariant()}.png", iconTextures);
        Toggle.SetEnable(isEnabled);
    }
}
