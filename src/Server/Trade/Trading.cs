using Trades;

namespace Server;

/// <summary>Two to four cards go for another one, by the odds that the client tells before.</summary>
static class Trading
{
    const int mostMonsters = 2, all = 4, tries = 300, fewest = 30;

    static TradeTable Table(Club club) => club.Tables.Read<TradeTable>("trade");

    [Get("/trade")]
    public static object Show(Club club) => new
    {
        roster = club.Roster, tradeInfo = Info(club), completeAchvs = club.CompleteAchvs,
        teamOptionMinCount = Table(club).TeamOptionMinCount, teamOptionPrice = Table(club).TeamOptionPrice,
    };

    static object Info(Club club)
    {
        var table = Table(club);
        int Has(string letter) => club.Count(table.Preserve[letter]);
        return new { ap = table.TradeInfo.Ap, cash = table.TradeInfo.Cash, preserveItemCnt = Has("M"), preserveAceItemCnt = Has("A"), preserveClassicItemCnt = Has("C"), preserveUltimateItemCnt = Has("U") };
    }

    [Post("/trade")]
    public static object Trade(Club club, int playerId1, int playerId2, int playerId3, int playerId4, bool useAp, bool useCash,
        bool usePreserveItem, bool usePreserveAceItem, bool usePreserveClassicItem, bool usePreserveUltimateItem, string teamOption)
    {
        int[] ids = [.. new[] { playerId1, playerId2, playerId3, playerId4 }.Where(id => id != 0)];
        if (ids.Length < 2 || ids.Distinct().Count() < ids.Length) throw new Refusal("INVALID_REQUEST");
        if (ids.Any(id => club.Lineup.Find(id) is null)) throw new Refusal("NOT_EXIST_TEAM_PLAYER", new { team = club.Team, roster = club.Roster, tradeInfo = Info(club) });
        var offered = Array.ConvertAll(ids, id => club.World.Find(id)!);
        if (offered.Any(c => c.Kind is CardKind.Fa or CardKind.UltimateFa)) throw new Refusal("INVALID_REQUEST");

        var kept = new[] { (usePreserveItem, 'M'), (usePreserveAceItem, 'A'), (usePreserveClassicItem, 'C'), (usePreserveUltimateItem, 'U') }.Where(k => k.Item1).Select(k => k.Item2).ToArray();
        if (kept.Length > 1 || kept.Length == 1 && !offered.Any(c => c.Letter == kept[0])) throw new Refusal("INVALID_REQUEST");
        char? keeps = kept.Length == 1 ? kept[0] : null;
        var clubs = Clubs(club, teamOption);
        var forecast = Forecast(offered, useAp, useCash);
        if (keeps is null && (forecast.Rows.Count == 0 || !MayGoTogether(offered))) throw new Refusal("INVALID_REQUEST");
        if (keeps is null && (useAp || useCash) && !MayBoost(offered)) throw new Refusal("INVALID_REQUEST");
        // Nobody pays for a boost that can't help.
        (useAp, useCash) = (useAp && keeps is null && forecast.ByPoints != TradeForecast.Boost.None, useCash && keeps is null && forecast.ByCash != TradeForecast.Boost.None);

        var table = Table(club);
        if (keeps is { } letter) club.Charge(new Good(table.Preserve[$"{letter}"]));
        club.Charge(new Good(Good.Ap, PriceOf(table, offered, clubs.Count) + (useAp ? table.TradeInfo.Ap : 0)), new Good(Good.Cash, useCash ? table.TradeInfo.Cash : 0));
        club.Release(ids);
        var card = keeps is { } kind ? Draw(club, TradeForecast.OfKind((int)offered.First(c => c.Letter == kind).Kind), offered, clubs) : Draw(club, forecast, offered, clubs);
        var playerGet = club.Receive(card);
        club.Did("TRADE");
        return new { playerGet, special = card.Kind != CardKind.Normal, tradeInfo = Info(club), completeAchvs = club.CompleteAchvs, team = club.Team };
    }

