/*
 * Spends what the club has gathered and collects what it has earned. UseTickets, UseCash and
 * UsePoints each choose the most useful thing, buy it and look again, because a purchase changes
 * the team and with it the worth of the next one. Cash and points compare choices by gain per unit
 * of price, so the factors in these formulas decide between quite different goods. NextStage
 * serves both tickets and points. Collect claims missions, achievements, album pages and gifts,
 * mostly by asking the server again after each reward.
 */
using Server;

namespace Walks;

// What is bought in the evening, and the rewards that pay for it.
public sealed partial class MonthWalk
{
    // What a point of each piece adds to the overall of the nineteen.
    static readonly Dictionary<string, double> pieceWorth = new() { ["UNIFORM"] = 2.84, ["CAP"] = 4.92, ["SPIKE"] = 2.88, ["BAT"] = 4.14, ["GLOVE"] = 4.22 };

    void UseTickets()
    {
        // The loop stops when the request is refused, not when the upgrade fails: a failed try
        // goes on with the next ticket.
        foreach (var (ticket, no) in new[] { ("PLAYER_UPGRADE_S", 2), ("PLAYER_UPGRADE", 1) })
            while (Has(ticket) > 0 && Team().Where(CanUpgrade).MaxBy(o => Growth.UpgradeStats[(int)o.Card.Kind]) is { } own)
                if (!Upgrade(own.Id, no)) break;
        // The poorest is the one with the lowest sum of open and trained stages in his first set
        // of potentials.
        if (Has("RESET_POTENTIAL") > 0 && Team().Where(o => o.Card.Kind is not (CardKind.Normal or CardKind.Season)).MinBy(o => o.Cared.Potentials[0].Open.Sum() + o.Cared.Potentials[0].Trained.Sum()) is { } poor)
            Try((ok, no) => KivNetAPI.ResetPlayerPotential(null, poor.Id, false, ok, no));
        while (Has("POTENTIAL_TRAINING") > 0 && NextStage() is { } stage) if (Try((ok, no) => KivNetAPI.PlayerPotentialUp(null, stage.Id, stage.Stat, true, 0, -1, 1, ok, no)) == null) break;
        ChangeSkill();
        // The code stands between the first six characters and the last underscore: TRAIT_AB_2
        // gives AB. Each kind of item is applied at most once an evening, to the first player for
        // whom CanApply holds and the request succeeds. CanApply counts the flags from the top, so
        // flag 0 is bit 15 of RecordsOn.
        foreach (var item in See(c => c.Purse.Items.Keys.Where(i => c.Tables.Item[i].Category == "TRAIT").ToList()))
            if (item[6..item.LastIndexOf('_')] is var code)
                foreach (var own in Team().ToList())
                    if (See(c => CanApply(c, own, code, item)) && Try((ok, no) => KivNetAPI.ApplyTrait(null, own.Id, code, ok, no)) != null) break;
        while (See(Spare) is { Length: 3 } records && Try((ok, no) => KivNetAPI.RecordExchangeCombine(null, string.Join(",", records), ok, no)) != null) { }
        // The line-up is made anew after each scouted player, so the next wish is judged against
        // the team that has him.
        foreach (char letter in "NSM")
            while (Has($"ALBUM_SCOUT_{letter}") > 0 && Wish(letter) is { } wish && Try((ok, no) => KivNetAPI.ScoutPlayer(null, wish, false, ok, no)) != null) LineUp();
    }

    // He has such a record, of this level, and it doesn't count yet.
    static bool CanApply(Club club, Own own, string code, string item) => own.Card.Kind != CardKind.Normal && RecordInfo.All(club).Any(r =>
        r.traitCode == code && r.IsFor(own.Card) && $"{Records.ItemOf(code, own.Card.Season.RecordLevel(r.flagIdx))}" == item && (own.Cared.RecordsOn >> 15 - r.flagIdx & 1) == 0);

    // Three records of a kind and level that nobody in the team has use for.
    static string[]? Spare(Club club)
    {
        // Each item is repeated as often as he has it, so three of one record can make up a set
        // alone. Groups go by the last character of the key, and the lowest group with at least
        // three is used first.
        var records = club.Purse.Items.Where(i => i.Key.StartsWith("TRAIT_TH", StringComparison.Ordinal)).SelectMany(i => Enumerable.Repeat(i.Key, i.Value));
        return records.GroupBy(code => code[^1]).OrderBy(g => g.Key).FirstOrDefault(g => g.Count() >= 3)?.Take(3).ToArray();
    }

