namespace Server;

/// <summary>What the server writes about friends, and how managers call their leagues.</summary>
sealed class FriendTexts
{
    public LocalText PointsTitle, PointsOver, Invited, AnyOverall, UpTo;
    /// <summary>Minutes, hours, one day and more days ago.</summary>
    public LocalText[] Ago = [];
    public LocalText[] Leagues = [];
}
