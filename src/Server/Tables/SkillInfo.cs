namespace Server;

/// <summary>One level of a skill. What it adds is worth more the rarer its moment is.</summary>
public sealed record SkillInfo(string Code, string Category, string Position, int Lv, string Stat, LocalText Title, LocalText Descr, string When, int Step)
{
    public string Picture => $"skill/{Code}.png";
    /// <summary>The skill of which it is a level.</summary>
    public string Name => Code[..^2];
    /// <summary>What it adds while it works.</summary>
    public int Bonus => Step * (1 + Lv);
    /// <summary>The ratings that it adds to, in the order of the printed card's.</summary>
    public int[] Ratings { get; } = [.. Stat.Split(' ').Select(s => Array.IndexOf(Equipment.ratings, s) % 5)];
    public bool IsForDefence => Stat == "df";
    public bool IsForPitchers => Category.EndsWith('P');
    /// <summary>It helps everybody of his club instead of himself.</summary>
    public bool IsForClub => Category.StartsWith("AT", StringComparison.Ordinal);
}
