namespace Game;

/// <summary>The offer: cards that go, boosts, the clubs that the new card may come from, and what may come back.</summary>
public sealed class TradeLayerRightPanel : Component
{
    const int MAXCOUNT_PLAYER_SELECT = 4;
    const int MonsterRange = (int)TradeOffer.WarningLabel.AnotherFranchiseWarning + 1;         // the text after the warnings

    [Node] List<TradePlayerCard> m_listPlayerCard = [];
    [Node] List<TradeProbSlot> _tradeProbSlots = [];
    [Node] Node m_goWarning = null!, m_tradePriceAnimation = null!, m_tradeCash = null!;
    [Node] KivLabelChangerParser m_lableChangerParserWarning = null!;
    [Node] KivToggleButton m_toggleAp = null!, m_toggleCash = null!;
    [Node] Label m_listApPrice = null!, m_listCashPrice = null!, m_teamSelectNumber = null!, m_tradePriceLabel = null!, m_tradeCashLabel = null!, m_lbCashBoost = null!;
    readonly List<TeamPlayer> m_listTeamPlayer = [];
    TradeInfo m_tradeInfo = null!;
    TradeOptionPriceInfo tradeOptionPriceInfo = null!;
    TradeOption m_option = null!;
    int currentTradePrice = -1;
    bool isApWanted;                // before cash left nothing for points to raise

    public TradeOffer Offer => new(m_listTeamPlayer, m_tradeInfo);
    public TradeOption Option => m_option;
    public bool IsTrading(int playerId) => m_listTeamPlayer.Exists(p => p.playerId == playerId);

    public void SetInfo(TradeInfo tradeInfo, TradeOptionPriceInfo priceInfo)
    {
        (m_tradeInfo, tradeOptionPriceInfo) = (tradeInfo, priceInfo);
        m_option = new() { tradeTeamOption = Confirmed };
        ShowPrices();
        ShowCards();
    }

    /// <summary>What the boosts cost and how many items are left, as far as an answer tells.</summary>
    public void Take(JsonNode? answer)
    {
        m_tradeInfo.Update(answer);
        m_tradeInfo.Update(JsonUtils.GetNode(answer, "tradeInfo"));
        ShowPrices();
    }

    /// <summary>The offer that the player has left for a while, as far as its cards may still go.</summary>
    internal void Restore(IEnumerable<int> ids, bool useAp, bool useCash)
    {
        var roster = GameContext.Instance.GetRoster();
        m_listTeamPlayer.AddRange(ids.Select(roster.GetPlayer).OfType<TeamPlayer>().Where(roster.MayLeave));
        (m_option.useAp, m_option.useCash) = (useAp, useCash);
        ShowCards();
    }

    void ShowPrices()
    {
        m_option.cashPrice = m_tradeInfo.cash;
        (m_listApPrice.Text, m_listCashPrice.Text) = (KivUtils.ConvertComma(m_tradeInfo.ap), KivUtils.ConvertComma(m_tradeInfo.cash));
    }

    TradeTeamOption Confirmed => TradeTeamOption.Load(TradeTeamOption.SavedSlot, tradeOptionPriceInfo.teamOptionMinCount);

    // ---- cards

    /// <summary>False when all places are taken.</summary>
    public bool AddPlayer(TeamPlayer player)
    {
        if (m_listTeamPlayer.Count == MAXCOUNT_PLAYER_SELECT) return false;
        m_listTeamPlayer.Add(player);
        if (player.IsLive()) (m_option.useAp, m_option.useCash) = (false, false);           // with him they are chosen anew
        ShowCards();
        m_listPlayerCard[m_listTeamPlayer.Count - 1].PlaySelectAnim();
        return true;
    }

    public void RemovePlayer(TeamPlayer player)
    {
        m_listTeamPlayer.Remove(player);
        Rows.MoveUp();
        if (m_listTeamPlayer.Count == 1) (m_option.useAp, m_option.useCash) = (false, false);
        ShowCards();
    }

    public void ClearCard()
    {
        m_listTeamPlayer.Clear();
        ShowCards();
    }

    /// <summary>After a lost answer some may have gone already.</summary>
    public void KeepCards(TeamRoster roster)
    {
        m_listTeamPlayer.RemoveAll(p => roster.GetPlayer(p.playerId) is null);
        ShowCards();
    }

