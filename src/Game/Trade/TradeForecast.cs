namespace Trades;

/// <summary>
/// What may come out of a trade, worked out from the kinds and costs of the cards that go. The client shows it and the server draws
/// by it, so both are built with this file. Kinds have the numbers that both know them by.
/// </summary>
sealed class TradeForecast
{
    internal enum Boost { None, Special, Monster }

    /// <summary>The outcome's number is that of TradePlayerType, or -1 when it was certain what comes back.</summary>
    internal readonly record struct Row(int Kind, int Least, int Most, double Chance, int Outcome = -1);

    const int normal = 0, season = 1, special = 2, monster = 3, preview = 4, franchise = 5, classic = 9, ultimate = 10;
    const int worthOfMonster = 7800, firstStep = 4, lastStep = 8;

    // The lowest and the highest overall of each step.
    static readonly (int Least, int Most)[] ranges =
        [(40, 49), (40, 49), (50, 54), (55, 59), (60, 64), (65, 69), (70, 74), (75, 79), (80, 89), (90, 99), (100, 109)];

    readonly List<Row> rows = [];

    TradeForecast() { }

    internal IReadOnlyList<Row> Rows => rows;
    /// <summary>What more points would raise.</summary>
    internal Boost ByPoints { get; private set; }
    /// <summary>What cash would raise.</summary>
    internal Boost ByCash { get; private set; }

    /// <summary>None for cards that can't go together. The chances are whole percent that make 100, or raw they are fractions of 1.</summary>
    internal static TradeForecast Of(IReadOnlyList<(int Kind, int Cost)> cards, bool useAp = false, bool useCash = false, bool isRaw = false)
    {
        var forecast = new TradeForecast();
        int Count(int kind) => cards.Count(c => c.Kind == kind);
        int classics = Count(classic), both = classics + Count(franchise);
        if (cards.Count < 2 || both is 2 or 3 || new[] { season, preview, ultimate }.Any(k => Count(k) is 2 or 3)) return forecast;

        foreach (int kind in new[] { season, preview, ultimate })
            if (Count(kind) == 4) forecast.Add(kind, 100);
        if (both == 4)
        {
            int percent = classics switch { 0 => 10, 1 => 25, 2 => 55, 3 => 90, _ => 100 };
            forecast.Add(classic, percent);
            if (percent < 100) forecast.Add(franchise, 100 - percent);
        }
        if (forecast.rows.Count > 0) return forecast;
        forecast.Balance(cards, useAp, useCash, isRaw);
        // One boost may leave nothing for the other to raise: nobody pays for that.
        if (IsSame(cards, (true, useCash), (false, useCash))) forecast.ByPoints = Boost.None;
        useAp &= forecast.ByPoints != Boost.None;
        if (IsSame(cards, (useAp, true), (useAp, false))) forecast.ByCash = Boost.None;
        return forecast;
    }

    static bool IsSame(IReadOnlyList<(int Kind, int Cost)> cards, (bool Ap, bool Cash) one, (bool Ap, bool Cash) other)
    {
        TradeForecast a = new(), b = new();
        a.Balance(cards, one.Ap, one.Cash, false);
        b.Balance(cards, other.Ap, other.Cash, false);
        return a.rows.SequenceEqual(b.rows);
    }

    void Add(int kind, int percent)
    {
        var (least, most) = RangeOf(kind);
        rows.Add(new(kind, least, most, percent));
    }

    /// <summary>For an offer with an item that keeps a kind.</summary>
    internal static TradeForecast OfKind(int kind)
    {
        var forecast = new TradeForecast();
        forecast.Add(kind, 100);
        return forecast;
    }

    static (int Least, int Most) RangeOf(int kind) => kind == monster ? (70, 89) : ranges[kind switch { season or franchise => 2, preview => 4, classic or ultimate => 6, _ => 1 }];

    // ---- a mixed offer: what comes back is worth a fixed part of what goes

    sealed class TradeTarget(int outcome, int kind, int mul = 1, int up = 0)
    {
        public readonly int Outcome = outcome, Kind = kind, Mul = mul, Up = up;
        public bool IsValid, IsTop = kind is monster or ultimate;
        public double Value, Prob;
    }

