namespace Game;

/// <summary>A kept note that a better deck may be offered.</summary>
public sealed class TeamDeckChangeData
{
    public int teamId;
    public bool isChange;
}