    void ShowCards()
    {
        for (int i = 0; i < m_listPlayerCard.Count; i++) m_listPlayerCard[i].SetInfo(m_listTeamPlayer.ElementAtOrDefault(i), i == m_listTeamPlayer.Count);
        UIUpdate();
    }

    // ---- what may come back

    public void UIUpdate()
    {
        var offer = Offer;
        m_goWarning.Active = offer.Warning is not null;
        if (offer.Warning is { } warning) m_lableChangerParserWarning.SetLabel((int)warning);

        if (!offer.IsPossibleUseApORUseCash) (m_option.useAp, m_option.useCash) = (false, false);
        var engine = TradeScriptEngine.Instance;
        var rows = offer.HasForecast ? engine.getProb(m_listTeamPlayer, m_option.useAp, m_option.useCash, false) : [];
        bool canBoost = rows.Count > 0 && offer.IsPossibleUseApORUseCash, canUseAp = canBoost && engine.GetApBtnStatus() != TradeProbType.NONE, canUseCash = canBoost && engine.GetCashBtnStatus() != TradeProbType.NONE;
        // What was chosen for one trade also goes for the next, as soon as there is an offer.
        Show(m_toggleAp, canUseAp, offer, ref m_option.useAp);
        Show(m_toggleCash, canUseCash, offer, ref m_option.useCash);
        bool isForSpecials = canUseCash ? engine.GetCashBtnStatus() == TradeProbType.SPECIAL : canBoost && rows.TrueForAll(r => r.type != PlayerType.MONSTER);
        m_lbCashBoost.Id = isForSpecials ? "Trade_BoostSpecial" : "Trade_BoostCash";

        // The best monsters may go for a weaker one: that is told before.
        if (offer.Warning is null && offer.Players.Exists(p => p.playerType == PlayerType.MONSTER) && rows.Find(r => r.type == PlayerType.MONSTER) is { } monster)
        {
            m_goWarning.Active = true;
            m_lableChangerParserWarning.SetLabel(MonsterRange, $"{monster.minOverall}", $"{monster.maxOverall}");
        }

        rows = [.. rows.OrderBy(r => r.type).ThenBy(r => r.minOverall)];
        for (int i = 0; i < _tradeProbSlots.Count; i++) _tradeProbSlots[i].SetInfo(rows.ElementAtOrDefault(i), rows.Count > 0);
        m_teamSelectNumber.Fill(m_option.tradeTeamOption.GetSelectCount());
        SetTradePrice();
    }

    static void Show(KivToggleButton toggle, bool isEnabled, TradeOffer offer, ref bool isUsed)
    {
        isUsed &= isEnabled || !offer.IsEnough;
        toggle.WhyNot = offer.WhyNoBoost;
        toggle.SetEnable(isEnabled);
        if (isEnabled) toggle.SetState(isUsed);
    }

    void SetTradePrice()
    {
        (m_tradeCash.Active, m_tradeCashLabel.Text) = (m_toggleCash.IsSelected, KivUtils.ConvertComma(m_tradeInfo.cash));
        int price = m_option.tradeTeamOption.GetPrice(m_listTeamPlayer, tradeOptionPriceInfo) + (m_toggleAp.IsSelected ? m_tradeInfo.ap : 0);
        if (price == currentTradePrice) return;
        m_tradePriceLabel.Text = KivUtils.ConvertComma(price);
        m_tradePriceAnimation.Active = price > 0;
        if (currentTradePrice >= 0) m_tradePriceAnimation.Get<ClipPlayer>()!.Play("price");
        currentTradePrice = price;
    }

    // ---- boosts and clubs

    void OnPressUseAp()
    {
        isApWanted = false;
        m_option.useAp = m_toggleAp.IsSelected;
        UIUpdate();
    }

    void OnPressUseCash()
    {
        m_option.useCash = m_toggleCash.IsSelected;
        if (m_option.useCash) isApWanted = m_option.useAp; else m_option.useAp |= isApWanted;
        UIUpdate();
    }

    void OnClickTradeTeamOptionPopup()
    {
        TradeTeamOptionPopup.Create(Confirmed, option =>
        {
            m_option.tradeTeamOption = option;
            UIUpdate();
        });
    }
}
