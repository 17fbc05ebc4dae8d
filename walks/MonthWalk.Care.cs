using Server;

namespace Walks;

// Points and cash become a better club, and rewards are collected.
public sealed partial class MonthWalk
{
    const double PointWorth = .2;               // of a rating, in overall
    const double WorthSigning = .00022;         // overall for a point
    const int Patience = 60, GrowsBy = 2;       // a new player soon

    static readonly string[] fielder = ["CONTACT", "POWER", "BATTING_EYE", "SPEED", "DF"], pitcher = ["MOVEMENT", "CONTROL", "OSLG", "MT", "STAMINA"];

    sealed record Own(int Id, Card Card, OwnCard Cared, int Worth, bool Plays);

    List<Own> Cards() => See(c =>
    {
        var first = c.Lineup.First.ToHashSet();
        return c.Lineup.Cards.Select(o => new Own(o.Id, c.World.Find(o.Id)!, o, Growth.Overall(c.World.Find(o.Id)!, o), first.Contains(o.Id))).OrderByDescending(o => o.Worth).ToList();
    });

    IEnumerable<Own> Team() => Cards().Where(c => c.Plays);
    int Ap => See(c => c.Purse.Ap);
    int Has(string code) => See(c => c.Count(code));

    void Care()
    {
        Train();
        LineUp();
        FollowGuide();
        Scout();
        Exchange();
        Advance();
        Raise();
        foreach (var own in Team().ToList()) Teach(own);
        UseTickets();
        UseCash();
        UsePoints();
        LineUp();
        Tidy();
    }

    void LineUp()
    {
        Try((ok, _) => KivNetAPI.ModifyRosterAuto(null, ok));
        foreach (var own in Team().ToList())
        {
            int free = See(_ => PlayerTraining.PointsOf(own.Card, own.Cared.Lv)) - own.Cared.Training.Sum();
            if (free <= 0) continue;
            // each point where it makes him best, or is least spent
            int[] add = new int[5];
            for (; free > 0; free--)
            {
                int Worth(int rating)
                {
                    var copy = own.Cared.Copy();
                    for (int i = 0; i < 5; i++) copy.Training[i] += add[i] + (i == rating ? 10 : 0);
                    return Growth.Overall(own.Card, copy);
                }
                add[Enumerable.Range(0, 5).MaxBy(i => (Worth(i), -add[i]))]++;
            }
            int F(int i) => own.Card.IsPitcher ? 0 : add[i];
            int P(int i) => own.Card.IsPitcher ? add[i] : 0;
            Try((ok, no) => KivNetAPI.TrainPlayer(null, own.Id, F(0), F(1), F(2), F(3), F(4), P(1), P(0), P(2), P(3), P(4), ok, no));
        }
    }

    // What the beginners' guide asks for and nobody would do by himself.
    void FollowGuide()
    {
        var (fielder, pitcher) = See(c => (c.Lineup.Core[0], c.Lineup.Core[1]));
        bool Asks(string action) => See(c => Did(c, action) == 0);
        if (Asks("CORE_PIT_STRATEGY")) Try((ok, no) => KivNetAPI.ChangePlayerStrategy(null, pitcher, "3,3,3,4,3,3,1", ok, no));
        if (Asks("CORE_BAT_UPGRADE")) Upgrade(fielder, 0);
        if (Asks("CORE_BAT_POTENTIAL")) Try((ok, no) => KivNetAPI.ResetPlayerPotential(null, fielder, false, ok, no));
        if (Asks("CORE_PIT_POTENTIAL")) Try((ok, no) => KivNetAPI.ResetPlayerPotential(null, pitcher, false, ok, no));
        foreach (var visit in new[] { ActionCode.ARENA_VISIT, ActionCode.FA_VISIT }) if (Asks($"{visit}")) Try((ok, no) => KivNetAPI.RequestGuideMissionIncrease(null, visit, 1, ok, no));
    }

    // ---- training with the instructors

    void Train()
    {
        var rules = See(TrainingRules.Of);
        for (int no = 1; no <= 2; no++)
        {
            var slot = See(c => c.Part<TrainingSlots>().Slots.ElementAtOrDefault(no - 1)) ?? new();
            bool isRunning = slot.Status == "DOING" && slot.End > Now;
            if (isRunning && Has("TRAINING_COMPLETE") == 0) continue;
            if (slot.Status != "EMPTY")
            {
                Try((ok, error) => KivNetAPI.resultInstruct(null, no, isRunning ? 2 : 0, ok, error));
                Try((ok, error) => KivNetAPI.finishInstruct(null, no, ok, error));
            }
            if (Team().Where(o => !o.Cared.Instructing && o.Cared.Instructed.Sum() < rules.MaxInstructStat - 2).OrderBy(o => o.Cared.Instructed.Sum()).FirstOrDefault() is not { } own) return;
            // One a day is a mission.
            bool isTrained = Training.IsTrained(own.Cared), hasReset = Has("TRAINING_RESET_S") > 0, hasTicket = Has("PLAYER_TRAINING") > 0;
            int price = rules.For(own.Card).Ap + (isTrained ? rules.SpecialResetAp : 0), patience = trained == day ? isTrained ? 8 : 3 : 1;
            if (Ap < price * patience && !(hasTicket && !isTrained)) return;
            if (isTrained) Try((ok, error) => KivNetAPI.specialResetInstruct(null, own.Id, hasReset, ok, error));
            if (Try((ok, error) => KivNetAPI.startInstruct(null, no, own.Id, hasTicket, ok, error)) != null) trained = day;
        }
    }

