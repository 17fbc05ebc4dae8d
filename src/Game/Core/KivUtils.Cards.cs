namespace Game;

// Kinds of cards, as the server, the colours and the pictures call them.
public sealed partial class KivUtils
{
    /// <summary>The kind behind the letter of a record; an unknown letter means a normal card.</summary>
    public static PlayerType GetPlayerType(string letter) => letter switch
    {
        "J" => PlayerType.SEASON,
        "S" => PlayerType.SPECIAL,
        "M" => PlayerType.MONSTER,
        "P" => PlayerType.PREVIEW,
        "A" => PlayerType.FRANCHISE,
        "F" => PlayerType.FA,
        "C" => PlayerType.CLASSIC,
        "U" => PlayerType.ULTIMATE,
        "V" => PlayerType.ULTIMATE_FA,
        _ => PlayerType.NORMAL,
    };
}
