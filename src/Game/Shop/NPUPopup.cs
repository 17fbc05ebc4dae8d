namespace Game;

/// <summary>Recommends a package, and sells it.</summary>
public sealed class NPUPopup : UIPopup
{
    public delegate void CallbackRemainFloating();

    [Node] TextureWidget m_texProduct = null!;
    [Node] Label m_lbTitle = null!, m_lbDescr = null!, m_lbWeek = null!;
    [Node] Node m_btnPurchase = null!, m_goPolicy = null!, m_goRemainTime = null!, m_goRewardSlot = null!, m_goalScroll = null!;
    [Node] KivRemainTimer m_remainTimer = null!;
    readonly List<ShopPackageGrowthRewardSlot> m_goals = [];
    FloatingManager.FLOATING_TYPE m_type;
    Product m_product = null!;
    CallbackRemainFloating? m_done;

    ShopController Shop => Node.Get<ShopController>()!;

    public static void create(FloatingManager.FLOATING_TYPE type, Product product, CallbackRemainFloating? doneCallback, bool isAccumulate)
    {
        var popup = Open<NPUPopup>("NPUPopup", isAccumulate);
        popup.m_done = doneCallback;
        popup.Show(type, product);
    }

    public void ShowSample(JsonNode data) => Show(FloatingManager.FLOATING_TYPE.RU, new Floating(data).listPorduct.FirstOrDefault()?.product ?? new(null));

    void Show(FloatingManager.FLOATING_TYPE type, Product product)
    {
        (m_type, m_product) = (type, product);
        var info = product.info ?? new(null);
        Shop.SetBuyResultCallback(OnBought, null);
        m_goRemainTime.Active = type == FloatingManager.FLOATING_TYPE.RU && info.endDate > 0;
        if (m_goRemainTime.Active) m_remainTimer.SetInfo(info.endDate, true);
        if (info.endDate > 0) End().Forget(this);
        ProductPrice.Show(m_btnPurchase, product);
        KivUtils.SetTexture(info.imgPath, m_texProduct);
        m_lbTitle.Text = info.title;
        m_lbDescr.Text = product.descr;
        m_lbWeek.Node.Active = info.packagesPerWeek > 0;                // who takes this one can't have another before next week
        m_lbWeek.Fill(info.packagesPerWeek);
        m_goalScroll.Active = info.goals.Count > 0;
        Rows.Fill(m_goals, m_goRewardSlot, info.goals, (slot, goal) => slot.SetInfo(product, goal));
        m_goPolicy.Active = ShopController.HasPolicy;
    }

    // It may stand open longer than it holds.
    async Task End()
    {
        await Until(() => m_product.IsOver);
        m_btnPurchase.Get<KivButton>()!.SetEnable(false, "Shop_OfferOver");
    }

    void OnClickPurchase() => Shop.OnClickBuyProduct(m_product, true);

    // An earlier purchase, told only now, leaves the offer open.
    void OnBought()
    {
        var result = Shop.GetPurchaseResult()!;
        bool isOffered = result.product.productId == m_product.productId;
        var popup = UIAlertPopup.create("itemBuyResultPopup", result.product.name, -1, () =>
        {
            if (result.reward is { } reward) CommonRecvRewardPopup.create("PRODUCT", Shop.GetTeam(), Shop.GetTeamRoster(), reward, Node, Next, 1, true);
            else Next();
        }, true);
        var waiting = m_goals.Count > 0 ? "Shop_GoalsWait" : m_product.info?.type == Product.CATEGORY_RETENTION ? "Shop_DayWaits" : null;
        if (isOffered && waiting is not null) popup.Find("Label_Value")!.Get<Label>()!.Text += "\n" + Texts.Of(waiting);

        void Next()
        {
            if (isOffered) Leave();
        }
    }

    void Leave()
    {
        Hide();
        m_done?.Invoke();
    }

    void OnClickClose()
    {
        if (m_product.IsOver) Leave(); else NPUConfirmPopup.create(m_type, Leave, true);       // it isn't found in the shop any more
    }

    public override void onBackBtnClick() => OnClickClose();
}
