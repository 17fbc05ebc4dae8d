/*
 * Lists the stored line-ups and lets the player buy a locker, store the present line-up or take
 * one back. SetInfo makes a slot for each model and selects the first. The actions work on the
 * selected slot, and answers to buying and storing return through RefreshSlot, while loading
 * closes the popup and passes the roster to the callback.
 */
namespace Game;

/// <summary>Stored line-ups: one can be taken back, the present one stored, and a further locker bought.</summary>
public sealed class RosterStoragePopup : UIPopup
{
    public delegate void Callback(TeamRoster roster);

    // The template has room for two rows; more can be scrolled to.
    const int InRow = 5, WrittenRows = 2;
    const float RowHeight = 198;

    [Node] Node m_goSlotList = null!, m_goRosterStorageSlot = null!, frame = null!;
    [Node] ScrollView m_scrollViewSlot = null!;
    [Node] KivButton m_btnLoad = null!;
    readonly List<RosterStorageSlot> m_listRosterStorageSlot = [];
    List<RosterStorageSlotModel> m_listSlot = [];
    float m_fullHeight;
    /// <summary>
    /// Both count from 0, while the server and OnSelectSlot count from 1.
    /// </summary>
    int m_selectedSlot, m_prevSelectedSlot;
    Callback? _callback;

    public static void create(List<RosterStorageSlotModel> listSlot, Callback? callback) => Open<RosterStoragePopup>("rosterStoragePopup", isAccumulate: false).SetInfo(listSlot, callback);

    public void SetInfo(JsonNode data) => SetInfo(RosterStorageSlotModel.getList(data), null);

    public void SetInfo(List<RosterStorageSlotModel> listSlot, Callback? callback)
    {
        (m_listSlot, _callback) = (listSlot, callback);
        foreach (var model in listSlot)
        {
            var slot = Rows.Add<RosterStorageSlot>(m_goRosterStorageSlot, m_goSlotList);
            slot.RosterStoragePopup = this;
            slot.SetInfo(model);
            m_listRosterStorageSlot.Add(slot);
        }
        // Measured once, before the first fitting: FitRows always starts from this height, so
        // repeated calls don't shrink the frame further.
        m_fullHeight = frame.Height;
        FitRows();
        m_scrollViewSlot.ResetPosition();
        OnSelectSlot(1);
    }

    /// <summary>
    /// Keeps the former choice, so that giving up a purchase can return to it.
    /// </summary>
    public void OnSelectSlot(int no)
    {
        (m_prevSelectedSlot, m_selectedSlot) = (m_selectedSlot, no - 1);
        for (int i = 0; i < m_listRosterStorageSlot.Count; i++) m_listRosterStorageSlot[i].ActiveSelect(i == m_selectedSlot);
        ShowLoad();
    }

    /// <summary>
    /// Five slots make one row and take 198 off the height; seven make two and take nothing. With
    /// twelve the Max stops the frame from growing.
    /// </summary>
    void FitRows() => frame.SetSize(frame.Width, m_fullHeight - Math.Max(0, WrittenRows - (m_listSlot.Count + InRow - 1) / InRow) * RowHeight);

    int No => m_selectedSlot + 1;
    /// <summary>
    /// Null when the list has no such slot; the patterns that test it then fail.
    /// </summary>
    RosterStorageSlotModel? Selected => m_listSlot.ElementAtOrDefault(m_selectedSlot);

    // Buying a locker offers the next one too.
    void RefreshSlot(JsonNode? data)
    {
        // The answer may come after the popup is gone, and an empty list changes nothing.
        if (this == null || RosterStorageSlotModel.getList(data) is not { Count: > 0 } slots) return;
        m_listSlot = slots;
        // Slots are added for new models but never removed.
        while (m_listRosterStorageSlot.Count < m_listSlot.Count)
        {
            m_listRosterStorageSlot.Add(Rows.Add<RosterStorageSlot>(m_goRosterStorageSlot, m_goSlotList));
            m_listRosterStorageSlot[^1].RosterStoragePopup = this;
        }
        foreach (var (slot, model) in m_listRosterStorageSlot.Zip(m_listSlot)) slot.SetInfo(model);
        FitRows();
        m_listRosterStorageSlot[m_selectedSlot].ActiveSelect(true);
        ShowLoad();
    }

