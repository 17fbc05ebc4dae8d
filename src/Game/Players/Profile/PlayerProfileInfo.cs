namespace Game;

/// <summary>The first page: ratings and level, how he is, his skills and his seasons.</summary>
public sealed partial class PlayerProfileInfo : ProfilePage
{
    static readonly string[] feelings = [Player.FEELING_G2, Player.FEELING_G1, Player.FEELING_N, Player.FEELING_B1, Player.FEELING_B2, Player.FEELING_B3];
    const int MostTired = 100;

    [Node] List<PlayerProfileTrainingSlot> m_listRating = [];
    [Node] KivSpriteChanger m_listSprChangerFeeling = null!;
    [Node] KivLabelChangerParser m_listLbChangerFeeling = null!, m_lbChangerCondition = null!;
    [Node] Sprite m_spriteTiredness = null!;
    [Node] Node m_goCondition = null!, m_btnCareer = null!;
    [Node] List<Node> m_listBtnStrategy = [];
    [Node] KivColorChanger m_colorChangerCondition = null!;
    [Node("lbChangerCondition")] KivColorChanger m_colorCondition = null!;
    [Node] Label m_lbSuspension = null!;
    [Node] KivSwitch m_switchUnable = null!;
    [Node] KivButton m_btnRecover = null!;
    [Node] KivToggleButton m_toggleLock = null!;
    int? recoveryPrice;                                     // none until it was asked for

    internal Node GamePlanButton => m_listBtnStrategy.First();

    protected override void Draw()
    {
        m_isLadder = Layer.View.ShowsLadder ?? GameData.Instance.CurrentMatchType == GameData.MATCH_TYPE.LADDER;
        Draw(true);
    }

    void Draw(bool isSetSkill)
    {
        recoveryPrice = null;
        var type = BigBackCardRatings.GetStatTypeByMode(Layer.Mode);               // as on the card beside them
        for (int i = 0; i < m_listRating.Count; i++) m_listRating[i].SetInfo(i, Card, type);
        Node.Get<PlayerProfileLayerExpBoost>()!.SetInfo(Card, Layer);
        if (isSetSkill) Node.Get<PlayerSkillController>()!.SetInfo(Card, this);
        Node.Get<RetirePlayerControllerPlayerProfileLayer>()!.SetInfo(Layer, isReleasable());
        ShowCondition();
        m_toggleLock.SetState(Card.isLock);
        m_toggleLock.SetEnable(GameContext.Instance.FaPlayerId != Card.playerId);
        m_btnCareer.Active = Card.playerType == PlayerType.CLASSIC;
        foreach (var button in m_listBtnStrategy) button.Active = GameData.Instance.CurrentMatchType != GameData.MATCH_TYPE.ARENA;
        ShowSeasons();
    }

    void ShowCondition()
    {
        m_spriteTiredness.Fill = (float)Card.GetTiredness() / MostTired;
        int feeling = Array.IndexOf(feelings, Card.feeling);
        if (feeling < 0) feeling = feelings.Length;
        m_listSprChangerFeeling.SetSprite($"{feelings.Length - feeling}");
        m_listLbChangerFeeling.SetLabel(feeling);

        int state = Card.GetState();
        bool isOut = state is Player.PLAYER_STATE_SP or Player.PLAYER_STATE_INJURY;
        m_goCondition.Active = state != Player.PLAYER_STATE_NORMAL;
        m_switchUnable.SetCase(isOut ? "TRUE" : "FALSE");
        m_lbSuspension.Node.Active = isOut;
        m_lbSuspension.Fill(state == Player.PLAYER_STATE_SP ? Card.spState : Card.injuryState);
        if (state != Player.PLAYER_STATE_NORMAL)
        {
            m_colorChangerCondition.SetColor(state - 1);
            m_colorCondition.SetColor(state - 1);
            m_lbSuspension.Colour = m_colorCondition.GetColor(state - 1);
            m_lbChangerCondition.SetLabel(state - 1);
        }
        m_btnRecover.SetEnable(Card.tiredness > 0 || state == Player.PLAYER_STATE_INJURY, "Profile_NotTired");
    }