    // The player who would help most, of all that the album shows.
    int? Wish(char letter)
    {
        var team = Team().ToList();
        // Only the 200 cards with the highest overall are weighed, which keeps the number of Gain
        // calls down.
        var cards = See(c => c.World.Cards(letter == 'N' ? CardKind.Normal : letter == 'S' ? CardKind.Special : CardKind.Monster).OrderByDescending(o => o.Overall).Take(200).ToList());
        return cards.MaxBy(card => Gain(card, team))?.Id;
    }

    /// <summary>
    /// Three upgrades are the limit, which also keeps UpgradeCnt within 0 to 2 where UseCash looks
    /// up the chance of success.
    /// </summary>
    static bool CanUpgrade(Own own) => own.Cared.UpgradeCnt < 3 && own.Card.Kind is CardKind.Special or CardKind.Monster or CardKind.Season or CardKind.Ultimate;

    // With a ticket, or for cash. Answers whether it could be tried.
    bool Upgrade(int id, int ticketNo)
    {
        var answer = Try((ok, no) => KivNetAPI.UpgradePlayer(null, id, ticketNo > 0, ticketNo, ok, no));
        // A failed upgrade has an answer too, so only the success flag is counted, while the
        // return value tells that the request went through.
        if ((bool?)answer?["upgradeResult"]?["success"] == true) upgrades++;
        return answer is not null;
    }

    // One player an evening may learn something better.
    void ChangeSkill()
    {
        // A player without a first skill counts as level 3 and so is never chosen below.
        int LevelOf(Own own) => See(c => own.Cared.Skills.ElementAtOrDefault(0) is { } code ? c.Tables.Skills[code].Lv : 3);
        if (Team().Where(o => o.Card.Kind == CardKind.Special).ToList().Find(o => LevelOf(o) < 3) is not { } own) return;
        bool hasTicket = Has("CHANGE_SKILL") > 0;
        // Without a ticket he pays only if he has more than 20000 points.
        if (hasTicket || Ap > 4 * 5000) Try((ok, no) => KivNetAPI.ChangeSkill(null, own.Id, 1, hasTicket ? 1 : 0, ok, no));
    }

    void UseCash()
    {
        // Patience limits the rounds, since failed upgrades could otherwise go on for as long as
        // the cash lasts.
        for (int i = 0; i < Patience; i++)
        {
            var team = Team().ToList();
            var care = See(c => c.Tables.Read<CareRules>("cards").Upgrade);
            int cash = Has(Good.Cash);
            int PriceOf(Own o) => care.Cash[$"{o.Card.Letter}"];
            // Expected gain per unit of cash: 3 points at 50 per cent for 300 cash make 3 * 50 /
            // 100 / 300 = .005, and for a Monster .005 * .9 = .0045.
            double WorthOf(Own o) => Growth.UpgradeStats[(int)o.Card.Kind] * care.Success[o.Cared.UpgradeCnt] / 100.0 / PriceOf(o) * (o.Card.Kind == CardKind.Monster ? .9 : .4);
            // Scouting joins the choices as card 0, so there is something to compare even when
            // nobody can be upgraded.
            var choices = team.Where(CanUpgrade).Select(o => (Worth: WorthOf(o), Price: PriceOf(o), Card: o.Id)).Append((Worth: Gain(CardKind.Monster, team) / 300, Price: 300, Card: 0));
            var (_, price, card) = choices.MaxBy(c => c.Worth);
            // If the best choice is too dear he stops and keeps the cash for it, instead of taking
            // a lesser one.
            if (price > cash) return;
            if (card != 0) Upgrade(card, 0);
            else if (Try((ok, no) => KivNetAPI.BuyItem(null, 3031, ok, no)) == null) return;
            else LineUp();
        }
    }

    // ---- points

    (int Id, string Stat, int Price, double Worth)? NextStage()
    {
        var rules = See(c => c.Tables.Read<PotentialRules>("potential"));
        return Team().Where(o => o.Card.Kind != CardKind.Season).SelectMany(o => Enumerable.Range(0, 5).Where(i => o.Cared.Potentials[0].Trained[i] < o.Cared.Potentials[0].Open[i]).Select(i =>
        {
            // a failure takes what was trained, so a stage costs the way back to it too
            double all = 0, one = 0;
            // All stages from the first up to the next one to train, because the cost of falling
            // back depends on them.
            var stages = rules.StagesOf(o.Card)[..(o.Cared.Potentials[0].Trained[i] + 1)];
            // All is the expected price from nothing, one that of the last stage alone. A stage of
            // 100 at 100 per cent gives all = 100; the next, 200 at 50 per cent, gives all = (100
            // + 200) * 100 / 50 = 600 and one = 600 - 100 = 500. Both are assigned together, so
            // one still uses the old all.
            foreach (var stage in stages) (one, all) = ((all + stage.Price) * 100 / stage.Prob - all, (all + stage.Price) * 100 / stage.Prob);
            // The cast to a nullable tuple matters: with nothing left to train, MaxBy then answers
            // null instead of throwing, and callers test for that.
            return ((int, string, int, double)?)(o.Id, (o.Card.IsPitcher ? pitcher : fielder)[i], stages[^1].Price, PointWorth / one * (o.Card.Kind == CardKind.Normal ? .6 : 1));
        })).MaxBy(s => s!.Value.Item4);
    }

