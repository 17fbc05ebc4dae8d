namespace Server;

/// <summary>A single card in an answer, in full or in the short form.</summary>
sealed class CardView(Card card, OwnCard? own, GameServer server, string language, bool isShort = false) : IWritten
{
    /// <summary>Whose cap and crest are worn, if not those of the card.</summary>
    public Club? PlaysFor { get; init; }
    /// <summary>The line-up whose deck, equipment and all-star records add to him.</summary>
    public Lineup? PlaysIn { get; init; }

    public void Write(Utf8JsonWriter json)
    {
        var cards = new CardWriter(json, server, language) { PlaysFor = PlaysFor };
        int deckBonus = PlaysIn is null ? 0 : Deck.BonusOf(PlaysIn, server.World).GetValueOrDefault(card.Id);
        var (grown, team) = (own ?? new(), PlaysIn is null ? null : new TeamBonus(PlaysIn));
        if (!isShort)
        {
            cards.Write(card, own, deckBonus, PlaysIn?.Equipment, team?.AllStars(grown));
            return;
        }
        cards.WriteShort(card, grown, new GamePlayer(card, grown, team, deckBonus).TeamAdds, server.Fitness.Of(card, grown, team));
    }
}
