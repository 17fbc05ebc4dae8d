namespace Game;

/// <summary>A player's name and season as cards write them.</summary>
public static class PlayerUtils
{
    public const string YEAR_COLOR = "[c1c1c1ff]";

    public static string GetYear(Player pPlayer, bool bAddColor) => GetYear(pPlayer.playerType, pPlayer.year, pPlayer.seasonCode, bAddColor);

    public static string GetYear(PlayerType playerType, int year, string seasonCode, bool bAddColor)
    {
        var text = playerType switch
        {
            PlayerType.SEASON => $"'{year % 100:00}{seasonCode}",
            PlayerType.PREVIEW => "",
            _ => $"'{year % 100:00}"
        };
        return playerType is PlayerType.FRANCHISE or PlayerType.CLASSIC ? "" : playerType == PlayerType.ACE ? "ACE" : bAddColor ? YEAR_COLOR + text + "[-]" : text;
    }

    public static string getLastName(string name)
    {
        var parts = name.Split(' ', '.');
        return !name.Contains('.') || name.Count(c => c == '.') == 2 ? parts[^1] : name[(name.IndexOf('.') + 1)..];
    }
}
