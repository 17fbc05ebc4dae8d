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

    public static object View(Club club) => new { ap = Rules(club).Price.Count, cnt = Today(club), dailyLimit = Limit(club), bonus = IsFree(club), bonusEvery = Rules(club).BonusEvery, prizes = Prizes(club) };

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
        club.Part<ZoneTurns>().All++;
        var prize = club.Luck.Draw(rules.Prizes, p => p.Weight);
        var reward = PostBox.Deliver(club, prize.Goods);            // refused for want of room, a won player would be lost with the next turn
        return new
        {
            team = club.Team, roster = club.Roster,
            result = new { teamEzone = View(club), reward, selectedIndex = Array.IndexOf(rules.Prizes, prize), imgPaths = rules.Prizes.Select(p => p.Picture != "" ? $"itemAttr/{p.Picture}.png" : club.PictureOf(p.Goods[0].Code)) },
        };
    }
}

/// <summary>How often a club has turned the lucky machine.</summary>
public sealed class ZoneTurns
{
    public int All;
}
