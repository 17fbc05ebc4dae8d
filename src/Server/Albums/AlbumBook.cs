namespace Server;

/// <summary>The cards a club wishes for, and the pages and badges that it was rewarded for.</summary>
public sealed class AlbumBook
{
    public List<int> Wishes = [];
    public List<string> Taken = [];
}
