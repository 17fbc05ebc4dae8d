namespace Game;

/// <summary>Shows the log of a debug start: filtered, searched, with equal lines put together, and what followed the chosen one.</summary>
public sealed class KivInGameConsole : Component
{
    const string Prefix = "InGameLogs_";
    const int LeastSize = 12, MostSize = 28, SizeStep = 2, RowMargin = 10;

    [Node] KivFastGrid m_rows = null!;
    [Node] KivToggleButton m_collapse = null!, m_cheat = null!, m_clearOnNewScene = null!;
    [Node] List<KivToggleButton> m_show = [];       // plain lines, warnings, errors
    [Node] List<Label> m_lbCount = [];
    [Node] Label m_lbSearch = null!, m_lbStack = null!, m_lbScoutMode = null!;
    [Node] Node m_goStack = null!, m_goCheat = null!;
    int version = -1, size = 15;
    LogEntry? selected;

    static InGameLog Log => InGameLog.GetOrCreateInstance();

    IEnumerable<(string Key, KivToggleButton Toggle)> Switches => [("collapse", m_collapse), ("showLog", m_show[0]), ("showWarning", m_show[1]), ("showError", m_show[2])];

    protected override void OnCreate()
    {
        foreach (var (key, toggle) in Switches) toggle.SetState(KivUserDefault.Instance.HasKey(Prefix + key) ? KivUserDefault.Instance.GetBoolForKey(Prefix + key) : toggle != m_collapse);
        m_lbStack.Text = "";
        m_clearOnNewScene.SetState(Log.isClearOnNewSceneLoaded);
        ShowTools();
    }

    // Many lines may come in one frame.
    protected override void OnUpdate()
    {
        if (version != Log.Version) calculateCurrentLog();
    }

    void calculateCurrentLog()
    {
        bool isCollapse = m_collapse.IsSelected, isAtEnd = m_rows.m_listData.Count == 0 || m_rows.CellListData!.Any(c => c.Node.Active && c.Index == m_rows.m_listData.Count - 1);
        version = Log.Version;
        if (selected is not null && !Log.GetListLog(true).Contains(selected))        // the log was emptied, if only by a new scene
        {
            selected = null;
            m_lbStack.Text = "";
        }
        var word = m_lbSearch.Text.Trim();
        m_rows.SetItems(Log.GetListLog(isCollapse).Where(l => IsWanted(l) && l.condition.Contains(word, StringComparison.OrdinalIgnoreCase))
            .Select(l => new ConsoleLine(l, isCollapse, l == selected, size)));
        if (m_rows.m_listData.Count * m_rows.m_cellHeight < m_rows.scrollView!.panel.ClipSize.Y) m_rows.scrollView.ResetPosition();
        else if (isAtEnd) m_rows.scrollView.SetDragAmount(0, 1, false);
        for (int i = 0; i < m_lbCount.Count; i++)
        {
            int count = Log.CountOf(i, isCollapse);
            m_lbCount[i].Text = count < InGameLog.maxAllowedLog ? $"{count}" : $"+{count}";
        }
    }

    // What must never happen can't be left out.
    bool IsWanted(LogEntry entry) => m_show[entry.Group].IsSelected || entry.logType == LogKind.Assert;

    internal void Select(LogEntry entry)
    {
        selected = entry;
        m_lbStack.Text = $"{entry.condition}\n{(entry.stacktrace == "" ? "stacktrace is empty" : entry.stacktrace)}";
        calculateCurrentLog();
    }

    void OnClickSwitch()
    {
        foreach (var (key, toggle) in Switches) KivUserDefault.Instance.SetBoolForKey(Prefix + key, toggle.IsSelected);
        calculateCurrentLog();
    }

    void OnSearch() => calculateCurrentLog();

    void OnClickClear() => Log.Clear();

    void OnClickExport() => Log.ExportCSV();
    void OnClickZoomIn() => Zoom(SizeStep);
    void OnClickZoomOut() => Zoom(-SizeStep);

    void Zoom(int by)
    {
        size = Math.Clamp(size + by, LeastSize, MostSize);
        m_lbStack.Size = size;
        m_rows.RemoveCellAll();
        m_rows.m_cellHeight = size + RowMargin;
        calculateCurrentLog();
    }

    void OnClickClose() => Node.Destroy();

    // ---- the developers' row, in place of what followed the chosen line

    void ShowTools()
    {
        m_goCheat.Active = m_cheat.IsSelected;
        m_goStack.Active = !m_cheat.IsSelected;
        m_lbScoutMode.Text = UILobby.Exists ? $"{UILobby.Instance.scoutMode}" : "–";
    }

    void OnClickClearOnNewScene() => Log.isClearOnNewSceneLoaded = m_clearOnNewScene.IsSelected;

    /// <summary>Tells in the log which of the downloaded files are missing or not as they should be. Nothing is repaired.</summary>
    void OnClickCheckResources()
    {
        var state = ConfigureManager.CurrentPatchState;
        if (FileIOManager.CheckResoruces() is null) LegacyLog.Log("Check Resource : nothing has been downloaded yet");
        ConfigureManager.CurrentPatchState = state;         // no patch has begun
    }

    void OnClickScoutMode()
    {
        if (UILobby.Exists) UILobby.Instance.scoutMode = UILobby.ScoutMode.normal;
        ShowTools();
    }
}
