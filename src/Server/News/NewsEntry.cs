namespace Server;

/// <summary>Something that somebody tells the club, perhaps with answers to choose from or with a link.</summary>
public sealed class NewsEntry
{
    public int No;
    /// <summary>ANALYST, PRESS, or PLAYER with his card.</summary>
    public string Creator = "ANALYST";
    public int Player;
    public LocalText Text;
    /// <summary>Two or three answers. Any of them brings the goods.</summary>
    public List<LocalText> Answers = [];
    public List<Good> Goods = [];
    /// <summary>A key of the client's links, and the text of its button.</summary>
    public string Link = "";
    public LocalText LinkText;
    /// <summary>ALL, LEAGUE or LADDER.</summary>
    public string View = "ALL";
}
