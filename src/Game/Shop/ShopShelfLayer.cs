namespace Game;

/// <summary>A page with goods on shelves; the one that is picked lies on the counter.</summary>
public abstract class ShopShelfLayer(string category) : ShopCommonLayer
{
    [Node] Node m_goSlot = null!, m_goCounter = null!, m_goPickedFive = null!;
    [Node] KivSwitch m_switchCondition = null!, m_switchPrice = null!;
    [Node] Label m_lbName = null!, m_lbDescr = null!, m_lbAp = null!, m_lbCash = null!, m_lbLeagueGrade = null!;
    [Node] TextureWidget m_texPicked = null!;
    [Node] KivButton m_btnBuy = null!;
    readonly List<ShopShelfSlot> m_slots = [];
    Item m_item = null!;
    int picked;

    /// <summary>Back from where points or cash are sold, the same thing lies on the counter.</summary>
    public override void SetInfo(JsonNode? data)
    {
        picked = GetPreTabType(false);
        base.SetInfo(data);
        SetTabTypeForParam(() => picked);
        KeepPlace(m_goSlot.GetAbove<ScrollView>()!);
    }

    protected override void Show()
    {
        var items = m_shopData.In(category);
        Rows.Fill(m_slots, m_goSlot, items, (slot, item) => slot.SetInfo(item, this));
        m_goCounter.Active = items.Count > 0;
        if (items.Count > 0) Pick(Math.Max(0, items.FindIndex(i => i.itemId == picked)));
    }

    void Pick(int place) => Pick(m_slots[place].Item);

    public void Pick(Item item)
    {
        (m_item, picked) = (item, item.itemId);
        foreach (var slot in m_slots) slot.SetSelect(slot.Item.itemId == item.itemId);
        KivUtils.SetTexture(item.imgPath, m_texPicked);
        m_goPickedFive.Active = ShopShelfSlot.IsSetOfFive(item);
        m_lbName.Text = item.name;
        m_lbDescr.Text = Describe(item);
        m_switchCondition.SetCase(ShopTeamSlot.ConditionOf(item));
        m_lbAp.Text = m_lbCash.Text = KivUtils.ConvertComma(item.GetSalePrice());
        m_lbLeagueGrade.Fill(item.gradeName);
        m_switchPrice.SetCase(!item.buyable ? "lock" : IsOwned(item) ? "owned" : item.paymentType == PaymentType.PAYMENT_TYPE_AP ? "ap" : "cash");
        m_btnBuy.SetEnable(item.buyable && !IsOwned(item));
    }

    /// <summary>Of what nobody needs twice.</summary>
    protected internal virtual bool IsOwned(Item item) => false;

    protected virtual string Describe(Item item) => item.descr;

    void OnClickBuy()
    {
        AskToBuy(m_item, bought =>
        {
            if (this == null) return;
            m_slots.First(s => s.Item.itemId == bought.itemId).SetInfo(bought, this);
            Pick(bought);
        });
    }
}