    /// <summary>Whether he may leave the club now.</summary>
    public bool isReleasable()
    {
        var roster = GameContext.Instance.GetRoster();
        return roster.MayLeave(Card) && GameData.Instance.CurrentMatchType != GameData.MATCH_TYPE.ARENA && roster.GetRosterId() == TeamRoster.ROSTER_ID_LEAGUE;
    }

    // ---- for those who change the card

    public void updatePlayer(TeamPlayer pPlayer, bool bRefreshStatusBar, bool isSetSkill)
    {
        Layer.Keep(pPlayer);
        Layer.SetInfo(pPlayer, false);
        Draw(isSetSkill);
    }

    /// <summary>What is open stays open below the answer.</summary>
    public bool processError(string errorCode, JsonNode? errorParams)
    {
        switch (errorCode)
        {
            case "NOT_ENOUGH_AP": KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Posting_Alert_003); return true;
            case "NOT_ENOUGH_CASH": NotEnoughCashPopup.create(null, true, errorParams); return true;
            case "CANNOT_EXTEND_SKILL_SLOT": KivUtils.CreateCommonOkPopup(LOCALIZINGID.E_CANNOT_EXTEND_SKILL_SLOT); return true;
            default: return Layer.OnRefused(errorCode, errorParams);
        }
    }

    // ---- buttons

    void OnClickLock()
    {
        bool isLock = m_toggleLock.IsSelected;
        m_toggleLock.SetState(Card.isLock);                   // until the server has agreed
        var missions = GuideMissionManager.Instance;
        if (!isLock && !missions.IsEndMissions() && missions.IsCorePlayer(Card.playerId)) KivUtils.CreateCommonOkPopup(LOCALIZINGID.AlertCorePlayerChange_001, null, false);
        else
        {
            var asked = Card.Clone();
            asked.isLock = isLock;
            KivNetAPI.LockPlayer(this, Card.playerId, isLock, data => Take(data, asked), Layer.OnRefused);
        }
    }

    void OnClickStrategy()
    {
        PlayerProfileStrategyPopup.create(Card, strategy => KivNetAPI.ChangePlayerStrategy(this, Card.playerId, strategy.GetString(), data =>
        {
            GuideMissionManager.Instance.AddCountMission(new MissionCounterCorePitcherStrategyChange(Card.playerId));
            var asked = Card.Clone();
            asked.strategy = strategy;
            Take(data, asked);
        }, Layer.OnRefused), false);
    }

    // The big card shows nothing of it, so it stays on its side.
    void Take(JsonNode data, TeamPlayer asked)
    {
        Layer.Keep(PlayerProfileLayer.CardOf(data, asked));
        Draw(true);
    }

    void OnClickCareer() => ClassicPlayerCareerPopup.create(Card, GameContext.Instance.GetRoster().realRecords.GetValueOrDefault(Card.playerId), true, Layer.Mode);

    void OnClickRecover()
    {
        if (recoveryPrice is { } known) OfferRecovery(known);
        else KivNetAPI.GetRecoverInfo(this, Card.playerId, offer =>
        {
            int price = JsonUtils.GetInt(offer, "price");
            recoveryPrice = price;
            OfferRecovery(price);
        }, processError);
    }

    void OfferRecovery(int price)
    {
        bool isInjured = Card.injuryState > 0;
        PlayerConfirm.create("playerRecoverConfirm", () => KivNetAPI.RecoverPlayer(this, Card.playerId, data =>
        {
            Popup.Instance.HideAll();
            Layer.Keep(data);
            Layer.Redraw();
            KivUtils.CreateCommonOkPopup(isInjured ? LOCALIZINGID.Pop_Player_Recover_003 : LOCALIZINGID.Pop_Player_Recover_004, null, false);
        }, processError), price, kind: isInjured ? "true" : Card.tiredness < GameConstant.tired ? "fit" : "false");
    }
}
