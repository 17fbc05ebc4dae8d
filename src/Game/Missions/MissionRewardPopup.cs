namespace Game;

/// <summary>All steps of the week's reward, with a tick for those that were taken.</summary>
public sealed class MissionRewardPopup : UIPopup
{
    [Node("slot")] MissionRewardPopupSlot _goSlot = null!;
    readonly List<MissionRewardPopupSlot> slots = [];

    public static void create(List<ClearReward> clearRewards, int taken, bool isAccumulate) => Open<MissionRewardPopup>("MissionRewardPopup", isAccumulate).SetInfo(clearRewards, taken);

    void SetInfo(List<ClearReward> clearRewards, int taken)
    {
        int number = 0;
        Rows.Fill(slots, _goSlot, clearRewards, (slot, step) => slot.SetInfo(++number, step, isLast: number == clearRewards.Count, isTaken: number <= taken));
    }

    /// <summary>For previews: the missions.</summary>
    public void ShowSample(JsonNode data) => SetInfo(new MissionTotalInfo(data).clearRewards, 1);
}

/// <summary>A step with what it gives.</summary>
public sealed class MissionRewardPopupSlot : Component
{
    [Node] Label _lbMissionNumber = null!, _lbClear = null!;
    [Node] List<MissionSlotRewardItem> _listItem = [];
    [Node] Node goTaken = null!;

    public void SetInfo(int number, ClearReward step, bool isLast, bool isTaken)
    {
        goTaken.Active = isTaken;
        _lbMissionNumber.Fill(number);
        _lbClear.Fill(step.goalCnt);
        foreach (var label in new[] { _lbMissionNumber, _lbClear }) label.Node.Get<KivColorChanger>()!.SetColor(isLast ? 1 : 0);
        foreach (var (i, item) in _listItem.Index())
        {
            item.Node.Active = i < step.items.Length;
            if (item.Node.Active) item.SetInfo(step.items[i].ImgPath, step.items[i].Amount);
        }
    }
}
