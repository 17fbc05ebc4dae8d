namespace Game;

/// <summary>The club's money after a draft or a negotiation.</summary>
public sealed class Account(JsonNode? data)
{
    public readonly int ap = JsonUtils.GetInt(data, "ap"), cash = JsonUtils.GetInt(data, "cash");

    public override string ToString() => $"[Account] : ap : {ap} / cash : {cash}";
}
