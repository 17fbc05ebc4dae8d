namespace Game;

/// <summary>A ranking of clans: of all, or of one ballpark, in the league or in the club match.</summary>
public sealed class CvCLeaderboardInfo
{
    public readonly CvCHeaderInfo header;
    public readonly CvCRankInfo? myRank;
    public readonly List<CvCRankInfo> ranks;
    public readonly List<Stadium> stadiums;
    public readonly int champCnt, stadiumId, year, no;
    public readonly string stadiumName, stadiumImgPath, topChampClanName;
    public readonly bool isMyStadium;

    public CvCLeaderboardInfo(JsonNode? data)
    {
        var board = JsonUtils.GetNode(data, "leaderboard");
        header = new(JsonUtils.GetNode(board, "header"));
        // The club match has names of its own, and tells of the own clan only where it plays.
        var inMatch = JsonUtils.GetNode(board, "myRank");
        myRank = (JsonUtils.GetNode(board, "rank") ?? inMatch) is { } own ? new(own) : null;
        ranks = JsonUtils.GetList(board, "ranks", r => new CvCRankInfo(r));
        stadiums = JsonUtils.GetList(data, "info", s => new Stadium(s));
        (champCnt, stadiumId, year, no) = (JsonUtils.GetInt(board, "champCnt"), JsonUtils.GetInt(board, "stadiumId"), JsonUtils.GetInt(board, "year"), JsonUtils.GetInt(board, "no"));
        (stadiumName, stadiumImgPath, topChampClanName) = (JsonUtils.GetString(board, "stadiumName"), JsonUtils.GetString(board, "stadiumImgPath"), JsonUtils.GetString(board, "topChampClanName"));
        if (JsonUtils.IsEmpty(board, "stadiumImgPath")) stadiumImgPath = $"stadium/{JsonUtils.GetText(board, "stadiumBadgeCode").ToLowerInvariant()}.png";
        isMyStadium = JsonUtils.GetBool(board, "myStadium") || inMatch is not null;
    }
}
