namespace Server;

/// <summary>A club's own attack, from the choice of the pitchers until the game was watched.</summary>
public sealed class ClanAttack
{
    /// <summary>The pitcher whom it attacks, by his card; 0 for no attack.</summary>
    public int Target;
    public int Defender, Starter, EquipNo, BoosterNo;
    public List<KeyPlayer> Offer = [];
}