    // Only a stored line-up can be taken back, and only while another one plays.
    void ShowLoad() => m_btnLoad.SetEnable(Selected is { status: RosterStorageSlotModel.ROSTER_STORAGE_SLOT_STATUS_OK, isOver: false, isInUse: false },
        Selected switch { { isOver: true } => "Pop_Roster_Slot_003", { isInUse: true } => "Storage_InUse", _ => "Storage_Nothing" });

    // ---- buying a locker

    internal void AskToExtend(int price) => ExtendRosterStorageConfirm.create("extendRosterStorageConfirm", price, onExtendConfirm, OnExtendCancel, true, true);

    /// <summary>
    /// Buys the selected locker. The team is taken over from the answer before the slots are drawn
    /// again; a failure restores the former selection.
    /// </summary>
    void onExtendConfirm() => KivNetAPI.ExtendRosterStorage(this, No, data =>
    {
        GameContext.Instance.TakeTeam(data);
        RefreshSlot(JsonUtils.GetNode(data, "slots"));
    }, (_, _) =>
    {
        OnExtendCancel();
        return false;
    });

    void OnExtendCancel() => OnSelectSlot(m_prevSelectedSlot + 1);

    // ---- storing

    void OnClickSave()
    {
        // A locker that still has to be bought can't store anything.
        if (Selected is { status: not RosterStorageSlotModel.ROSTER_STORAGE_SLOT_STATUS_EXTENDABLE }) AskForNote();
    }

    /// <summary>
    /// The last argument tells the popup whether the locker already holds a line-up.
    /// </summary>
    void AskForNote() => SaveRosterStorageConfirm.create(No, Selected?.name ?? "", onSaveConfirm, true, true, Selected?.status == RosterStorageSlotModel.ROSTER_STORAGE_SLOT_STATUS_OK);

    void onSaveConfirm(string memo)
    {
        Popup.Instance.Hide();
        // Copied, so that the request and its message keep this number even if another slot is
        // selected meanwhile.
        int no = No;
        KivNetAPI.Repeat(this, () => KivNetAPI.SaveRosterStorage(null, no, memo, data =>
        {
            // Here the answer itself is the list of slots; after a purchase it lies under "slots".
            RefreshSlot(data);
            SaveRosterStorageResultPopup.create(no, true, true);
        }, processError));
    }

    // ---- taking one back

    void OnClickLoad() => CommonYesNoPopup.create(Texts.Of("Pop_Roster_Slot_007", No) + Change, Load, null, true, true, "Storage_Load");

    void Load() => KivNetAPI.Repeat(this, () => KivNetAPI.LoadRosterStorage(null, No, processLoad, processError));

    /// <summary>
    /// Compares the present overall with the stored one, and stays out when the stored one is 0 or
    /// nothing is selected.
    /// </summary>
    string Change => Selected is { overall: > 0 and var then } ? "\n" + Texts.Of("Storage_Change", KivUtils.ConvertComma(GameContext.Instance.GetRoster().GetOverall()), KivUtils.ConvertComma(then)) : "";

    // The storage closes first, so that its message stays.
    void processLoad(JsonNode data)
    {
        var roster = new TeamRoster(JsonUtils.GetNode(data, "roster"));
        // The shared roster is replaced before the callback runs, so the screen and GameContext
        // hold the same object.
        GameContext.Instance.SetRoster(roster, true);
        Popup.Instance.HideAll();
        _callback?.Invoke(roster);
        CommonOKPopup.create(Texts.Of("Pop_Roster_Slot_004"), null, true);
    }

    /// <summary>
    /// True means the error was dealt with here. A note of wrong length is asked for again while
    /// the popup exists; otherwise that code falls to the default and gives false.
    /// </summary>
    bool processError(string code, JsonNode? values)
    {
        switch (code)
        {
            case "INVALID_ROSTER": CommonOKPopup.create(Texts.Of("Pop_Roster_Slot_003"), null, false); return true;
            case "INVALID_ROSTER_STORAGE_MEMO_LENGTH" when this != null: AskForNote(); return true;
            default: return false;
        }
    }
}
