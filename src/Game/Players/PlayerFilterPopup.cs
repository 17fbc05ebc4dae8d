namespace Game;

/// <summary>Chooses which players a list shows. It works on the list's own filter; cancelling brings back what was chosen before.</summary>
public sealed class PlayerFilterPopup : PlayerFilterCommonPopup
{
    public delegate void Callback(PlayerFilter filter);

    const string All = "ALL";

    [Node] Node m_goFaButton = null!, m_goUltimateFAButton = null!, m_goTeamSlot = null!, m_gridTeam = null!;
    [Node] List<KivToggleButton> m_listToggleOverall = [], m_listToggleTeam = [], m_listToggleType = [], m_listToggleAllstar = [];
    List<KivToggleButton> m_listToggleYear = [];
    PlayerFilter m_filter = null!;
    Callback? m_okSelector;

    public static void create(PlayerFilter filter, Callback? okSelector, bool isFaButtonEnable, bool isAccumulate) =>
        Open<PlayerFilterPopup>("playerFilterPopup", isAccumulate).SetInfo(filter, okSelector, isFaButtonEnable);

    public void ShowSample(JsonNode data)
    {
        var filter = new PlayerFilter(true);
        foreach (var team in JsonUtils.GetList(data, "without", t => (string)t!)) filter.RemoveTeamCode(team);
        SetInfo(filter, null, true);
    }

    public void SetInfo(PlayerFilter filter, Callback? okSelector, bool isFaButtonEnable)
    {
        (m_filter, m_okSelector) = (filter, okSelector);
        m_filter.BackUp();
        if (!isFaButtonEnable)
        {
            m_goFaButton.Active = m_goUltimateFAButton.Active = false;
            m_listToggleType.RemoveAll(b => b.Node == m_goFaButton || b.Node == m_goUltimateFAButton);
        }
        SetListYear(button => OnToggle(button.Node), false);
        m_listToggleYear = m_playerFilterList_year.GetListKivToggleBtn();
        foreach (var code in TeamData.Offered) m_listToggleTeam.Add(NewTeamButton(code));

        Select(m_listToggleOverall, filter.IsAllOverall(), key => filter.overalls.Contains(int.Parse(key)));
        Select(m_listToggleTeam, filter.IsAllTeamCode(), filter.teamCodes.Contains);
        Select(m_listToggleYear, filter.IsAllYear(), key => filter.years.Contains(int.Parse(key)));
        Select(m_listToggleType, filter.IsAllPlayerType(), key => filter.playerTypes.Contains(Enum.Parse<PlayerType>(key)));
        Select(m_listToggleAllstar, false, filter.allstarType.Contains);
    }

    KivToggleButton NewTeamButton(string code)
    {
        var copy = Rows.Add(m_goTeamSlot, m_gridTeam);
        foreach (var logo in copy.All<KivLogoChanger>()) logo.SetInfo(code);
        var button = copy.Get<KivToggleButton>()!;
        button.Key = code;
        return button;
    }

    static void Select(List<KivToggleButton> group, bool isAll, Predicate<string> isSelected)
    {
        foreach (var button in group) button.SetState(isAll || button.Key != All && isSelected(button.Key));
    }

    // The button for all is lit exactly while all others of its group are.
    void OnToggle(Node node)
    {
        var pressed = node.Get<KivToggleButton>()!;
        var group = new[] { m_listToggleOverall, m_listToggleTeam, m_listToggleYear, m_listToggleType, m_listToggleAllstar }.First(g => g.Contains(pressed));
        if (pressed.Key == All) foreach (var button in group) button.SetState(pressed.IsSelected);
        else if (group[0].Key == All) group[0].SetState(group.TrueForAll(b => b.IsSelected || b.Key == All));
        UpdatePlayerFilter();
    }

    void UpdatePlayerFilter()
    {
        m_filter.Clear();
        foreach (var key in Chosen(m_listToggleOverall)) m_filter.SetOverall(int.Parse(key));
        foreach (var key in Chosen(m_listToggleTeam)) m_filter.SetTeamCode(key);
        foreach (var key in Chosen(m_listToggleYear)) m_filter.SetYear(int.Parse(key));
        foreach (var key in Chosen(m_listToggleType)) m_filter.SetPlayerType(Enum.Parse<PlayerType>(key));
        foreach (var key in Chosen(m_listToggleAllstar)) m_filter.SetAllstarType(key);
    }

    static IEnumerable<string> Chosen(List<KivToggleButton> group) => group.Where(b => b.IsSelected && b.Key != All).Select(b => b.Key);

    void OnClickConfirm()
    {
        m_okSelector?.Invoke(m_filter);
        Hide();
    }

    public override void onCloseClick() => onCancelClick();

    public override void onCancelClick()
    {
        m_filter.Reset();
        base.onCancelClick();
    }
}
