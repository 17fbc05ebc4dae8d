namespace Server;

/// <summary>What mood, tiredness and injuries do to a player's overall today, as the client reckons it.</summary>
sealed class Fitness(JsonElement constants)
{
    readonly int best = Of(constants, "feelingG2Overall"), good = Of(constants, "feelingG1Overall"), low = Of(constants, "feelingB1Overall"), bad = Of(constants, "feelingB2Overall"),
        worst = Of(constants, "feelingB3Overall"), tired = Of(constants, "tired"), exhausted = Of(constants, "tiredCritical");
    readonly double injured = constants.GetProperty("injuryOverall").GetDouble();

    static int Of(JsonElement constants, string name) => constants.GetProperty(name).GetInt32();

    /// <summary>An injury takes a share of what he is without the club's equipment.</summary>
    public int Of(Card card, OwnCard own, TeamBonus? team = null) =>
        own.Feeling switch { "G2" => best, "G1" => good, "B1" => low, "B2" => bad, "B3" => worst, _ => 0 }
        + (own.Injury > 0 ? -(int)Math.Round(Growth.Overall(card, own, team?.WithoutEquipment) * injured) : own.Tiredness >= exhausted ? worst : own.Tiredness >= tired ? bad : 0);

    /// <summary>What his card says of him; nothing while he is well.</summary>
    public string? StateOf(OwnCard own) => own.Injury > 0 ? "INJURY" : own.Tiredness >= tired ? "TIRED" : null;
}
