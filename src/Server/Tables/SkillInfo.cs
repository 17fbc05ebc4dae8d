namespace Server;

/// <summary>One level of a skill.</summary>
public sealed record SkillInfo(string Code, string Category, string Position, int Lv, string Stat, LocalText Title, LocalText Descr)
{
    public string Picture => $"skill/{Code}.png";
    /// <summary>What it adds while it works.</summary>
    public int Bonus => 2 + 2 * Lv;
}
