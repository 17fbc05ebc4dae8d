namespace Game;

/// <summary>A page of a season's ranking.</summary>
public sealed class LadderLeaderboard(JsonNode? data)
{
    const int FullPage = 50;

    public readonly int year = JsonUtils.GetInt(data, "year"), no = JsonUtils.GetInt(data, "no");
    public readonly int page = JsonUtils.IsNotNull(data, "page") ? JsonUtils.GetInt(data, "page") : 1, listSize = JsonUtils.IsNotNull(data, "listSize") ? JsonUtils.GetInt(data, "listSize") : FullPage;
    public readonly ulong endDate = JsonUtils.GetULong(data, "endDate");
    public readonly LadderTeam? team = JsonUtils.GetNode(data, "team") is { } own ? new(own) : null;
    public readonly List<LadderTeam> teams = JsonUtils.GetList(data, "teams", t => new LadderTeam(t));
    public readonly LadderGroup group = new(JsonUtils.GetNode(data, "group"));
    public readonly List<LadderGroup> groups = LadderGroup.getList(data, "groups");
}

/// <summary>Who has won the most points today.</summary>
public sealed class LadderJumpUpBoard(JsonNode? data)
{
    public readonly string today = JsonUtils.GetString(data, "today");
    public readonly LadderGroup group = new(JsonUtils.GetNode(data, "group"));
    public readonly List<LadderGroup> groups = LadderGroup.getList(data, "groups");
    public readonly List<LadderJumpUp> teams = JsonUtils.GetList(data, "teams", t => new LadderJumpUp(t));
}

/// <summary>A club's climb of the day.</summary>
public sealed class LadderJumpUp(JsonNode? data)
{
    public readonly int teamId = JsonUtils.GetInt(data, "teamId"), rank = JsonUtils.GetInt(data, "rank"), gameCnt = JsonUtils.GetInt(data, "gameCnt"), point = JsonUtils.GetInt(data, "point"), delta = JsonUtils.GetInt(data, "delta");
    public readonly string teamName = JsonUtils.GetString(data, "teamName"), badgeCode = JsonUtils.GetString(data, "badgeCode");
}

/// <summary>The champions of a group.</summary>
public sealed class LadderWinnerBoard(JsonNode? data)
{
    public readonly LadderGroup group = new(JsonUtils.GetNode(data, "group"));
    public readonly List<LadderGroup> groups = LadderGroup.getList(data, "groups");
    public readonly List<LadderWinner> winners = JsonUtils.GetList(data, "winners", w => new LadderWinner(w));
}
