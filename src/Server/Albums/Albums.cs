namespace Server;

/// <summary>The albums: every card of every club and year, with those that the club had or has.</summary>
static class Albums
{
    static readonly string[] letters = ["N", "S", "M", "A", "P", "C", "U"];
    static readonly CardKind[] onPages = [CardKind.Normal, CardKind.Special, CardKind.Monster, CardKind.Ultimate];

    internal static AlbumTable Table(Club club) => club.Tables.Read<AlbumTable>("albums");

    // ---- a club's year, and the all-stars

    [Get("/playerAlbum")]
    public static object First(Club club) => Page(club, club.World.Clubs[club.Profile.Team].Today, World.LastYear);

    [Get("/playerAlbum/{teamCode}/{year}")]
    public static object Page(Club club, string teamCode, int year)
    {
        if (!club.World.Clubs.TryGetValue(teamCode, out var team) || year is < World.FirstYear or > World.LastYear) throw new Refusal("INVALID_REQUEST");
        var cards = OnPage(club, teamCode, year);
        // Franchise players belong to all years of their club.
        return View(club, cards.Concat(club.World.Cards(CardKind.Franchise).Where(c => c.Season.Club.Today == teamCode)), new()
        {
            ["teamCode"] = teamCode, ["badgeCode"] = teamCode, ["year"] = year, ["name"] = $"{year} {team.Nickname.In(club.Profile.Language)}",
            ["rewardExist"] = CanTake(club, teamCode, year, cards), ["rewardCnt"] = IsTaken(club, teamCode, year) ? 0 : Table(club).Pages.Cards,
        });
    }

    [Get("/playerAlbum/allstar/{leagueCode}/{year}")]
    public static object AllStars(Club club, string leagueCode, int year)
    {
        if (leagueCode is not ("AL" or "NL")) throw new Refusal("INVALID_REQUEST");
        var cards = OnPage(club, leagueCode, year);
        return View(club, cards, new()
        {
            ["leagueCode"] = leagueCode, ["badgeCode"] = $"ASG{year}", ["year"] = year, ["name"] = $"{year} {leagueCode}",
            ["rewardExist"] = CanTake(club, leagueCode, year, cards), ["rewardCnt"] = IsTaken(club, leagueCode, year) ? 0 : Table(club).AllStarPages.Cards,
        });
    }

    /// <summary>The code is a club's or a league's.</summary>
    internal static Card[] OnPage(Club club, string code, int year) => club.Tables.Pool((code, year), () => [.. onPages.SelectMany(club.World.Cards)
        .Where(c => c.Season.Year == year && (c.Season.Club.Today == code || c.Season.IsAllStar && c.Season.Club.League == code))]);

    static Dictionary<string, object?> View(Club club, IEnumerable<Card> cards, Dictionary<string, object?> page)
    {
        page["players"] = cards.Select(c => new AlbumCard(club, c, isNested: false));
        // Franchise players' pages have no year.
        page["knownCnts"] = KnownOnPages(club, onPages).Concat(Known(club, CardKind.Franchise).CountBy(s => s.Club.Today)).ToDictionary();
        page["rewardPages"] = RewardPages(club);
        TellWishes(club, page, isClassic: false);
        string[] names = ["normal", "special", "monster", "ace", "preview", "classic", "ultimate"];
        for (int i = 0; i < letters.Length; i++)
        {
            page[names[i] + "TicketCnt"] = club.Count("ALBUM_SCOUT_" + letters[i]);
            if (names[i] is not ("preview" or "classic")) page[$"rescout{char.ToUpperInvariant(names[i][0])}{names[i][1..]}TicketCnt"] = club.Count("ALBUM_RESCOUT_" + letters[i]);
        }
        return page;
    }

    /// <summary>Which pages have cards already, so that nobody has to look through all of them.</summary>
    internal static Dictionary<string, int> KnownOnPages(Club club, params CardKind[] kinds) => Pages(club, kinds).ToDictionary(p => $"{p.Key.Code}{p.Key.Year}", p => p.Value);

    // With how many of their cards the club has had.
    static IEnumerable<KeyValuePair<(string Code, int Year), int>> Pages(Club club, CardKind[] kinds) =>
        Known(club, kinds).SelectMany(PagesOf).CountBy(p => p);

    static IEnumerable<Season> Known(Club club, params CardKind[] kinds) =>
        club.Lineup.Collected.Keys.Select(id => club.World.Find(id)).Where(c => c is not null && kinds.Contains(c.Kind)).Select(c => c!.Season);

    static IEnumerable<(string Code, int Year)> PagesOf(Season season) => season.IsAllStar ? [(season.Club.Today, season.Year), (season.Club.League, season.Year)] : [(season.Club.Today, season.Year)];

    /// <summary>The pages whose reward can be taken now.</summary>
    internal static IEnumerable<string> RewardPages(Club club) =>
        Pages(club, onPages).Where(p => CanTake(club, p.Key.Code, p.Key.Year, p.Value)).Select(p => $"{p.Key.Code}{p.Key.Year}");

    /// <summary>A full list refuses a wish at once.</summary>
    internal static void TellWishes(Club club, Dictionary<string, object?> page, bool isClassic) => (page["wishCnt"], page["wishLimit"]) = (Wishes.Count(club, isClassic), Table(club).Wishes);

    // ---- rewards

