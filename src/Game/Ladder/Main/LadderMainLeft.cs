namespace Game;

/// <summary>The best of the group, and the club's games: one list at a time.</summary>
public abstract class LadderMainLists : Component
{
    [Node] KivRadio _radioLadderTap = null!;
    [Node] LadderMainTop10 _ladderMainTop10 = null!;
    [Node] LadderMainRecent _ladderMainRecent = null!;
    LadderMainInfo info = new(null);
    string shown = "";

    CommonLayer Screen => Node.GetAbove<CommonLayer>()!;
    ScrollView Shown => Node.All<ScrollView>(inactive: false).First();

    /// <summary>On return from a club, and when the season is shown anew, the same list stands where it stood.</summary>
    public void SetInfo(LadderMainInfo info)
    {
        this.info = info;
        if (Screen.GetPreStrTabType(false) is { Length: > 0 } tab) _radioLadderTap.SetToggle(tab);
        ShowList();
        Screen.GetPreScPos(Shown, true);
        Screen.SetStrTabTypeForParam(() => _radioLadderTap.PressedButtonKey);
        Screen.SetUpdateJob();
    }

    void OnPressRadio()
    {
        if (_radioLadderTap.PressedButtonKey == shown) return;
        ShowList();
        Shown.ResetPosition();
    }

    void ShowList()
    {
        SetLayer(shown = _radioLadderTap.PressedButtonKey, info);
        Screen.SetScrollForParam(Shown);
    }

    protected virtual void SetLayer(string key, LadderMainInfo info)
    {
        _ladderMainTop10.SetActive(key == "top10", info);
        _ladderMainRecent.SetActive(key == "recent", info);
    }
}

/// <summary>The lists of the newer layout: also what others did to the club.</summary>
public sealed class LadderMainLeft : LadderMainLists
{
    [Node] LadderMainDefense _ladderMainDefense = null!;

    protected override void SetLayer(string key, LadderMainInfo info)
    {
        base.SetLayer(key, info);
        _ladderMainDefense.SetActive(key == "defense", info);
    }
}

/// <summary>The lists of the older layout.</summary>
public sealed class LadderMainLeft_ver2 : LadderMainLists;

/// <summary>One of the lists; it says so when it is empty.</summary>
public abstract class LadderMainList<TRow, TEntry> : Component where TRow : Component
{
    [Node] Node goEmpty = null!;
    readonly List<TRow> rows = [];

    public void SetActive(bool isActive, LadderMainInfo info)
    {
        Node.Active = isActive;
        if (!isActive) return;
        var entries = EntriesOf(info);
        goEmpty.Active = entries.Count == 0 && !IsFilledWithout(info);
        Rows.Fill(rows, Template, entries, Show);
    }

    protected abstract TRow Template { get; }
    protected abstract List<TEntry> EntriesOf(LadderMainInfo info);
    protected abstract void Show(TRow row, TEntry entry);
    protected virtual bool IsFilledWithout(LadderMainInfo info) => false;
}

/// <summary>The first ten of the group.</summary>
public sealed class LadderMainTop10 : LadderMainList<LadderMainTop10Slot, LadderTeam>
{
    [Node] LadderMainTop10Slot goTop10Slot = null!;

    protected override LadderMainTop10Slot Template => goTop10Slot;
    protected override List<LadderTeam> EntriesOf(LadderMainInfo info) => info.rankTeams;
    protected override void Show(LadderMainTop10Slot row, LadderTeam entry) => row.SetInfo(entry);
}

/// <summary>The games that the club has looked for.</summary>
public sealed class LadderMainRecent : LadderMainList<LadderMainRecentSlot, LadderGameLog>
{
    [Node] LadderMainRecentSlot goRecentSlot = null!;

    protected override LadderMainRecentSlot Template => goRecentSlot;
    protected override List<LadderGameLog> EntriesOf(LadderMainInfo info) => info.atkGames;
    protected override void Show(LadderMainRecentSlot row, LadderGameLog entry) => row.SetInfo(entry);
}

/// <summary>The games of others against the club's defence.</summary>
public sealed class LadderMainDefense : LadderMainList<LadderMainDefenseSlot, LadderGameLog>
{
    [Node] LadderMainDefenseSlot goDefenseSlot = null!;
    [Node] Node goShield = null!;

    protected override LadderMainDefenseSlot Template => goDefenseSlot;
    protected override void Show(LadderMainDefenseSlot row, LadderGameLog entry) => row.SetInfo(entry);

    protected override List<LadderGameLog> EntriesOf(LadderMainInfo info)
    {
        goShield.Active = info.isProtected;
        return info.defGames;
    }

    protected override bool IsFilledWithout(LadderMainInfo info) => info.isProtected;
}
