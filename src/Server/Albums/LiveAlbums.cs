namespace Server;

/// <summary>The book of this year's live cards, with a badge for each club whose players have been collected.</summary>
static class LiveAlbums
{
    [Get("/previewScout/album")]
    public static object First(Club club) => Newest(club, club.World.Clubs[club.Profile.Team].Today);

    [Get("/previewScout/album/{teamCode}")]
    public static object Newest(Club club, string teamCode) => Book(club, World.LastYear, teamCode);

    [Get("/previewScout/album/{year}/{teamCode}")]
    public static object Book(Club club, int year, string teamCode)
    {
        if (!club.World.Clubs.TryGetValue(teamCode, out var team)) throw new Refusal("ILLEGAL_ARGUMENT");
        return View(club, CardsOf(club, year, teamCode), new()
        {
            ["teamCode"] = teamCode, ["badgeCode"] = teamCode, ["year"] = year, ["name"] = $"{year} {team.Nickname.In(club.Profile.Language)}",
            ["liveBadgeCode"] = teamCode, ["hasLiveBadge"] = HasBadge(club, year, teamCode), ["liveBadgeMinPlayerCnt"] = Albums.Table(club).Badge.Cards,
            ["rewardPages"] = Complete(club, World.LastYear).Select(code => $"{code}{World.LastYear}"),
        });
    }

    [Get("/previewScout/album/wishPlayers")]
    public static object Wished(Club club) => View(club, club.World.Cards(CardKind.Preview).Where(c => Wishes.Has(club, c.Id)), []);

    static object View(Club club, IEnumerable<Card> cards, Dictionary<string, object?> book)
    {
        book["players"] = cards.Select(c => new AlbumCard(club, c, isNested: true));
        book["previewTicketCnt"] = club.Count("ALBUM_SCOUT_P");
        book["knownCnts"] = Albums.KnownOnPages(club, CardKind.Preview);
        Albums.TellWishes(club, book, isClassic: false);
        book["wishPlayerIds"] = cards.Select(c => c.Id).Where(id => Wishes.Has(club, id));
        return book;
    }

    static IEnumerable<Card> CardsOf(Club club, int year, string teamCode) => club.World.Cards(CardKind.Preview).Where(c => c.Season.Year == year && c.Season.Club.Today == teamCode);
    static string Key(int year, string teamCode) => $"LIVE_{teamCode}{year}";
    static bool HasBadge(Club club, int year, string teamCode) => club.Part<AlbumBook>().Taken.Contains(Key(year, teamCode));
    static bool CanTake(Club club, int year, string teamCode) =>
        !HasBadge(club, year, teamCode) && Known(club, year, teamCode) >= Albums.Table(club).Badge.Cards;
    /// <summary>How many of a club's players are in the book.</summary>
    internal static int Known(Club club, int year, string teamCode) => CardsOf(club, year, teamCode).Count(c => club.Lineup.Collected.ContainsKey(c.Id));

    /// <summary>The clubs whose badge can be taken now, and whether a page of the player album has a reward.</summary>
    [Get("/previewScout/album/{year}/collectingStatus")]
    public static object Status(Club club, int year) => new
    {
        completedTeamCodes = Complete(club, year), playerAlbumReward = Albums.RewardPages(club).Any(),
    };

    static IEnumerable<string> Complete(Club club, int year) => club.World.Clubs.Values.Where(c => c.Code == c.Today && CanTake(club, year, c.Code)).Select(c => c.Code);

    /// <summary>Whether any album has something to take.</summary>
    internal static bool IsRewardWaiting(Club club) => Albums.RewardPages(club).Any() || Complete(club, World.LastYear).Any();

    [Post("/previewScout/album/{year}/{teamCode}/reward")]
    public static object Badge(Club club, int year, string teamCode)
    {
        if (!CanTake(club, year, teamCode)) throw new Refusal("CANNOT_RECV_REWARD");
        club.Part<AlbumBook>().Taken.Add(Key(year, teamCode));
        var reward = club.Pay(Albums.Table(club).Badge.Goods);
        // The badge is that club's crest, which can be worn from now on.
        if (!Badges.Owned(club).Contains(teamCode) && Badges.Win(club, teamCode)) reward.badgeCodes.Add(teamCode);
        return new { reward };
    }
}
