namespace Game;

/// <summary>The mileage that a level needs, and the item that it gives.</summary>
public sealed class RewardInfo(JsonNode? data)
{
    public readonly int lv = JsonUtils.GetInt(data, "lv"), mileage = JsonUtils.GetInt(data, "mileage");
    public readonly string itemName = JsonUtils.GetString(data, "itemName"), imgPath = JsonUtils.GetString(data, "imgPath");

    public override string ToString() => $"[RewardInfo] :  / lv : [{lv}] / itemName : [{itemName}] / imgPath : [{imgPath}] / mileage : [{mileage}]";
}
