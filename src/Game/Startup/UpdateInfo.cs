namespace Game;

/// <summary>A newer version of the game.</summary>
public sealed class UpdateInfo(JsonNode? data)
{
    public readonly string descr = JsonUtils.GetString(data, "descr"), updateUrl = JsonUtils.GetString(data, "updateUrl");
    public readonly bool mandatory = JsonUtils.GetBool(data, "mandatory");
}
