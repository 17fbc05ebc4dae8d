namespace Game;

/// <summary>Reads optional members with a default of the caller's.</summary>
public static class IDictionaryExtensions
{
    public static int GetOrDefault(this JsonNode? data, string key, int defaultValue) => JsonUtils.IsEmpty(data, key) ? defaultValue : JsonUtils.GetInt(data, key);
    public static string GetOrDefault(this JsonNode? data, string key, string defaultValue) => JsonUtils.IsEmpty(data, key) ? defaultValue : JsonUtils.GetString(data, key);
    public static bool GetOrDefault(this JsonNode? data, string key, bool defaultValue) => JsonUtils.IsEmpty(data, key) ? defaultValue : JsonUtils.GetBool(data, key);
}
