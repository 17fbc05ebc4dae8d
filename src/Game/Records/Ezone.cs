namespace Game;

/// <summary>How often the lucky machine may be turned, and for how much.</summary>
public sealed class Ezone(JsonNode? data)
{
    public readonly int ap = JsonUtils.GetInt(data, "ap"), dailyLimit = JsonUtils.GetInt(data, "dailyLimit"), cnt = Math.Min(JsonUtils.GetInt(data, "cnt"), JsonUtils.GetInt(data, "dailyLimit"));
    /// <summary>Each turn of this number is free.</summary>
    public readonly int bonusEvery = JsonUtils.GetInt(data, "bonusEvery");
    /// <summary>What may come, with the odds.</summary>
    public readonly string prizes = JsonUtils.GetString(data, "prizes");
    /// <summary>All turns so far, and what the last one brought.</summary>
    public readonly int turns = JsonUtils.GetInt(data, "turns");
    public readonly JsonNode? lastPrize = JsonUtils.GetNode(data, "lastPrize");
    /// <summary>The next turn is free.</summary>
    public readonly bool isBonus = JsonUtils.GetBool(data, "bonus");

    public bool IsPlayable => isBonus || cnt < dailyLimit;
}
