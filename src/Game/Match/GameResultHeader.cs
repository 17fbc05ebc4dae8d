namespace Game;

public enum WinStatus { WIN, LOSE, DRAW }

/// <summary>A game as the server has decided it, with all that its screens show.</summary>
public sealed class GameResultHeader
{
    public const string DEFAULT_FG_COLOR = "(255,255,255)", DEFAULT_BG_COLOR = "(41,41,41)";
    const int MostSeeds = 32367;

    public readonly string gameType, replayData;
    public readonly SimpleTeam homeTeam, awayTeam;
    public readonly int homeScore, awayScore, momPlayerId, winningHitterId, viewTeamId, seed;
    public readonly WinStatus winStatus;
    public readonly GameResultTeamSet home, away;
    public readonly List<HomerunRecord> homeruns;
    public readonly List<InningPlayerRecord> stealBases;
    public readonly List<OtherGameResult> otherGameResults;
    public readonly List<CompleteAchv> completeAchvs;
    public readonly NEOKAZ.Reward? rewardForHome, rewardForAway;
    public readonly bool showSeasonRecord;
    /// <summary>The club's place on the ladder, before and after the game; 0 in other modes.</summary>
    public readonly int rankBefore, rank;
    public readonly GameResultTactic? homeTactic, awayTactic;
    public readonly List<PlayerExp> playerExps;
    /// <summary>How often it has been shown before.</summary>
    public int playCnt;

    public GameResultHeader(JsonNode? data)
    {
        gameType = JsonUtils.GetString(data, "gameType");
        (homeTeam, awayTeam) = (new(JsonUtils.GetNode(data, "homeTeam")), new(JsonUtils.GetNode(data, "awayTeam")));
        (homeScore, awayScore) = (JsonUtils.GetInt(data, "homeScore"), JsonUtils.GetInt(data, "awayScore"));
        replayData = JsonUtils.GetString(data, "replayData");
        winStatus = JsonUtils.GetString(data, "winStatus") switch { "WIN" => WinStatus.WIN, "LOSE" => WinStatus.LOSE, _ => WinStatus.DRAW };
        bool isLadder = gameType == "LADDER";
        (home, away) = (new(data, "home", isLadder), new(data, "away", isLadder));
        homeruns = JsonUtils.GetList(data, "homeruns", r => new HomerunRecord(r));
        stealBases = JsonUtils.GetList(data, "stealBases", r => new InningPlayerRecord(r));
        (momPlayerId, winningHitterId) = (JsonUtils.GetInt(data, "momPlayerId"), JsonUtils.GetInt(data, "winningHitterId"));
        otherGameResults = JsonUtils.GetList(data, "otherGameResults", r => new OtherGameResult(r));
        completeAchvs = CompleteAchv.Of(data);
        showSeasonRecord = JsonUtils.GetBool(data, "showSeasonRecord");
        rewardForHome = JsonUtils.GetNode(data, "rewardForHome") is { } forHome ? new(forHome) : null;
        rewardForAway = JsonUtils.GetNode(data, "rewardForAway") is { } forAway ? new(forAway) : null;
        if (rewardForHome is not null) LegacyLog.LogWarning($"[rewardForHome] : {rewardForHome}");
        homeTactic = JsonUtils.GetNode(data, "homeTactic") is { } ofHome ? new(ofHome) : null;
        awayTactic = JsonUtils.GetNode(data, "awayTactic") is { } ofAway ? new(ofAway) : null;
        playerExps = JsonUtils.GetList(data, "playerExps", e => new PlayerExp(e));
        viewTeamId = JsonUtils.GetInt(data, "viewTeamId");
        (rankBefore, rank) = (JsonUtils.GetInt(data, "rankBefore"), JsonUtils.GetInt(data, "rank"));
        seed = JsonUtils.IsEmpty(data, "seed") ? Stage.Current.Random.Next(MostSeeds) : JsonUtils.GetInt(data, "seed");
        playCnt = JsonUtils.GetInt(data, "playCnt");
    }

    /// <summary>How the screens call its end. In the final of a tournament that others have reached nobody here has won or lost.</summary>
    public string Outcome => gameType == "TOURNAMENT" && !GameContext.Instance.IsMyTeam(homeTeam.teamId) && !GameContext.Instance.IsMyTeam(awayTeam.teamId) ? "others"
        : winStatus switch { WinStatus.WIN => "win", WinStatus.LOSE => "lose", _ => "draw" };

    /// <summary>What the player's club got for it.</summary>
    public NEOKAZ.Reward? Reward => GameContext.Instance.IsMyTeam(homeTeam.teamId) ? rewardForHome : rewardForAway;

    /// <summary>Whether every list has what the screens of the game need; one that hasn't can't be shown.</summary>
    public bool IsComplete => home.IsComplete && away.IsComplete;
}
