namespace Game;

/// <summary>The stage of activity that opens an offer.</summary>
public sealed class CvCShopPlayerCondition(JsonNode? data)
{
    public readonly int lv = JsonUtils.GetInt(data, "lv"), currPoint = JsonUtils.GetInt(data, "currPoint"), totalPoint = JsonUtils.GetInt(data, "totalPoint");
}
