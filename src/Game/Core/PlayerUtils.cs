namespace Game;

/// <summary>How a card's year and name are written, by its kind.</summary>
public static class PlayerUtils
{
    public const string YEAR_COLOR = "[c1c1c1ff]";

    /// <summary>The name has at most so many characters, any number with -1.</summary>
    public static string GetFullName(Player pPlayer, int maxLength, bool withType, bool bAddColor)
    {
        var name = GetName(pPlayer, maxLength);
        return pPlayer.playerType switch
        {
            PlayerType.FRANCHISE or PlayerType.CLASSIC => name,
            PlayerType.ACE => withType ? "ACE " + name : name,
            _ => GetYear(pPlayer, bAddColor) + " " + name,
        };
    }

    public static string GetYear(Player pPlayer, bool bAddColor) => GetYear(pPlayer.playerType, pPlayer.year, pPlayer.seasonCode, bAddColor);
    public static string GetYear(FirstPlayer pPlayer, bool bAddColor) => GetYear(pPlayer.playerType, pPlayer.year, pPlayer.seasonCode, bAddColor);

    public static string GetYear(PlayerType playerType, int year, string? seasonCode, bool bAddColor)
    {
        if (playerType is PlayerType.FRANCHISE or PlayerType.CLASSIC) return "";
        if (playerType == PlayerType.ACE) return "ACE";
        var text = playerType == PlayerType.PREVIEW ? "" : $"'{year % 100:00}";
        if (playerType == PlayerType.SEASON) text += seasonCode;
        return bAddColor ? YEAR_COLOR + text + "[-]" : text;
    }

    public static string GetName(Player pPlayer, int maxLength) => GetName(pPlayer.name, maxLength);
    public static string GetName(string name, int maxLength) => maxLength == -1 ? name : KivUtils.substr(name, 0, maxLength);

    /// <summary>What follows a single period or, with two initials or none, the last word.</summary>
    public static string getLastName(string name) =>
        name.Count(c => c == '.') is 0 or 2 ? name.Split(' ', '.', '・', '·')[^1] : name[(name.IndexOf('.') + 1)..];
}