    /// <summary>What a player has learned goes over to the greater card of the same season, and the lesser one leaves.</summary>
    [Post("/trade/migration")]
    public static object Migrate(Club club, int dstPlayerId, int srcPlayerId)
    {
        var (to, from) = (club.Own(dstPlayerId), club.Own(srcPlayerId));
        var (card, old) = (club.World.Find(to.Id)!, club.World.Find(from.Id)!);
        if (card.Season != old.Season || card.Overall <= old.Overall) throw new Refusal("INVALID_REQUEST");
        club.Release(from.Id);
        (to.Lv, to.Exp, to.Training, to.Instructed, to.Potentials) = (Math.Min(from.Lv, card.MaxLv + to.BonusMaxLv), from.Exp, from.Training, from.Instructed, from.Potentials);
        (to.RecordsOn, to.RecordUpgrades, to.Records, to.Award) = (from.RecordsOn, from.RecordUpgrades, from.Records, from.Award);
        if (from.Skills.Count > 0) (to.Skills, to.SkillSlot) = (from.Skills, from.SkillSlot);
        return new { playerGet = new { type = "MIGRATION", player = club.View(to), oldPlayer = club.View(from), newPlayer = club.View(to) }, team = club.Team, roster = club.Roster };
    }

    // ---- what may go

    internal static TradeForecast Forecast(Card[] offered, bool useAp, bool useCash) => TradeForecast.Of([.. offered.Select(c => ((int)c.Kind, c.Cost))], useAp, useCash);

    static int CountOf(Card[] offered, params ReadOnlySpan<CardKind> kinds)
    {
        int count = 0;
        foreach (var card in offered) if (kinds.Contains(card.Kind)) count++;
        return count;
    }

    static bool MayGoTogether(Card[] offered) => CountOf(offered, CardKind.Monster) <= mostMonsters && CountOf(offered, CardKind.Season) is 0 or all && CountOf(offered, CardKind.Preview) is 0 or all
        && CountOf(offered, CardKind.Ultimate) is 0 or all && CountOf(offered, CardKind.Franchise, CardKind.Classic) is 0 or all;

    static bool MayBoost(Card[] offered) =>
        CountOf(offered, CardKind.Monster) < 2 && CountOf(offered, CardKind.Season, CardKind.Preview, CardKind.Ultimate, CardKind.Franchise, CardKind.Classic) == 0;

    static HashSet<string> Clubs(Club club, string option)
    {
        var codes = option.Split([',', ' '], StringSplitOptions.RemoveEmptyEntries).ToHashSet();
        return codes.Count >= Table(club).TeamOptionMinCount && codes.All(c => club.World.Clubs.TryGetValue(c, out var team) && team.Today == c) ? codes : throw new Refusal("INVALID_REQUEST");
    }

    static int PriceOf(TradeTable table, Card[] offered, int clubs) =>
        offered.Max(c => table.TeamOptionPrice.GetValueOrDefault($"{c.Letter}")?.ElementAtOrDefault(clubs - table.TeamOptionMinCount) ?? 0);

    // ---- what comes

    internal static Card Draw(Club club, TradeForecast forecast, Card[] offered, HashSet<string> clubs)
    {
        var row = club.Luck.Draw(forecast.Rows, r => r.Chance);
        return Find(club, (CardKind)row.Kind, offered, clubs, row.Least, row.Most);
    }

    /// <summary>One of that kind and strength from the named clubs, or from any club if they have none.</summary>
    static Card Find(Club club, CardKind kind, Card[] offered, HashSet<string> clubs, int least, int most)
    {
        var today = ServerClock.InKorea(club.Now);
        var pool = club.Tables.Pool((kind, least, most, today.Year, today.Month), () => Fitting([.. club.World.Cards(kind).Where(c => c.IsOutIn(today))], least, most));
        Card? other = null;
        for (int i = 0; i < tries; i++)
        {
            var card = club.Luck.Pick(pool);
            if (offered.Contains(card) || !clubs.Contains(card.Season.Club.Today)) continue;
            // As out of a pack, the weaker one of two comes.
            if (other is not null) return card.Overall < other.Overall ? card : other;
            other = card;
        }
        Card[] others = [.. pool.Where(c => !offered.Contains(c))], own = [.. others.Where(c => clubs.Contains(c.Season.Club.Today))];
        return other ?? club.Luck.Pick(own.Length > 0 ? own : others);
    }

    // Not every kind has cards of every strength: then those come that are nearest, and rare kinds as they are.
    static Card[] Fitting(Card[] cards, int least, int most)
    {
        if (cards[0].Kind is not (CardKind.Normal or CardKind.Special or CardKind.Monster)) return cards;
        for (int more = 0; ; more++)
            if (Array.FindAll(cards, c => c.Overall >= least - more && c.Overall <= most + more) is { Length: >= fewest } fitting) return fitting;
    }
}
