namespace Game;

/// <summary>The second page: points from new levels go into the ratings, and an instructor raises them all.</summary>
public sealed class PlayerProfileTraining : ProfilePage
{
    const int FranchiseTicket = 4;
    const float GraphScale = .4f;

    [Node] List<PlayerProfileTrainingSlot> m_listTrainingSlot = [];
    [Node] Label m_lbBonusStat = null!, lbPointsTitle = null!, m_lbPointsHint = null!, m_lbOverall = null!, m_lbUpgradeChance = null!, lbCardAdds = null!;
    [Node] KivButton m_btnReset = null!, m_btnApply = null!, m_btnUpgrade = null!;
    [Node] KivSwitch m_switchUpgrade = null!;
    [Node] KivSpriteChanger m_sprChangerUpgrade = null!;
    [Node] Node m_goGraphPos = null!;
    [Node] KivLabelChangerParser m_labelChangerGraph01 = null!, m_labelChangerGraph02 = null!, m_labelChangerGraph03 = null!, m_labelChangerGraph04 = null!, m_labelChangerGraph05 = null!;
    KivAbilityGraph? graph;
    TeamPlayer draft = null!;                               // with the points that haven't been sent

    // The rating of each such point, by player: they wait until they are sent, or until he takes them back.
    sealed class PlacedPoints : Dictionary<int, int[]>;
    static PlacedPoints Placed => Stage.Current.One<PlacedPoints>();

    protected override void OnCreate()
    {
        foreach (var slot in m_listTrainingSlot) slot.Plus += Spend;
    }

    protected override void Draw()
    {
        draft = Card.Clone();
        if (Placed.TryGetValue(Card.playerId, out var ratings))
        {
            foreach (int index in ratings) if (draft.GetRemainBonusStat() > 0) PlayerRatings.Trained(draft, index)++;
            Layer.ShowCard(draft);
        }
        m_btnReset.SetEnable(Card.IsTrained(), "Profile_NoReset");
        m_lbPointsHint.Node.Active = !Card.isMaxLevel();
        lbCardAdds.Id = GameData.Instance.CurrentMatchType == GameData.MATCH_TYPE.ARENA ? "Profile_CardInArena" : "Profile_CardAdds";
        ShowUpgrade();
        ShowDraft();
    }

    void ShowDraft()
    {
        for (int i = 0; i < m_listTrainingSlot.Count; i++) m_listTrainingSlot[i].SetInfo(i, draft);
        m_lbBonusStat.Text = $"{draft.GetRemainBonusStat()}";
        lbPointsTitle.Fill(draft.GetRemainBonusStat());
        int[] placed = [.. Enumerable.Range(0, PlayerRatings.Count).SelectMany(i => Enumerable.Repeat(i, Added(i)))];
        m_btnApply.SetEnable(placed.Length > 0, draft.GetRemainBonusStat() > 0 ? "Profile_PlaceFirst" : "Profile_NoPoints");
        Placed[Card.playerId] = placed;

        int index = draft.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER ? 1 : 0;
        foreach (var title in new[] { m_labelChangerGraph01, m_labelChangerGraph02, m_labelChangerGraph03, m_labelChangerGraph04, m_labelChangerGraph05 }) title.SetLabel(index);
        if (graph == null) graph = Templates.Current.Create("AbilityGraphBlue", m_goGraphPos).GetBelow<KivAbilityGraph>()!;
        int[] now = PlayerRatings.All(draft, StatType.STAT_TYPE_DECK);
        graph.SetGraph(now[0], now[1], now[2], now[3], now[4], GraphScale);
    }

    int Added(int index) => PlayerRatings.Trained(draft, index) - PlayerRatings.Trained(Card, index);

    // ---- points

    void Spend(int index)
    {
        PlayerRatings.Trained(draft, index)++;
        ShowDraft();
        Layer.ShowCard(draft);
    }

