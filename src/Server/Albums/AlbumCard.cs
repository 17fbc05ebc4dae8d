namespace Server;

/// <summary>A card in an album: whether and since when the club knows it. In most books its figures stand beside that, in some within "player".</summary>
sealed class AlbumCard(Club club, Card card, bool isNested) : IWritten
{
    public void Write(Utf8JsonWriter json)
    {
        var cards = new CardWriter(json, club.Server, club.Profile.Language);
        json.WriteStartObject();
        if (isNested)
        {
            json.WritePropertyName("player");
            cards.Write(card);
        }
        else cards.Printed(card);
        if (club.Lineup.Collected.TryGetValue(card.Id, out var since)) json.WriteString("firstOwnDate", ServerClock.Date(since));
        json.WriteBoolean("owned", club.Lineup.Find(card.Id) is not null);
        json.WriteBoolean("wish", Wishes.Has(club, card.Id));
        if (card.Kind == CardKind.Season)
        {
            var (table, ratings) = (Albums.Table(club), card.Season.Ratings);
            json.WriteString("seasonDescr", (card.IsPitcher ? table.PitcherThemes : table.FielderThemes)[Array.IndexOf(ratings, ratings.Max())].In(club.Profile.Language));
        }
        json.WriteEndObject();
    }
}
