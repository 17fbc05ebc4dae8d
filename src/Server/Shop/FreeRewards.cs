namespace Server;

/// <summary>What the sponsors give every day for watching them, one after the other.</summary>
static class FreeRewards
{
    const int seconds = 600;                    // from one to the next
    const long watching = 600_000;              // at most, until the reward is claimed

    [Get("/advertise/daily/rewards")]
    public static object Show(Club club)
    {
        var today = Book(club, club.Now);
        return new
        {
            dateId = ServerClock.Day(club.Now), endDate = ServerClock.Midnight(club.Now), delayTime = seconds, lastDate = today.Last,
            rewardList = Goods(club, club.Now).Select((g, i) => new { rewardId = i + 1, amount = g.Count, itemAttr = Item(club, g) }),
            receiveLogs = Enumerable.Range(1, today.Taken).Select(id => new { rewardId = id }),
        };
    }

    [Post("/advertise/daily/rewards/{rewardId}")]
    public static object Receive(Club club, int rewardId, int dateId)
    {
        long begun = Begun(club, dateId);
        var (today, goods) = (Book(club, begun), Goods(club, begun));
        if (dateId == today.Day && rewardId <= today.Taken) throw new Refusal("ALREADY_RECV_REWARD");
        if (dateId != today.Day || rewardId != today.Taken + 1 || rewardId > goods.Length || today.Taken > 0 && club.Now < today.Last + seconds * 1000L) throw new Refusal("CANNOT_RECV_REWARD");
        (today.Taken, today.Last) = (rewardId, club.Now);
        return club.Took(PostBox.Deliver(club, [goods[rewardId - 1]]));
    }

    // Who began to watch before midnight is paid for that day, unless he has seen the next one.
    static long Begun(Club club, int dateId) => club.Part<SponsorDay>().Day == dateId && ServerClock.Day(club.Now - watching) == dateId ? club.Now - watching : club.Now;

    static SponsorDay Book(Club club, long time)
    {
        var day = club.Part<SponsorDay>();
        if (day.Day != ServerClock.Day(time)) (day.Day, day.Taken, day.Last) = (ServerClock.Day(time), 0, 0);
        return day;
    }

    // On Sundays a player comes last.
    static Good[] Goods(Club club, long time)
    {
        var table = club.Tables.Read<SponsorTable>("sponsors");
        return ServerClock.Weekday(time) == 7 ? [.. table.Daily[..^1], table.SundayLast] : table.Daily;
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
