namespace Game;

/// <summary>A ballpark to choose.</summary>
public sealed class Stadium(JsonNode? data)
{
    public int stadiumId = JsonUtils.GetInt(data, "stadiumId");
    public string stadiumName = JsonUtils.GetText(data, "stadiumName");
    public readonly string clientImgPath = JsonUtils.GetText(data, "clientImgPath");
}
