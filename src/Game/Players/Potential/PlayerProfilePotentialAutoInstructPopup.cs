namespace Game;

/// <summary>What automatic training aims at: a lamp to be lit, or a number of steps.</summary>
public sealed class PlayerProfilePotentialAutoInstructPopup : UIPopup
{
    public delegate void Callback(int autoGoalStat, int autoGoalCnt);

    const string STAT_TAB = "STAT_TAB";
    const int None = -1;
    static readonly int[] counts = [10, 30, 50, 100, 300];

    [Node] Label m_lbAp = null!, m_lbItemCnt = null!;
    [Node] KivSwitch m_switch = null!;
    [Node] KivRadio m_radioTab = null!, m_radioStatSlot = null!, m_radioCntSlot = null!;
    [Node] Node m_goStatSlot = null!, m_goCntSlot = null!, m_goTickets = null!;
    [Node] KivLabelParser m_labelParserStatOption = null!, m_labelParserCntOption = null!;
    Callback? start;

    public static void create(TeamPlayer player, PotentialStat stat, int statUpItemCnt, Callback start) =>
        Open<PlayerProfilePotentialAutoInstructPopup>("PlayerProfilePotentialAutoInstructPopup", false).SetInfo(player, stat, statUpItemCnt, start);

    void SetInfo(TeamPlayer player, PotentialStat stat, int statUpItemCnt, Callback? start)
    {
        this.start = start;
        m_lbAp.Fill(KivUtils.ConvertComma(PotentialUtils.GetPotentialStatUpPrice(stat.curr + 1, player.playerType)));
        m_lbItemCnt.Fill(statUpItemCnt);
        m_goTickets.Active = statUpItemCnt > 0;
        int stages = PotentialUtils.IsUltimate(player.playerType) ? PlayerProfilePotentialStatInfoSlot.MAX_STAGE_COUNT_ULTIMATE : PlayerProfilePotentialStatInfoSlot.MAX_STAGE_COUNT;
        MakeSlots(m_goStatSlot, m_radioStatSlot, Enumerable.Range(1, stages), value => value > stat.curr && value <= stat.max);
        MakeSlots(m_goCntSlot, m_radioCntSlot, counts, _ => true);
        ShowChoice();
    }

    static void MakeSlots(Node slot, KivRadio radio, IEnumerable<int> values, Predicate<int> isPossible)
    {
        radio.toggleButtons.Clear();
        string? first = null;
        foreach (int value in values)
        {
            var copy = Rows.Add(slot, radio.Node);
            foreach (var label in copy.All<Label>()) label.Text = $"{value}";
            var button = copy.Get<KivToggleButton>()!;
            button.Key = $"{value}";
            button.SetState(false);
            radio.AddToggleButton(button);
            if (isPossible(value)) first ??= button.Key; else button.SetDisabled(true);
        }
        slot.Active = false;
        if (first is null) return;
        radio.toggleButtons.Find(b => b.Key == first)!.SetState(true);
        radio.PressedButtonKey = first;
    }

    void OnClickedSlot() => ShowChoice();

    void OnClickedTab() => OnClickedSlot();

    void ShowChoice()
    {
        m_switch.SetCase(m_radioTab.PressedButtonKey);
        m_labelParserStatOption.SetString(m_radioStatSlot.PressedButtonKey);
        m_labelParserCntOption.SetString(m_radioCntSlot.PressedButtonKey);
    }

    void OnClickOk()
    {
        Hide();
        if (m_radioTab.PressedButtonKey == STAT_TAB) start?.Invoke(int.Parse(m_radioStatSlot.PressedButtonKey), None);
        else start?.Invoke(None, int.Parse(m_radioCntSlot.PressedButtonKey));
    }

    public void ShowSample(JsonNode data)
    {
        var player = GameContext.Instance.GetRoster().players[JsonUtils.GetInt(data, "player")];
        m_radioTab.SetToggle(JsonUtils.GetInt(data, "tab"));
        SetInfo(player, new(data), JsonUtils.GetInt(data, "count"), null);
    }
}