    void Balance(IReadOnlyList<(int Kind, int Cost)> cards, bool useAp, bool useCash, bool isRaw)
    {
        bool hasUltimate = cards.Any(c => c.Kind == ultimate), hasTop = hasUltimate || cards.Any(c => c.Kind == monster), hasSpecial = cards.Any(c => c.Kind == special);
        double worth = cards.Sum(c => c.Kind is monster or ultimate ? worthOfMonster : (1 << Math.Max(firstStep, c.Cost) - 1) * (c.Kind == special ? 10 : 1));
        double target = worth * (hasTop ? .58 : hasSpecial ? .71 : .9);
        int step = Math.Clamp(hasTop ? lastStep : (int)MathF.Floor(hasSpecial ? Log2(target / 9.1) + 1 : Log2(target / .9)), firstStep, lastStep);

        // The order decides who gives way first, and who wins a tie.
        TradeTarget n = new(0, normal), nUp = new(1, normal, up: 1), s = new(2, special, 10), sUp = new(3, special, 10, 1), m = new(4, monster, 100), u = new(7, ultimate, 100);
        TradeTarget[] all = [n, nUp, s, sUp, m, u];
        foreach (var t in all) t.Value = t.IsTop ? worthOfMonster : MathF.Pow(2, step - 1 + t.Up) * t.Mul;

        // One outcome may have a fixed share; two others then make up the worth.
        var (valid, fix, part) = hasUltimate ? ([], null, 0) : hasTop ? ([s, m], null, 0)
            : hasSpecial ? target >= 1164.8 ? ([n, s, m], n, .1) : ([n, s, sUp], s, .05)
            : step < lastStep ? ([n, nUp, s], n, .3) : (new[] { n, s }, (TradeTarget?)null, 0d);
        foreach (var t in valid) t.IsValid = true;
        double total = valid.Where(t => t != fix).Sum(t => t.Value), rest = target, free = part - 1;
        if (fix is not null)
        {
            fix.Prob = part;
            rest -= fix.Value * part;
        }
        foreach (var t in valid)
            if (t != fix) t.Prob = (rest + free * (total - t.Value)) / (2 * t.Value - total);

        double specials = s.Prob + sUp.Prob;
        var raised = sUp.IsValid ? sUp : s.IsValid ? s : null;
        // What comes from the raised one itself would be paid for nothing.
        bool byPoints = raised is not null && new[] { n, nUp, s, sUp }.Any(t => t != raised && t.Prob > 0);
        if (useAp && byPoints) Raise(raised!, .05 + .15 * specials, [n, nUp, s, sUp]);
        if (useCash && m.IsValid) Raise(m, .05 + .3 * m.Prob, [n, nUp, s, sUp]);
        else if (useCash && raised is not null) Raise(raised, .12 + .5 * specials, raised == sUp ? [n, nUp, s] : [n, nUp, sUp]);
        if (raised is not null) ByCash = Boost.Special;
        if (byPoints) ByPoints = Boost.Special;
        if (m.IsValid) ByCash = Boost.Monster;

        if (isRaw) rows.AddRange(all.Where(t => t.Prob > 0).Select(t => new Row(t.Kind, 0, 0, t.Prob, t.Outcome)));
        else Round([.. all.Where(t => t.Prob > 0)], step);
    }

    // Single precision gives whole numbers at exact powers of two.
    static float Log2(double value) => MathF.Log((float)value) / .6931472f;

    /// <summary>Others give what one gains, in their order. More points may take it from the raised one itself.</summary>
    static void Raise(TradeTarget raised, double more, TradeTarget[] givers)
    {
        raised.Prob += more;
        foreach (var giver in givers)
        {
            double given = Math.Min(more, giver.Prob);
            if (more <= giver.Prob) giver.Prob -= more;
            else giver.Prob = 0;
            more -= given;
        }
        raised.Prob = Math.Min(1, raised.Prob);
    }

    void Round(TradeTarget[] possible, int step)
    {
        if (possible.Length == 0) return;
        var percents = possible.Select(t => Math.Max(1, Percent(t.Prob))).ToArray();
        for (int i = 0; i < possible.Length; i++)
            if (possible[i].IsTop) percents[i] = Math.Min(100, percents[i]);
        int missing = 100 - percents.Sum();
        var adjusted = missing < 0 ? possible.MaxBy(t => t.Prob)! : possible.MinBy(t => t.Prob)!;
        percents[Array.IndexOf(possible, adjusted)] += missing;
        for (int i = 0; i < possible.Length; i++)
        {
            var t = possible[i];
            var (least, most) = t.IsTop ? RangeOf(monster) : ranges[Math.Min(lastStep, step + t.Up)];
            rows.Add(new(t.Kind, least, most, percents[i], t.Outcome));
        }
    }

    static int Percent(double part)
    {
        double percent = part * 100;
        return (int)(percent - Math.Truncate(percent) >= .5 ? MathF.Ceiling((float)percent) : MathF.Floor((float)percent));
    }
}
