/*
 * Reads up to three sales from one answer and ties each to the player types it holds for. The
 * types are fixed here and don't come from the data.
 */
namespace Game;

/// <summary>Sales of changing skills and upgrading; none where there is no sale.</summary>
public sealed class RosterEvents(JsonNode? data)
{
    public readonly SaleEvent? skillChangeSale = Read(data, "skillChangeSale", PlayerType.SPECIAL, PlayerType.MONSTER, PlayerType.PREVIEW, PlayerType.FRANCHISE, PlayerType.ACE, PlayerType.FA,
        PlayerType.ULTIMATE, PlayerType.ULTIMATE_FA);
    public readonly SaleEvent? skillChangeAtSale = Read(data, "skillChangeAtSale", PlayerType.FRANCHISE, PlayerType.CLASSIC);
    public readonly SaleEvent? upgradeSale = Read(data, "upgradeSale", PlayerType.SPECIAL, PlayerType.MONSTER, PlayerType.PREVIEW, PlayerType.ACE, PlayerType.NORMAL, PlayerType.SEASON, PlayerType.FA,
        PlayerType.ULTIMATE, PlayerType.ULTIMATE_FA);

    /// <summary>
    /// A missing key, or no data, gives null, so users of the fields must test for it.
    /// </summary>
    static SaleEvent? Read(JsonNode? data, string key, params PlayerType[] kinds)
    {
        if (JsonUtils.GetNode(data, key) is not { } sale) return null;
        var made = new SaleEvent(sale);
        made.SetAvailablePlayerType(kinds);
        return made;
    }
}
