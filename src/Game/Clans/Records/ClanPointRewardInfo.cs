namespace Game;

/// <summary>A number of points that brings a reward.</summary>
public sealed class ClanPointRewardInfo(JsonNode? data)
{
    public const string STATUS_RECEIVED = "RECEIVED", STATUS_UNAVAILABLE = "UNAVAILABLE", STATUS_PROGRESS = "PROGRESS";

    public readonly int lv = JsonUtils.GetInt(data, "lv"), point = JsonUtils.GetInt(data, "point");
    public readonly string status = data.GetOrDefault("status", STATUS_PROGRESS);
    public readonly List<KivRewardItemData> goods = JsonUtils.GetList(data, "goods", g => new KivRewardItemData(g));
}
