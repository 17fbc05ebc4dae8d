namespace Game;

/// <summary>All who may train, filtered and sorted.</summary>
public sealed class TrainingListPlayerList : Component
{
    public enum SORT_TYPE { NONE, NAME, TRAINING, OVERALL }

    internal sealed record Order(SORT_TYPE Type, bool IsDesc, PlayerFilter Filter);

    const int Shown = 9;

    [Node] KivRadio radioSort = null!;
    [Node] KivFastGrid m_KivUIGrid = null!;
    [Node] Node m_goNobody = null!, goFiltered = null!;
    PlayerFilter m_playerFilter = new(true);
    SORT_TYPE m_currentSortType = SORT_TYPE.OVERALL;
    bool m_isDesc;
    Action<TeamPlayer> selected = null!;

    public int SelectedId { get; private set; } = -1;
    internal ScrollView View => m_KivUIGrid.Node.GetAbove<ScrollView>()!;

    internal Order Sorted
    {
        get => new(m_currentSortType, m_isDesc, m_playerFilter);
        set
        {
            (m_currentSortType, m_isDesc, m_playerFilter) = (value.Type, value.IsDesc, value.Filter);
            radioSort.SetToggle($"{value.Type}");
        }
    }

    internal void SetInfo(TeamPlayer? player, Action<TeamPlayer> selected)
    {
        (SelectedId, this.selected) = (player?.playerId ?? -1, selected);
        var items = Fill();
        int at = items.FindIndex(i => i.m_player.playerId == SelectedId);
        m_KivUIGrid.scrollView!.SetDragAmount(0, Math.Clamp((at - Shown / 2) / Math.Max(1f, items.Count - Shown), 0, 1), false);
    }

    /// <summary>Those whom the roster has now, with the list where it stands.</summary>
    internal List<TrainingListItem> Fill()
    {
        var items = GameContext.Instance.GetRoster().players
            .Where(p => !p.isInstructing && p.playerId != GameContext.Instance.FaPlayerId && m_playerFilter.Check(p, p.GetOverall(StatType.STAT_TYPE_NATIVE)))
            .Order(Comparer<TeamPlayer>.Create((a, b) => m_isDesc ? Compare(b, a) : Compare(a, b))).Select(p => new TrainingListItem(p, this)).ToList();
        m_KivUIGrid.SetItems([.. items]);
        m_goNobody.Active = items.Count == 0;
        goFiltered.Active = !m_playerFilter.IsAll;
        return items;
    }

    // Equals keep the order of the roster.
    int Compare(TeamPlayer a, TeamPlayer b)
    {
        int overall = b.GetOverall(StatType.STAT_TYPE_NATIVE).CompareTo(a.GetOverall(StatType.STAT_TYPE_NATIVE)), points = b.totalInstructStat.CompareTo(a.totalInstructStat);
        int kind = b.GetPriority().CompareTo(a.GetPriority()), year = b.year.CompareTo(a.year);
        return m_currentSortType switch
        {
            SORT_TYPE.NAME => First(Name(), string.CompareOrdinal(b.teamCode, a.teamCode), year, kind),
            SORT_TYPE.TRAINING => First(points, kind, overall, year, Name()),
            _ => First(overall, kind, points),
        };

        int Name() => LanguageManager.Instance.Collation.Compare(a.name, b.name);
        static int First(params ReadOnlySpan<int> orders)
        {
            foreach (int order in orders) if (order != 0) return order;
            return 0;
        }
    }

    void OnClickSortOverall() => Sort(SORT_TYPE.OVERALL);
    void OnClickSortTraining() => Sort(SORT_TYPE.TRAINING);
    void OnClickSortName() => Sort(SORT_TYPE.NAME);

    /// <summary>The same order again is turned round.</summary>
    void Sort(SORT_TYPE type)
    {
        (m_isDesc, m_currentSortType) = (type == m_currentSortType && !m_isDesc, type);
        ShowFirst();
    }

    // Whoever asks for another order or other players wants to see who comes first, not whom he chose before.
    void ShowFirst()
    {
        Fill();
        m_KivUIGrid.scrollView!.ResetPosition();
    }

    void OnClickOption()
    {
        PlayerFilterPopup.create(m_playerFilter, filter =>
        {
            (m_playerFilter, m_isDesc) = (filter, false);
            ShowFirst();
        }, true, true);
    }

    internal void Select(TrainingListItem item)
    {
        if (item.m_player.playerId == SelectedId) return;
        SelectedId = item.m_player.playerId;
        m_KivUIGrid.UpdateAllCellData();
        selected(item.m_player);
    }
}
