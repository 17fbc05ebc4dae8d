using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json.Serialization;

namespace Server;

/// <summary>How answers and kept data are written.</summary>
static class Json
{
    sealed class Reals : JsonConverter<double>
    {
        public override double Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetDouble();
        public override void Write(Utf8JsonWriter writer, double value, JsonSerializerOptions options) => WriteReal(writer, value);
    }

    sealed class Writers : JsonConverterFactory
    {
        public override bool CanConvert(Type type) => typeof(IWritten).IsAssignableFrom(type);
        public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) => (JsonConverter)Activator.CreateInstance(typeof(Writer<>).MakeGenericType(type))!;
    }

    sealed class Writer<T> : JsonConverter<T> where T : IWritten
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => throw new NotSupportedException();
        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => value.Write(writer);
    }

    public static readonly JsonSerializerOptions Answers = new()
    {
        IncludeFields = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull, Converters = { new Reals(), new Writers() },
    };
    /// <summary>With a point always: the client tells reals from whole numbers.</summary>
    public static void WriteReal(Utf8JsonWriter json, double value) => json.WriteRawValue(value.ToString("0.0####", CultureInfo.InvariantCulture), skipInputValidation: true);

    public static readonly JsonSerializerOptions Kept = new() { IncludeFields = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
}
