namespace Game;

/// <summary>An item that helps in training.</summary>
public sealed class InstructItem(JsonNode? data)
{
    public int count = JsonUtils.GetInt(data, "count");
    public readonly string imgPath = JsonUtils.GetString(data, "imgPath"), itemAttrCode = JsonUtils.GetString(data, "itemAttrCode");
}
