namespace Server;

/// <summary>How strong the managers' clubs are: they grow with the clubs of the players.</summary>
public sealed class ManagerLevel
{
    /// <summary>The average overall of a card.</summary>
    public int Overall = 58;
    public int Week;
}
