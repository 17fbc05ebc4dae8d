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
    /// <summary>For each answer what is said to it, what it does, and what it costs in points.</summary>
    public List<NewsReply> Replies = [];
    public List<Good> Goods = [];
    /// <summary>A key of the client's links, and the text of its button.</summary>
    public string Link = "";
    /// <summary>What to show there: "P|CODE" is a pitchers' skill, "F|CODE" a fielders'.</summary>
    public string LinkData = "";
    public LocalText LinkText;
    /// <summary>ALL, LEAGUE or LADDER.</summary>
    public string View = "ALL";
    /// <summary>WIN or LOSE, when it tells how a game went.</summary>
    public string GameResult = "";
    /// <summary>KEY_PLAYER, FA, YEAR_FA or MISSION: something to choose from below the text.</summary>
    public string Kind = "";
    public List<KeyPlayer> Keys = [];
    public List<NewsAgent> Agents = [];
    public List<NewsMission> Missions = [];
    public bool AllTaken;
    /// <summary>Until when it is true; 0 for ever.</summary>
    public long Until;
    /// <summary>An injured player who is still to play, if it asks to change that.</summary>
    public int Injured;

    internal void Replace(int old, int card)
    {
        if (Player == old) Player = card;
        if (Injured == old) Injured = card;
        Keys = Keys.ConvertAll(k => k.As(old, card));
    }
}

/// <summary>What follows an answer.</summary>
public sealed class NewsReply
{
    public LocalText Reaction;
    /// <summary>REST, STAY, DINNER, CHEER or nothing.</summary>
    public string Does = "";
    public int Ap;
}

/// <summary>A free agent with his price.</summary>
public sealed class NewsAgent
{
    public int Card, Ap;
    public bool Signed;
}

/// <summary>Something to do so often, counted from when it was asked.</summary>
public sealed class NewsMission
{
    public int Task, From;
    public bool Taken;
}
