namespace Game;

/// <summary>The front of the shop: banners in its window, and its departments.</summary>
public sealed class ShopMainLayer : CommonLayer
{
    public enum SORT_TYPE { CHARGINGUSER, NOCHARGINGUSER }

    const float m_scrollTimeDelay = 4;          // seconds for each banner

    [Node] Node m_goNotiCash = null!, m_goNotiBadge = null!, m_goNotiSale = null!, m_goBannerSlot = null!;
    [Node("pages")] CentreOnChild m_pages = null!;
    [Node] ScrollView m_scrollView = null!;
    [Node] KivRollingDot m_goDot = null!;
    [Node] List<Node> m_listBtnEZone = [];
    readonly List<ShopBannerSlot> m_banners = [];
    readonly List<KivRollingDot> m_dots = [];
    int m_current;
    float m_time;

    protected override void OnCreate()
    {
        base.OnCreate();
        m_pages.Changed += OnCenter;
    }

    public override void SetInfo(JsonNode? data)
    {
        base.SetInfo(data!);
        if (data is JsonObject) UILobby.KeepShop(data);
        GameContext.Instance._bCallShopMainApi = false;
        var shop = new ShopData(GameData.Instance.CurrentShopData);
        (m_goNotiCash.Active, m_goNotiBadge.Active, m_goNotiSale.Active) = (shop.isExistInAppEvent(), shop.isExistNewBadge(), shop.isSaleItem() || shop.In("TEAM").Exists(i => i.isBonus && !i.IsSoldOut));
        KivUtils.SetActiveListGo(m_listBtnEZone, shop.ezone is not null);
        var type = KivUtils.IsChargingUser() ? SORT_TYPE.CHARGINGUSER : SORT_TYPE.NOCHARGINGUSER;
        var banners = Sort(shop.banners, type);
        Rows.Fill(m_banners, m_goBannerSlot, banners, (slot, banner) => slot.SetInfo(banner));
        Rows.Fill(m_dots, m_goDot, banners, (_, _) => { });
        m_scrollView.Enabled = m_banners.Count > 1;
        // With the lucky machine open the first banner comes first.
        m_current = shop.ezone is not null ? 0 : Stage.Current.Random.Next(Math.Max(1, banners.Count(b => Priority(b, type) >= 0)));
        ShowDot();
        AskAfter(KivUtils.Tomorrow, () => UILobby.Instance.Reopen());           // with other sales and bonuses
    }

    protected override void OnStart()
    {
        base.OnStart();
        // At once, as the strip itself comes to rest on the nearest banner.
        if (m_current > 0) ScrollViewController.ScrollToTarget(m_scrollView, m_banners[m_current].Node, .5f);
    }

    // ---- banners

    static int Priority(Banner banner, SORT_TYPE type) => type == SORT_TYPE.CHARGINGUSER ? banner.priority : banner.npuPriority;

    /// <summary>The highest priority first; of those without one a random one stands before the last.</summary>
    public static List<Banner> Sort(List<Banner> banners, SORT_TYPE type)
    {
        var sorted = banners.Where(b => Priority(b, type) != 0).OrderByDescending(b => Priority(b, type)).ToList();
        if (EnumerableUtils.Shuffle(banners.Where(b => Priority(b, type) == 0)).FirstOrDefault() is { } random) sorted.Insert(Math.Max(0, sorted.Count - 1), random);
        return sorted;
    }

    protected override void OnUpdate()
    {
        if (m_banners.Count < 2 || (m_time += Stage.Current.RealDelta) < m_scrollTimeDelay) return;
        ScrollBanner((m_current + 1) % m_banners.Count);
    }

    void ScrollBanner(int index)
    {
        m_time = 0;
        m_pages.CentreOn(m_banners[index].Node);
    }

    void OnCenter(Node banner)
    {
        m_time = 0;
        m_current = Math.Max(0, m_banners.ToList().FindIndex(b => b.Node == banner));
        ShowDot();
    }

    void ShowDot()
    {
        for (int i = 0; i < m_dots.Count; i++) m_dots[i].SetDotActive(i == m_current);
    }

    // ---- departments

    static void Enter(LAYER_TYPE page) => UILobby.Instance.SetLayerType(page);

    void OnClickCash() => Enter(LAYER_TYPE.SHOP_CASH);
    void OnClickMshop() => Enter(LAYER_TYPE.SHOP_MILEAGE);
    void OnClickEquip() => Enter(LAYER_TYPE.SHOP_EQUIPMENT);
    void OnClickBadge() => Enter(LAYER_TYPE.SHOP_BADGE);
    void OnClickTeam() => Enter(LAYER_TYPE.SHOP_TEAM);
    void OnClickEZone() => Enter(LAYER_TYPE.SHOP_EZONE);
}
