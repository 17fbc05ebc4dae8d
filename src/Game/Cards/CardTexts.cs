namespace Game;

/// <summary>How cards and lists write and colour what a player is.</summary>
public static class CardTexts
{
    /// <summary>"'31 ULTIMATE"</summary>
    public static string Kind(Player player)
    {
        var (year, kind) = (PlayerUtils.GetYear(player, false), Texts.Find("Card_Kind_" + player.playerType) ?? player.playerType.ToString());
        return year is "" or "ACE" ? kind : $"{year} {kind}";
    }

    /// <summary>"'31 Teo Marquand", as lists and sentences call him. No blank stands for the year that a preview card lacks.</summary>
    public static string Name(Player player, bool isColoured) => player.playerType == PlayerType.PREVIEW ? player.name : PlayerUtils.GetFullName(player, -1, true, isColoured);

    /// <summary>"1B" for the code "B1".</summary>
    public static string Position(string code) => code is ['B', var number] ? $"{number}B" : code;

    /// <summary>The part of the field, which has a colour: catcher, infield, outfield, hitter, starters and closers.</summary>
    public static string Area(string code) => code switch { "C" or "DH" or "CP" => code, "LF" or "CF" or "RF" or "OF" => "OF", "SP" or "RP" => "SP", _ => "IF" };
}
