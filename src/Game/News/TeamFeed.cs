namespace Game;

/// <summary>The club's news, in the order of the answer.</summary>
public sealed class TeamFeedList(JsonNode? feeds)
{
    public readonly List<TeamFeed> feeds = JsonUtils.GetList(feeds, f => new TeamFeed(f));
}

/// <summary>Something that the analyst, a player or the press tells the club.</summary>
public sealed class TeamFeed
{
    public const string TEAM_FEED_CREATOR_ANALYST = "ANALYST", TEAM_FEED_CREATOR_PLAYER = "PLAYER", TEAM_FEED_CREATOR_PRESS = "PRESS",
        TEAM_FEED_TYPE_INFO = "INFO", TEAM_FEED_TYPE_REPLY = "REPLY", TEAM_FEED_TYPE_COMPARE = "COMPARE", TEAM_FEED_TYPE_TOURNAMENT = "TOURNAMENT",
        TEAM_FEED_VIEW_ALL = "ALL", TEAM_FEED_VIEW_LEAGUE = "LEAGUE", TEAM_FEED_VIEW_LADDER = "LADDER";

    public readonly int feedNo;
    public readonly string creator, msg;
    public readonly SimplePlayer? player;
    /// <summary>None when there is only the message, or when the kind isn't known.</summary>
    public readonly FeedData? data;
    public readonly string feedType;
    public readonly string? feedDataType;
    /// <summary>Of a tournament's entry.</summary>
    public readonly int roundNo;
    /// <summary>Where the entry may be shown.</summary>
    public readonly string view;
    /// <summary>WIN or LOSE, when it tells how a game went.</summary>
    public readonly string gameResult;

    public TeamFeed(JsonNode? feed)
    {
        feedType = JsonUtils.GetString(feed, "type");
        if (feedType == TEAM_FEED_TYPE_TOURNAMENT) roundNo = JsonUtils.GetInt(feed, "roundNo");
        feedNo = JsonUtils.GetInt(feed, "feedNo");
        creator = JsonUtils.GetString(feed, "creator");
        msg = JsonUtils.GetString(feed, "msg");
        if (JsonUtils.GetNode(feed, "data") is { } content)
        {
            feedDataType = JsonUtils.GetString(content, "type");
            data = FeedData.Read(feedDataType, content);
        }
        gameResult = JsonUtils.GetText(feed, "gameResult");
        if (JsonUtils.GetNode(feed, "player") is { } speaker) player = new(speaker, false);
        view = JsonUtils.GetString(feed, "view") is var place and not "null" ? place : TEAM_FEED_VIEW_ALL;
    }

    public bool IsTournament => feedType == TEAM_FEED_TYPE_TOURNAMENT;
}
