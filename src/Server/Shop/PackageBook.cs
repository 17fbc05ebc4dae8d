namespace Server;

/// <summary>The packages that a club has bought, by product.</summary>
public sealed class PackageBook
{
    public Dictionary<string, Entry> Bought = [];

    /// <summary>When each was last recommended unasked.</summary>
    public Dictionary<string, long> Offered = [];

    /// <summary>The limited ones that the player has been shown on their page.</summary>
    public HashSet<string> Seen = [];

    public sealed class Entry
    {
        public int Count;
        /// <summary>When it was bought last.</summary>
        public long Since;
        /// <summary>Daily payments sent since then.</summary>
        public int Days;
        /// <summary>Goals whose reward was taken.</summary>
        public List<int> Received = [];
    }
}
