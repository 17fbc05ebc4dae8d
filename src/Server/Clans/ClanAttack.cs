namespace Server;

/// <summary>A club's own attack, from the choice of the pitchers until the game was watched.</summary>
public sealed class ClanAttack
{
    /// <summary>The pitcher whom it attacks, by his card; 0 for no attack.</summary>
    public int Target;
    /// <summary>The own pitcher, by his card, too.</summary>
    public int Starter;
    public int Defender, EquipNo, BoosterNo;
    public List<KeyPlayer> Offer = [];
}
