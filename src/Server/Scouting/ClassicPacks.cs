namespace Server;

/// <summary>The hall of classics: the classic packs of the shop with their legends.</summary>
static class ClassicPacks
{
    const string prefix = "PACK_PLAYER_C_";
    public const string First = prefix + "BH";

    static IEnumerable<IGrouping<string, PackOffer>> All(Club club) =>
        club.Tables.Item.Keys.Where(c => c.StartsWith(prefix, StringComparison.Ordinal)).SelectMany(c => CardPacks.Of(club, c)).GroupBy(o => o.Code);

    [Get("/classicPacks")]
    public static object Show(Club club) => new
    {
        nextFreeDate = CardPacks.Free(club, First)!.Next(club),
        dispPacks = All(club).Select((pack, order) => new
        {
            playerPackCode = pack.Key[prefix.Length..], name = club.Tables.Item[pack.Key].Name.In(club.Profile.Language), descr = club.Tables.Item[pack.Key].Descr.In(club.Profile.Language),
            imgPath = club.PictureOf(pack.Key), listOrder = order,
            dispPlayerPackPrices = pack.Where(o => o.Price is not null).Select(o => new
            {
                playerCount = o.Count, paymentType = o.Price!.Value.Code, price = o.Price.Value.Count, buyable = true, freeAvailable = o.Count == 1 && o.Row.Free?.IsReady(club) == true,
                mileageFull = o.Price.Value.Code == Good.Cash && CardPacks.IsMileageFull(club),
            }),
        }),
    };

    /// <summary>The legends, who are the reason to come, then the best of the others.</summary>
    [Get("/classicPacks/{code}")]
    public static object Players(Club club, string code) => CardPacks.Players(club, prefix + code);

    /// <summary>A single card is free when its time has come.</summary>
    [Post("/classicPacks/{code}")]
    public static object Buy(Club club, string code, int playerCount)
    {
        var offers = CardPacks.Of(club, prefix + code).Where(o => o.Count == playerCount).ToList();
        if (offers.Count == 0) throw new Refusal("INVALID_PARAMS");
        var offer = offers.Find(o => o.Price is null && o.Row.Free!.IsReady(club)) ?? offers.First(o => o.Price is not null);
        var gets = CardPacks.Open(club, offer).playerGets;
        return new { playerGets = gets, playerPacks = Show(club), team = Scouting.Account(club) };
    }
}
