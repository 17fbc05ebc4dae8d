using System.Text.Encodings.Web;
using System.Text.Json;

namespace Game;

/// <summary>Writes a value tree so that people can read it.</summary>
public static class JsonPrettyPrint
{
    static readonly JsonSerializerOptions indented = new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string ToPrettyJson(JsonNode? origin) => origin?.ToJsonString(indented) ?? "null";
}
