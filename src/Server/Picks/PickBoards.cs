namespace Server;

/// <summary>The season's two boards: the managers of other clubs pick every evening too, some better than others.</summary>
static class PickBoards
{
    const int pageSize = 50, pages = 2, managers = 260;
    const uint seed = 74;

    sealed record Row(int Club, PickScore Score);

    /// <summary>Longer streaks and more right picks for clubs, the best evening for players.</summary>
    static int Worth(string type, PickScore score) => type == "W" ? score.Best + score.Right : score.Best;

    // What the others have reached by an evening; a shorter look gives the same beginning.
    static List<Row> Others(Club club, string type, int season, int evenings)
    {
        var table = PickTable.Of(club);
        return [.. Enumerable.Range(1, managers).Select(no =>
        {
            int id = no * ComputerClubs.Count / managers;
            var dice = new Dice(Dice.Mix((uint)(id * 1000 + season), type == "W" ? seed : seed + 1));
            double skill = .47 + .16 * dice.Part();
            var score = new PickScore();
            for (int evening = 0; evening < evenings; evening++)
            {
                if (!dice.Chance(.85)) continue;
                if (type == "W")
                {
                    bool isRight = dice.Chance(skill);
                    score.Add(isRight ? 1 : 0, 1, isRight ? score.Now + 1 : score.Now / 2);
                    continue;
                }
                int right = 0, points = 0;
                for (int slot = 0; slot < 4; slot++)
                {
                    var worth = table.RecordValue[dice.Chance(.6) ? "HIT" : "BB"];
                    int value = worth[0] + dice.Next(worth[1] - worth[0]);
                    if (!dice.Chance(skill)) continue;
                    right++;
                    points += value;
                }
                score.Add(right, 4, right == 0 ? 0 : points * table.SlotMultiplier[right - 1]);
            }
            return new Row(id, score);
        }).Where(r => r.Score.All > 0)];
    }

    // Evenings of a season before this one.
    static int Before(Club club, int season, int day) => day - PickTable.Of(club).Day.Of(ServerClock.SeasonStart(season));

    // The evening whose results came out last.
    static int Last(Club club) => Evening.Today(club) is var today && today.IsSettled ? today.Day : today.Day - 1;

    static int Evenings(Club club) => Before(club, ServerClock.Season(club.Now), Last(club) + 1);

    static int RankIn(List<Row> others, string type, PickScore score) => 1 + others.Count(r => Worth(type, r.Score) > Worth(type, score));

    /// <summary>The club's place, once it has picked.</summary>
    public static (int Rank, int Percent)? Own(Club club, string type)
    {
        if (!Picks.Of(club).Scores.TryGetValue(type, out var score) || score.All == 0) return null;
        var others = Others(club, type, ServerClock.Season(club.Now), Evenings(club));
        int rank = RankIn(others, type, score);
        return (rank, RankWeek.PercentOf(rank, others.Count + 1));
    }

    /// <summary>The club's place when a season was over, and among the best of how many percent that was.</summary>
    public static (int Rank, int Percent) AtEnd(Club club, string type, PickScore score, int season)
    {
        var others = Others(club, type, season, Before(club, season, PickTable.Of(club).Day.Of(ServerClock.SeasonStart(season + 1))));
        int rank = RankIn(others, type, score);
        return (rank, RankWeek.PercentOf(rank, others.Count + 1));
    }

    /// <summary>The team pick's board, unless only the other one has a reward.</summary>
    [Get("/live/leaderboards")]
    public static object First(Club club) => Show(club, Picks.Of(club).Rewards is { Count: 1 } rewards && rewards.ContainsKey("P") ? "P" : "W");

    [Get("/live/leaderboards/{type}")]
    public static object Show(Club club, string type, int page = 1)
    {
        if (type is not ("W" or "P")) throw new Refusal("INVALID_REQUEST");
        page = Math.Clamp(page, 1, pages);
        var book = Picks.Of(club);
        int season = ServerClock.Season(club.Now), evenings = Evenings(club);
        var (now, before) = (Others(club, type, season, evenings), Others(club, type, season, evenings - 1));
        var own = book.Scores.GetValueOrDefault(type) is { All: > 0 } score ? new Row(club.Id, score) : null;
        if (own is not null)
        {
            now.Add(own);
            before.Add(own.Score.Evening == Last(club) && own.Score.Before is { } earlier ? new(club.Id, earlier) : own);
        }
        List<Row> Rank(List<Row> rows) => [.. rows.Where(r => r.Score.All > 0).OrderByDescending(r => Worth(type, r.Score)).ThenByDescending(r => r.Club == club.Id).ThenBy(r => r.Club)];
        var ranked = Rank(now);
        var places = Rank(before).Select((r, i) => (r.Club, i + 1)).ToDictionary(p => p.Club, p => p.Item2);
        var (year, no) = Standings.Season(season);
        return new
        {
            board = new
            {
                rankType = type, page, ranks = ranked.Select((r, i) => (Row: r, Rank: i + 1)).Skip((page - 1) * pageSize).Take(pageSize).Select(r => View(r.Row, r.Rank)), rank = own is null ? null : View(own, ranked.IndexOf(own) + 1),
                season = new { endDate = ServerClock.SeasonEnd(club.Now), year, no }, existRankReward = book.Rewards.ContainsKey(type), existOtherReward = book.Rewards.Keys.Any(other => other != type), rewardDescr = LadderDocument.Places(club, PickTable.Of(club).RankRewards.Select(r => ((double)r.Percent, r.Goods.AsEnumerable()))),
            },
        };

        object View(Row row, int rank)
        {
            var profile = club.Server.Clubs.Get(row.Club).Profile;
            // Of a streak from before the season its board shows what belongs to it, too.
            return new
            {
                rank, point = Math.Min(row.Score.Now, row.Score.Best), teamId = row.Club, teamName = profile.Name, badgeCode = profile.Badge, successCnt = row.Score.Right, successRatio = row.Score.Ratio, maxPoint = row.Score.Best,
                rankPer = RankWeek.PercentOf(rank, ranked.Count), rankDiff = places.TryGetValue(row.Club, out int place) ? place - rank : 0,
            };
        }
    }

    static Good[] Goods(Club club, int percent) => PickTable.Of(club).RankRewards.First(r => percent <= r.Percent).Goods;

    /// <summary>What nobody has taken until the next season was over, too, comes by post.</summary>
    public static void Send(Club club, int percent) => PostBox.Send(club, new Gift
    {
        Title = new("Daily pick rewards", "데일리 픽 보상", "デイリーピック報酬", "每日預測獎勵", "Premios del pronóstico"),
        Content = Gift.LeftBehind, Goods = [.. Goods(club, percent)],
    });

    [Post("/live/leaderboards/{type}/reward")]
    public static object Take(Club club, string type)
    {
        var book = Picks.Of(club);
        if (!book.Rewards.Remove(type, out int percent)) throw new Refusal("CANNOT_RECV_REWARD");
        book.Places.Remove(type, out var place);
        var (year, no) = Standings.Season(place?.Season ?? book.Season - 1);
        return new { reward = club.Pay(Goods(club, percent)), team = club.Team, season = new { year, no }, rank = place?.Rank ?? 0 };
    }
}
