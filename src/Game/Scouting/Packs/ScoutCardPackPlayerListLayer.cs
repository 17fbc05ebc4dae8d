namespace Game;

/// <summary>A pack's page: who may be inside, the odds, and its prices.</summary>
public sealed partial class ScoutCardPackPlayerListLayer : CommonLayer
{
    [Node] UIDataDictionary dataDictScoutPackPlayerList = null!;
    [Node] Node goPlayerCard = null!, objectMonsterEvent = null!, newcomersEvent = null!, btnOdds = null!;
    [Node] KivLabelParser labelParserMonsterEvent = null!;
    [Node] KivSwitch switchButtonType = null!;
    [Node] KivRemainTimer freeTimer = null!;
    [Node] List<ItemImageWithCount> leftPayment = [], rightPayment = [];
    [Node] List<Label> leftLimit = [], rightLimit = [];
    [Node] List<Node> leftBefore = [], rightBefore = [];
    [Node] List<KivButton> leftBuy = [], rightBuy = [];
    ScoutCardPackInfoPack pack = null!;
    ScoutCardPackInfo left = null!, right = null!;
    MileageInfo? mileageInfo;
    List<PackOdds> odds = [];
    string category = "";
    DataContext context = null!;

    /// <summary>For previews: the page of the first pack in an answer of the shop.</summary>
    public override void SetInfo(JsonNode data)
    {
        GameContext.Instance.GenerateCardPackColorInfo();
        var shop = new ScoutCardPackMainInfo(JsonUtils.GetNode(data, "shop"));
        if (shop.cardPacks.Values.FirstOrDefault() is [var first, ..]) SetInfo(data, new() { ["scoutCardPackInfoPack"] = first, [ScoutCardPackUtils.CARDPACK_MILEAGE_PARAM_KEY] = shop.mileageInfo });
    }

    public void SetInfo(JsonNode data, DataContext context)
    {
        base.SetInfo(data);
        this.context = context;
        pack = (ScoutCardPackInfoPack)context["scoutCardPackInfoPack"]!;
        category = context[ScoutCardPackUtils.CARDPACK_CATEGORY_PARAM_KEY] as string ?? "";
        mileageInfo = context[ScoutCardPackUtils.CARDPACK_MILEAGE_PARAM_KEY] as MileageInfo;
        odds = JsonUtils.GetList(data, "odds", o => new PackOdds(o));
        if (odds.Count == 0) odds = ScoutCardPackUtils.UsualOdds(pack);
        btnOdds.Active = odds.Count > 0;
        SetDataDictionary();
        ScoutPlayerCardSlot.Fill(goPlayerCard, data, StatType.STAT_TYPE_PURE);
        newcomersEvent.Active = pack.itemAttrCode != ScoutCardPackUtils.Ultimate;
        var monsters = pack.GetMonsterEvent();
        objectMonsterEvent.Active = monsters is not null;
        if (monsters is not null) labelParserMonsterEvent.SetString($"{KivUtils.ChangeMultiplyFromPercent(monsters.monsterProbRatio)}");
        KeepPlace(goPlayerCard.GetAbove<ScrollView>()!);
        AskAfter(KivUtils.Tomorrow, Renew);             // with other sales and odds
    }

    internal override void OnRewarded() => SetDataDictionary();
    internal override void OnRefused() => WhenFree(Renew);

    // Opens the page anew with the offers and the mileage that the shop has now.
    void Renew() => KivNetAPI.GetScoutCardPackMain(this, data =>
    {
        var shop = new ScoutCardPackMainInfo(data);
        (context["scoutCardPackInfoPack"], context[ScoutCardPackUtils.CARDPACK_MILEAGE_PARAM_KEY]) = (shop.Find(pack.itemAttrCode) ?? pack, shop.mileageInfo);
        UILobby.Instance.Reopen();
    });

    void SetDataDictionary()
    {
        left = ScoutCardPackUtils.ComputeDisplayScoutCardPackInfo(pack) ?? pack.GetItems()[0];
        right = pack.GetItems().FirstOrDefault(o => o.cnt != 1) ?? left;
        switchButtonType.SetCase(left != right ? "two" : "one");
        var (data, roster) = (dataDictScoutPackPlayerList, GameContext.Instance.GetRoster());
        (data["cardPackName"], data["cardPackCode"]) = (left.itemAttrName, ScoutCardPackUtils.GetCardPackCode(pack.itemAttrCode));
        (data["currentPlayerCount"], data["maxPlayerCount"]) = (roster.players.Count, roster.rosterLimit);
        Show("left", left, leftPayment, leftLimit, leftBefore, leftBuy);
        Show("right", right, rightPayment, rightLimit, rightBefore, rightBuy);
        long free = ScoutCardPackUtils.GetFreeCardPackEndDate(pack);
        data["freePackSetActive"] = free > 0;
        if (free > 0) freeTimer.SetInfo((ulong)free + 1, SetDataDictionary);
    }

    void Show(string side, ScoutCardPackInfo offer, List<ItemImageWithCount> payments, List<Label> limits, List<Node> before, List<KivButton> buttons)
    {
        foreach (var button in buttons) button.SetEnable(!offer.IsSoldOut, ScoutCardPackUtils.SoldOut);
        var data = dataDictScoutPackPlayerList;
        data[side + "PurchaseCount"] = offer.cnt;
        data[side + "PurchasePriceType"] = ScoutCardPackUtils.ComputePaymentTypeCaseString(offer.paymentType);
        (data[side + "PurchasePrice_AP"], data[side + "PurchasePrice_CASH"]) = (offer.Priced(offer.ap), offer.Priced(offer.cash));
        (data[side + "PurchaseBeforePrice_AP"], data[side + "PurchaseBeforePrice_CASH"]) = (KivUtils.ConvertComma(offer.ap), KivUtils.ConvertComma(offer.cash));
        foreach (var old in before) old.Active = offer.HasSalePrice;
        foreach (var payment in payments)
            if (offer.paymentItem is { } item) payment.SetInfo(MetaInfoItem.PictureOf(item.itemAttrCode), "× {0}", $"{item.cnt}");
        foreach (var limit in limits)
        {
            limit.Node.Active = offer.limitCntType != Item.LimitCntType.UNLIMIT;
            limit.Text = Texts.Of(offer.limitCntType switch { Item.LimitCntType.MONTHLY => "Packs_PerMonth", Item.LimitCntType.WEEKLY => "Packs_PerWeek", _ => "Packs_PerDay" }, offer.buyCnt, offer.limitCnt);
        }
    }

    void OnClickOdds() => OddsPopup.create(left.itemAttrName, odds);

    public override void OnClickBack()
    {
        if (hasBought) ScoutShow.FetchRoster();
        if (category == "") base.OnClickBack(); else DataParameter.PushParam(ScoutCardPackUtils.CARDPACK_CATEGORY_PARAM_KEY, category, base.OnClickBack);
    }
}
