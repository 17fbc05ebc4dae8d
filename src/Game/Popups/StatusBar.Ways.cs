namespace Game;

// What the bar's buttons do, and every way back to the main screen.
public sealed partial class StatusBar
{
    const string MainButton = "mbMainBtn", ApShop = "ap", CashShop = "cash";

    bool isLogoClickInMain;
    string clickShop = "";
    Routine? afterVisit;

    /// <summary>Whether its ways are open: not in the tutorial, and not where a screen has closed them.</summary>
    public bool IsUsable => m_bEnabled && !TutorialManager.IsRunning;

    /// <summary>Automatic training, which would end without a word, keeps the player where he is and tells him why. So does the coach in the first lessons.</summary>
    internal bool MayLeave() => !TutorialManager.Instance.IsClosedWay() && IsUsable && !(UILobby.Exists && UILobby.Instance.Node.GetBelow<PlayerProfileLayer>() is var profile && profile != null && profile.IsHeldByTraining());

    // ---- to the main screen

    void OnClickLogo() => OnLogoClick(true);

    public void OnLogoClick(bool clicked)
    {
        if (!MayLeave()) return;
        if (clicked) SoundPlayer.Instance.Play(SoundPlayer.SOUND_TAB);
        GoToMain();
    }

    public void GoToMain()
    {
        BGMPlayer.ExitScout(true);
        isLogoClickInMain |= KivUtils.GetCurrLayerType() == LAYER_TYPE.MAIN;
        GameContext.Instance.pushJob(GoToMainJob, true);
    }

    public bool WasLogoClickInMain() => isLogoClickInMain;
    public void ResetLogoClick() => isLogoClickInMain = false;

    // Later jobs wait for the answer.
    bool GoToMainJob()
    {
        StartMainInfo();
        return false;
    }

    /// <summary>Renews the session if a new day has begun, then loads the main screen.</summary>
    public void StartMainInfo()
    {
        if (!KivUtils.IsAuthRefresh()) RequestMain();
        else Ask(() => KivNetAPI.Watch(TellLostRefresh, () => KivNetAPI.AuthRefresh(this, ResUpdateList.Instance.getVersion(), data =>
        {
            CommonController.ApplyAuthRefresh(data);
            GameContext.Instance.setAuthRefresh(false);             // who has just come back needs no second one
            RequestMain();
        })));
    }

    // Nobody else does: mostly it is renewed without the player.
    void TellLostRefresh(bool isRefused)
    {
        if (!isRefused) ServerErrorPopup.create(false, _ => GoToMain(), null, false, false);
    }

    void RequestMain() => Ask(() => KivNetAPI.GetMainInfo(this, ProcessMain));

    // No answer, or one that nobody can read, ends the job too: else no way would lead anywhere any more.
    static void Ask(Action send) => KivNetAPI.Watch(() => GameContext.Instance.popJob(true), send);

    void ProcessMain(JsonNode data)
    {
        GuideMissionManager.Instance.BannerShow();
        GameContext.Instance.setMainInfo(new(data));
        UILobby.Instance.gotoMain(data);
        GameContext.Instance.popJob(true);
    }

    // ---- shops

    void OnClickAp() => OpenShop(ApShop, TrackingManager.TRACKNAME.MAIN_MAIN_AP);
    void OnClickCash() => OpenShop(CashShop, TrackingManager.TRACKNAME.MAIN_MAIN_CASH);

    void OpenShop(string shop, TrackingManager.TRACKNAME track)
    {
        if (!MayLeave()) return;
        BGMPlayer.ExitScout(true);
        GameContext.Instance.pushJob(() =>
        {
            clickShop = shop;
            KivNetAPI.GetShop(this, ProcessShop);
            return true;
        }, true);
        TrackingManager.Instance.TrackEvent(track, 0);
    }

    void ProcessShop(JsonNode data)
    {
        UILobby.KeepShop(data);
        UILobby.Instance.SetLayerType(clickShop == ApShop ? LAYER_TYPE.SHOP_TEAM : LAYER_TYPE.SHOP_CASH);
    }

    // ---- the highest overall

    void OnClickOverall()
    {
        if (!IsUsable) return;
        ClickOverall();
    }

