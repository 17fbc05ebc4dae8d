namespace Server;

/// <summary>Who a club is, as others see it.</summary>
public sealed class Profile
{
    public string Name = "", Team = "", Badge = "", Greeting = "", Language = "EN";
    /// <summary>It has had its present for an account.</summary>
    public bool WasLinked;
    public long Founded, LastLogin;
    /// <summary>The league grade, and the best so far.</summary>
    public int Grade, HighGrade;
    public List<string> RecentBadges = [];
}
