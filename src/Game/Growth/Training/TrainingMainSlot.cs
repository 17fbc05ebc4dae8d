namespace Game;

/// <summary>A place to train: free, busy, or still to be opened.</summary>
public sealed class TrainingMainSlot : Component
{
    const int TimeOver = 0, PayAp = 1, UseItem = 2;                 // how the server calls the ways to end a training

    [Node] KivSwitch m_switchSlotType = null!;
    [Node] TrainingMainSlotDoing m_trainingMainSlotDoing = null!;
    TrainingLayer layer = null!;
    int m_slotNo;

    InstructInfo Info => layer.Info;
    InstructSlot Slot => Info.slots[m_slotNo];
    int Price => Info.getFinishPrice(Slot, (ulong)GameData.Instance.ServerTime);

    public void SetInfo(TrainingLayer layer, int slotNum)
    {
        (this.layer, m_slotNo) = (layer, slotNum);
        Node.Active = slotNum < Info.slots.Count;
        if (!Node.Active) return;
        bool isDone = Slot.status == InstructInfo.INSTRUCT_SLOT_STATUS_INSTRUCTED;
        m_switchSlotType.SetCase(isDone ? InstructInfo.INSTRUCT_SLOT_STATUS_DOING : Slot.status);
        if (isDone || Slot.status == InstructInfo.INSTRUCT_SLOT_STATUS_DOING) m_trainingMainSlotDoing.SetInfo(Info, Slot);
        if (!isDone || Slot.instructResult is not { } result) return;
        layer.numSelectSlot = slotNum + 1;
        TrainingResultPopup.create(result, true, false);
    }

    // ---- choosing and opening

    void OnClickSelectPlayer()
    {
        layer.numSelectSlot = m_slotNo + 1;
        layer.SetActiveListLayer(null);
    }

    void OnClickExtendSlot()
    {
        TrainingSlotExtendPopup.create("trainingSlotExtendPopup", Info.extendCash, () => KivNetAPI.extendInstructSlot(this, m_slotNo, processExtend, processError), null, true, false);
    }

    void processExtend(JsonNode data)
    {
        GameContext.Instance.TakeTeam(data);
        if (JsonUtils.GetNode(data, "info") is not { } info) return;
        layer.SetInstInfoData(new(info));
        SetInfo(layer, m_slotNo);
    }

    // ---- ending a training

    void OnClickCompleteNow()
    {
        if (Info.GetInstructItem(InstructInfo.INSTRUCT_ITEM_CODE_TRAINING_COMPLETE) is { count: > 0 } item)
            TrainingFinishPopup02.create("trainingFinishPopup_2", Price, item.count, item.imgPath, () => End(PayAp), () => End(UseItem), false);
        else TrainingFinishPopup.create("trainingFinishPopup", Price, () => End(PayAp), null, true, false);
    }

    /// <summary>In the last minute nothing is to be paid, but the server is told that the player doesn't wait.</summary>
    void OnClickResult() => End(PayAp);

    // While he was asked the time may have run out, or all but the last minute, which is free: then it takes no item any more.
    void End(int ticketNo) =>
        KivNetAPI.resultInstruct(this, m_slotNo + 1, GameData.Instance.ServerTime >= (long)Slot.endDate ? TimeOver : Price == 0 ? PayAp : ticketNo, processResult, processError);

    void processResult(JsonNode data)
    {
        m_trainingMainSlotDoing.SetCompleteSlot();
        layer.numSelectSlot = m_slotNo + 1;
        PushManager.Instance.unregisterTrainingPush(m_slotNo);
        GameContext.Instance.TakeTeam(data);
        TrainingResultPopup.create(new(JsonUtils.GetNode(data, "result")), false, false);
    }

    bool processError(string errorCode, JsonNode? errorParams)
    {
        if (errorCode != "CANNOT_FINISH_INSTRUCT") return false;
        KivUtils.CreateDefaultErrorPopup(errorCode, RefreshTraining);
        return true;
    }

    void RefreshTraining()
    {
        Popup.Instance.HideAll();
        KivNetAPI.getInstructInfo(this, UILobby.Instance.processTraining);
    }
}
