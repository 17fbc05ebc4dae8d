namespace Game;

/// <summary>What the four have done: one after the other, then the sum and what it is multiplied with.</summary>
public sealed class DailyPickPResultPopup : DailyPickResultPopup
{
    const float Before = .6f, Between = .6f, Counting = .5f;

    [Node] DailyPickPResultSlot goResultSlot = null!;
    [Node] KivExtNumberLabel lbSuccessBaseDp = null!;
    [Node] Label lbSuccessRatio = null!, lbResultDp = null!;
    [Node] Node goTotal = null!;
    readonly List<DailyPickPResultSlot> slots = [];

    public static void create(DailyPickPResult result, Action? callback) => Open<DailyPickPResultPopup>("DailyPickPResultPopup", false).SetInfo(result, callback);

    void SetInfo(DailyPickPResult result, Action? callback)
    {
        this.callback = callback;
        Rows.Fill(slots, goResultSlot, result.slots.OfType<DailyPickPSelectedFielder>(), (slot, entry) => slot.SetInfo(entry));
        Present(result).Forget(this);
    }

    async Task Present(DailyPickPResult result)
    {
        goTotal.Active = btnOk.Active = false;
        int sum = 0, right = 0;
        lbSuccessBaseDp.value = 0;
        lbSuccessRatio.Fill(0);
        await Seconds(Before);
        foreach (var slot in slots)
        {
            slot.ShowResult();
            if (slot.Entry.isSuccess)
            {
                lbSuccessBaseDp.SetNewNumber(sum += slot.Entry.Dp);
                lbSuccessRatio.Fill(1 << right++);
            }
            await Seconds(Between);
        }
        lbResultDp.Text = KivUtils.ConvertComma(result.lp);
        goTotal.Active = true;
        SoundPlayer.Instance.Play(right > 0 ? Won : Lost);
        await Seconds(Counting);
        lbSuccessBaseDp.value = result.originalLp;
        btnOk.Active = true;
    }

    /// <summary>For previews: a result.</summary>
    public void ShowSample(JsonNode data) => SetInfo(new DailyPickPResult(data), null);
}

/// <summary>One of the four, with a stamp.</summary>
public sealed class DailyPickPResultSlot : Component
{
    [Node] DailyPickPPlayerChoiceSlot goChoiceSlot = null!;
    [Node] KivSwitch switchResult = null!;

    public DailyPickPSelectedFielder Entry { get; private set; } = null!;

    public void SetInfo(DailyPickPSelectedFielder entry)
    {
        Entry = entry;
        goChoiceSlot.SetInfo(entry);
        switchResult.SetCase(null);
    }

    public void ShowResult() => switchResult.SetCase(Entry.isSuccess ? "right" : "wrong");
}
