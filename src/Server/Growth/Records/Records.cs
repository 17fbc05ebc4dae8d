namespace Server;

/// <summary>The records of a card's real season: record items switch them on, and then they add to its ratings.</summary>
static class Records
{
    /// <summary>Places of the two awards that help the whole team.</summary>
    public const int Gold = 11, Silver = 12;

    [Get("/trait")]
    public static object Show(Club club) => new { traitItems = Items(club) };

    /// <summary>Switches a record on, or upgrades an all-star record that is on.</summary>
    [Post("/trait/players/{playerId}/equip")]
    public static object Equip(Club club, int playerId, string traitCode)
    {
        var (card, own, record) = Find(club, playerId, traitCode);
        int place = record.flagIdx, level = card.Season.RecordLevel(place);
        if (!IsOn(own, place)) own.RecordsOn |= 1u << 15 - place;
        else if (Upgrades(own, place) < record.upgrades) own.RecordUpgrades += 1ul << 60 - 4 * place;
        else throw new Refusal("INVALID_REQUEST");
        club.Charge(new Good(ItemOf(traitCode, level)));
        // The first award is worn at once, and so is one for the team in place of one that does nothing for it.
        if (record.type == "AD" && (own.Award == 0 || IsForTeam(place) && !IsForTeam(own.Award))) own.Award = place;
        Count(club, card, own);
        club.Did("TRAIT_EQUIP");
        return new { traitItems = Items(club) };
    }

    /// <summary>Chooses among the awards that are on the one that counts for the team.</summary>
    [Post("/trait/players/{playerId}/active")]
    public static object Choose(Club club, int playerId, string traitCode)
    {
        var (_, own, record) = Find(club, playerId, traitCode);
        if (record.type != "AD" || !IsOn(own, record.flagIdx)) throw new Refusal("INVALID_REQUEST");
        own.Award = record.flagIdx;
        return new { traitItems = Items(club) };
    }

    public static bool IsUpgradedAllStar(OwnCard own) => IsOn(own, Awards.AllStar) && Upgrades(own, Awards.AllStar) > 0;

    /// <summary>The record items of a club.</summary>
    public static IEnumerable<object> Items(Club club) =>
        club.Purse.Items.Where(i => club.Tables.Item[i.Key].Category == "TRAIT").OrderBy(i => club.Tables.Item[i.Key].Order).Select(i => new { itemAttrCode = i.Key, cnt = i.Value });

    public static string ItemOf(string traitCode, int level) => $"TRAIT_{traitCode}_{level}";

    static bool IsForTeam(int place) => place is Gold or Silver;
    static bool IsOn(OwnCard own, int place) => (own.RecordsOn >> 15 - place & 1) != 0;
    static int Upgrades(OwnCard own, int place) => (int)(own.RecordUpgrades >> 60 - 4 * place) & 15;

    static (Card, OwnCard, RecordInfo) Find(Club club, int playerId, string traitCode)
    {
        var own = club.Own(playerId);
        var card = club.World.Find(playerId)!;
        if (card.Kind == CardKind.Normal) throw new Refusal("UNSUPPORTED_PLAYER_TYPE");
        var record = Array.Find(RecordInfo.All(club), r => r.traitCode == traitCode && r.IsFor(card));
        return record is not null && card.Season.RecordLevel(record.flagIdx) > 0 ? (card, own, record) : throw new Refusal("INVALID_REQUEST");
    }

    // What all that are on add together.
    static void Count(Club club, Card card, OwnCard own)
    {
        own.Records = new int[5];
        foreach (var record in RecordInfo.All(club))
        {
            if (!record.IsFor(card) || !IsOn(own, record.flagIdx)) continue;
            int times = card.Season.RecordLevel(record.flagIdx) + Upgrades(own, record.flagIdx), i = 0;
            foreach (int points in Equipment.Five(card.IsPitcher, record.stat)) own.Records[i++] += points * times;
        }
    }
}
