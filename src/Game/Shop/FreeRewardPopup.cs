namespace Game;

/// <summary>The day's free rewards: each is claimed after an advertisement, and opens the way to the next.</summary>
public sealed class FreeRewardPopup : UIPopup
{
    [Node] KivRemainTimer m_timer = null!;
    [Node] FreeRewardPopupSlot m_slot = null!;
    [Node] Node m_grid = null!;

    readonly List<FreeRewardPopupSlot> m_slots = [];
    FreeRewardList m_list = null!;

    bool m_isOver;

    /// <summary>An advertisement is on the screen. A day that ends meanwhile waits for it.</summary>
    public bool _isShowingAd
    {
        get;
        set
        {
            field = value;
            if (value || !m_isOver) return;
            m_isOver = false;
            Refresh();
        }
    }

    public static void create(FreeRewardList list, bool isAccumulate) => Open<FreeRewardPopup>("FreeRewardPopup", isAccumulate).SetInfo(list);

    public void ShowSample(JsonNode data) => SetInfo(new FreeRewardList(data));

    public void SetInfo(FreeRewardList list)
    {
        (m_list, m_isOver, _isShowingAd) = (list, false, false);
        if (list.lastDate > 0) FreeRewardPopupSlot.NoteClaim(list.lastDate);
        if (m_slots.Count != list.dictFreeRewards.Count) MakeSlots(list.dictFreeRewards.Count);
        SetSlots();
        m_timer.SetInfo(KivUtils.TimeToAsk(list.endDate), () =>
        {
            if (_isShowingAd) m_isOver = true; else Refresh();
        });
    }

    void MakeSlots(int count)
    {
        foreach (var slot in m_slots) slot.Node.DestroyNow();
        m_slots.Clear();
        for (int i = 0; i < count; i++)
        {
            m_slots.Add(Rows.Add<FreeRewardPopupSlot>(m_slot.Node, m_grid));
        }
    }

    void SetSlots()
    {
        bool isNext = true;
        foreach (var (i, reward) in m_list.dictFreeRewards.Values.Index())
        {
            var status = reward.isReceived ? FreeRewardPopupSlot.STATUS.GET : isNext ? FreeRewardPopupSlot.STATUS.CURRENT : FreeRewardPopupSlot.STATUS.NORMAL;
            isNext &= reward.isReceived;
            m_slots[i].SetInfo(this, reward, m_list.dateId, status, i < m_slots.Count - 1, m_list.delayTime, i);
        }
    }

    public void Refresh() => KivNetAPI.Repeat(this, () => KivNetAPI.GetFreeRewards(this, data => SetInfo(new FreeRewardList(data))));
}
