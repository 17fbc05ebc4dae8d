namespace Game;

/// <summary>How often the lucky machine may be turned, and for how much.</summary>
public sealed class Ezone(JsonNode? data)
{
    public readonly int ap = JsonUtils.GetInt(data, "ap"), dailyLimit = JsonUtils.GetInt(data, "dailyLimit"), cnt = Math.Min(JsonUtils.GetInt(data, "cnt"), JsonUtils.GetInt(data, "dailyLimit"));
    /// <summary>The next turn is free.</summary>
    public readonly bool isBonus = JsonUtils.GetBool(data, "bonus");

    public bool IsPlayable => isBonus || cnt < dailyLimit;
}
