namespace Server;

/// <summary>What a club was told, the latest first.</summary>
public sealed class NewsFeed
{
    public List<NewsEntry> Entries = [];
    public int LastNo;
    /// <summary>The latest entry when the player last looked.</summary>
    public int Seen;

    /// <summary>Another card of the same player: what he has said and what he was asked for stays his.</summary>
    internal void Replace(int old, int card)
    {
        foreach (var entry in Entries) entry.Replace(old, card);
    }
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

    internal void Replace(int old, int card)
    {
        Key = Key?.As(old, card);
        if (Idle.Remove(old, out var games)) Idle[card] = games;
        Next?.Replace(old, card);
    }
}
