namespace Game;

/// <summary>Why the server ended the session.</summary>
public sealed class KickOutInfo(JsonNode? data)
{
    public readonly string descr = JsonUtils.GetString(data, "descr");
}
