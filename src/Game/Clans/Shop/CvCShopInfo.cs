namespace Game;

/// <summary>What the clan's shop offers this week.</summary>
public sealed class CvCShopInfo(JsonNode? data)
{
    public readonly int maxCp = JsonUtils.GetInt(data, "maxCp"), cp = JsonUtils.GetInt(data, "cp"), version = JsonUtils.GetInt(data, "version");
    public readonly bool isAvailable = JsonUtils.GetBool(data, "available"), isJoined = JsonUtils.GetBool(data, "joined");
    public readonly ulong endDate = JsonUtils.GetULong(data, "endDate");
    public readonly List<CvCShopItem> items = JsonUtils.GetList(data, "items", i => new CvCShopItem(i));
    public readonly List<CvCShopPlayer> players = JsonUtils.GetList(data, "players", p => new CvCShopPlayer(p)).FindAll(p => p.player is not null || p.cond is not null);
}
