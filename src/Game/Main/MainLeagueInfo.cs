namespace Game;

/// <summary>How the club stands in its league, and whom it meets next.</summary>
public sealed class MainLeagueInfo
{
    public int grade, roundNo, maxRoundNo, rank, winCnt, drawCnt, loseCnt;
    public string gradeName = "";
    /// <summary>The season is over when its result and its reward wait.</summary>
    public bool isPostSeason, isOver;
    /// <summary>The last game was left before its end.</summary>
    public bool gameWaits;
    /// <summary>The club has no regular game left.</summary>
    public bool IsPlayed => isPostSeason || maxRoundNo > 0 && winCnt + drawCnt + loseCnt >= maxRoundNo;
    /// <summary>Nobody while the season makes a pause: "".</summary>
    public string opponentName = "", opponentBadgeCode = "";
    public int opponentOverall;
    /// <summary>What the next game costs.</summary>
    public int energy;

    public MainLeagueInfo() { }

    public MainLeagueInfo(JsonNode? data) => SetData(data);

    public MainLeagueInfo(MainLeagueInfo other) => (grade, gradeName, isPostSeason, roundNo, maxRoundNo, rank, winCnt, drawCnt, loseCnt) =
        (other.grade, other.gradeName, other.isPostSeason, other.roundNo, other.maxRoundNo, other.rank, other.winCnt, other.drawCnt, other.loseCnt);

    public void SetData(JsonNode? data)
    {
        (grade, gradeName, isPostSeason) = (data.GetOrDefault("grade", 0), data.GetOrDefault("gradeName", ""), data.GetOrDefault("isPostSeason", false));
        (roundNo, maxRoundNo, rank) = (data.GetOrDefault("roundNo", 0), data.GetOrDefault("maxRoundNo", 0), data.GetOrDefault("rank", 0));
        (winCnt, drawCnt, loseCnt) = (data.GetOrDefault("winCnt", 0), data.GetOrDefault("drawCnt", 0), data.GetOrDefault("loseCnt", 0));
        (energy, isOver, gameWaits) = (data.GetOrDefault("energy", 0), data.GetOrDefault("isOver", false), data.GetOrDefault("gameWaits", false));
        var opponent = JsonUtils.GetNode(data, "opponent");
        (opponentName, opponentBadgeCode, opponentOverall) = (opponent.GetOrDefault("teamName", ""), opponent.GetOrDefault("badgeCode", ""), opponent.GetOrDefault("overall", 0));
    }
}
