namespace Server;

/// <summary>What a club was told, the latest first.</summary>
public sealed class NewsFeed
{
    public List<NewsEntry> Entries = [];
    public int LastNo;
    /// <summary>The latest entry when the player last looked.</summary>
    public int Seen;
}

/// <summary>What the news must remember so that they don't repeat themselves, and know a record when they see one.</summary>
public sealed class NewsMemory
{
    /// <summary>By wording, when it was said last.</summary>
    public Dictionary<string, long> Told = [];
    public int MostRuns, LongestStreak;
    /// <summary>Who has a task in the next league game.</summary>
    public KeyPlayer? Key;
    public long MissionDay, Day;
    /// <summary>By card: games in a row without a hit, and without playing.</summary>
    public Dictionary<int, int[]> Idle = [];
    /// <summary>What is said about the next opponent.</summary>
    public NewsEntry? Next;
}
