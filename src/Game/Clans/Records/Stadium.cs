namespace Game;

/// <summary>A ballpark to choose.</summary>
public sealed class Stadium(JsonNode? data)
{
    public int stadiumId = JsonUtils.GetInt(data, "stadiumId");
    public string stadiumName = JsonUtils.GetString(data, "stadiumName", useNullStr: false);
    public readonly string clientImgPath = JsonUtils.GetString(data, "clientImgPath", useNullStr: false);
}
