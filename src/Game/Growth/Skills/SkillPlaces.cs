namespace Game;

/// <summary>The positions by which the skill screens list skills.</summary>
static class SkillPlaces
{
    static readonly string[] fielders = ["ALL", "C", "IF", "OF", "CL"], pitchers = ["ALL", "SP", "RP", "CP"];

    public static string[] Of(bool isFielder) => isFielder ? fielders : pitchers;

    /// <summary>Who relieves may also close.</summary>
    public static bool Has(string key, string skillPlayerPos) => skillPlayerPos == key || skillPlayerPos == "RCP" && key is ("RP" or "CP");

    /// <summary>The number of a position's title.</summary>
    public static int TitleOf(string key, bool isFielder) => key switch { "C" => 0, "CP" => 1, "IF" => 3, "OF" => 4, "RP" => 6, "SP" => 7, "CL" => 8, _ => isFielder ? 2 : 5 };
}
