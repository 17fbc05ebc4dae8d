namespace Server;

/// <summary>A card that a club received: new, or another copy of one it has.</summary>
public sealed class CardGet : IWritten
{
    public required string Type { get; init; }
    public required Card Card { get; init; }
    public required string Language { get; init; }
    public required GameServer Server { get; init; }
    public OwnCard? Old { get; init; }
    public OwnCard? New { get; init; }
    public int RefundAp { get; init; }
    /// <summary>Of the item that it became instead.</summary>
    public string Picture { get; init; } = "";
    public int ItemCnt { get; init; }
    /// <summary>The code of the pack that it came out of; empty if it came by itself, none if whoever shows it knows.</summary>
    public string? Pack { get; set; }
    public bool FirstTime { get; init; }
    /// <summary>It stood on the wish list, and comes locked.</summary>
    public bool Wished { get; init; }

    void IWritten.Write(Utf8JsonWriter json)
    {
        var cards = new CardWriter(json, Server, Language);
        json.WriteStartObject();
        json.WriteString("type", Type);
        json.WritePropertyName("player");
        cards.Write(Card);
        if (Old is not null)
        {
            json.WritePropertyName("oldPlayer");
            cards.Write(Card, Old);
        }
        if (New is not null)
        {
            json.WritePropertyName("newPlayer");
            cards.Write(Card, New);
        }
        json.WriteNumber("refundAp", RefundAp);
        json.WriteString("imgPath", Picture);
        json.WriteNumber("itemCnt", ItemCnt);
        if (Pack is not null) json.WriteString("pack", Pack);
        json.WriteBoolean("collection", FirstTime);
        json.WriteBoolean("wish", Wished);
        json.WriteEndObject();
    }
}
