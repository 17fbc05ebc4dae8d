namespace Server;

/// <summary>A single card in an answer.</summary>
sealed class CardView(Card card, OwnCard? own, GameServer server, string language) : IWritten
{
    public void Write(Utf8JsonWriter json) => new CardWriter(json, server, language).Write(card, own);
}