    // Half of the points bring something tonight, the other half may be saved for something big.
    void UsePoints()
    {
        // What may go to lesser things while the best one is still too dear.
        int small = Ap / 2;
        for (int i = 0; i < Patience; i++)
        {
            var team = Team().ToList();
            var choices = new List<(double Worth, int Price, Func<bool> Buy)>();
            var gains = new Dictionary<char, double> { ['N'] = Gain(CardKind.Normal, team), ['S'] = Gain(CardKind.Special, team), ['M'] = Gain(CardKind.Monster, team) };
            double GainOf(char letter) => gains.GetValueOrDefault(letter);
            // Only packs priced in points alone are considered, and none of the live category.
            var packs = See(c => c.Tables.Read<PackTable>("packs").Packs.Where(p => p.One is [{ Code: Good.Ap }] && p.Category != "CARDPACK_LIVE")
                .Select(p => (p.ItemId, c.Tables.Item[p.Code.Replace("{club}", c.Profile.Team)].Draw!.odds, p.One[0].Count)).ToList());
            // A pack is worth the gain of each kind, weighted by its odds in per cent and divided
            // by the price. The kind is the first letter of the key; letters without an entry in
            // gains add 0.
            foreach (var (id, odds, price) in packs)
                choices.Add((odds.Sum(o => o.Value / 100 * GainOf(o.Key[0])) / price, price, () => Try((ok, no) => KivNetAPI.BuyItem(null, id + (id == 3100 ? 0 : 1), ok, no)) != null));
            // A bat that is 10 better for 5000 points comes to 10 * 4.14 / 5000 * 1.5 = .01242.
            foreach (var (offer, more) in See(Pieces)) choices.Add((more * pieceWorth[offer.itemAttrCode.Split('_')[0]] / offer.ap * 1.5, offer.ap, () => Wear(offer)));
            if (NextStage() is { } stage) choices.Add((stage.Worth, stage.Price, () => Try((ok, no) => KivNetAPI.PlayerPotentialUp(null, stage.Id, stage.Stat, false, 0, -1, 1, ok, no)) != null));
            int ap = Ap;
            if (choices.Count == 0) return;
            var best = choices.MaxBy(c => c.Worth);
            // With 20000 points small is 10000. If the best costs 50000, only choices up to 10000
            // remain, and buying one for 4000 leaves small at 6000. A best choice that he can pay
            // for is bought without touching small.
            if (best.Price > ap)
            {
                choices.RemoveAll(c => c.Price > Math.Min(small, ap));
                if (choices.Count == 0) return;
                best = choices.MaxBy(c => c.Worth);
                small -= best.Price;
            }
            if (!best.Buy()) return;
        }
    }

    // What the shop has that is better than what the club wears.
    static List<(Offer Offer, int More)> Pieces(Club club)
    {
        var offers = club.Tables.Offers.Values.Where(o => o.shop == "EQUIPMENT").ToList();
        string Slot(Offer offer) => club.Tables.Item[offer.itemAttrCode].Slot;
        // What he owns counts as worn, because DressBest puts on the best of each slot; with
        // nothing for the slot it is 0.
        int Worn(string slot) => offers.Where(o => Slot(o) == slot && club.Count(o.itemAttrCode) > 0).Select(o => o.stats!.Values.Max()).DefaultIfEmpty().Max();
        return [.. offers.Where(o => o.grade <= club.Profile.Grade).Select(o => (o, o.stats!.Values.Max() - Worn(Slot(o)))).Where(o => o.Item2 > 0)];
    }

    bool Wear(Offer offer)
    {
        // A new piece has no effect until the inventory is saved, so DressBest follows every
        // purchase.
        if (Try((ok, no) => KivNetAPI.BuyItem(null, offer.itemId, ok, no)) == null) return false;
        DressBest();
        return true;
    }

    void DressBest()
    {
        // One piece for each slot, the one with the highest single stat, out of all the equipment
        // he owns.
        var best = See(c => c.Tables.Offers.Values.Where(o => o.shop == "EQUIPMENT" && c.Count(o.itemAttrCode) > 0)
            .GroupBy(o => c.Tables.Item[o.itemAttrCode].Slot).Select(g => g.MaxBy(o => o.stats!.Values.Max())!.itemAttrCode).ToList());
        Try((ok, _) => KivNetAPI.SaveRosterInventory(null, string.Join(",", best), ok));
    }

