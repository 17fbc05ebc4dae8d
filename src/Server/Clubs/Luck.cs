namespace Server;

/// <summary>A club's dice. All chance in operations comes from here, so that tests can repeat it.</summary>
public sealed class Luck(uint seed)
{
    Dice dice = new(seed);

    /// <summary>From 0 to one less than the count.</summary>
    public int Next(int count) => dice.Next(count);
    /// <summary>From the least to the most, both included.</summary>
    public int Next(int least, int most) => least + dice.Next(most - least + 1);
    public bool Chance(double percent) => dice.Part() * 100 < percent;
    /// <summary>For a game, or for other dice.</summary>
    public uint Seed() => dice.Next();
    public T Pick<T>(IReadOnlyList<T> all) => all[dice.Next(all.Count)];

    /// <summary>One of the rows, each as often as its weight says.</summary>
    public T Draw<T>(IEnumerable<T> rows, Func<T, double> weight)
    {
        var all = rows as IReadOnlyCollection<T> ?? [.. rows];
        double left = dice.Part() * all.Sum(weight);
        T? last = default;
        foreach (var row in all)
        {
            if (weight(row) <= 0) continue;
            last = row;
            if ((left -= weight(row)) < 0) break;
        }
        return last ?? throw new InvalidOperationException("nothing to draw from");
    }

    /// <summary>Such rows in percent, as clients show them.</summary>
    public static object Odds(IEnumerable<KeyValuePair<int, double>> weights)
    {
        var all = weights.ToList();
        return all.Select(w => new { no = w.Key, prob = Math.Round(100 * w.Value / all.Sum(o => o.Value), 2) });
    }

    /// <summary>Several of them, none twice.</summary>
    public List<T> Deal<T>(IEnumerable<T> from, int count)
    {
        var all = from.ToList();
        for (int i = 0; i < Math.Min(count, all.Count); i++)
        {
            int other = i + dice.Next(all.Count - i);
            (all[i], all[other]) = (all[other], all[i]);
        }
        return all.Count <= count ? all : all[..count];
    }
}
