namespace Server;

/// <summary>Which clans there are, and until when time has passed for them.</summary>
public sealed class ClanWorld
{
    public List<int> Clans = [];
    public int LastId;
    public long Seen;
}
