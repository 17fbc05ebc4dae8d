namespace Game;

/// <summary>The two clubs of a game, of which one wins.</summary>
public sealed class DailyPickTeamSelect : Component
{
    const string Away = "away", Home = "home";

    [Node] KivRadio radio = null!;
    [Node] DailyPickTeamSelectSlot awaySlot = null!, homeSlot = null!;
    DailyPickSchedule game = null!;
    Action changed = () => { };

    /// <summary>None while nothing is chosen.</summary>
    public DailyPickScheduleTeamInfo? Current { get; private set; }

    /// <summary>A choice that can't change any more stays to be seen. What is only proposed isn't called the player's pick.</summary>
    public void SetInfo(DailyPickSchedule game, string chosen, bool isPicked, bool isOpen, Action? changed = null)
    {
        (this.game, this.changed) = (game, changed ?? (() => { }));
        radio.toggleButtons.Clear();
        radio.AddToggleButton(awaySlot.SetInfo(game, game.away, Away));
        radio.AddToggleButton(homeSlot.SetInfo(game, game.home, Home));
        Choose(chosen, isPicked, isOpen);
    }

    public void Choose(string chosen, bool isPicked, bool isOpen)
    {
        awaySlot.IsPicked = homeSlot.IsPicked = isPicked;
        Current = chosen == game.away.teamCode ? game.away : chosen == game.home.teamCode ? game.home : null;
        foreach (var (button, team) in radio.toggleButtons.Zip(new[] { game.away, game.home }))
        {
            button.SetDisabled(!isOpen && team != Current);
            if (isOpen || team == Current) button.SetState(team == Current);
            button.Disabled = !isOpen;
        }
    }

    void OnPressTeam()
    {
        Current = radio.PressedButtonKey == Away ? game.away : game.home;
        changed();
    }
}

/// <summary>A club that could win, with its starter.</summary>
public class DailyPickTeamSelectSlot : Component
{
    [Node] List<KivLogoChanger> listLogoChangerLogo = [];
    [Node] Label listTeamName = null!, lbPlayerName = null!;
    [Node] Node goPicked = null!;

    /// <summary>Seen only on the chosen club.</summary>
    public bool IsPicked { set => goPicked.Active = value; }

    public virtual KivToggleButton SetInfo(DailyPickSchedule game, DailyPickScheduleTeamInfo team, string key)
    {
        foreach (var logo in listLogoChangerLogo) logo.SetInfo(team.teamCode);
        listTeamName.Text = team.teamName;
        if (game.IsCanceled || team.spInfo is not { name: not "" }) lbPlayerName.Node.Get<KivLabelChangerParser>()!.SetLabel(game.IsCanceled ? 1 : 0);
        else lbPlayerName.Text = team.spInfo.name;
        var button = Node.Get<KivToggleButton>()!;
        button.Key = key;
        return button;
    }
}

/// <summary>A club whose players can be picked: its starter is seen, too.</summary>
public sealed class DailyPickPTeamSelectSlot : DailyPickTeamSelectSlot
{
    [Node] PersonPhoto texPlayerPhoto = null!;

    public override KivToggleButton SetInfo(DailyPickSchedule game, DailyPickScheduleTeamInfo team, string key)
    {
        texPlayerPhoto.SetInfo(team.spInfo?.imgPath ?? "");
        return base.SetInfo(game, team, key);
    }
}
