namespace Game;

/// <summary>An item on offer.</summary>
public sealed class CvCShopItem(JsonNode? data) : CvcCommonShopItem(data)
{
    public readonly string name = JsonUtils.GetString(data, "name"), imgPath = JsonUtils.GetString(data, "imgPath"), descr = JsonUtils.GetString(data, "descr");

    public override string Name => name;
}
