/*
 * Lists and sells two packs of preview cards, one card or five. Show builds both entries from the
 * Preview row of the packs table; Buy finds the packId's place in that row, settles it with the
 * free ticket or a charge, then draws with the row's odds. Both rely on PackId holding the single
 * pack first and the pack of five second.
 */
namespace Server;

/// <summary>Live scouting: packs of this season's preview cards. A single one is that of the card pack shop: free, or on sale, in both places at once.</summary>
static class LivePacks
{
    public const string Code = "PACK_PLAYER_P_ALL";
    const int single = 1, many = 5;

    static PackTable.LiveRow Row(Club club) => club.Tables.Read<PackTable>("packs").Preview;
    internal static PackTable.FreeRule Free(Club club) => CardPacks.Free(club, Code)!;

    [Get("/previewScout")]
    public static object Show(Club club) => new[] { View(club, 0, single, Row(club).One[0]), View(club, 1, many, Row(club).Five[0]) };

    static object View(Club club, int index, int amount, Good price)
    {
        int sale = SpecialDays.Percent(club, SpecialDays.LivePacks);
        return new
        {
            packId = Row(club).PackId[index], name = club.Tables.Item[Code].Name.In(club.Profile.Language), amount, paymentType = price.Code, price = price.Count,
            sale = sale > 0, salePrice = SpecialDays.Less(price.Count, sale), imgPath = club.PictureOf(Code), existFreeTicket = amount == single && Free(club).IsReady(club), nextFreeDate = amount == single ? Free(club).Next(club) : 0,
            odds = Row(club).Odds.Select(o => new { playerType = o.Key, prob = o.Value }),
        };
    }

    [Post("/previewScout/packs/{packId}")]
    public static object Buy(Club club, int packId)
    {
        var row = Row(club);
        int index = Array.IndexOf(row.PackId, packId), amount = index == 0 ? single : many;
        if (index < 0) throw new Refusal("ILLEGAL_ARGUMENT");
        Scouting.NeedRoom(club, amount);
        // A ready free ticket is spent before anything is charged; the var pattern always matches
        // and only gives the rule a name.
        if (index == 0 && Free(club) is var free && free.IsReady(club)) free.Take(club);
        else club.Charge(SpecialDays.Less((index == 0 ? row.One : row.Five)[0], SpecialDays.PercentSeen(club, SpecialDays.LivePacks)));
        club.Did(CardPacks.Opened);
        // ToList runs the draws here, once. Left lazy, they would run only when the answer is
        // read, after Account and Show were built.
        var gets = Enumerable.Range(0, amount).Select(_ => club.Receive(club.Draw(new() { odds = row.Odds }))).ToList();
        return new { playerGets = gets, account = Scouting.Account(club), packs = Show(club) };
    }
}
