namespace Server;

/// <summary>One level of a skill.</summary>
public sealed record SkillInfo(string Code, string Category, string Position, int Lv, string Stat, LocalText Title, LocalText Descr, string When)
{
    public string Picture => $"skill/{Code}.png";
    /// <summary>The skill of which it is a level.</summary>
    public string Name => Code[..^2];
    /// <summary>What it adds while it works.</summary>
    public int Bonus => 2 + 2 * Lv;
}
