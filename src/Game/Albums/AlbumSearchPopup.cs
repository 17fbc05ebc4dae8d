namespace Game;

/// <summary>Chooses another page of an album. Each template has what its album can be asked for.</summary>
public sealed class AlbumSearchPopup : UIPopup
{
    [Node(Optional = true)] KivRadio? m_radioPage, m_radioTeam, m_radioMonth;
    [Node] KivRadio m_radioYear = null!;
    [Node(Optional = true)] Label? lbTeam;
    [Node(Optional = true)] Node? m_goTeam, m_goMonth, m_goTeams, m_goYears, m_goKinds;
    [Node] Node m_goYear = null!;
    [Node(Optional = true)] List<KivToggleButton> m_listToggleType = [];
    readonly List<Label> teamCounts = [], yearCounts = [], monthCounts = [];
    List<int> years = [];
    AlbumFilter filter = null!;
    Action<AlbumFilter>? callback;

    public static void create(string name, AlbumFilter filter, Action<AlbumFilter> callback) => Open<AlbumSearchPopup>(name, false).SetInfo(filter, callback);

    public void ShowSample(JsonNode data)
    {
        var album = new PlayerAlbum(data);
        SetInfo(new() { teamCode = album.teamCode, year = album.year, month = album.month, known = album.knownCnts, rewards = album.rewardPages, newest = album.newest, months = album.seasonMonths }, _ => { });
    }

    void SetInfo(AlbumFilter filter, Action<AlbumFilter> callback)
    {
        (this.filter, this.callback) = (filter, callback);
        if (m_radioTeam != null) foreach (var code in TeamData.Offered) Add(m_radioTeam, m_goTeam!, code, "", teamCounts);
        bool isLive = m_radioMonth == null && m_radioPage == null;
        years = isLive ? [.. YearsFrom(GameConstant.previewStartYear, GameConstant.previewYear)] : m_radioMonth != null ? MonthlyYears : Years;
        foreach (int year in years) Add(m_radioYear, m_goYear, $"{year}", $"{year}", yearCounts);
        if (m_radioMonth != null) for (int month = 1; month <= 12; month++) Add(m_radioMonth, m_goMonth!, $"{month}", SeasonPlayerAlbumLayer.MonthName(month), monthCounts);
        Choose(m_radioPage, filter.page);
        Choose(m_radioTeam, filter.teamCode);
        Choose(m_radioYear, $"{filter.year}");
        Choose(m_radioMonth, $"{filter.month}");
        foreach (var button in m_listToggleType) button.SetState(filter.kinds.Contains(Enum.Parse<PlayerType>(button.Key)));
        ShowPage();
        ShowMonths();
    }

    // This year's cards may still be live ones only.
    static List<int> Years => GameConstant.filterYears.FindAll(y => y <= GameConstant.regularYear);

    // The first album of a month.
    const int FirstYear = 2017, FirstMonth = 7;

    List<int> MonthlyYears => GameConstant.filterSeasonYear is { Count: > 0 } told ? told.FindAll(y => y <= filter.newest.Year) : [.. YearsFrom(FirstYear, filter.newest.Year).Reverse()];

    // The server tells the last one, and a year without sense must not fill the memory.
    static IEnumerable<int> YearsFrom(int first, int last) => Enumerable.Range(first, Math.Clamp(last - first + 1, 0, 100));

    // From the first album to the newest.
    void ShowMonths()
    {
        if (m_radioMonth == null) return;
        int first = m_radioYear.PressedButtonKey == $"{FirstYear}" ? FirstMonth : 1, last = m_radioYear.PressedButtonKey == $"{filter.newest.Year}" ? Math.Min(filter.newest.Month, 12) : 12;
        var offered = Enumerable.Range(first, Math.Max(0, last - first + 1)).Where(m => filter.months.Count == 0 || filter.months.Contains(m)).ToList();
        foreach (var button in m_radioMonth.toggleButtons) button.Node.Active = offered.Contains(int.Parse(button.Key));
        if (offered.Count > 0 && int.TryParse(m_radioMonth.PressedButtonKey, out int chosen)) Choose(m_radioMonth, $"{offered.MinBy(m => Math.Abs(m - chosen))}");
        foreach (var (label, year) in yearCounts.Zip(years)) Show(label, Enumerable.Range(1, 12).Sum(month => Known($"{month}.", year)));
        for (int i = 0; i < monthCounts.Count; i++) Show(monthCounts[i], filter.known.GetValueOrDefault($"{i + 1}.{m_radioYear.PressedButtonKey}"));
    }

