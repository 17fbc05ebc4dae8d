namespace Server;

/// <summary>A row of the calendar.</summary>
sealed class SpecialDay : DayRule
{
    public string Feature = "";
    public int Percent;
    /// <summary>The codes that it is about, all if there are none; one that ends with a line stands for all that begin so.</summary>
    public string[] Goods = [];

    public bool Concerns(string good) => good == "" || Goods.Length == 0 || Array.Exists(Goods, g => g == good || g.EndsWith('_') && good.StartsWith(g, StringComparison.Ordinal));
}
