namespace Server;

/// <summary>The daily pick's first page, its season and the shop for its points.</summary>
static class Picks
{
    /// <summary>When a season has ended, its places are noted and the next one begins from nothing.</summary>
    public static PickBook Of(Club club)
    {
        var book = club.Part<PickBook>();
        int season = ServerClock.Season(club.Now);
        if (book.Season == season) return book;
        // Its last evening counts, whether the result has been looked at or not.
        if (book.Clubs is { } clubs) ClubPicks.Score(book, new(club, clubs.Day), clubs);
        if (book.Stars is { } stars) StarPicks.Score(club, book, new(club, stars.Day), stars);
        foreach (var (type, score) in book.Scores)
        {
            if (score.All == 0) continue;
            if (book.Rewards.TryGetValue(type, out int waiting)) PickBoards.Send(club, waiting);
            (int rank, book.Rewards[type]) = PickBoards.AtEnd(club, type, score, book.Season);
            book.Places[type] = new(book.Season, rank);
        }
        (book.Season, book.Scores, book.Bought) = (season, [], []);
        return book;
    }

    /// <summary>A settled player pick, or a reward for the last season. The team pick tells its own state.</summary>
    public static bool IsWaiting(Club club)
    {
        var book = Of(club);
        return book.Rewards.Count > 0 || book.Stars is { } pick && new Evening(club, pick.Day).IsSettled;
    }

    /// <summary>The club's score, before the evening that is now added to it.</summary>
    public static PickScore Score(PickBook book, string type, int evening)
    {
        var score = book.Scores.TryGetValue(type, out var kept) ? kept : book.Scores[type] = new();
        (score.Evening, score.Before) = (evening, new() { Right = score.Right, All = score.All, Best = score.Best });
        return score;
    }

    /// <summary>The program begins anew: a result that was being told when it ended is told again.</summary>
    public static void Begin(Club club)
    {
        var book = club.Part<PickBook>();
        (book.Clubs, book.Stars) = (book.Clubs ?? book.ToldClubs, book.Stars ?? book.ToldStars);
        HasTold(book);
    }

    static void HasTold(PickBook book) => (book.ToldClubs, book.ToldStars) = (null, null);

    [Get("/live")]
    public static object Lobby(Club club)
    {
        var (book, today) = (Of(club), Evening.Today(club));
        HasTold(book);
        club.Server.TopLeague.Prepare(today.Day);
        return new
        {
            lp = book.Points, existReward = book.Rewards.Count > 0, date = today.Date, lastScheduleTime = today.Last, refreshDate = today.News, shopResetDate = ServerClock.SeasonEnd(club.Now), events = today.Events,
            wtp = ClubPicks.Status(club, book), prp = StarPicks.Status(club, book), wtpRank = Place("W"), prpRank = Place("P"),
        };

        object Place(string type) => PickBoards.Own(club, type) is { } own ? new { rank = own.Rank, rankPer = own.Percent } : new { rank = 0, rankPer = 0 };
    }

    // ---- the shop

    [Get("/live/shop")]
    public static object Shop(Club club)
    {
        var book = Of(club);
        return new
        {
            lp = book.Points, shopResetDate = ServerClock.SeasonEnd(club.Now),
            items = PickTable.Of(club).Shop.Select(o =>
            {
                var item = club.ItemOf(o.Goods.Code);
                return new
                {
                    liveShopItemId = o.LiveShopItemId, name = item.Named(o.Goods.Count, club.Profile.Language), descr = item.Descr.In(club.Profile.Language), imgPath = item.Picture, lp = o.Lp,
                    buyCnt = book.Bought.GetValueOrDefault(o.LiveShopItemId), seasonLimit = o.SeasonLimit,
                };
            }),
        };
    }

    [Post("/live/shop/buy/{id}")]
    public static object Buy(Club club, int id)
    {
        var book = Of(club);
        var offer = Array.Find(PickTable.Of(club).Shop, o => o.LiveShopItemId == id) ?? throw new Refusal("NOT_EXIST_LIVE_SHOP_ITEM");
        int bought = book.Bought.GetValueOrDefault(id);
        if (offer.SeasonLimit > 0 && bought >= offer.SeasonLimit) throw new Refusal("NOT_EXIST_LIVE_SHOP_ITEM");
        if (book.Points < offer.Lp) throw new Refusal("CANNOT_BUY_LIVE_SHOP_ITEM");
        book.Points -= offer.Lp;
        book.Bought[id] = bought + 1;
        return club.Took(club.Pay(offer.Goods));
    }
}
