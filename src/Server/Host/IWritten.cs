namespace Server;

/// <summary>A part of an answer that writes itself, because it is large and often sent.</summary>
interface IWritten
{
    void Write(Utf8JsonWriter json);
}