    void OnClickApply()
    {
        var (d, p) = (draft, Card);
        KivNetAPI.TrainPlayer(this, p.playerId, d.trContact - p.trContact, d.trPower - p.trPower, d.trBattingEye - p.trBattingEye, d.trSpeed - p.trSpeed, d.trDf - p.trDf,
            d.trControl - p.trControl, d.trMovement - p.trMovement, d.trOslg - p.trOslg, d.trMt - p.trMt, d.trStamina - p.trStamina, data =>
            {
                GuideMissionManager.Instance.AddCountMission(new MissionCounterCorePlayerUpgradeBonusStat(Card.playerId));
                Layer.Keep(PlayerProfileLayer.CardOf(data, d));
                OnClickCancel();
            }, Layer.OnRefused);
    }

    void OnClickCancel()
    {
        Placed.Remove(Card.playerId);
        Layer.ShowInfo();
    }

    void OnClickReset()
    {
        KivNetAPI.GetResetInfo(this, Card.playerId, price => PlayerConfirm.create("resetTrainingConfirm", () => KivNetAPI.ResetPlayer(this, Card.playerId, data =>
        {
            Popup.Instance.HideAll();
            Layer.Keep(data);
            OnClickCancel();
            ItemResultMsgPopup.create(JsonUtils.GetString(data, "result"), null, null, false, false);
        }, Layer.OnRefused), new Item(price).cash), Layer.OnRefused);
    }

    void OnClickHelp() => HelpPopup.create("CL_HelpPlayerAdvancedTap_001", false);

    // ---- the instructor

    void ShowUpgrade()
    {
        bool isPossible = Card.IsUpgradeEnabled();
        // No pack, auction or trade brings an ultimate free agent, so there is never another copy of one.
        bool isFull = Card.upgradeCnt >= GameConstant.maxUpgradeCnt || !isPossible && Card.playerType == PlayerType.ULTIMATE_FA;
        m_switchUpgrade.SetCase(isPossible ? "available" : isFull ? "fullUp" : Card.playerType == PlayerType.SEASON ? "disabled" : "copies");
        m_lbOverall.Fill(GameConstant.GetUpgradeStat(Card.playerType));
        m_lbOverall.Node.Active = !isFull;          // else there is nothing more to gain
        m_sprChangerUpgrade.SetSprite(Card.upgradeCnt == 0 ? null : $"{Card.upgradeCnt}");
        m_btnUpgrade.SetEnable(isPossible);
        // A franchise player's ticket always works, and no instructor helps live and classic players.
        bool takesCopies = Card.playerType is PlayerType.PREVIEW or PlayerType.CLASSIC;
        bool hasChance = !takesCopies && Card.playerType != PlayerType.FRANCHISE && Card.upgradeCnt < GameConstant.upgradeProbs.Count;
        m_lbUpgradeChance.Node.Active = isPossible && (takesCopies || hasChance);
        m_lbUpgradeChance.Id = takesCopies ? "Profile_CopyUpgrades" : "Upgrade_Chance";
        if (hasChance) m_lbUpgradeChance.Fill(GameConstant.upgradeProbs[Card.upgradeCnt]);
    }

    void OnClickUpgrade()
    {
        if (Card.playerType is PlayerType.PREVIEW or PlayerType.CLASSIC) UIAlertPopup.create("livePlayerUpgradeConfirm", null, false);
        else KivNetAPI.GetPlayerUpgradeInfo(this, Card.playerId, data =>
        {
            var price = new InstructorPrice(data);
            if (Card.playerType != PlayerType.FRANCHISE) UpgradeByInstructorPopup.create(Card.playerId, price, OnUpgraded, false);
            else if (price.franchiseTicketCnt < 1) UIAlertPopup.create("playerRetireNoItemConfirm", null, false);
            else UseUpgradeItemConfrim.create(price, () => KivNetAPI.UpgradePlayer(this, Card.playerId, true, FranchiseTicket, OnUpgraded, Layer.OnRefused), null, true, false);
        }, Layer.OnRefused);
    }

    void OnUpgraded(JsonNode data)
    {
        Popup.Instance.HideAll();
        var (result, before) = (JsonUtils.GetNode(data, "upgradeResult"), Card);                // as the team makes him, like the card after it
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCorePlayerUpgrade(Card.playerId));
        Layer.Keep(data);
        if (JsonUtils.GetNode(result, "newPlayer") is { } player) Layer.Keep(new TeamPlayer(player));
        UpgradeByInstructorResultPopup.create(JsonUtils.GetBool(result, "success"), before, Card, Layer.Redraw, true);
    }
}
