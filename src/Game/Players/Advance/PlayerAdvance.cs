namespace Game;

/// <summary>What the club has for advancing cards, and what it takes.</summary>
public sealed class PlayerAdvance(JsonNode? data)
{
    public readonly TokenItems tokenItems = new(data);
    public readonly PlayerAdvanceRequireInfo playerAdvanceRequireInfo = new(data);
}
