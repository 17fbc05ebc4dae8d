namespace Game;

/// <summary>Two to four cards go for another one, whose odds are told before.</summary>
public sealed class TradeLayer : CommonLayer
{
    sealed record Begun(List<int> Cards, bool UseAp, bool UseCash, TradePlayerList.Order Order);

    const string TipsSeen = "unitTutorialTrade", OfferKey = "offer";

    [Node] TradePlayerList m_tradePlayerList = null!;
    [Node] TradeLayerRightPanel m_tradelayerRightPanel = null!;
    [Node] KivButton m_btnTrade = null!;
    [Node] Node m_goEmpty01 = null!, m_goEmpty02 = null!, m_goEmpty03 = null!;
    [Node] TradePlayerCount m_rosterCount = null!;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        GameContext.Instance.TakeRoster(data);
        TradeTeamOption.TakeOverOldChoice();
        m_tradelayerRightPanel.SetInfo(new(JsonUtils.GetNode(data, "tradeInfo")), new(JsonUtils.GetNode(data, "teamOptionPrice"), JsonUtils.GetInt(data, "teamOptionMinCount")));
        var begun = GetPreObj(OfferKey, false) as Begun;
        if (begun is not null) m_tradelayerRightPanel.Restore(begun.Cards, begun.UseAp, begun.UseCash);
        m_tradePlayerList.SetInfo(this, begun?.Order);
        GetPreScPos(m_tradePlayerList.View, true);
        SetScrollForParam(m_tradePlayerList.View);
        UIUpdate();
        SetUpdateJob();
        if (!UILobby.Exists) return;
        AchievementManager.Instance.InitAndCreatePopup(data, ShowTips);
    }

    public override bool CommonUpdateJob()
    {
        var option = m_tradelayerRightPanel.Option;
        SetObjForParam(OfferKey, new Begun(m_tradelayerRightPanel.Offer.Players.ConvertAll(p => p.playerId), option.useAp, option.useCash, m_tradePlayerList.Shown));
        return base.CommonUpdateJob();
    }

    void ShowTips()
    {
        if (TutorialManager.IsRunning || KivUserDefault.Instance.GetBoolForKey(TipsSeen)) return;
        UnitTutorialPopup.create("UnitTutorialPopup001_trade", m_goEmpty01, m_goEmpty02, [], () =>
            UnitTutorialPopup.create("UnitTutorialPopup002_trade", m_goEmpty03, null, [], () =>
            {
                Popup.Instance.Hide();
                KivUserDefault.Instance.SetBoolForKey(TipsSeen, true);
            }, false), true);
    }

    void UIUpdate()
    {
        var roster = GameContext.Instance.GetRoster();
        var offer = m_tradelayerRightPanel.Offer;
        m_btnTrade.SetEnable(offer.CanTrade, offer.WhyNot);
        m_rosterCount.SetInfo(roster.players.Count, roster.rosterLimit);
    }

    /// <summary>New cards may go, too, and items that keep a kind count at once. The offer stays, but for cards that have left.</summary>
    internal override void OnRewarded() => WhenFree(() => KivNetAPI.GetTradeInfo(this, data =>
    {
        GameContext.Instance.TakeRoster(data);
        m_tradelayerRightPanel.Take(data);
        m_tradelayerRightPanel.KeepCards(GameContext.Instance.GetRoster());
        ShowChoice();
        AchievementManager.Instance.InitAndCreatePopup(data, null);
    }));

    // ---- choosing

    internal bool IsTrading(int playerId) => m_tradelayerRightPanel.IsTrading(playerId);

    internal void OnSelectSlot(TeamPlayer player)
    {
        if (IsTrading(player.playerId)) return;
        if (m_tradelayerRightPanel.AddPlayer(player)) ShowChoice();
        else ToastPopupManager.Instance.create(Texts.Of("Trade_Full"));
    }

    internal void OnSelectCard(TeamPlayer player)
    {
        m_tradelayerRightPanel.RemovePlayer(player);
        ShowChoice();
    }

    void ShowChoice()
    {
        m_tradePlayerList.GeneratePlayerList();
        UIUpdate();
    }

    // ---- the trade

    void OnClickTrade()
    {
        var offer = m_tradelayerRightPanel.Offer;
        if (!offer.CanTrade) return;
        var items = offer.GetCurrentPreserveItems();
        if (items.Exists(i => i.preserveItemType != TRADE_PRESERVE_USETYPE.NOT_USE)) PreserveUsePopup.create(items, onTradeConfirmed);
        else onTradeConfirmed(TRADE_PRESERVE_USETYPE.NOT_USE);
    }

    void onTradeConfirmed(TRADE_PRESERVE_USETYPE use)
    {
        var (option, ids) = (m_tradelayerRightPanel.Option, m_tradelayerRightPanel.Offer.Players.ConvertAll(p => p.playerId));
        if (use == TRADE_PRESERVE_USETYPE.NOT_USE && option.useCash && !option.useCashConfirmed)
        {
            TradeUseCashConfirmPopup.create(option, onTradeConfirmed);
            return;
        }
        KivNetAPI.Trade(this, ids[0], ids[1], ids.ElementAtOrDefault(2), ids.ElementAtOrDefault(3), option, use == TRADE_PRESERVE_USETYPE.MONSTER_PRESERVE,
            use == TRADE_PRESERVE_USETYPE.FRANCHISE_PRESERVE, use == TRADE_PRESERVE_USETYPE.CLASSIC_PRESERVE, use == TRADE_PRESERVE_USETYPE.ULTIMATE_PRESERVE, ProcessTrade, ProcessError);
    }

    void ProcessTrade(JsonNode data)
    {
        NuMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.TRADE));
        AchievementManager.Instance.GetAchievementList(data);
        GameContext.Instance.TakeTeam(data);

        // The new card may be one of a player who has just left, so they leave first.
        var (roster, won) = (GameContext.Instance.GetRoster(), new PlayerGet(JsonUtils.GetNode(data, "playerGet")));
        foreach (var player in m_tradelayerRightPanel.Offer.Players) roster.RemovePlayer(player.playerId);
        if (won.newPlayer is { playerId: > 0 } card) roster.AddPlayerWithUpgrade(card);
        m_tradelayerRightPanel.Take(data);
        m_tradelayerRightPanel.ClearCard();
        ShowChoice();
        ScoutShow.FetchRoster();
        PlayerGetPopup.create(JsonUtils.GetNode(data, "special") is null || JsonUtils.GetBool(data, "special") ? PlayerGetAppear.PLAYER_GET_APPEAR_SPECIAL : PlayerGetAppear.PLAYER_GET_APPEAR_NORMAL, won, OnTradeResultClose,
            PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_ADJUST, null, false, PlayerGetPopup_Appear.NoPack);
    }

    void OnTradeResultClose()
    {
        Popup.Instance.HideAll();
        NativeManager.Instance.IncrementAchievements(Achievements.Trades);
        AchievementManager.Instance.CreatePopup(null);
        ShowChoice();
    }

    /// <summary>A card has left the club in the meantime, so everything is shown anew.</summary>
    bool ProcessError(string code, JsonNode? values)
    {
        if (code != "NOT_EXIST_TEAM_PLAYER") return false;
        GameContext.Instance.TakeTeam(values);
        GameContext.Instance.TakeRoster(values);
        m_tradelayerRightPanel.Take(values);
        m_tradelayerRightPanel.ClearCard();
        UIAlertPopup.create("notExistTeamPlayerPopup", ShowChoice, false);
        return true;
    }

    void OnHelpBtnClick() => HelpPopup.create("CL_HelpTradeTap_001", false);
}
