namespace Game;

/// <summary>The sales that the roster's screens show.</summary>
public sealed class RosterEvents
{
    static readonly PlayerType[] changing = [PlayerType.SPECIAL, PlayerType.MONSTER, PlayerType.PREVIEW, PlayerType.FRANCHISE, PlayerType.ACE, PlayerType.FA, PlayerType.ULTIMATE, PlayerType.ULTIMATE_FA];

    public readonly SaleEvent? upgradeSale, skillChangeSale, skillChangeAtSale;

    readonly long readAt = GameData.Instance.ServerTime;

    public RosterEvents(JsonNode? data)
    {
        upgradeSale = Read(data, "upgradeSale", PlayerType.SPECIAL, PlayerType.MONSTER, PlayerType.PREVIEW, PlayerType.ACE, PlayerType.NORMAL, PlayerType.SEASON, PlayerType.FA, PlayerType.ULTIMATE,
            PlayerType.ULTIMATE_FA);
        skillChangeSale = Read(data, "skillChangeSale", changing);
        skillChangeAtSale = Read(data, "skillChangeAtSale", PlayerType.FRANCHISE);         // classics always pay in full
    }

    /// <summary>Each day has its own.</summary>
    public bool IsOfToday => KivUtils.IsTodayEvent((ulong)readAt);

    /// <summary>Those that the lobby has kept for the roster; none before it asked.</summary>
    public static RosterEvents? Current => StackContext2.Instance.FindParams(LAYER_TYPE.ROSTER)?.GetObjValue("RosterEvent") as RosterEvents;

    static SaleEvent? Read(JsonNode? data, string key, params PlayerType[] types)
    {
        if (JsonUtils.GetNode(data, key) is not { } node) return null;
        var sale = new SaleEvent(node);
        sale.SetAvailablePlayerType(types);
        return sale;
    }
}
