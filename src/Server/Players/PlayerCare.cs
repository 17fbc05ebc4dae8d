namespace Server;

/// <summary>What the club decides about one card: lock, strategy, rest and release.</summary>
static class PlayerCare
{
    static readonly string[] releaseItems = ["ALBUM_SCOUT_A", "PLAYER_UPGRADE_A"];

    [Post("/roster/{playerId}/lock")]
    public static object Lock(Club club, int playerId, bool @lock)
    {
        var own = club.Own(playerId);
        own.Locked = @lock;
        return club.View(own);
    }

    /// <summary>Six grades from 1 to 5, then two switches.</summary>
    [Post("/roster/{playerId}/strategy")]
    public static object ChangeStrategy(Club club, int playerId, string strategy)
    {
        var own = club.Own(playerId);
        if (Strategies.Set(own, strategy)) club.DidToCore(playerId, "STRATEGY");
        return club.View(own);
    }

    // ---- rest

    [Get("/roster/{playerId}/recover")]
    public static object RecoverPrice(Club club, int playerId) => new { price = PriceOf(club, club.Own(playerId)) };

    [Post("/roster/{playerId}/recover")]
    public static object Recover(Club club, int playerId)
    {
        var own = club.Own(playerId);
        club.Charge(new Good(Good.Ap, PriceOf(club, own)));
        own.Tiredness = own.Injury = 0;
        return new { player = club.View(own), team = club.Team };
    }

    // Who has rested meanwhile costs nothing.
    static int PriceOf(Club club, OwnCard own)
    {
        if (own.Tiredness == 0 && own.Injury == 0) return 0;
        var rule = club.Tables.Read<CareRules>("cards").Recover;
        return own.Injury > 0 ? own.Injury * rule.InjuryPerGame : rule.Tired;
    }

    // ---- farewell

    [Get("/roster/{playerId}/release")]
    public static object ReleaseOffer(Club club, int playerId)
    {
        var gives = club.Tables.Read<CareRules>("cards").Retire;
        return new
        {
            ap = Growth.ReleaseAp(club.Tables, club.World.Find(playerId)!, club.Own(playerId)),
            aceWishTicketCnt = gives[releaseItems[0]], aceWishTicketImgPath = club.PictureOf(releaseItems[0]),
            aceUpgradeTicketCnt = gives[releaseItems[1]], aceUpgradeTicketImgPath = club.PictureOf(releaseItems[1]),
        };
    }

    /// <summary>Pays points, or tickets for a franchise player whose career is over.</summary>
    [Post("/roster/{playerId}/release")]
    public static object Release(Club club, int playerId)
    {
        var own = club.Own(playerId);
        var card = club.World.Find(playerId)!;
        var player = club.View(own.Copy());
        int ap = Growth.ReleaseAp(club.Tables, card, own);
        club.Release(playerId);
        if (card.IsRetired) club.Pay(club.Tables.Read<CareRules>("cards").Retire.Select(i => new Good(i.Key, i.Value)));
        else club.Pay(new Good(Good.Ap, ap));
        return new { player, team = club.Team };
    }
}
