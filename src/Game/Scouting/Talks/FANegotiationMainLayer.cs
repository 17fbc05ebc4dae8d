namespace Game;

/// <summary>Talks in which a player of the club may sign as a free agent: five rounds, each with its odds.</summary>
public sealed class FANegotiationMainLayer : CommonLayer
{
    const string DECLINE = "DECLINE", Taken = "taken";

    [Node("playerSlot")] FANegotiationMainLayerPlayerSlot playerSlot = null!;
    [Node] FANegotiationMainLayerStage stage = null!;
    [Node] FANegotiationMainLayerMainProbSlot mainProb = null!;
    [Node] List<FANegotiationMainLayerSubProbSlot> subSlot = [];
    [Node] FANegotiationMainLayerItemSlot itemSlot1_declineDown = null!, itemSlot2_greatSuccessUp = null!;
    [Node] KivSwitch _switchInfoState = null!;
    [Node] KivButton _btnNegotiation = null!;
    [Node] KivLabelChanger lbAim = null!;
    [Node] List<Label> _listLabelNegotiation = [];
    [Node] AnimationEventFinished endStage = null!;
    [Node] Node goRound = null!;
    FaNegotiation talks = null!;
    PlayerGet? won;
    bool isBusy;

    protected internal override bool IsBusy => isBusy || won is not null;

    IEnumerable<FANegotiationMainLayerItemSlot> Tickets => [itemSlot1_declineDown, itemSlot2_greatSuccessUp];
    string[] UsedItems => [.. Tickets.Where(t => t.IsSelected).Select(t => t.ItemAttrCode)];

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.FA_VISIT));
        // Before a look at the shop they were to come along.
        if (GetPreObj(Taken, true) is bool[] taken) foreach (var (ticket, isTaken) in Tickets.Zip(taken)) ticket.IsSelected = isTaken;
        ShowTalks(data);
        SetUpdateJob();
    }

    public override bool CommonUpdateJob()
    {
        SetObjForParam(Taken, Tickets.Select(t => t.IsSelected).ToArray());
        return base.CommonUpdateJob();
    }

    void Refresh()
    {
        playerSlot.Refresh(talks.player);
        _switchInfoState.SetCase(talks.player is null ? "none" : "select");
        _btnNegotiation.SetEnable(talks.player is not null, "PlayerChangeLayer_051");
        goRound.Active = talks.player is not null;              // nobody takes the call before he is invited
        foreach (var label in _listLabelNegotiation) label.Text = KivUtils.ConvertComma(talks.faAttemptAp);
        Show(itemSlot1_declineDown, FaNegotiation.ITEM_S_DECLINE_TICKET, talks.GetCurrentStage > 0, "Talks_NothingToLose");
        Show(itemSlot2_greatSuccessUp, FaNegotiation.ITEM_S_FA_TICKET, !stage.IsLastStage, "Talks_SuccessSigns");
        lbAim.SetLabel(stage.IsLastStage ? 1 : 0);
        if (talks.player is not null) ShowOdds();
    }

    void Show(FANegotiationMainLayerItemSlot slot, string code, bool isEnabled, string whyNot)
    {
        var ticket = talks.itemProbs.Find(i => i.itemAttrCode == code);
        slot.Node.Active = ticket is not null;
        if (ticket is not null) slot.SetInfo(ticket, talks.Owned(code), isEnabled, whyNot);
    }

    internal void OnClickedItemSlot()
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_ENERGY);
        ShowOdds();
    }

    void ShowOdds()
    {
        var used = UsedItems;
        mainProb.SetInfo(talks.GetTotalProb("greatSuccess", used), talks.GetTotalProb("success", used));
        if (subSlot.Count(slot => slot.SetInfo(talks, used)) > 0) SoundPlayer.Instance.Play(SoundPlayer.SOUND_SWITCH);
    }

    // ---- the player

    internal void ShowTalks(JsonNode data)
    {
        talks = new(data);
        playerSlot.Node.Active = true;
        stage.SetInfo(talks.GetCurrentStage);
        if (talks.player is not null) SoundPlayer.Instance.Play(SoundPlayer.SOUND_ENERGY);
        Refresh();
    }

    // ---- an attempt

    void OnClickFaNegotiation()
    {
        if (IsBusy || talks.player is null) return;
        isBusy = true;
        KivNetAPI.Watch(() => isBusy = false, () => KivNetAPI.GetFaNegotiationAttempt(this, ProcessAttempt, UILobby.Instance.ProcessErrorFaNegotiation, UsedItems));
    }

    void ProcessAttempt(JsonNode data)
    {
        var result = JsonUtils.GetNode(data, "result");
        ScoutShow.Account(result);
        foreach (var ticket in Tickets) ticket.Spend();
        ShowOdds();
        won = JsonUtils.GetNode(JsonUtils.GetNode(result, "faPlayerGet"), "playerGet") is { } got ? new(got) : null;
        var type = JsonUtils.GetString(result, "resultType");
        var next = new FaNegotiation(JsonUtils.GetNode(data, "teamFa"));
        FANegotiationResultPopup.create(type, won is not null, () => Climb(type, next).Forget(this));
    }

    // The markers light up or fall, then the odds follow, or the player signs. Nobody leaves before he knows.
    async Task Climb(string result, FaNegotiation next)
    {
        if (won is not null)
        {
            playerSlot.ShowAgreed();
            _btnNegotiation.SetEnable(false);
        }
        try
        {
            using var blocker = EmptyPopup.create();
            await Own(stage.Move(won is null ? next.GetCurrentStage : FANegotiationMainLayerStage.MAX_STAGE_COUNT, result == DECLINE));
            if (won is not null) await PlayEnd();
        }
        finally
        {
            isBusy = false;
        }
        if (won is null)
        {
            talks = next;
            Refresh();
        }
        else ShowSigned();
    }

    async Task PlayEnd()
    {
        bool isOver = false;
        endStage.callback = () => isOver = true;
        endStage.Node.Get<ClipPlayer>()!.Play("ef_FA_endStage");
        await Until(() => isOver);
    }

    void ShowSigned()
    {
        if (won!.newPlayer is { } signed) GameContext.Instance.GetRoster().Join(signed);        // like the card that he had
        ScoutShow.FetchRoster();
        PlayerGetPopup.create(PlayerGetAppear.PLAYER_GET_APPEAR_FA_MIGRATION, won!, Reopen, PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NORMAL, null, false, PlayerGetPopup_Appear.NoPack);
    }

    internal override void OnRewarded() => WhenFree(Reopen);

    internal void Reopen()
    {
        Popup.Instance.HideAll();
        if (won is not null) playerSlot.Node.Active = false;        // the old card is gone
        var invited = won is null ? talks.player : null;
        won = null;                                     // the way back is open, whatever the answer
        KivNetAPI.Repeat(this, () => KivNetAPI.GetFaNegotiationLobby(this, data =>
        {
            ShowTalks(data);
            // The answer that would have told it was lost.
            if (invited is not null && talks.player is null && GameContext.Instance.GetRoster().GetPlayer(invited.playerId) is null) CommonOKPopup.create(Texts.Of("Talks_SignedText"), null, false);
        }, UILobby.Instance.ProcessErrorFaNegotiation));
    }

    void OnClickHelp() => HelpPopup.create("CL_HelpFAPlayerTap_001", false);

    public override void OnClickBack()
    {
        if (!IsBusy) base.OnClickBack();
    }
}
