namespace Game;

/// <summary>How the special scouting report is renewed.</summary>
public sealed class SpecialSrOption : YearSelectOption
{
    public const int SR_OPTION_OFF = 0, SR_OPTION_ON = 1;

    public int eastTeam, westTeam, fielder, pitcher, al, nl, cost;
}
