namespace Game;

/// <summary>The shop's packages: a tab for each, and the chosen one in the window.</summary>
public sealed class ShopPackageProductLayer : ShopCommonLayer
{
    sealed class State
    {
        public string clickedBanner = "";
    }

    static readonly string[] newTeamPacks = [GameConstant.PACKAGE_NEW_TEAM_PACK, GameConstant.PACKAGE_NEW_TEAM_PACK2, GameConstant.PACKAGE_NEW_TEAM_PACK3];

    [Node] KivRadio m_radioRightBtn = null!;
    [Node] Node m_goToggleBtn = null!, _goButtonPolicy = null!;
    [Node] Label m_lbWeek = null!;
    [Node] ScrollView _tabScroll = null!;
    [Node] ShopPackageLimit m_goLimitLayer = null!;
    [Node] ShopPackageRetention m_goRetentionLayer = null!;
    [Node] ShopPackageGrowth m_goGrowthLayer = null!;
    readonly List<KivToggleButton> m_listToggle = [];
    List<Product> m_products = [];

    /// <summary>The package that the next page to open selects: its code, or "LIMIT" for any of new clubs.</summary>
    public static string clickedBannerProductAttrCode { get => Stage.Current.One<State>().clickedBanner; set => Stage.Current.One<State>().clickedBanner = value; }

    protected override void Load(JsonNode? data)
    {
        m_products = Sort(Product.getList(data), KivUtils.IsChargingUser());
        Show();
    }

    protected override void Reload() => KivNetAPI.GetPackageShop(this, data =>
    {
        int tab = GetTabType();
        var shown = m_products.ElementAtOrDefault(tab)?.productId;
        m_products = Sort(Product.getList(data), KivUtils.IsChargingUser());
        int same = m_products.FindIndex(p => p.productId == shown);             // the first purchase changes the order
        ShowTabs(same >= 0 ? same : tab);
    });

    public static List<Product> Sort(List<Product> products, bool isChargingUser) =>
        [.. products.OrderByDescending(p => (isChargingUser ? p.slot?.priority : p.slot?.npuPriority) ?? 0)];

    protected override void Show()
    {
        _goButtonPolicy.Active = ShopController.HasPolicy;
        ShowTabs(clickedBannerProductAttrCode == "" ? Math.Max(0, GetPreTabType(true)) : Math.Max(0, m_products.FindLastIndex(p => IsMeant(clickedBannerProductAttrCode, p.productAttrCode))));
        clickedBannerProductAttrCode = "";
        SetTabTypeForParam(GetTabType);
        SetUpdateJob();
    }

    static bool IsMeant(string banner, string code) => banner == code || banner == GameConstant.BANNER_LIMIT && newTeamPacks.Contains(code);

    void ShowTabs(int selected)
    {
        Rows.Fill(m_listToggle, m_goToggleBtn, m_products.Index(), (button, entry) =>
        {
            var (index, product) = entry;
            button.Key = $"{index}";
            int rewards = product.info?.goals.Count(g => g.status == "REWARD") ?? 0;
            button.Node.Find("Sprite_Noti")!.Active = rewards > 0;
            button.Node.Find("Label_NotiNum")!.Get<Label>()!.Text = $"{rewards}";
            button.Node.Find("lbTab")!.Get<Label>()!.Text = product.name;
            if (product.slot is { } slot) KivUtils.DownloadImageAndSetup(slot.imgUrl, button.Node.Find("Texture_shop_bt")!.Get<TextureWidget>()!, slot.imgPath);
        });
        m_radioRightBtn.ResetToggleButtons(false);
        m_radioRightBtn.Init(Math.Min(selected, m_products.Count - 1));
        int perWeek = m_products.Max(p => p.info?.packagesPerWeek) ?? 0;
        m_lbWeek.Node.Active = perWeek > 0;
        m_lbWeek.Id = m_products.Any(p => p.info?.rationEndDate > 0) ? "Shop_PackagesTaken" : "Shop_PackagesWeek";
        m_lbWeek.Fill(perWeek);
        if (m_products.Count == 0) OnPressRadio();      // the window is empty
        if (m_products.Count > 1) _tabScroll.SetDragAmount(0, (float)GetTabType() / (m_products.Count - 1), false);
        _tabScroll.RestrictWithinBounds(true);          // few packages stay at the top
    }

    public int GetTabType() => int.TryParse(m_radioRightBtn.PressedButtonKey, out int index) ? index : 0;

    void OnPressRadio()
    {
        var product = m_products.ElementAtOrDefault(GetTabType());
        Product? Of(string category) => product?.info?.type == category ? product : null;
        m_goLimitLayer.SetActive(Of(Product.CATEGORY_LIMIT), this);
        m_goRetentionLayer.SetActive(Of(Product.CATEGORY_RETENTION), this);
        m_goGrowthLayer.SetActive(Of(Product.CATEGORY_GROWTH), this);
    }

    public void OnClickBuy(Product product) => _shopController.OnClickBuyProduct(product, false);

    void OnClickOdds()
    {
        if (m_products.ElementAtOrDefault(GetTabType()) is { } product) OddsPopup.create(product.name, product.odds.Count > 0 ? "Odds_Cards" : "Odds_None", product.odds.Select(o => new OddsPopup.Row(o.name, o.prob, o.playerType)));
    }

    /// <summary>Takes the reward of a goal.</summary>
    public void ReceiveGoal(Product product, Goal goal)
    {
        KivNetAPI.GetPackageGrowReward(this, data => CommonRecvRewardPopup.create("DEFAULT", data, Renew), (code, _) => code == "EXCEED_WISH_PLAYER_LIMIT", product.productAttrCode, goal.rewardId);
    }
}
