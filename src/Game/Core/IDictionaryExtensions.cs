namespace Game;

/// <summary>Reads optional members with a default of the caller's.</summary>
public static class IDictionaryExtensions
{
    public static int GetOrDefault(this JsonNode? data, string key, int defaultValue) => Read(data, key, defaultValue);
    public static string GetOrDefault(this JsonNode? data, string key, string defaultValue) => Read(data, key, defaultValue);
    public static bool GetOrDefault(this JsonNode? data, string key, bool defaultValue) => Read(data, key, defaultValue);

    static T Read<T>(JsonNode? data, string key, T defaultValue) => JsonUtils.GetNode(data, key) is { } node ? node.GetValue<T>() : defaultValue;
}
