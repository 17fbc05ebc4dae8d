using System.Text.Json.Serialization;

namespace Server;

/// <summary>Reads the forms in which tables write goods and texts.</summary>
static class TableForms
{
    public static readonly JsonSerializerOptions Options = new() { IncludeFields = true, PropertyNameCaseInsensitive = true, Converters = { new Goods(), new OneGood(), new Texts() } };

    /// <summary>{"AP":300,"CASH":1}, ["AP",300], [["AP",300],["CASH",1]], ["AP"] and "AP" all name goods.</summary>
    sealed class Goods : JsonConverter<Good[]>
    {
        public override Good[] Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            using var document = JsonDocument.ParseValue(ref reader);
            return [.. All(document.RootElement)];
        }

        static IEnumerable<Good> All(JsonElement value) => value.ValueKind switch
        {
            JsonValueKind.String => [new(value.GetString()!)],
            JsonValueKind.Object when value.TryGetProperty("Code", out _) => [One(value)],
            JsonValueKind.Object => value.EnumerateObject().Select(p => new Good(p.Name, p.Value.GetInt32())),
            JsonValueKind.Array when value.GetArrayLength() == 0 => [],
            JsonValueKind.Array when value[0].ValueKind == JsonValueKind.String => [One(value)],
            JsonValueKind.Array => value.EnumerateArray().Select(One),
            _ => throw new JsonException("goods are written as {\"AP\":300} or [[\"AP\",300]]"),
        };

        internal static Good One(JsonElement value) => value.ValueKind == JsonValueKind.Array
            ? new(value[0].GetString()!, value.GetArrayLength() > 1 ? value[1].GetInt32() : 1)
            : new(value.GetProperty("Code").GetString()!, value.TryGetProperty("Count", out var count) ? count.GetInt32() : 1);

        public override void Write(Utf8JsonWriter writer, Good[] value, JsonSerializerOptions options) => throw new NotSupportedException();
    }

    sealed class OneGood : JsonConverter<Good>
    {
        public override Good Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            using var document = JsonDocument.ParseValue(ref reader);
            return document.RootElement.ValueKind == JsonValueKind.String ? new(document.RootElement.GetString()!) : Goods.One(document.RootElement);
        }

        public override void Write(Utf8JsonWriter writer, Good value, JsonSerializerOptions options) => throw new NotSupportedException();
    }

    sealed class Texts : JsonConverter<LocalText>
    {
        public override LocalText Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            using var document = JsonDocument.ParseValue(ref reader);
            return LocalText.Read(document.RootElement);
        }

        public override void Write(Utf8JsonWriter writer, LocalText value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
