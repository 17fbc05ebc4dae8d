namespace Game;

/// <summary>How the normal scouting report is renewed.</summary>
public sealed class NormalSrOption : YearSelectOption
{
    public int ticketNo;
}
