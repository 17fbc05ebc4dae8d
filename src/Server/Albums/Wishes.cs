namespace Server;

/// <summary>The cards that a club wants most. Packs that hold one of them give it more often.</summary>
static class Wishes
{
    static List<int> Of(Club club) => club.Part<AlbumBook>().Wishes;

    public static bool Has(Club club, int card) => Of(club).Contains(card);

    /// <summary>Classics have a list and a count of their own.</summary>
    public static int Count(Club club, bool isClassic) => Of(club).Count(id => IsClassic(club, id) == isClassic);
    static bool IsClassic(Club club, int card) => club.World.Find(card)!.Kind == CardKind.Classic;

    public static void Set(Club club, int card, bool isWished)
    {
        if (!isWished)
        {
            Of(club).Remove(card);
            return;
        }
        if (Has(club, card)) return;
        if (club.Lineup.Find(card) is not null) throw new Refusal("INVALID_REQUEST");
        int most = Albums.Table(club).Wishes;
        if (Count(club, IsClassic(club, card)) >= most) throw new Refusal("EXCEED_WISH_PLAYER_LIMIT", new { limit = most });
        Of(club).Add(card);
    }

    /// <summary>Whoever signs a player says at the same time whether he is wished for. As the wish ends at once, a full list doesn't matter.</summary>
    public static void Decide(Club club, int card, bool isWished)
    {
        Of(club).Remove(card);
        if (isWished && club.Lineup.Find(card) is null) Of(club).Add(card);
    }

    /// <summary>The card has come; whether it was wished for.</summary>
    public static bool Fulfil(Club club, int card) => Of(club).Remove(card);

    /// <summary>Now and then one of the wished cards among those that may be drawn, else none.</summary>
    public static Card? Draw(Club club, Card[] cards)
    {
        if (Of(club).Count == 0 || !club.Luck.Chance(Albums.Table(club).WishPercent)) return null;
        var fitting = Of(club).Select(id => club.World.Find(id)!).Where(cards.Contains).ToList();
        return fitting.Count > 0 ? club.Luck.Pick(fitting) : null;
    }
}
