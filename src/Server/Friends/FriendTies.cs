namespace Server;

/// <summary>Whom a club is friends with, who has asked whom, and what its friendlies have brought.</summary>
public sealed class FriendTies
{
    public List<Friend> Friends = [];
    public List<Request> Received = [], Sent = [];
    /// <summary>The managers whom the club was shown last.</summary>
    public List<int> Recommended = [];
    /// <summary>Friendlies played on a day.</summary>
    public int Day, Games;
    /// <summary>Whom the club has played since a clan mate last spoke of such a game.</summary>
    public int Last;
    /// <summary>The last day on which a friend came to play by himself.</summary>
    public int VisitDay;
    /// <summary>What friends wrote, by its wording, and when.</summary>
    public Dictionary<string, long> Heard = [];
    /// <summary>When the club won its league last.</summary>
    public long Title;
    /// <summary>Champion points of a season, the steps whose reward was taken, and how often the bonus was.</summary>
    public int Season, Points, Bonuses;
    public List<int> Steps = [];
    /// <summary>The secret in the club's link, how many new players came by it, and the rewards taken for them.</summary>
    public string Invitation = "";
    public int Invited;
    public List<int> Thanked = [];
    /// <summary>Invitations sent through the social network.</summary>
    public int SentOutside;
    /// <summary>The club itself has told who invited it.</summary>
    public bool WasInvited;

    internal Friend? Find(int club) => Friends.Find(f => f.Club == club);

    public sealed class Friend
    {
        public int Club;
        public long Since;
        /// <summary>The last game between the two.</summary>
        public long Played;
        public int Runs, Against;
        /// <summary>The last game that the club itself has begun.</summary>
        public long Challenged;
        /// <summary>When the friend won the club's own league, if he did so in its last season.</summary>
        public long Title;
    }

    /// <summary>The other club, and when it was asked or has asked.</summary>
    public sealed class Request
    {
        public int Club;
        public long Time;
    }
}
