namespace Server;

/// <summary>What a club was told, the latest first.</summary>
public sealed class NewsFeed
{
    public List<NewsEntry> Entries = [];
    public int LastNo;
}
