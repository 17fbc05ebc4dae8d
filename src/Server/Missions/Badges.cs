namespace Server;

/// <summary>Badges to wear: the dresses of the club's own city, and what it has won or bought.</summary>
static class Badges
{
    const string ofEvents = "badge-event";

    /// <summary>False when the club has it already.</summary>
    public static bool Win(Club club, string code)
    {
        if (club.Purse.Badges.Contains(code)) return false;
        club.Purse.Badges.Add(code);
        club.Part<Deeds>().BadgesWon[code] = club.Now;
        return true;
    }

    /// <summary>All there are, also those still to be won.</summary>
    [Get("/badgeAlbum")]
    public static object Album(Club club)
    {
        var codes = Owned(club).Union(Achievements.Rows(club).Select(a => a.BadgeCode)).Union(club.Tables.Offers.Values.Where(o => o.IsBadge).Select(o => o.itemAttrCode)).Union(club.World.Clubs.Values.Where(c => c.Code == c.Today).Select(c => c.Code)).ToList();
        return new { badges = codes.Select(code => View(club, code)), totalCnt = codes.Count, ownedCnt = Owned(club).Count() };
    }

    /// <summary>Its founding club in every dress, and what it has won or bought.</summary>
    public static IEnumerable<string> Owned(Club club) =>
        // An achievement may have got another badge since the club completed it.
        club.World.Clubs.Values.Where(c => c.Today == club.Profile.Team).Select(c => c.Code).Concat(club.Purse.Badges).Union(Achievements.BadgesOf(club));

    static Achievements.Row? WayTo(Club club, string code) => Array.Find(Achievements.Rows(club), a => a.BadgeCode == code);

    /// <summary>Since when the club has this badge.</summary>
    public static long WonAt(Club club, string code)
    {
        var deeds = club.Part<Deeds>();
        return deeds.BadgesWon.GetValueOrDefault(code, WayTo(club, code) is { } way ? deeds.Last.GetValueOrDefault(way.AchvId, club.Profile.Founded) : club.Profile.Founded);
    }

    public static object View(Club club, string code)
    {
        var language = club.Server.Clubs.Language;          // of who looks at it
        var way = WayTo(club, code);
        bool owned = Owned(club).Contains(code);
        string ownDate = owned ? ServerClock.Date(WonAt(club, code)) : "";
        if (club.World.Clubs.TryGetValue(code, out var crest))
            return new { badgeCode = code, badgeCategory = "LOGO", badgeName = crest.Name.In(language), badgeDescr = owned ? crest.City.In(language) : WayToCrest(club, code), owned, ownDate };
        // One that the shop sells is called there as here.
        var sold = club.Tables.Offers.Values.FirstOrDefault(o => o.IsBadge && o.itemAttrCode == code);
        return new
        {
            badgeCode = code, badgeCategory = code == ofEvents || way is null ? "EVENT" : "ACHV", badgeName = (sold?.name ?? way?.Title)?.In(language) ?? code,
            badgeDescr = owned && sold is not null ? sold.descr.In(language) : way is not null ? Way(club, way, owned) : sold is null ? "" : Albums.Table(club).BadgeSoldText.In(language), owned, ownDate,
        };
    }

    // With how far the album is, or where its badge waits.
    static string WayToCrest(Club club, string code)
    {
        var (table, language, known) = (Albums.Table(club), club.Server.Clubs.Language, LiveAlbums.Known(club, World.LastYear, code));
        return known < table.Badge.Cards ? $"{table.BadgeText.Fill(table.Badge.Cards).In(language)} {known}/{table.Badge.Cards}" : table.BadgeWaits["live"].In(language);
    }

    // It came with a season's end, before the achievement that has the same one.
    static bool IsOfClubMatches(Club club, string code) => code == Clans.Table(club.Server).ClanMatch.Badge && club.Purse.Badges.Contains(code) && !Achievements.BadgesOf(club).Contains(code);

    /// <summary>How this badge is won; none for those that no achievement gives.</summary>
    internal static string? Way(Club club, string code) => WayTo(club, code) is { } way ? Way(club, way, owned: false) : null;

    // With how far the club has come, or where it claims the badge.
    static string Way(Club club, Achievements.Row way, bool owned)
    {
        var language = club.Server.Clubs.Language;
        bool isDue = !owned && way.BadgeCode == Clans.Table(club.Server).ClanMatch.Badge && ClanRewards.IsBadgeDue(club);
        if (isDue || IsOfClubMatches(club, way.BadgeCode)) return Clans.Texts(club.Server).Texts[isDue ? "badgeDue" : "badge"].Fill(Clans.Table(club.Server).ClanMatch.BadgeRank).In(language);
        int goal = way.Levels[way.WithBadge - 1].Goal, done = club.Seen(way.Action);
        string state = owned ? "" : done < goal ? $" {done:#,0}/{goal:#,0}" : "\n" + Albums.Table(club).BadgeWaits["achievement"].In(language);
        return Achievements.TextOf(club, way, goal).In(language) + state;
    }
}
