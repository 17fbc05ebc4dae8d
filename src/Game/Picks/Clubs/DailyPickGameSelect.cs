namespace Game;

/// <summary>Tonight's games as a strip of tickets.</summary>
public sealed class DailyPickGameSelect : Component
{
    [Node] KivRadio radio = null!;
    [Node] ScrollView scroll = null!;
    [Node] DailyPickGameSelectSlot goSlot = null!;
    readonly List<DailyPickGameSelectSlot> slots = [];
    List<DailyPickSchedule> schedules = [];
    Action changed = () => { };

    static string RememberedTeamKey => "dailyPickSelectedTeam_" + GameContext.Instance.GetTeam().teamName;

    /// <summary>The club that the player picked last.</summary>
    public static string RememberedTeam
    {
        get => KivUserDefault.Instance.GetStringForKey(RememberedTeamKey);
        set => KivUserDefault.Instance.SetStringForKey(RememberedTeamKey, value);
    }

    public DailyPickSchedule Current { get; private set; } = null!;

    /// <summary>Opens on the game of the club seen before, on the remembered club's, or on the first that can still be picked; stays on a game that has just been picked.</summary>
    public void SetInfo(DailyPickWTeamSelectInfo info, string seen, Action changed, Func<DailyPickSchedule, bool> isPicked, Action begun)
    {
        (schedules, this.changed) = (info.schedules, changed);
        bool isOpen = !info.IsContainsBettingTeam && !info.existResult && schedules.Exists(s => s.IsReady);
        DailyPickSchedule? GameOf(string club) => schedules.Find(s => s.Has(club) && (s.IsReady || !isOpen));
        Current = schedules.Find(s => s.IsBetted && s.no == Current?.no) ?? schedules.Find(s => s.IsBetted) ?? GameOf(seen) ?? GameOf(RememberedTeam) ?? schedules.Find(s => s.IsReady) ?? schedules.FirstOrDefault() ?? new(null);
        radio.toggleButtons.Clear();
        Rows.Fill(slots, goSlot, schedules, (slot, game) => radio.AddToggleButton(slot.SetInfo(game)));
        ShowStates(isPicked);
        radio.SetToggle($"{Current.no}");
        ScrollLater().Forget(this);
        CloseInTime(isPicked, begun).Forget(this);
    }

    public void ShowStates(Func<DailyPickSchedule, bool> isPicked)
    {
        foreach (var (slot, game) in slots.Zip(schedules)) slot.ShowState(game, isPicked(game));
    }

    // One game begins after the other, whichever is shown.
    async Task CloseInTime(Func<DailyPickSchedule, bool> isPicked, Action begun)
    {
        foreach (var game in schedules.Where(s => s.IsReady).OrderBy(s => s.endDate).ToList())
        {
            await Until(() => KivUtils.IsEndRemainTime(game.endDate));
            ShowStates(isPicked);
            begun();
        }
    }

    // The strip knows its length a frame later.
    async Task ScrollLater()
    {
        await NextFrame();
        scroll.SetDragAmount((float)schedules.IndexOf(Current) / Math.Max(1, schedules.Count - 1), 0, false);
    }

    void OnPressGame()
    {
        if (schedules.Find(s => $"{s.no}" == radio.PressedButtonKey) is not { } pressed || pressed == Current) return;
        Current = pressed;
        changed();
    }
}

/// <summary>One game: two crests, and whether it is picked, cancelled or closed.</summary>
public sealed class DailyPickGameSelectSlot : Component
{
    [Node] KivLogoChanger logoChangerLeft = null!, logoChangerRight = null!;
    [Node] KivSwitch switchState = null!;

    public KivToggleButton SetInfo(DailyPickSchedule game)
    {
        logoChangerLeft.SetInfo(game.away.teamCode);
        logoChangerRight.SetInfo(game.home.teamCode);
        var button = Node.Get<KivToggleButton>()!;
        button.Key = $"{game.no}";
        return button;
    }

    public void ShowState(DailyPickSchedule game, bool isPicked) => switchState.SetCase(isPicked ? "FIXED" : game.IsCanceled ? "CANCELED" : !game.IsReady ? "CLOSED" : null);
}
