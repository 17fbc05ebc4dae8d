namespace Server;

/// <summary>What the sponsors give every day for watching them, one after the other.</summary>
static class FreeRewards
{
    const int seconds = 600;                    // from one to the next

    [Get("/advertise/daily/rewards")]
    public static object Show(Club club)
    {
        var (taken, last) = (Today(club).Taken, Today(club).Last);
        return new
        {
            dateId = ServerClock.Day(club.Now), endDate = ServerClock.Midnight(club.Now), delayTime = seconds, lastDate = last,
            rewardList = Goods(club).Select((g, i) => new { rewardId = i + 1, amount = g.Count, itemAttr = Item(club, g) }),
            receiveLogs = Enumerable.Range(1, taken).Select(id => new { rewardId = id }),
        };
    }

    [Post("/advertise/daily/rewards/{rewardId}")]
    public static object Receive(Club club, int rewardId, int dateId)
    {
        var (today, goods) = (Today(club), Goods(club));
        if (dateId == today.Day && rewardId <= today.Taken) throw new Refusal("ALREADY_RECV_REWARD");
        if (dateId != today.Day || rewardId != today.Taken + 1 || rewardId > goods.Length || today.Taken > 0 && club.Now < today.Last + seconds * 1000L) throw new Refusal("CANNOT_RECV_REWARD");
        (today.Taken, today.Last) = (rewardId, club.Now);
        return club.Took(club.Pay(goods[rewardId - 1]));
    }

    static SponsorDay Today(Club club)
    {
        var day = club.Part<SponsorDay>();
        if (day.Day != ServerClock.Day(club.Now)) (day.Day, day.Taken, day.Last) = (ServerClock.Day(club.Now), 0, 0);
        return day;
    }

    // On Sundays a player comes last.
    static Good[] Goods(Club club)
    {
        var table = club.Tables.Read<SponsorTable>("sponsors");
        return ServerClock.Weekday(club.Now) == 7 ? [.. table.Daily[..^1], table.SundayLast] : table.Daily;
    }

    sealed class SponsorTable
    {
        public Good[] Daily = [];
        public Good SundayLast;
    }

    static object Item(Club club, Good good)
    {
        var item = club.Tables.Item[club.CodeOf(good)];
        return new { itemAttrCode = item.Code, name = item.Name.In(club.Profile.Language), imgPath = item.Picture };
    }
}
