namespace Game;

/// <summary>How boldly each player of a roster bats, bunts and runs, or pitches: five steps for each kind of play, kept until they are saved.</summary>
public sealed class TeamStrategyBoard : Component
{
    /// <summary>The kinds of play, in the order of the tabs; the first three are the fielders'.</summary>
    public enum Operation_Type { BAT, BUNT, RUN, PIT, BALL, CHECK }
    public enum Operation_Value { SMALLER, SMALL, NORMAL, BIG, BIGGER }

    const int Kinds = 3, Batters = 9;           // of each category; in the order
    const string Untouched = "3,3,3";           // what a tournament is told of the other category's kinds
    static readonly string[] attributes = ["bat", "bunt", "run", "pit", "ball", "check"];

    [Node] KivRadio m_radioOperationType = null!, m_radioOperationAll = null!;
    [Node] KivLabelChangerParser m_lbChangerOperationAll01 = null!, m_lbChangerOperationAll03 = null!;
    [Node] Node m_goTeamStrategySlot = null!, m_goSlotParent = null!;
    [Node] ScrollView m_scrollView = null!;
    readonly List<TeamStrategySlot> m_listTeamStrategySlot = [];
    List<TeamPlayer>[] players = [[], []];      // the nine, and the pitchers
    int[][] steps = [];                         // by kind of play and player
    Operation_Type m_operationType;

    /// <summary>The kind of play that is shown.</summary>
    internal Operation_Type Shown { get => m_operationType; set => m_operationType = value; }

    /// <summary>Called when it is filled and with each change.</summary>
    public Action? Changed;

    List<TeamPlayer> PlayersOf(int operation) => players[operation / Kinds];

    /// <summary>Shows what the roster has saved.</summary>
    public void Load(TeamRoster roster)
    {
        players = [roster.GetPlayers(roster.GetStartingIds()), roster.GetFirstPitchers()];
        steps = [.. attributes.Select((name, i) => PlayersOf(i).Select(p => p.strategy.getValue(name) - 1).ToArray())];
        m_radioOperationType.SetToggle((int)m_operationType);
        ShowOperation();
    }

    public void Reset()
    {
        foreach (var values in steps) Array.Fill(values, (int)Operation_Value.NORMAL);
        ShowSlots();
    }

    /// <summary>Nobody does anything out of the ordinary.</summary>
    public bool IsUsual => steps.All(values => values.All(step => step == (int)Operation_Value.NORMAL));

    public bool IsModified()
    {
        for (int i = 0; i < steps.Length; i++)
            for (int no = 0; no < steps[i].Length; no++)
                if (PlayersOf(i)[no].strategy.getValue(attributes[i]) != steps[i][no] + 1) return true;
        return false;
    }

    /// <summary>Every player with what he shall do, in the form that the server takes.</summary>
    public string GetStrategy() => Write((category, chosen) => chosen.GetString());

    /// <summary>The same for a tournament, which knows nothing of quick hooks.</summary>
    public string GetTournamentStrategy() => Write((category, s) => category == 0 ? $"{s.bat},{s.bunt},{s.run},{Untouched},0" : $"{Untouched},{s.pit},{s.ball},{s.check},{(s.cp ? 1 : 0)}");

    string Write(Func<int, Strategy, string> form) => string.Concat(players.SelectMany((list, category) => list.Select((player, no) => $"{player.playerId}={form(category, Chosen(category, no))}|")));

    /// <summary>What is shown counts as saved, also in the roster that may have come since, with a reward.</summary>
    public void Keep(TeamRoster roster)
    {
        for (int category = 0; category < players.Length; category++)
            for (int no = 0; no < players[category].Count; no++)
            {
                var player = players[category][no];
                player.strategy = Chosen(category, no);
                if (roster.GetPlayer(player.playerId) is { } now) now.strategy = player.strategy;
            }
    }

    Strategy Chosen(int category, int no)
    {
        var chosen = players[category][no].strategy.Clone();
        for (int i = category * Kinds; i < (category + 1) * Kinds; i++) chosen.setValue(attributes[i], steps[i][no] + 1);
        return chosen;
    }

    // ---- what is shown

    void OnPressRadioOperation()
    {
        var pressed = (Operation_Type)int.Parse(m_radioOperationType.PressedButtonKey);
        if (pressed == m_operationType) return;
        m_operationType = pressed;
        ShowOperation();
    }

    void ShowOperation()
    {
        ShowSlots();
        m_lbChangerOperationAll01.SetLabel((int)m_operationType);
        m_lbChangerOperationAll03.SetLabel((int)m_operationType);
    }

    void ShowSlots()
    {
        int operation = (int)m_operationType;
        var shown = PlayersOf(operation);
        while (m_listTeamStrategySlot.Count < shown.Count) m_listTeamStrategySlot.Add(m_goTeamStrategySlot.Copy(m_goSlotParent).Get<TeamStrategySlot>()!);
        for (int i = 0; i < m_listTeamStrategySlot.Count; i++)
        {
            var slot = m_listTeamStrategySlot[i];
            slot.Node.Active = i < shown.Count;
            if (i < shown.Count) slot.SetInfo(this, operation / Kinds * Batters + i, steps[operation][i], shown[i]);
        }
        m_scrollView.ResetPosition();
        SetStrategySlotAllOperationValue();
    }

    /// <summary>Keeps what the players' scales show; that for all follows when they agree.</summary>
    public void SetStrategySlotAllOperationValue()
    {
        var values = steps[(int)m_operationType];
        for (int i = 0; i < values.Length; i++) values[i] = m_listTeamStrategySlot[i].Value;
        m_radioOperationAll.SetToggle(values.Distinct().Count() == 1 ? values[0].ToString() : "");
        Changed?.Invoke();
    }

    void OnPressRadioAll()
    {
        foreach (var slot in m_listTeamStrategySlot) slot.SetOperation(int.Parse(m_radioOperationAll.PressedButtonKey));
        SetStrategySlotAllOperationValue();
    }
}