    // Skills and potential that cost nothing yet.
    void Teach(Own own)
    {
        for (int no = 1; no <= 2; no++)
        {
            bool isFree = own.Card.Kind != CardKind.Normal && SkillRules.IsOpen(own.Card, own.Cared, no) && own.Cared.Skills.ElementAtOrDefault(no - 1) is null;
            if (isFree) Try((ok, error) => KivNetAPI.ChangeSkill(null, own.Id, no, 0, ok, error));
        }
        if (own.Card.Kind != CardKind.Season && own.Cared.Potentials[0].Open.Sum() == 0) Try((ok, error) => KivNetAPI.ResetPlayerPotential(null, own.Id, false, ok, error));
    }

    // ---- new players

    void Scout()
    {
        foreach (int pack in See(c => c.Tables.Read<PackTable>("packs").Packs.Where(p => p.Free?.IsReady(c) == true).Select(p => p.ItemId).ToList())) Try((ok, no) => KivNetAPI.BuyItem(null, pack, ok, no));
        Try((ok, no) => KivNetAPI.GetNormalScoutingReport(null, ok, no));
        Sign(false);
        bool HasTicket() => new[] { "SCOUT_REPORT", "SCOUT_REPORT_S", "SCOUT_REPORT_70", "SCOUT_REPORT_75" }.Any(t => Has(t) > 0);
        while (HasTicket() && Try((ok, no) => KivNetAPI.RefreshNormalScoutingReport(null, ok, no, new() { ticketNo = 0 })) != null) Sign(false);
        // They are kept for a monster who can become greater.
        if (Has("ADV_ULTIMATE_TOKEN") >= 10 && !Team().Any(o => o.Card.Kind == CardKind.Monster && global::Server.PlayerAdvance.Next(o.Card) is not null)) Try((ok, no) => KivNetAPI.BuyItem(null, 3051, ok, no));
        if (See(SpecialReports.FreeLeft) > 0 && Try((ok, no) => KivNetAPI.RefreshSpecialScoutingReport(null, ok, no, new())) != null) Sign(true);
    }

    void Sign(bool special)
    {
        var names = See(c => (special ? (ReportSheet)c.Part<SpecialReports.Book>() : c.Part<Reports.Book>()).Names.Select(n => (n.No, Card: c.World.Find(n.Card)!, n.Ap)).ToList());
        var team = Team().ToList();
        // Who isn't better today isn't signed.
        double Worth(Card card, int ap) => Gain(card, team) is > GrowsBy and var gain ? gain / ap : 0;
        var (no, card, ap) = names.MaxBy(n => Worth(n.Card, n.Ap));
        if (card is null || Worth(card, ap) < WorthSigning || ap > Ap) return;
        if (special) Try((ok, error) => KivNetAPI.ContractSpecialScoutingReport(null, ok, error, no));
        else Try((ok, error) => KivNetAPI.ContractNormalScoutingReport(null, ok, error, no, ""));
        LineUp();
    }

    // How much better a card makes the team, if it takes the place of the weakest who does the same.
    double Gain(Card card, List<Own>? team = null)
    {
        team ??= [.. Team()];
        if (team.Exists(o => o.Card.Season.Person == card.Season.Person)) return 0;
        var rivals = team.Where(o => card.Season.Position is Position.RP or Position.CP ? o.Card.Season.Position is Position.RP or Position.CP : o.Card.Season.Position == card.Season.Position).ToList();
        if (card.Kind == CardKind.Monster && team.Count(o => o.Card.Kind == CardKind.Monster) >= 10) rivals = [.. rivals.Where(o => o.Card.Kind == CardKind.Monster)];
        return rivals.Count == 0 ? 0 : Math.Max(0, card.Overall + GrowsBy - rivals.Min(o => o.Worth));
    }

    double Gain(CardKind kind, List<Own> team) => See(c =>
    {
        var cards = c.World.Cards(kind);
        return Enumerable.Range(0, 30).Select(i => new[] { cards[(i * 7919 + day) % cards.Length], cards[(i * 104729 + 31 * day) % cards.Length] }.MinBy(o => o.Overall)!).ToList();
    }).Average(card => Gain(card, team));

