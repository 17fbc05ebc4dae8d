namespace Game;

/// <summary>How the amount of one token grows with the card.</summary>
public sealed class PlayerAdvanceRequireItemData
{
    public enum CalcType { ADD, MULTIPLE, NONE }

    public int baseAmount, baseCost, costMultiplier;
    public string itemAttrCode = "";
    /// <summary>"COST" or "MAX_LV".</summary>
    public string calcRefType = "";
    public CalcType calcType;

    public PlayerAdvanceRequireItemData() { }

    public PlayerAdvanceRequireItemData(JsonNode? data)
    {
        (baseAmount, baseCost, costMultiplier) = (JsonUtils.GetInt(data, "baseAmount"), JsonUtils.GetInt(data, "baseCost"), JsonUtils.GetInt(data, "costMultiplier"));
        (itemAttrCode, calcRefType) = (JsonUtils.GetString(data, "itemAttrCode"), JsonUtils.GetString(data, "calcRefType"));
        if (JsonUtils.GetNode(data, "calcType") is { } name) calcType = Enum.TryParse($"{name}", out CalcType type) ? type : CalcType.NONE;
    }

    public int AmountFor(int playerCostOrLevel)
    {
        int above = Math.Max(playerCostOrLevel - baseCost, 0);
        return calcType switch
        {
            CalcType.ADD => baseAmount + above * costMultiplier,
            CalcType.MULTIPLE => baseAmount * (int)MathF.Pow(costMultiplier, above),
            _ => itemAttrCode == "ADV_ULTIMATE_TOKEN" ? baseAmount : 0,
        };
    }
}
