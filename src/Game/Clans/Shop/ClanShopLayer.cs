namespace Game;

/// <summary>The clan's shop: players on one tab, items on the other.</summary>
public sealed class ClanShopLayer : CommonLayer
{
    const string CONTENT_ITEM = "item", CONTENT_SCOUT = "scout", CONTENT_EMPTY = "close", CONTENT_NOT_SCOUT = "NotScout";

    [Node] KivColorChanger m_colorChangerRemainTime = null!, m_colorChangerCpCurrPoint = null!;
    [Node] Label m_lbRemainTime = null!, m_lbCpCurrPoint = null!, m_lbCpMaxPoint = null!;
    [Node] Node m_goItemSlot = null!, m_grid = null!;
    [Node] KivSwitch m_switchContent = null!;
    [Node] ScrollView m_scrollView = null!;
    [Node] KivRadio m_radioMenu = null!;
    [Node] List<ClanShopPlayerSlot> m_listPlayerSlot = [];
    readonly List<ClanShopItemSlot> items = [];
    CvCShopInfo m_info = new(null);
    bool isEndRemainTime = true;
    string shown = "";

    public override void SetInfo(JsonNode data)
    {
        bool isFirst = m_info.endDate == 0;
        m_info = new(data);
        isEndRemainTime = !m_info.isAvailable || KivUtils.IsEndRemainTime(m_info.endDate, m_lbRemainTime, null, false, m_colorChangerRemainTime);
        if (!m_info.isAvailable) m_lbRemainTime.Text = "-";
        m_lbCpCurrPoint.Text = KivUtils.ConvertComma(m_info.cp);
        m_colorChangerCpCurrPoint.SetColor(m_info.cp >= m_info.maxCp ? 1 : 0);
        m_lbCpMaxPoint.Text = KivUtils.ConvertComma(m_info.maxCp);
        m_switchContent.SetCase(CONTENT_SCOUT);                 // cards are made where they are seen
        for (int i = 0; i < m_listPlayerSlot.Count; i++)
        {
            m_listPlayerSlot[i].Node.Active = i < m_info.players.Count;
            if (i < m_info.players.Count) m_listPlayerSlot[i].SetInfo(m_info.players[i], this, m_info.version);
        }
        // The same goods stay where they are; only what was bought changes.
        if (items.Count == m_info.items.Count) foreach (var (slot, item) in items.Zip(m_info.items)) slot.SetInfo(item, this);
        else Rows.Fill(items, m_goItemSlot, m_grid, m_info.items, (slot, item) => slot.SetInfo(item, this));
        if (isFirst && (DataParameter.GetBoolParam("FromCvcMatch", true) || GetPreStrTabType(false) == CONTENT_ITEM)) m_radioMenu.SetToggle(CONTENT_ITEM);
        SetContent();
        if (m_info.isAvailable) FollowOthers(RefreshLayer);             // the clan's next stage opens goods
        if (!isFirst) return;
        SetStrTabTypeForParam(() => shown);
        KeepPlace(m_scrollView);
    }

    void SetContent()
    {
        var tab = shown = m_radioMenu.PressedButtonKey;
        m_switchContent.SetCase(!m_info.isAvailable ? CONTENT_EMPTY : tab == CONTENT_SCOUT && !m_info.isJoined ? CONTENT_NOT_SCOUT : tab);
    }

    void OnPressMenu()
    {
        if (m_radioMenu.PressedButtonKey == shown) return;
        SetContent();
        m_scrollView.ResetPosition();
    }

    public bool CanPay(CvcCommonShopItem offer) => offer.paymentType != "CP" || offer.price <= m_info.cp;

    public void RefreshLayer() => KivNetAPI.Repeat(this, () => KivNetAPI.GetClanZone(this, SetInfo));

    protected override void OnUpdate()
    {
        if (isEndRemainTime) return;
        isEndRemainTime = KivUtils.IsEndRemainTime(m_info.endDate, m_lbRemainTime, null, false, m_colorChangerRemainTime);
        if (isEndRemainTime) WhenFree(RefreshLayer);           // an open question is about the goods that are seen
    }

    void OnClickHelp() => HelpPopup.create("CL_HelpClan_003", false);
}