    // Spare cards are traded four at a time.
    void Exchange()
    {
        foreach (var kind in new[] { CardKind.Special, CardKind.Normal })
            while (Cards().Where(o => !o.Plays && o.Card.Kind == kind && See(c => !c.IsProtected(o.Cared))).OrderBy(o => kind == CardKind.Normal ? o.Card.Overall : -o.Card.Overall).ToList() is { Count: >= 8 } spare)
            {
                var ids = spare.Take(4).Select(o => o.Id).ToArray();
                if (Try((ok, no) => KivNetAPI.Trade(null, ids[0], ids[1], ids[2], ids[3], new() { tradeTeamOption = new([], 1) }, false, false, false, false, ok, no)) == null) break;
            }
    }

    // Whoever goes on to a greater card leaves the team for a moment.
    void Advance()
    {
        var rules = See(c => c.Tables.Read<AdvanceRules>("advance"));
        foreach (var own in Cards().Where(o => o.Cared.Lv >= o.Card.MaxLv && global::Server.PlayerAdvance.Next(o.Card) is not null).OrderByDescending(o => o.Card.Kind).ToList())
        {
            if (rules.RequireItems.First(r => r.srcPlayerType == $"{own.Card.Letter}").items.Any(i => Has(i.itemAttrCode) < i.AmountFor(own.Card))) continue;
            if (own.Cared.Locked || own.Cared.Instructing || See(c => c.Lineup.Core.Contains(own.Id) || Arenas.Protects(c, own.Id)) || !IsHighEnough(own) || own.Plays && !Bench(own)) continue;
            Try((ok, no) => KivNetAPI.GetPlayerAdvanceAttempt(null, own.Id, ok, no));
            LineUp();
        }
    }

    // Tokens that the next advance won't need raise the limit of those who have reached it.
    void Raise()
    {
        const int advance = 90;
        while (new[] { "ADV_BALL_TOKEN", "ADV_BAT_TOKEN", "ADV_GLOVE_TOKEN" }.Min(Has) > advance
            && Team().FirstOrDefault(o => o.Cared.UpgradeCnt >= 3 && o.Cared.BonusMaxLv < Growth.MaxBonusLv && o.Cared.Lv >= o.Card.MaxLv + o.Cared.BonusMaxLv) is { } own
            && Try((ok, no) => KivNetAPI.GetPlayerMaxLvUpAttempt(null, own.Id, ok, no)) != null) { }
    }

    bool IsHighEnough(Own own)
    {
        if (own.Card.Kind != CardKind.Monster) return true;
        for (int most = own.Card.MaxLv + own.Cared.BonusMaxLv; most < global::Server.PlayerAdvance.MonsterLevel; most++)
            if (Try((ok, no) => KivNetAPI.GetPlayerMaxLvUpAttempt(null, own.Id, ok, no)) == null) return false;
        return true;
    }

    bool Bench(Own own, Predicate<Own>? wanted = null)
    {
        var lineup = See(c => c.Lineup.Standing());
        bool CanStandIn(Own o) => !o.Plays && o.Card.Season.Position == own.Card.Season.Position && o.Card.Kind is CardKind.Normal or CardKind.Special;
        bool PlaysAlready(Own o) => Team().Any(t => t != own && t.Card.Season.Person == o.Card.Season.Person);
        if (Cards().Find(o => CanStandIn(o) && wanted?.Invoke(o) != false && !PlaysAlready(o)) is not { } other) return false;
        string Ids(List<int> ids) => string.Join(",", ids.Select(id => id == own.Id ? other.Id : id));
        var startings = string.Join(",", lineup.Startings.Select(s => $"{s.Pos}:{(s.Card == own.Id ? other.Id : s.Card)}"));
        return Try((ok, no) => KivNetAPI.ModifyRoster(null, startings, "", Ids(lineup.Starters), Ids(lineup.Relievers), Ids(lineup.Closers), ok, no)) != null;
    }

    // Some tournaments ask for players of one club.
    void Gather(Func<bool> areEnough)
    {
        static string ClubOf(Own own) => own.Card.Season.Club.Today;
        foreach (var mates in Cards().GroupBy(ClubOf).OrderByDescending(g => g.Count(o => o.Plays)).ThenByDescending(g => g.Count()).Take(3).ToList())
            foreach (var other in Team().Where(o => ClubOf(o) != mates.Key).Reverse().ToList())
                if (areEnough()) return;
                else if (mates.Any(o => !o.Plays && o.Card.Season.Position == other.Card.Season.Position)) Bench(other, o => ClubOf(o) == mates.Key);
    }

    void Tidy()
    {
        var spare = Cards().Where(o => !o.Plays && See(c => !c.IsProtected(o.Cared))).ToList();
        int most = See(c => c.Lineup.Limit) - 15, count = Cards().Count;
        var useless = spare.Where(o => o.Card.Kind == CardKind.Normal && o.Card.Overall < 55).ToList();
        foreach (var own in useless.Concat(spare.Except(useless).Reverse().Take(Math.Max(0, count - useless.Count - most)))) Try((ok, no) => KivNetAPI.ReleasePlayer(null, own.Id, ok, no));
    }
}
