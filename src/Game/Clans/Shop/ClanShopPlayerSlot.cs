namespace Game;

/// <summary>A player of the clan's shop, or what is still missing until he can be signed.</summary>
public sealed class ClanShopPlayerSlot : Component
{
    /// <summary>The shop's version that this slot was made for; others have the first way to show what is missing.</summary>
    public int _version = -1;

    [Node] Sprite _sprGaugeVer2 = null!, m_sprGauge = null!;
    [Node] KivLabelChangerParser _lbChangerParserLvCntVer2 = null!, _lbChangerParserLvCnt = null!;
    [Node] KivSwitch m_switchConState = null!, m_switchPlayerState = null!;
    [Node] KivButton m_btnScout = null!;
    [Node] Label m_listLbPriceCp = null!;
    [Node] KivRefPrefab refLargePlayerCard = null!;
    CvCShopPlayer m_info = new(null);
    ClanShopLayer m_pTarget = null!;

    public void SetInfo(CvCShopPlayer offer, ClanShopLayer shop, int version)
    {
        (m_info, m_pTarget) = (offer, shop);
        bool isOpen = offer.cond is null;
        refLargePlayerCard.Node.Active = m_btnScout.Node.Active = isOpen;
        m_switchConState.SetCase(isOpen ? "clear" : version == _version ? "monprogress" : "progress");
        m_switchPlayerState.SetCase(!isOpen ? null : offer.isOwned ? "owned" : offer.isWish ? "wish" : null);
        if (offer.cond is { } condition)
        {
            if (version == _version) SetProgressCase(_sprGaugeVer2, _lbChangerParserLvCntVer2, condition);
            else SetProgressCase(m_sprGauge, _lbChangerParserLvCnt, condition);
            return;
        }
        if (refLargePlayerCard.m_goCreated is var card && card != null) card.Get<PlayerCardLarge>()!.SetInfo(new(offer.player, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_NATIVE));
        m_btnScout.SetEnable(offer.isBuyable, offer.isSoldOut || shop.CanPay(offer) ? "Clan_SoldOut" : "Clan_FewPoints");
        m_listLbPriceCp.Text = KivUtils.ConvertComma(offer.price);
    }

    static void SetProgressCase(Sprite gauge, KivLabelChangerParser text, CvCShopPlayerCondition condition)
    {
        gauge.Fill = KivUtils.GetGaugeAmount(condition.currPoint, condition.totalPoint);
        text.SetLabel(condition.currPoint < 1 ? 1 : 0, $"{condition.lv}");
    }

    void OnClickPlayer()
    {
        if (m_info.cond is not null) return;
        PopupRecieveBigCard.create(new(m_info.player, PlayerCardBig.BIG_PLAYER_CARD_MODE_ALL, -136, true, true), null, null, true, false);
    }

    void OnClickScout()
    {
        ClanZoneItemBuyConfirm.create(m_info, () => KivNetAPI.GetClanShopPlayer(this, m_info.dateId, m_info.slotNo, ProcessScout, UILobby.Instance.ProcessClanError));
    }

    void ProcessScout(JsonNode data)
    {
        GameContext.Instance.TakeTeam(data);
        GameContext.Instance.TakeRoster(data);
        PlayerGetPopup.create(PlayerGetAppear.PLAYER_GET_APPEAR_SIMPLE, new PlayerGet(JsonUtils.GetNode(data, "playerGet")), m_pTarget.RefreshLayer, PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_ADJUST, null, false, PlayerGetPopup_Appear.NoPack);
    }
}