    static int Known(Club club, IEnumerable<Card> cards) => cards.Count(c => club.Lineup.Collected.ContainsKey(c.Id));
    static AlbumTable.Rule RuleOf(Club club, string code) => code.Length == 2 && !club.World.Clubs.ContainsKey(code) ? Table(club).AllStarPages : Table(club).Pages;
    static bool IsTaken(Club club, string code, int year) => club.Part<AlbumBook>().Taken.Contains($"{code}{year}");
    static bool CanTake(Club club, string code, int year, int known) => !IsTaken(club, code, year) && known >= RuleOf(club, code).Cards;
    internal static bool CanTake(Club club, string code, int year, Card[] cards) => CanTake(club, code, year, Known(club, cards));

    [Post("/playerAlbum/{code}/{year}/reward")]
    public static object Reward(Club club, string code, int year)
    {
        if (!CanTake(club, code, year, OnPage(club, code, year))) throw new Refusal("CANNOT_RECV_REWARD");
        club.Part<AlbumBook>().Taken.Add($"{code}{year}");
        var reward = club.Pay(RuleOf(club, code).Goods);
        return new { reward, team = club.Team };
    }

    /// <summary>A card is in the albums for the first time: some numbers bring a gift.</summary>
    internal static void Collected(Club club)
    {
        if (club.IsComputer || Array.Find(Table(club).Total, t => t.Cards == club.Lineup.Collected.Count) is not { } due) return;
        PostBox.Send(club, new Gift { Title = Table(club).TotalTitle, Content = Table(club).TotalText.Fill(due.Cards), Goods = [.. due.Goods] });
    }

    // ---- wishes and tickets

    [Get("/playerAlbum/wishPlayers")]
    public static object Wished(Club club) => View(club, WishedOf(club, isClassic: false), []);

    static IEnumerable<Card> WishedOf(Club club, bool isClassic) => club.Part<AlbumBook>().Wishes.Select(id => club.World.Find(id)!).Where(c => c.Kind == CardKind.Classic == isClassic);

    [Post("/playerAlbum/{playerId}/wish"), Post("/classicPlayerAlbum/{playerId}/wish"), Post("/previewScout/album/wishPlayers/{playerId}/wish")]
    public static object Wish(Club club, int playerId, bool wish)
    {
        Wishes.Set(club, Find(club, playerId).Id, wish);
        return new { };
    }

    static Card Find(Club club, int playerId) => club.World.Find(playerId) is { Letter: not ('F' or 'V') } card ? card : throw new Refusal("INVALID_REQUEST");

    [Post("/playerAlbum/{playerId}/scout"), Post("/classicPlayerAlbum/{playerId}/scout")]
    public static object Scout(Club club, int playerId, bool wish)
    {
        var card = Find(club, playerId);
        club.NeedGrowth(playerId);
        return Take(club, card, "ALBUM_SCOUT_", wish);
    }

    [Post("/playerAlbum/{playerId}/rescout")]
    public static object Rescout(Club club, int playerId, bool wish)
    {
        var card = Find(club, playerId);
        if (!club.Lineup.Collected.ContainsKey(playerId) || club.Lineup.Find(playerId) is not null) throw new Refusal("CANNOT_RESCOUT_PLAYER");
        return Take(club, card, "ALBUM_RESCOUT_", wish);
    }

    static CardGet Take(Club club, Card card, string ticket, bool wish)
    {
        if (!club.Tables.Item.ContainsKey(ticket + card.Letter)) throw new Refusal("INVALID_REQUEST");
        // His farewell brings such a ticket and more, so he would come and go without end.
        if (card.IsRetired) throw new Refusal("CANNOT_RESCOUT_PLAYER");
        club.Charge(new Good(ticket + card.Letter));
        Wishes.Decide(club, card.Id, wish);
        return club.Receive(card);
    }

    // ---- the other books

    [Get("/classicPlayerAlbum")]
    public static object Classics(Club club) => WithRecords(club, club.World.Cards(CardKind.Classic));

    [Get("/classicPlayerAlbum/wishPlayers")]
    public static object WishedClassics(Club club) => WithRecords(club, [.. WishedOf(club, isClassic: true)]);

    static object WithRecords(Club club, Card[] cards)
    {
        var page = View(club, cards, new() { ["realRecords"] = cards.Select(c => new RecordView(c, club.Server)) });
        TellWishes(club, page, isClassic: true);
        return page;
    }

    /// <summary>Opens at the latest month that has come.</summary>
    [Get("/seasonPlayerAlbum")]
    public static object ThisMonth(Club club)
    {
        var last = Latest(club);
        return Month(club, last.Season.Year, last.Month);
    }

    static Card Latest(Club club)
    {
        var (cards, today) = (club.World.Cards(CardKind.Season), ServerClock.InKorea(club.Now));
        return cards.Where(c => c.IsOutIn(today)).MaxBy(c => (c.Season.Year, c.Month)) ?? cards[0];
    }

    [Get("/seasonPlayerAlbum/{year}/{month}")]
    public static object Month(Club club, int year, int month)
    {
        var (all, last) = (club.World.Cards(CardKind.Season), Latest(club));
        return new
        {
            year, month, seasonYear = last.Season.Year, seasonMonth = last.Month, seasonMonths = all.Select(c => c.Month).Distinct().Order(), seasonPlayers = all.Where(c => c.Season.Year == year && c.Month == month).Select(c => new AlbumCard(club, c, isNested: true)),
            knownCnts = all.Where(c => club.Lineup.Collected.ContainsKey(c.Id)).CountBy(c => $"{c.Month}.{c.Season.Year}").ToDictionary(),
        };
    }
}
