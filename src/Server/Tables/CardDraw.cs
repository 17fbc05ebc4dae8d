namespace Server;

/// <summary>Which cards may come out of a pack.</summary>
public sealed class CardDraw
{
    /// <summary>The letters of the card kinds, as often as they are likely.</summary>
    public string kinds = "N";
    public string league = "", team = "";
    /// <summary>What the player chooses first: ACTIVE_TEAM_CODE or DIVISION_CODE.</summary>
    public string option = "";
    public int least;
}
