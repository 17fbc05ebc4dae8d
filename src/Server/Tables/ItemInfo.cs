namespace Server;

/// <summary>What the items table says about one code.</summary>
public sealed class ItemInfo
{
    /// <summary>The most that a club may have of one.</summary>
    public const int MostOwned = 9999;

    internal ItemInfo(JsonElement row, string code, LocalText name, int order, int level = 0)
    {
        (Code, Name, Order) = (code, name, order);
        Category = row.GetProperty("inventoryCat").GetString()!;
        Descr = LocalText.Read(row.GetProperty("descr"));
        if (row.TryGetProperty("use", out var use)) Use = [.. use.EnumerateArray().Select(u => new Good(u[0].GetString()!, u[1].GetInt32()))];
        if (row.TryGetProperty("days", out var days)) Days = days.GetInt32();
        if (row.TryGetProperty("slot", out var slot)) Slot = slot.GetString()!;
        if (row.TryGetProperty("draw", out var draw)) Draw = draw.Deserialize<CardDraw>(Json.Kept)!;
        if (Draw is { allStarYear: "*" }) Draw.allStarYear = $"{level}";
    }

    public string Code { get; }
    public LocalText Name { get; }
    public LocalText Descr { get; }
    /// <summary>CURRENCY, PLAY, PLAY_USE, SPECIAL_TICKET, EQUIPMENT, TRAIT, TOKEN or DRAW.</summary>
    public string Category { get; }
    public int Order { get; }
    /// <summary>What using one gives.</summary>
    public Good[] Use { get; } = [];
    /// <summary>For how long it raises the most energy.</summary>
    public int Days { get; }
    /// <summary>Where equipment is worn.</summary>
    public string Slot { get; } = "";
    /// <summary>It becomes a card as soon as it is received.</summary>
    public CardDraw? Draw { get; }
    /// <summary>With its number, if there are several.</summary>
    public string Named(int count, string language) => Name.In(language) + (count == 1 ? "" : $" ×{count:#,##0}");
    public string Picture => $"itemAttr/{Code}.png";
}
