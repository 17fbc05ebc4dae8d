namespace Game;

/// <summary>A season of the ladder and the club's place in it; before joining, the groups to choose from.</summary>
public sealed class LadderMainInfo
{
    public enum MODE_TYPE { JOIN, READY, REWARD }

    const int NewestVersion = 6;
    const float ClearlyStronger = 1.03f;

    public readonly string mode, startDateStr, endDateStr;
    public readonly int year, no, overall, version, startPoint;
    public readonly ulong endDate;
    public readonly List<LadderGroup> groups = [];
    public readonly LadderGroup group = new(null);
    public readonly LadderTeam team = new(null);
    /// <summary>Games that the club has looked for, and those that others played against its defence.</summary>
    public readonly List<LadderGameLog> atkGames = [], defGames = [];
    public readonly List<Dictionary<string, int>> logs = [];
    public readonly List<LadderTeam> rankTeams = [];
    public readonly LadderPointRewardInfo pointRewardInfo = new(null);
    public readonly bool isProtected;
    /// <summary>Whether an opponent waits for a game that was broken off, and whether the season's end took one.</summary>
    public readonly bool isMatched, isGameOff;
    public readonly DeckInfo? deckInfo;
    public readonly LadderWinner? prevWinner;

    /// <summary>Whether today's team is so much stronger than the one that defends that the player should know.</summary>
    public bool IsDefenceWeak => mode != nameof(MODE_TYPE.REWARD) && deckInfo is not null && overall >= deckInfo.overall * ClearlyStronger;

    public LadderMainInfo(JsonNode? data)
    {
        (mode, startDateStr, endDateStr) = (JsonUtils.GetString(data, "mode"), JsonUtils.GetString(data, "startDateStr"), JsonUtils.GetString(data, "endDateStr"));
        startPoint = JsonUtils.GetInt(data, "startPoint");
        (year, no, overall, endDate) = (JsonUtils.GetInt(data, "year"), JsonUtils.GetInt(data, "no"), JsonUtils.GetInt(data, "overall"), JsonUtils.GetULong(data, "endDate"));
        version = JsonUtils.IsNotNull(data, "version") ? JsonUtils.GetInt(data, "version") : NewestVersion;
        (isProtected, isMatched, isGameOff) = (JsonUtils.GetBool(data, "protected"), JsonUtils.GetBool(data, "matched"), JsonUtils.GetBool(data, "gameOff"));
        if (JsonUtils.GetNode(data, "deckInfo") is { } deck)
        {
            deckInfo = new() { overall = JsonUtils.GetInt(deck, "overall") };
            deckInfo.deck.year = JsonUtils.GetInt(deck, "deckYear");
            (deckInfo.deck.teamCode, deckInfo.deck.grade) = (JsonUtils.GetText(deck, "deckTeamCode"), JsonUtils.GetText(deck, "deckGrade"));
        }
        if (JsonUtils.GetNode(data, "prevWinner") is { } winner) prevWinner = new(winner);
        if (mode == nameof(MODE_TYPE.JOIN)) groups = LadderGroup.getList(data, "groups");
        if (mode is not (nameof(MODE_TYPE.READY) or nameof(MODE_TYPE.REWARD))) return;
        (group, team) = (new(JsonUtils.GetNode(data, "groupInfo")), new(JsonUtils.GetNode(data, "team")));
        (atkGames, defGames) = (JsonUtils.GetList(data, "atkGames", g => new LadderGameLog(g)), JsonUtils.GetList(data, "defGames", g => new LadderGameLog(g)));
        logs = JsonUtils.GetList(data, "logs", l => new Dictionary<string, int> { [JsonUtils.GetString(l, "first")] = JsonUtils.GetInt(l, "second") });
        rankTeams = JsonUtils.GetList(data, "rankTeams", t => new LadderTeam(t));
        pointRewardInfo = new(JsonUtils.GetNode(data, "pointRewardInfo"));
    }

    /// <summary>That of the session.</summary>
    public static LadderMainInfo Current => new(JsonUtils.GetNode(GameData.Instance.CurrentLadderData, "ladderInfo"));

    /// <summary>That of an answer, which becomes the session's.</summary>
    public static LadderMainInfo Take(JsonNode? data)
    {
        if (JsonUtils.GetNode(data, "ladderInfo") is not null) GameData.Instance.CurrentLadderData = data;
        return Current;
    }
}
