namespace Game;

/// <summary>The chosen player: what he has gained, and the ways to train him or to begin anew.</summary>
public sealed class TrainingListRightPanel : Component
{
    [Node] KivRefPrefab m_refCard = null!;
    [Node] KivSwitch m_switchPlayerState = null!, m_switchPlayerCardState = null!, m_switchIsPicher = null!, m_switchTrainingState = null!;
    [Node] Label m_lbApNormal = null!;
    [Node] KivLabelChangerParser m_lbChangerParserNotiSpecialReset = null!, m_lbWhy = null!;
    [Node] Node m_goWhy = null!;
    [Node] KivButton m_btnReset = null!, m_btnTraining = null!;
    [Node] KivToggleButton m_tgBtnSpecialReset = null!;
    [Node] List<Node> m_listGoSale = [];
    [Node] List<KivSpriteChanger> m_listChangerStat = [];
    [Node] List<Node> m_listGoGlowBall = [];
    [Node("selected")] ClipPlayer m_clips = null!;
    [Node] AlphaTween m_waSelectEffect = null!;
    PlayerCardBig m_playerCard = null!;
    TrainingLayer layer = null!;
    TeamPlayer? m_player;

    InstructInfo Info => layer.Info;

    protected override void OnCreate() => m_refCard.OnCreate += card => m_playerCard = card.Get<PlayerCardBig>()!;

    public void SetInfo(TrainingLayer layer, TeamPlayer? player)
    {
        (this.layer, m_player) = (layer, player);
        m_switchPlayerState.SetCase(player is null ? "empty" : "selected");
        if (player is null) return;
        m_switchPlayerCardState.SetCase("selected");
        m_playerCard.SetInfo(new(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE));
        m_waSelectEffect.ResetToBeginning();
        m_waSelectEffect.PlayForward();
        m_switchIsPicher.SetCase(player.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER ? "true" : "false");
        foreach (var (changer, points) in m_listChangerStat.Zip(PointsOf(player))) changer.SetSprite($"{points}");
        m_switchTrainingState.SetCase(player.totalInstructStat);

        bool isTrained = player.instructState == InstructInfo.STATE.INSTRUCTED, isFull = player.totalInstructStat >= Info.maxInstructStat;
        m_btnReset.SetEnable(isTrained, "Training_NoReset");
        m_btnTraining.SetEnable(Info.CanTrain(player));
        m_goWhy.Active = !Info.CanTrain(player);
        m_lbWhy.SetLabel(isFull ? 1 : 0);
        m_lbApNormal.Text = KivUtils.ConvertComma(Info.CostOf(player).Ap);
        KivUtils.SetActiveListGo(m_listGoSale, Info.isEvent && isTrained);
        m_lbChangerParserNotiSpecialReset.SetLabel(isFull ? 1 : player.totalInstructStat > 0 ? 0 : 2, $"{player.totalInstructStat}", $"{Info.maxInstructStat - player.totalInstructStat}");
        bool hasKept = player.instructState == InstructInfo.STATE.SPECIAL_RESET;
        KivUtils.SetActiveListGo(m_listGoGlowBall, hasKept);
        m_tgBtnSpecialReset.SetState(false);
        m_tgBtnSpecialReset.SetDisabled(!isTrained || isFull);
        if (hasKept) m_tgBtnSpecialReset.SetState(true);            // as it was paid for, and can't be taken back
    }

    internal void Follow(TeamPlayer? player)
    {
        if (player?.instructState != m_player?.instructState || player?.totalInstructStat != m_player?.totalInstructStat) SetInfo(layer, player);
    }

    static int[] PointsOf(TeamPlayer p) => p.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER
        ? [p.insMovement, p.insControl, p.insOslg, p.insMt, p.insStamina] : [p.insContact, p.insPower, p.insBattingEye, p.insSpeed, p.insDf];

    // ---- training

    void OnClickTraining()
    {
        if (Info.GetInstructItem(InstructInfo.INSTRUCT_ITEM_CODE_TRAINING_TRAINING) is { count: > 0 } ticket) Ask(ticket.count, true, () => Ask(0, false, null));
        else Ask(0, false, null);
    }

    void Ask(int tickets, bool useTicket, UIConfirmPopup.Callback? cancel)
    {
        var (seconds, ap) = Info.CostOf(m_player!);
        PopupTrainingStart.create(seconds / 3600, tickets, KivUtils.ConvertComma(ap), Info.OddsFor(m_player!), () => StartInstruct(useTicket), cancel, true);
    }

    void StartInstruct(bool useTicket) => KivNetAPI.startInstruct(this, layer.numSelectSlot, m_player!.playerId, useTicket, processStart);

    void processStart(JsonNode data)
    {
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.TRAINING));
        GameContext.Instance.TakeTeam(data);
        layer.SetInstInfoData(new(JsonUtils.GetNode(data, "info")));
        PushManager.Instance.registerTrainingPush(layer.numSelectSlot - 1, Info.slots[layer.numSelectSlot - 1].endDate);
        layer.SetActiveMainLayer();
    }

    // ---- beginning anew

    internal bool KeepsPoints => m_tgBtnSpecialReset.IsSelected;

    /// <summary>As it was chosen before a look at the shop.</summary>
    internal void KeepPoints()
    {
        m_tgBtnSpecialReset.SetState(true);
        KivUtils.SetActiveListGo(m_listGoGlowBall, true);
    }

    void OnClickOptionSpcReset()
    {
        if (m_tgBtnSpecialReset.IsSelected) SoundPlayer.Instance.Play(SoundPlayer.SOUND_SWITCH);
        KivUtils.SetActiveListGo(m_listGoGlowBall, m_tgBtnSpecialReset.IsSelected);
    }

    void OnClickReset()
    {
        bool keepsPoints = m_tgBtnSpecialReset.IsSelected;
        var item = Info.GetInstructItem(keepsPoints ? InstructInfo.INSTRUCT_ITEM_CODE_TRAINING_RESET_S : InstructInfo.INSTRUCT_ITEM_CODE_TRAINING_RESET);
        if (item is { count: > 0 }) PopupTrainingResetConfirmUseItem.create(Info, keepsPoints, item, useTicket => Reset(keepsPoints, useTicket), false);
        else PopupTrainingResetConfirm.create(Info, keepsPoints, () => Reset(keepsPoints, false), null, true, false);
    }

    void Reset(bool keepsPoints, bool useTicket)
    {
        if (keepsPoints) KivNetAPI.specialResetInstruct(this, m_player!.playerId, useTicket, data =>
        {
            processReset(data);
            m_clips.Play("afterSpecialReset");
        });
        else KivNetAPI.resetInstruct(this, m_player!.playerId, useTicket, processReset);
    }

    void processReset(JsonNode data)
    {
        GameContext.Instance.TakeTeam(data);
        layer.SetInstInfoData(new(JsonUtils.GetNode(data, "info")));
        layer.SetActiveListLayer(GameContext.Instance.GetRoster().GetPlayer(m_player!.playerId));
    }
}
