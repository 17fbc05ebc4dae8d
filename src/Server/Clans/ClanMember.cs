namespace Server;

/// <summary>A club in a clan, and what it did there.</summary>
public sealed class ClanMember
{
    public const string Master = "MASTER", Submaster = "SUBMASTER", Plain = "NONE";

    public int Club;
    public string Role = Plain;
    public long Joined, Seen;
    /// <summary>Points of this week.</summary>
    public int Activity;
    public int AttackWins, DefenceWins;
    /// <summary>Its games in club matches.</summary>
    public int Wins, Losses;
}
