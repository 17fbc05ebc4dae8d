namespace Server;

/// <summary>A ready piece of an answer.</summary>
sealed class RawJson(byte[] text) : IWritten
{
    public static RawJson From(object value) => new(JsonSerializer.SerializeToUtf8Bytes(value, Json.Answers));

    void IWritten.Write(Utf8JsonWriter json) => json.WriteRawValue(text, skipInputValidation: true);
}
