namespace Server;

/// <summary>Every friendly brings points. In a season of four weeks they lead to three rewards, and from then on to a bonus again and again.</summary>
static class ChampionPoints
{
    static FriendTable.PointRules Rules(Club club) => Friends.Table(club).ChampPoint;

    public static object View(Club club)
    {
        var (ties, rules) = (Of(club), Rules(club));
        int bonus = Bonus(ties, rules);
        object Step(int point, bool available, bool received, Good good) => new { point, available, received, itemAttrCode = club.CodeOf(good), cnt = good.Count };
        var rewards = rules.Rewards.Select(r => Step(r.Point, ties.Points >= r.Point, ties.Steps.Contains(r.Point), r.Goods[0])).ToList();
        bool isBonus = ties.Steps.Count == rules.Rewards.Length;
        if (isBonus && bonus >= rules.BonusMaxPoint) rewards.Add(Step(rules.BonusMaxPoint, true, false, rules.Bonus[0]));
        return new
        {
            endDate = ServerClock.SeasonEnd(club.Now), teamPoint = ties.Points, maxPoint = rules.MaxPoint, bonus = isBonus, bonusTeamPoint = Math.Min(bonus, rules.BonusMaxPoint), bonusMaxPoint = rules.BonusMaxPoint,
            version = 2, rewards, bonusReward = Step(rules.BonusMaxPoint, bonus >= rules.BonusMaxPoint, false, rules.Bonus[0]),
        };
    }

    /// <summary>One reward after the other.</summary>
    [Post("/friends/champPoint/rewards")]
    public static object Take(Club club)
    {
        Friends.Own(club);
        return club.Took(club.Pay(Next(Of(club), Rules(club)) ?? throw new Refusal("CANNOT_RECV_REWARD")));
    }

    public static void Count(Club club, BallGame game)
    {
        var rules = Rules(club);
        Of(club).Points += game.ResultOf(club) switch { > 0 => rules.Win, 0 => rules.Draw, _ => rules.Loss };
    }

    /// <summary>What nobody took comes by mail when the season is over.</summary>
    public static void Pass(Club club) => Of(club);

    static FriendTies Of(Club club)
    {
        var ties = club.Part<FriendTies>();
        int season = ServerClock.Season(club.Now);
        if (ties.Season == season) return ties;
        var rest = new List<Good>();
        while (Next(ties, Rules(club)) is { } goods) rest.AddRange(goods);
        if (rest.Count > 0) PostBox.Send(club, new Gift { Title = Friends.Texts(club).PointsTitle, Content = Friends.Texts(club).PointsOver, Goods = rest, Days = 14 });
        (ties.Season, ties.Points, ties.Bonuses, ties.Steps) = (season, 0, 0, []);
        return ties;
    }

    static int Bonus(FriendTies ties, FriendTable.PointRules rules) => Math.Max(0, ties.Points - rules.MaxPoint - ties.Bonuses * rules.BonusMaxPoint);

    // Notes the next reward that is due as taken.
    static Good[]? Next(FriendTies ties, FriendTable.PointRules rules)
    {
        if (rules.Rewards.FirstOrDefault(r => ties.Points >= r.Point && !ties.Steps.Contains(r.Point)) is { } step)
        {
            ties.Steps.Add(step.Point);
            return step.Goods;
        }
        if (Bonus(ties, rules) < rules.BonusMaxPoint) return null;
        ties.Bonuses++;
        return rules.Bonus;
    }
}
