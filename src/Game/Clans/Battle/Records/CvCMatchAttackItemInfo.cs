namespace Game;

/// <summary>An item that helps in an attack.</summary>
public sealed class CvCMatchAttackItemInfo(JsonNode? data)
{
    public readonly int no = JsonUtils.GetInt(data, "no"), amount = JsonUtils.GetInt(data, "amount");
    public readonly string itemImgPath = JsonUtils.GetString(data, "itemImgPath");
}
