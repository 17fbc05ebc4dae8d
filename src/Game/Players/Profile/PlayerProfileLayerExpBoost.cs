namespace Game;

/// <summary>A card's level, and the booster that lets it learn faster for some games.</summary>
public sealed class PlayerProfileLayerExpBoost : Component
{
    public const string ImpossiblePopup = "playerProfile_expBoostImpossiblePopup";

    enum BOOST_STATE { LEVELMAX, BOOST_USABLE, BOOST_ING }
    enum BAR_STATE { GOING, LEVELUP }

    [Node] Label m_lbCurrLv = null!, m_lbMaxLv = null!, m_lbNextLv = null!, m_listLbPercent = null!;
    [Node] KivSwitch m_listSwitchBar = null!, m_switchBoost = null!, m_switchCanBoost = null!;
    [Node] Sprite m_listSpriteExp = null!;
    TeamPlayer player = null!;
    PlayerProfileLayer layer = null!;

    bool IsEnabled => player.IsAvailableExpBoost() && GameContext.Instance.GetTeam().grade >= GameConstant.expBoosterMinGrade;

    public void SetInfo(TeamPlayer player, PlayerProfileLayer layer)
    {
        (this.player, this.layer) = (player, layer);
        float share = player.isMaxLevel() ? 1 : KivUtils.GetGaugeAmount(player.exp, player.nextExp);
        (m_lbCurrLv.Text, m_lbMaxLv.Text) = ($"{player.lv}", $"/ {player.GetCurrentMaxLevel()}");
        m_listSwitchBar.SetCase(player.IsLvUp() ? nameof(BAR_STATE.LEVELUP) : player.isMaxLevel() ? null : nameof(BAR_STATE.GOING));     // after the highest level comes no next one
        m_listSpriteExp.Fill = share;
        m_listLbPercent.Fill((int)(share * 100));
        m_lbNextLv.Id = share < 1 ? "Profile_Next" : "Profile_NextGame";         // a game brings one level, and what is left waits for the next
        m_switchBoost.SetCase((player.isMaxLevel() ? BOOST_STATE.LEVELMAX : player.expCnt < 1 || !IsEnabled ? BOOST_STATE.BOOST_USABLE : BOOST_STATE.BOOST_ING).ToString());
        m_switchCanBoost.SetCase(IsEnabled ? "TRUE" : "FALSE");         // where it can't be, it isn't the first thing to press
    }

    void OnClickPoints() => layer.SetPanelType(PlayerProfileLayer.PANEL_TYPE.TRAINING);

    void OnClickBoost()
    {
        if (IsEnabled) KivNetAPI.GetExpBoostInfo(this, data => CheckUse(new(data)), OnRefused, player.playerId);
        else UIAlertPopup.create(ImpossiblePopup, player.playerType is PlayerType.NORMAL or PlayerType.SEASON ? "PLAYER_TYPE" : "LEAGUE_GRADE", null, false);
    }

    // Just below the highest level, most of a booster would wait.
    void CheckUse(ExpBoostInfo offer)
    {
        bool mostWaits = offer.needs > 0 && (offer.needs - player.expCnt) * 2 < offer.playCnt;
        if (mostWaits) CommonYesNoPopup.create(player.expCnt < 1 ? Texts.Of("Boost_Waits", offer.needs) : Texts.Of("Boost_MoreWaits", player.expCnt, offer.needs), () => Offer(offer), null, true, false, "Profile_Boost");
        else Offer(offer);
    }

    void Offer(ExpBoostInfo offer)
    {
        bool isExtension = player.expCnt > 0;
        void Confirm() => PlayerConfirm.create(isExtension ? "playerProfile_expBoostExtensionPopup" : "playerProfile_expBoostCashConfirmPopup",
            () => Buy(false), offer.cash, $"{offer.playCnt}", $"{player.expCnt}");

        if (offer.ticketCnt < 1) Confirm();
        else PlayerPayPopup.create("playerProfilel_expBoostItemPopup", usesTicket =>
        {
            if (usesTicket) Buy(true); else Confirm();
        }, offer.ticketImgPath, offer.ticketCnt, "EVT_CASH_N", offer.cash, $"{offer.playCnt}", player.expCnt);
    }

    void Buy(bool useTicket)
    {
        Popup.Instance.HideAll();
        KivNetAPI.RequestExpBoost(this, data =>
        {
            layer.Keep(data);
            layer.Redraw();
        }, OnRefused, player.playerId, useTicket);
    }

    bool OnRefused(string code, JsonNode? errorParams)
    {
        if (code != "NOT_EXIST_TEAM_ITEM") return layer.OnRefused(code, errorParams);
        KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Player_Trainning_003, null, false);
        return true;
    }
}
