namespace Game;

/// <summary>A past season of a clan.</summary>
public sealed class cvcHistory(JsonNode? data)
{
    public readonly int year = JsonUtils.GetInt(data, "year"), no = JsonUtils.GetInt(data, "no"), winCnt = JsonUtils.GetInt(data, "winCnt"), drawCnt = JsonUtils.GetInt(data, "drawCnt"), loseCnt = JsonUtils.GetInt(data, "loseCnt"),
        point = JsonUtils.GetInt(data, "point"), stadiumId = JsonUtils.GetInt(data, "stadiumId"), rank = JsonUtils.GetInt(data, "rank");
}
