namespace Server;

/// <summary>How many seasons in a row a club has been in the highest league and how often in a row it has won it, now and at best.</summary>
public sealed class TopRuns
{
    public int Stays, MostStays, Titles, MostTitles;

    /// <summary>After a season there or below: the next one begins.</summary>
    public void Follow(bool hasWonIt, bool isThere)
    {
        (Titles, Stays) = (hasWonIt ? Titles + 1 : 0, isThere ? Stays + 1 : 0);
        (MostTitles, MostStays) = (Math.Max(MostTitles, Titles), Math.Max(MostStays, Stays));
    }
}