    /// <summary>Tells the highest overall that the club ever had.</summary>
    public void ClickOverall()
    {
        if (!IsUsable) return;
        if (!m_goClub.Active)                           // the title of the screen stands there
        {
            ToastPopupManager.Instance.create(Texts.Of("Bar_HighestOverall", KivUtils.ConvertComma(GameContext.Instance.GetRoster().HighestOverall)));
            return;
        }
        ShowHighOverall();
        m_goTooltipMaxOverall.Active = true;
        m_taTooltipMaxOverall.PlayForward();
        m_taTooltipMaxOverall.ResetToBeginning();
    }

    // ---- refills

    void OnClickEnergy() => AskForRefills(EnergyPopup.POPUP_TYPE.ENERGY);
    void OnClickTicket() => AskForRefills(EnergyPopup.POPUP_TYPE.TICKET);

    internal void AskForRefills(EnergyPopup.POPUP_TYPE popupType)
    {
        if (!MayLeave()) return;
        if (popupType == EnergyPopup.POPUP_TYPE.TICKET) KivNetAPI.GetTicketInfo(this, data => OfferRefill(popupType, data["ticketItems"], true));
        else KivNetAPI.GetEnergyInfo(this, data => OfferRefill(popupType, data["energyItems"], false));
    }

    /// <summary>Who has left them for the shop finds the refills again where he returns to.</summary>
    internal void AskForRefillsAfterShop(EnergyPopup.POPUP_TYPE popupType, LAYER_TYPE from)
    {
        static bool IsInShop() => KivUtils.GetCurrLayerType() is >= LAYER_TYPE.SHOP_MAIN and <= LAYER_TYPE.SHOP_EZONE;
        ReopenAfter(IsInShop, from, () => AskForRefills(popupType));
    }

    /// <summary>Opens a popup again once the player comes back to its screen straight from where it has led him.</summary>
    internal void ReopenAfter(Func<bool> isThere, LAYER_TYPE from, Action reopen)
    {
        afterVisit?.Stop();
        afterVisit = Begin(async () =>
        {
            await Until(isThere);
            await Until(() => !isThere());
            if (KivUtils.GetCurrLayerType() == from && UILobby.Instance.GetCurrentLayer() is var screen && screen != null) screen.WhenFree(reopen);
        });
    }

    void OfferRefill(EnergyPopup.POPUP_TYPE popupType, JsonNode? items, bool bForceRechargeTab)
    {
        if (items is not null) CreateEnergyPopup(popupType, items, bForceRechargeTab);
    }

    /// <summary>Opens the popup that refills energy or tickets, with what the server offers.</summary>
    public void CreateEnergyPopup(EnergyPopup.POPUP_TYPE popupType, JsonNode? data, bool bForceRechargeTab)
    {
        var team = JsonUtils.GetObject(data, "team", t => new Team(t)) ?? Club;
        List<Item> Items(string key) => JsonUtils.GetList(data, key, i => new Item(i));
        var (recharge, extend) = (Items("items"), Items("extendItems"));
        var owned = JsonUtils.GetCounts(data, "ownItems");
        UpdatePeriodItems(_ => EnergyPopup.create(popupType, bForceRechargeTab, team, recharge, extend, owned, onMsg, false));
    }

    // ---- messages

    public void onMsg(Msg msg)
    {
        switch ((MSG_TYPE)msg.msgType)
        {
            case MSG_TYPE.LEAGUEMAINLAYER_FEVERTIME_REFRESH:
                Tell("LeagueMainLayer", MSG_TYPE.LEAGUEMAINLAYER_FEVERTIME_REFRESH);
                Tell("LeaguePostseasonLayer", MSG_TYPE.LEAGUEMAINLAYER_FEVERTIME_REFRESH);
                break;
            case MSG_TYPE.MAINLAYER_FEVERTIME_REFRESH: Tell("MainLayer", MSG_TYPE.MAINLAYER_FEVERTIME_REFRESH); break;
            case MSG_TYPE.BTN_CLICK when msg is BtnClickMsg { btnId: MainButton }: GameContext.Instance.pushJob(GoToMainJob, true); break;
        }
    }

    static void Tell(string screen, MSG_TYPE type)
    {
        if (Stage.Current.Root.Find(screen) is var node && node != null) node.Send("onMsg", new Msg(type));
    }
}
