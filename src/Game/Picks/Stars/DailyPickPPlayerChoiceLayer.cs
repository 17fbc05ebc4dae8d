namespace Game;

/// <summary>The four places of a player pick, from the first choice to the result.</summary>
public sealed class DailyPickPPlayerChoiceLayer : DailyPickPCommonLayer
{
    enum Notice { AVAILABLE_CHOICE_RECORD, CAN_NOT_CHOICE_THIS_MATCH, PLAYING_MATCH }

    [Node] DailyPickPPlayerChoiceSlot goChoiceSlot = null!;
    [Node] KivSwitch switchState = null!, switchState_bottomRight = null!;
    [Node] Label lbDpSelectd = null!, lbMultiplyCnt = null!, lbDpTotal = null!;
    [Node] KivLabelChangerParser lbChangerParserBottomState = null!;
    [Node] Node goResetBtn = null!;
    readonly List<DailyPickPPlayerChoiceSlot> slots = [];
    DailyPickPResult? result;

    /// <summary>The evening is over: this is shown when the player wants to see it.</summary>
    public void SetResult(DailyPickPResult result) => this.result = result;

    public override void SetInfo(DailyPickPPlayerSelectInfo info)
    {
        base.SetInfo(info);
        // What was sent can be withdrawn until the game begins.
        if (info.type == DailyPickPPlayerSelectInfo.Sent)
            dailyPickHeader.SetInfo(info.date, info.betFinishTime, () => WhenFree(Refresh));
        if (!info.IsChoosing) AskAfter(info.refreshDate, Refresh);
        Rows.Fill(slots, goChoiceSlot, info.slots, (slot, entry) => slot.SetInfo(entry));
        bool isResult = info.type == DailyPickPPlayerSelectInfo.Result, isRunning = info.type == DailyPickPPlayerSelectInfo.Running;
        switchState.Node.Active = true;
        switchState.SetCase(isResult ? "Result" : isRunning && info.IsCalculatingState ? "Tallying" : "Predict");
        lbDpSelectd.Text = KivUtils.ConvertComma(info.SumOfDp);
        lbMultiplyCnt.Fill(info.Multiplier);
        lbDpTotal.Text = KivUtils.ConvertComma(info.SumOfDp * info.Multiplier);
        switchState_bottomRight.SetCase(isResult ? "Result" : info.IsChoosing ? "Submit" : "Submitted");
        lbChangerParserBottomState.Node.Active = info.IsChoosing || isRunning && !info.IsCalculatingState && info.status != "UNKNOWN";
        lbChangerParserBottomState.SetLabel((int)(info.IsChoosing ? Notice.AVAILABLE_CHOICE_RECORD : Notice.PLAYING_MATCH));
        goResetBtn.Active = info.type == DailyPickPPlayerSelectInfo.Sent || info.status == "CANCELED";
    }

    void Refresh() => KivNetAPI.GetDailyPickPMain(this, data =>
    {
        var type = JsonUtils.GetString(data, "type");
        if (info.IsChoosing && type == "SCHEDULE") return;                  // nothing has arrived: it can be sent again
        if (type == DailyPickPPlayerSelectInfo.Result) SetResult(new(data));
        SetInfo(data);
    }, UILobby.Instance.ProcessErrorDailyPick);

    // What was sent may have arrived without an answer, and so may the question for the result.
    internal override void OnRefused()
    {
        if (info.IsChoosing) WhenFree(Refresh);
        else if (info.type != DailyPickPPlayerSelectInfo.Result) base.OnRefused();
        else WhenFree(() => KivNetAPI.GetDailyPickLobby(this, data =>
        {
            if (!new DailyPickLobbyInfo(data).prpStatus.IsResult) Tell(data);
        }));
    }

    void OnClickSlot(Node place)
    {
        if (!info.IsChoosing) return;
        int slot = slots.FindIndex(s => s.Node == place);
        if (info.slots[slot] is null) DailyPickPRecordChoiceLayer.Open(info, slot);
        else KivUtils.CreateCommonYesNoPopup(LOCALIZINGID.DailyPickPPlayerChoiceLayer_popup_001, () =>
        {
            var old = info.slots[slot];
            info.slots[slot] = null;
            DailyPickPRecordChoiceLayer.Open(info, slot, old);
        }, isAccumulate: false, deed: "Pick_Other");
    }

    // ---- sending and taking back

    void OnClickSubmit()
    {
        if (info.HasEmptyFielder) KivUtils.CreateCommonOkPopup(LOCALIZINGID.DailyPickPPlayerChoiceLayer_popup_003);
        else KivUtils.CreateCommonYesNoPopup(LOCALIZINGID.DailyPickPPlayerChoiceLayer_popup_002, Submit, isAccumulate: false, deed: "Pick_Submit");
    }

    void Submit() => KivNetAPI.BetDailyPickPPlayerList(this, info.gameNo, info.teamCode, string.Join(',', info.slots.Select(s => $"{s!.player.personId}|{s.recordType}")), data =>
    {
        PickErrors.TellReward(data, LOCALIZINGID.DailyPickPPlayerChoiceLayer_popup_005);
        if (JsonUtils.GetNode(data, "info") is { } sent) SetInfo(new DailyPickPPlayerSelectInfo(sent));
    }, OnRefused);

    void OnClickReset()
    {
        KivUtils.CreateCommonYesNoPopup(LOCALIZINGID.DailyPickPPlayerChoiceLayer_popup_007, () => KivNetAPI.ResetDailyPickPPlayerList(this, data => UILobby.Instance.ChangeDailyPickPView(JsonUtils.GetNode(data, "info")), OnRefused), isAccumulate: false, deed: "Pick_Withdraw");
    }

    // ---- the result

    void OnClickResult() => KivNetAPI.GetDailyPickPResult(this, Tell, OnRefused);

    void Tell(JsonNode _)
    {
        if (info.status is "CANCELED" or "SUSPENDED" || result is null)
            KivUtils.CreateCommonOkPopup(info.status == "SUSPENDED" ? LOCALIZINGID.DailyPickWTeamChoiceLayer_popup_004 : LOCALIZINGID.DailyPickPPlayerChoiceLayer_popup_008, PickErrors.GoToDailyPickMain);
        else
        {
            switchState.Node.Active = false;
            DailyPickPResultPopup.create(result, PickErrors.GoToDailyPickMain);
        }
    }
}

/// <summary>One of the four: a player with his deed and its points, or room for one.</summary>
public sealed class DailyPickPPlayerChoiceSlot : Component
{
    [Node] KivSwitch switchIsSelected = null!;
    [Node] DailyPickSpCard goDailyPickSpCard = null!;
    [Node] KivLabelChangerParser lbChangerParserSelectRecord = null!;
    [Node] Label lbDpValue = null!;

    public void SetInfo(DailyPickPSelectedFielder? entry)
    {
        switchIsSelected.SetCase(entry is null ? "False" : "True");
        if (entry is null) return;
        goDailyPickSpCard.SetInfo(entry.player);
        lbChangerParserSelectRecord.SetLabel(Array.IndexOf(DailyPickPFielder.RecordTypes, entry.recordType));
        lbDpValue.Text = KivUtils.ConvertComma(entry.Dp);
    }
}
