using System.Globalization;
using System.Text.Json;

namespace Game;

/// <summary>Reads members of an answer, which may be numbers or texts; a missing or null one becomes a default, a wrong one is an error.</summary>
public static class JsonUtils
{
    /// <summary>None when the text is no JSON.</summary>
    public static JsonNode? Parse(string text)
    {
        try
        {
            return JsonNode.Parse(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static bool IsNotNull(JsonNode? data, string key) => GetNode(data, key) is not null;
    public static bool IsEmpty(JsonNode? data, string key) => GetNode(data, key) is null;
    public static JsonNode? GetNode(JsonNode? data, string key) => data is JsonObject o && o.TryGetPropertyValue(key, out var node) ? node : null;

    /// <summary>Also an empty one; of a node itself only one with elements counts.</summary>
    public static bool IsArray(JsonNode? data, string key) => GetNode(data, key) is JsonArray;
    public static bool IsArray(JsonNode? node) => node is JsonArray { Count: > 0 };
    public static JsonArray? GetArray(JsonNode? data, string key) => GetNode(data, key) as JsonArray;
    public static JsonArray? GetArray(JsonNode? node) => node is JsonArray { Count: > 0 } array ? array : null;

    /// <summary>None when the member is missing.</summary>
    public static T? GetObject<T>(JsonNode? data, string key, Func<JsonNode, T> read) where T : class => GetNode(data, key) is { } node ? read(node) : null;

    /// <summary>A record for each element; what is no array is an empty list.</summary>
    public static List<T> GetList<T>(JsonNode? data, string key, Func<JsonNode?, T> read) => GetList(GetNode(data, key), read);
    public static List<T> GetList<T>(JsonNode? array, Func<JsonNode?, T> read) => [.. (array as JsonArray ?? []).Select(read)];

    /// <summary>Numbers, which may be texts here too; a null one is 0.</summary>
    public static List<int> GetInts(JsonNode? data, string key) => GetList(data, key, n => Read<int>(n, key));
    /// <summary>Numbers by their names.</summary>
    public static Dictionary<string, int> GetCounts(JsonNode? data, string key) => (GetNode(data, key) as JsonObject ?? []).ToDictionary(n => n.Key, n => Read<int>(n.Value, key));

    /// <summary>The text "null" stands for a missing member unless the caller wants the empty text.</summary>
    public static string GetString(JsonNode? data, string key, bool useNullStr = true) =>
        GetNode(data, key) is { } node ? Text(node) : useNullStr ? "null" : "";

    /// <summary>Empty for a missing member, and for the text "null" that stands for one.</summary>
    public static string GetText(JsonNode? data, string key) => GetString(data, key) is var text and not "null" ? text : "";

    public static int GetInt(JsonNode? data, string key) => Read<int>(GetNode(data, key), key);
    public static uint GetUInt(JsonNode? data, string key) => Read<uint>(GetNode(data, key), key);
    public static ulong GetULong(JsonNode? data, string key) => Read<ulong>(GetNode(data, key), key);
    public static float GetFloat(JsonNode? data, string key) => Read<float>(GetNode(data, key), key);
    public static double GetDouble(JsonNode? data, string key) => Read<double>(GetNode(data, key), key);
    public static bool GetBool(JsonNode? data, string key) => Read<bool>(GetNode(data, key), key);

    static T Read<T>(JsonNode? node, string key) where T : struct, IParsable<T>
    {
        if (node is null) return default;
        if (node is JsonValue value && value.TryGetValue(out T plain)) return plain;
        return T.TryParse(Text(node), CultureInfo.InvariantCulture, out var read) ? read
            : throw new FormatException($"\"{key}\" is \"{Text(node)}\", not a {typeof(T).Name}");
    }

    static string Text(JsonNode node) => node.GetValueKind() switch
    {
        JsonValueKind.String => node.GetValue<string>(),
        JsonValueKind.True => "True",
        JsonValueKind.False => "False",
        JsonValueKind.Object => "{object}",
        JsonValueKind.Array => "{array}",
        _ => node.ToString(),
    };
}
