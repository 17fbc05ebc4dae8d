namespace Server;

/// <summary>The lucky machine: a few turns a day, more on the days when it is among the events, and now and then a free one.</summary>
static class ExcitingZone
{
    const string turns = "zone", daily = "DAILY";

    static ShopTable.ZoneRule Rules(Club club) => Shop.Table(club).Zone;

    static int Today(Club club) => club.Part<Purchases>().Of(turns, daily, club.Now);
    static int Limit(Club club) => LiveEvents.IsZoneOn(club) ? Rules(club).EventLimit : Rules(club).DailyLimit;
    static bool IsFree(Club club) => (club.Part<ZoneTurns>().All + 1) % Rules(club).BonusEvery == 0;

    internal static bool IsUsedUp(Club club) => !IsFree(club) && Today(club) >= Limit(club);

    public static object View(Club club) => new
    {
        ap = Rules(club).Price.Count, cnt = Today(club), dailyLimit = Limit(club), bonus = IsFree(club), bonusEvery = Rules(club).BonusEvery, prizes = Prizes(club),
        turns = club.Part<ZoneTurns>().All, lastPrize = LastPrize(club, club.Part<ZoneTurns>()),
    };

    // For those whose turn got no answer: a reward that only tells, for it has been paid.
    static object? LastPrize(Club club, ZoneTurns own) =>
        own.Prize.Count == 0 ? null : new { content = Boards.Text(club, [.. own.Prize]), rewardItems = new[] { new { itemAttrCode = "", imgPath = own.Picture } } };

    static string PictureOf(Club club, ShopTable.Prize prize) => prize.Picture != "" ? $"itemAttr/{prize.Picture}.png" : club.PictureOf(prize.Goods[0].Code);

    // Each with its odds.
    static string Prizes(Club club)
    {
        var prizes = Rules(club).Prizes;
        int all = prizes.Sum(p => p.Weight);
        return string.Join(" · ", prizes.Select(p => $"{Boards.Text(club, p.Goods)} {100 * p.Weight / all}%"));
    }

    [Post("/ezone")]
    public static object Turn(Club club)
    {
        var rules = Rules(club);
        if (IsUsedUp(club)) throw new Refusal("EXCEED_DAILY_EZONE_LIMIT");
        if (!IsFree(club))
        {
            club.Charge(rules.Price);
            club.Part<Purchases>().Add(turns, daily, club.Now);
        }
        var prize = club.Luck.Draw(rules.Prizes, p => p.Weight);
        var own = club.Part<ZoneTurns>();
        (own.All, own.Prize, own.Picture) = (own.All + 1, [.. prize.Goods], PictureOf(club, prize));
        var reward = PostBox.Deliver(club, prize.Goods);            // refused for want of room, a won player would be lost with the next turn
        return new
        {
            team = club.Team, roster = club.Roster,
            result = new { teamEzone = View(club), reward, selectedIndex = Array.IndexOf(rules.Prizes, prize), imgPaths = rules.Prizes.Select(p => PictureOf(club, p)) },
        };
    }
}

/// <summary>How often a club has turned the lucky machine, and what came last.</summary>
public sealed class ZoneTurns
{
    public int All;
    public List<Good> Prize = [];
    public string Picture = "";
}
