namespace Server;

/// <summary>The points that a card earns with its levels, and the experience that gets it there.</summary>
static class PlayerTraining
{
    static readonly LocalText pointsAreBack = new("You can place all points anew.", "모든 포인트를 다시 분배할 수 있습니다.", "すべてのポイントを振り直せます。", "所有點數都可以重新分配了。", "Ya puedes repartir de nuevo todos los puntos.");

    public static int PointsOf(Card card, int level) => (level - 1) * (card.IsUltimate ? 2 : 1);

    [Post("/roster/{playerId}/train")]
    public static object Train(Club club, int playerId, int contact, int power, int battingEye, int speed, int df, int movement, int control, int oslg, int mt, int stamina)
    {
        var own = club.Own(playerId);
        var card = club.World.Find(playerId)!;
        int[] added = card.IsPitcher ? [movement, control, oslg, mt, stamina] : [contact, power, battingEye, speed, df];
        if (added.Any(a => a is < 0 or > 100) || added.Sum() > PointsOf(card, own.Lv) - own.Training.Sum()) throw new Refusal("INVALID_REQUEST");
        for (int i = 0; i < 5; i++) own.Training[i] += added[i];
        if (added.Sum() > 0) club.DidToCore(playerId, "STAT");
        return club.View(own);
    }

    [Get("/roster/{playerId}/reset")]
    public static object ResetPrice(Club club, int playerId)
    {
        club.Own(playerId);
        return new { paymentType = "CASH", cash = Price(club).Single().Count };
    }

    [Post("/roster/{playerId}/reset")]
    public static object Reset(Club club, int playerId)
    {
        var own = club.Own(playerId);
        if (own.Training.Sum() == 0) throw new Refusal("INVALID_REQUEST");
        club.Charge(Price(club));
        own.Training = new int[5];
        return new { player = club.View(own), result = pointsAreBack.In(club.Profile.Language), team = club.Team };
    }

    static Good[] Price(Club club) => club.Tables.Read<CareRules>("cards").ResetTraining;

    // ---- experience

    [Get("/roster/{playerId}/expBooster")]
    public static object BoosterOffer(Club club, int playerId)
    {
        var (card, rule) = (Boosted(club, playerId), club.Tables.Read<CareRules>("cards").Booster);
        return new { playCnt = Games(club, card).Count, needs = GamesToLearn(club, card, rule.Ratio), cash = rule.CASH, ticketCnt = club.Count(rule.Item), ratio = rule.Ratio, ticketImgPath = club.PictureOf(rule.Item) };
    }

    [Post("/roster/{playerId}/expBooster")]
    public static object Boost(Club club, int playerId, bool useTicket)
    {
        var (card, own) = (Boosted(club, playerId), club.Own(playerId));
        var rule = club.Tables.Read<CareRules>("cards").Booster;
        club.Charge(useTicket ? new Good(rule.Item) : new Good(Good.Cash, rule.CASH));
        own.ExpBoost += Games(club, card).Count;
        return new { player = club.View(own), team = club.Team };
    }

    /// <summary>The card, if it can take one more.</summary>
    static Card Boosted(Club club, int playerId)
    {
        var own = club.Own(playerId);
        var card = club.World.Find(playerId)!;
        if (!card.TakesBoosters) throw new Refusal("UNSUPPORTED_PLAYER_TYPE");
        if (club.Profile.Grade < Constant(club, "expBoosterMinGrade")) throw new Refusal("LOW_GRADE");
        if (!club.Learns(own)) throw new Refusal("INVALID_EXP_BOOSTER");
        var (count, most) = Games(club, card);
        if (own.ExpBoost + count > most) throw new Refusal("EXCEED_EXP_BOOSTER_LIMIT");
        return card;
    }

    // How many boosted wins bring him to his highest level.
    static int GamesToLearn(Club club, Card card, int ratio)
    {
        var (own, rule) = (club.Own(card.Id), club.Tables.Read<CardRules>("cards").Experience);
        int won = rule.Win * ratio / 100 * (!card.IsPitcher ? 1 : card.Season.Position == Position.SP ? rule.Starter : rule.Reliever);
        int left = Enumerable.Range(own.Lv, card.MaxLv + own.BonusMaxLv - own.Lv).Sum(Growth.NextExp) - own.Exp;
        return Math.Max(1, (left + won - 1) / won);
    }

    static (int Count, int Most) Games(Club club, Card card)
    {
        var role = !card.IsPitcher ? "Fielder" : card.Season.Position == Position.SP ? "Sp" : "Rcp";
        return (Constant(club, "expBoosterCntFor" + role), Constant(club, "expBoosterMaxCntFor" + role));
    }

    static int Constant(Club club, string name) => club.Constants.GetProperty(name).GetInt32();
}
