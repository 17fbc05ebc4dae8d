namespace Server;

/// <summary>The real season behind a card.</summary>
sealed class RecordView(Card card, GameServer server) : IWritten
{
    public void Write(Utf8JsonWriter json) => new CardWriter(json, server, "EN").WriteRecord(card);
}
