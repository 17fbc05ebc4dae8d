namespace Game;

/// <summary>What it costs to name the clubs that the new card may come from: the fewer, the dearer.</summary>
public sealed class TradeOptionPriceInfo(JsonNode? data, int teamOptionMinCount)
{
    readonly Dictionary<PlayerType, List<int>> prices = new()
    {
        [PlayerType.SPECIAL] = Read(data, "S"), [PlayerType.MONSTER] = Read(data, "M"), [PlayerType.PREVIEW] = Read(data, "P"),
        [PlayerType.FRANCHISE] = Read(data, "A"), [PlayerType.CLASSIC] = Read(data, "C"), [PlayerType.ULTIMATE] = Read(data, "U"),
    };

    public readonly int teamOptionMinCount = teamOptionMinCount;

    /// <summary>0 for other kinds, and for so many clubs that nothing is narrowed.</summary>
    public int GetPrice(int selectCount, PlayerType playerType) =>
        selectCount >= teamOptionMinCount && prices.TryGetValue(playerType, out var row) ? row.ElementAtOrDefault(selectCount - teamOptionMinCount) : 0;

    static List<int> Read(JsonNode? data, string kind) => JsonUtils.GetInts(data, kind);
}
