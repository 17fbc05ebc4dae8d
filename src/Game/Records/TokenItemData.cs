namespace Game;

/// <summary>How many tokens of one kind the club has for advancing cards.</summary>
public sealed class TokenItemData
{
    public int amount;
    public string itemAttrCode = "", imgPath = "";

    public TokenItemData() { }

    public TokenItemData(JsonNode? data)
    {
        (amount, itemAttrCode, imgPath) = (JsonUtils.GetInt(data, "amount"), JsonUtils.GetString(data, "itemAttrCode"), JsonUtils.GetString(data, "imgPath"));
        LegacyLog.LogWarning($"token {itemAttrCode} : {amount} / {imgPath}");
    }
}
