namespace Game;

/// <summary>How good the club is with the equipment that is tried on.</summary>
public sealed class EquipPopupOverallInfo : Component
{
    [Node] Label _lbTotalOverall = null!;
    [Node] EquipPopupFieldOverall _fieldOverall = null!;
    [Node] EquipPopupPitchOverall _pitchOverall = null!;
    [Node] KivSpriteChanger _sprChangerTeamGrade = null!;

    /// <summary>The roster wears nothing now.</summary>
    public void SetInfo(TeamRoster roster)
    {
        _fieldOverall.SetInfo(roster);
        _pitchOverall.SetInfo(roster);
    }

    public void UpdatePopupOverallInfo(TeamRoster roster)
    {
        _lbTotalOverall.Text = KivUtils.ConvertComma(roster.GetOverall());
        _fieldOverall.UpdateTeamOverallInfo(roster);
        _pitchOverall.UpdateTeamOverallInfo(roster);
        _sprChangerTeamGrade.SetSprite(TeamRoster.GetOverallGrade(roster.GetOverall()));
    }
}

/// <summary>The sum of some players, and what of it the equipment adds.</summary>
public abstract class EquipPopupTeamOverall : Component
{
    [Node] Label _lbTeamOverall = null!, _lbOverallIncrease = null!;
    [Node] Node _goOverallIncrease = null!;
    int _initOverall;

    protected abstract int Overall(TeamRoster roster);

    public void SetInfo(TeamRoster roster) => _initOverall = Overall(roster);

    public void UpdateTeamOverallInfo(TeamRoster roster)
    {
        int overall = Overall(roster), gain = overall - _initOverall;
        (_lbTeamOverall.Text, _lbOverallIncrease.Text) = (KivUtils.ConvertComma(overall), $"{gain}");
        _goOverallIncrease.Active = gain > 0;
    }
}

public sealed class EquipPopupFieldOverall : EquipPopupTeamOverall
{
    protected override int Overall(TeamRoster roster) => roster.GetFielderOverall(StatType.STAT_TYPE_NORMAL);
}

public sealed class EquipPopupPitchOverall : EquipPopupTeamOverall
{
    protected override int Overall(TeamRoster roster) => roster.GetPitcherOverall(StatType.STAT_TYPE_NORMAL);
}