    static void Add(KivRadio radio, Node template, string key, string text, List<Label> counts)
    {
        var copy = Rows.Add(template);
        foreach (var logo in copy.All<KivLogoChanger>()) logo.SetInfo(key);
        foreach (var label in copy.All<Label>()) label.Text = text;
        var button = copy.Get<KivToggleButton>()!;
        button.Key = key;
        radio.AddToggleButton(button);
        var count = copy.Find("lbCount");
        if (count != null) counts.Add(count.Get<Label>()!);
    }

    int Known(string page, int year) => filter.known.GetValueOrDefault($"{page}{year}");
    static void Show(Label label, int count) => label.Text = count > 0 ? $"{count}" : "";

    // Where the album has cards already: of each club, and of the chosen one or the all-stars in each year.
    void ShowCounts()
    {
        if (m_radioTeam == null || teamCounts.Count == 0) return;
        if (lbTeam != null) lbTeam.Text = TeamData.FullName(m_radioTeam.PressedButtonKey);
        bool isOfClubs = m_radioPage == null || m_radioPage.PressedButtonKey == AlbumFilter.Clubs;
        foreach (var (label, team) in teamCounts.Zip(TeamData.Offered)) Show(label, isOfClubs ? years.Sum(year => Known(team, year)) : filter.known.GetValueOrDefault(team));
        string page = isOfClubs ? m_radioTeam.PressedButtonKey : m_radioPage!.PressedButtonKey;
        foreach (var (label, year) in yearCounts.Zip(years)) Show(label, Known(page, year));
        ShowRewards(page, isOfClubs);
    }

    // The way to the pages whose reward waits.
    void ShowRewards(string page, bool isOfClubs)
    {
        if (m_radioPage != null) foreach (var button in m_radioPage.toggleButtons) Mark(button, button.Key == AlbumFilter.Clubs ? GameConstant.filterTeamCodes.Exists(Waits) : Waits(button.Key));
        foreach (var button in m_radioTeam!.toggleButtons) Mark(button, isOfClubs && Waits(button.Key));
        foreach (var button in m_radioYear.toggleButtons) Mark(button, filter.rewards.Contains(page + button.Key));

        bool Waits(string code) => years.Exists(year => filter.rewards.Contains($"{code}{year}"));
        static void Mark(KivToggleButton button, bool isWaiting) => button.Node.Find("goReward")!.Active = isWaiting;
    }

    static void Choose(KivRadio? radio, string key)
    {
        if (radio != null) radio.SetToggle(key);
    }

    void OnChoose()
    {
        ShowCounts();
        ShowMonths();
    }

    void OnPressPage() => ShowPage();

    // All-stars come from all clubs, and franchise players belong to no year and are of one kind.
    void ShowPage()
    {
        if (m_radioPage == null)
        {
            ShowCounts();
            return;
        }
        bool isFranchise = m_radioPage.PressedButtonKey == AlbumFilter.Franchise;
        m_goTeams!.Active = isFranchise || m_radioPage.PressedButtonKey == AlbumFilter.Clubs;
        m_goYears!.Active = m_goKinds!.Active = !isFranchise;
        ShowCounts();
    }

    /// <summary>One kind at least stays chosen.</summary>
    void OnToggle(Node node)
    {
        if (!m_listToggleType.Exists(b => b.IsSelected)) node.Get<KivToggleButton>()!.SetState(true);
    }

    void OnOkBtnClick()
    {
        if (m_radioPage != null) filter.page = m_radioPage.PressedButtonKey;
        if (m_radioTeam != null && m_radioTeam.PressedButtonKey != "") filter.teamCode = m_radioTeam.PressedButtonKey;
        if (int.TryParse(m_radioYear.PressedButtonKey, out int year)) filter.year = year;
        if (m_radioMonth != null && int.TryParse(m_radioMonth.PressedButtonKey, out int month)) filter.month = month;
        if (m_listToggleType.Count > 0) filter.kinds = [.. m_listToggleType.Where(b => b.IsSelected).Select(b => Enum.Parse<PlayerType>(b.Key))];
        Hide();
        callback?.Invoke(filter);
    }
}
