namespace Game;

/// <summary>When and why the server is closed.</summary>
public sealed class ServerMaintenanceInfo(JsonNode? data)
{
    public readonly string descr = JsonUtils.GetString(data, "descr"), date = JsonUtils.GetString(data, "date");
}
