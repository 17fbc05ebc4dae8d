namespace Server;

/// <summary>Which cards may come out of a pack.</summary>
public sealed class CardDraw
{
    /// <summary>The letters of the card kinds with their chances in percent.</summary>
    public Dictionary<string, double> odds = [];
    public string league = "", team = "", allStarYear = "";
    /// <summary>FIELDER, PITCHER, IF, or a position.</summary>
    public string players = "";
    /// <summary>What the player chooses first: ACTIVE_TEAM_CODE or DIVISION_CODE, also after a group of positions as in "SP_RP,DIVISION_CODE", or SP_RP_IF_OF alone.</summary>
    public string option = "";
    public int least;

    /// <summary>The same cards with other chances.</summary>
    public CardDraw With(Dictionary<string, double> chances)
    {
        var draw = (CardDraw)MemberwiseClone();
        draw.odds = chances;
        return draw;
    }
}