    // ---- rewards that wait

    void Collect()
    {
        var missions = Try((ok, _) => KivNetAPI.GetMissions(null, ok))!["dailyMissions"]!;
        var daily = missions["missions"]!.AsArray();
        // Missions are claimed by their place counted from 1. With five of them these are 1 to 5,
        // and the reward for clearing all goes by number 6 below.
        for (int i = 0; i < daily.Count; i++) if ((bool)daily[i]!["clear"]! && !(bool)daily[i]!["receive"]!) Try((ok, _) => KivNetAPI.GetRewardDailyMission(null, ok, i + 1));
        if ((bool)missions["allClear"]! && !(bool)missions["receiveClearReward"]!) Try((ok, _) => KivNetAPI.GetRewardDailyMission(null, ok, daily.Count + 1));
        // Asks the server on every call, so the loops below see what was just received and come to
        // an end.
        JsonNode Weekly() => Try((ok, _) => KivNetAPI.GetMissions(null, ok))!["weeklyMissions"]!;
        while (Weekly()["missions"]!.AsArray().FirstOrDefault(m => (bool)m!["clear"]! && !(bool)m["received"]!) is { } week) Try((ok, _) => KivNetAPI.GetRewardWeeklyMission(null, ok, (int)week["missionId"]!));
        while (Weekly()["clearMission"] is { } clear && !(bool)clear["received"]! && (int)clear["clearCnt"]! >= (int)clear["goalCnt"]!) Try((ok, _) => KivNetAPI.GetRewardWeeklyClearMission(null, ok));

        var team = See(c => c.Profile.Team);
        // Newbie is asked for anew each round too, and no longer once the beginner's missions are
        // finished.
        while (!See(NewbieMissions.IsFinished) && Newbie().FirstOrDefault(m => !(bool)m!["received"]! && (int)m["currCnt"]! >= (int)m["goalCnt"]!) is { } beginner)
            Try((ok, _) => KivNetAPI.GetRewardMissionsNu(null, ok, (int)beginner["missionId"]!, (int)beginner["lv"]!, team));
        JsonArray Newbie() => Try((ok, _) => KivNetAPI.GetMissionsNu(null, ok))!["missions"]!.AsArray();
        var growth = Try((ok, _) => KivNetAPI.GetMissionsNu(null, ok))!["growthMissions"]!;
        // One reading is enough here, as each step is visited just once.
        foreach (var step in growth["leagueGradeMissions"]!.AsArray().Concat(growth["highOverallMissions"]!.AsArray()))
            if ((bool)step!["cleared"]! && !(bool)step["received"]!) Try((ok, _) => KivNetAPI.GetRewardMissionsNuGrowth(null, ok, (int)step["missionId"]!));

        // The list is fetched again after each reward, so a further level that is already reached
        // is collected in the same evening.
        while (Try((ok, _) => KivNetAPI.GetAchievements(null, ok))!["doingAchvs"]!.AsArray().FirstOrDefault(a => (string)a!["achvStatus"]! == "REWARD") is { } achievement)
            Try((ok, _) => KivNetAPI.GetMissionAchievementReward(null, ok, (int)achievement["achvId"]!, (int)achievement["lv"]!));
        foreach (var (step, no) in See(GuideMissions.Due)) Try((ok, error) => KivNetAPI.RequestGuideMissionReward(null, step, no, team, ok, error));
        // Each team and year among the collected cards is one page, and only pages whose reward
        // can be taken are kept. The list is complete before the first request.
        var pages = See(c => c.Lineup.Collected.Keys.Select(id => c.World.Find(id)!.Season).Select(s => (Team: s.Club.Today, s.Year)).Distinct()
            .Where(p => Albums.CanTake(c, p.Team, p.Year, Albums.OnPage(c, p.Team, p.Year))).ToList());
        foreach (var page in pages) Try((ok, no) => KivNetAPI.ReceivePlayerAlbumReward(null, ok, no, page.Team, page.Year));
        Try((ok, no) => KivNetAPI.ReceiveAllGifts(null, ok, no));
        Try((ok, no) => KivNetAPI.RecvAllPostBoxReward(null, ok, no));
        // Gifts still there after ReceiveAllGifts are taken one by one, with the team sent along;
        // the ids are copied first because receiving may change the list.
        foreach (int gift in See(c => c.Part<Post>().Gifts.Select(g => g.Id).ToList())) Try((ok, no) => KivNetAPI.ReceiveGift(null, gift, team, ok, no));
    }
}
