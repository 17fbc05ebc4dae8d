namespace Game;

/// <summary>The server's clock, and what one screen leaves for the next.</summary>
public sealed class GameData : SingletonBehaviour<GameData>
{
    public enum MATCH_TYPE { LEAGUE, CLASSIC, LADDER, TOURNAMENT, CLAN, CLAN_CVC, FRIEND, FRIEND_LEAGUE, MAIN, SINGLE, ARENA, CLUB_MATCH }

    /// <summary>One choice in a search for players.</summary>
    public sealed class PlayerSearchOption(string key, bool isSelected)
    {
        public string Key = key;
        public bool IsSelected = isSelected;

        public PlayerSearchOption() : this("", true) { }
    }

    public const string LEAGUE_STATUS_CREATING = "CREATING", LEAGUE_STATUS_CREATED = "CREATED", LEAGUE_STATUS_READY = "READY",
        LEAGUE_STATUS_PLAYING = "PLAYING", LEAGUE_STATUS_DONE = "DONE", LEAGUE_STATUS_FEED = "FEED", LEAGUE_STATUS_RESULT = "RESULT",
        LEAGUE_STATUS_ROUND_END = "ROUND_END", LEAGUE_STATUS_TITLE_HOLDER = "TITLE_HOLDER", LEAGUE_STATUS_POST_SEASON = "POST_SEASON",
        LEAGUE_STATUS_POST_SEASON_END = "POST_SEASON_END", LEAGUE_STATUS_CHAMPION = "CHAMPION", LEAGUE_STATUS_FINISHED = "FINISHED";
    public const string LEAGUE_MODE_PR = "PR", LEAGUE_MODE_SP = "SP", LEAGUE_MODE_PO = "PS", LEAGUE_MODE_CS = "CS";
    public const int MAX_OVERALL_NUM = 9, MAX_TEAM_NUM = 7, MAX_YEAR_NUM = 9, MAX_TYPE_NUM = 5;
    const float LeastWideRatio = 1.8f;

    /// <summary>Milliseconds since 1970 in UTC: each answer sets it, and the frames carry it on.</summary>
    public long ServerTime;
    double restOfTime;
    public MATCH_TYPE CurrentMatchType;

    // the last answer of each mode, as it came
    JsonNode? currentLeagueData;
    public JsonNode? CurrentLadderData, CurrentTournamentData, CurrentTeamInfoData, CurrentShopData, CurrentEzoneData;
    /// <summary>When the shop's answer came.</summary>
    public long ShopTime;
    public JsonNode? CurrentClanData, CurrentCvCData, CurrentFriendData, CurrentFoundData, CurrentTotalRankData, CurrentClubMatchData;
    public JsonNode? CurrentSpecialAttendanceData, CurrentClassicData, toastLog_gameResult;
    public FriendZundInvite? currentFriendZundInvite;
    public bool bToastLog_liveSkip, bCacheAssetBundle;
    ScoreBoard? m_scoreBoard;
    GameResultHeader? m_gameResultHeader;

    public static new GameData Instance => GetOrCreateInstance();

    /// <summary>The club's own line-up and cards don't follow the rules of an arena that the player comes from.</summary>
    public void LeaveArena()
    {
        if (CurrentMatchType == MATCH_TYPE.ARENA) CurrentMatchType = MATCH_TYPE.MAIN;
    }

    public JsonNode? CurrentLeagueData
    {
        get => currentLeagueData;
        set
        {
            currentLeagueData = value;
            AutoLeagueManager.Instance.info.RefreshCurrentLeagueInfo();
        }
    }

    /// <summary>The size of the screen in units.</summary>
    public float Width => Stage.Current.Width;
    public float Height => Stage.Height;
    public bool IsWide => Width / Height >= LeastWideRatio;
    public Node UIRoot => Stage.Current.Root;

    // Frames aren't whole milliseconds: what is left of one counts with the next.
    protected override void OnUpdate()
    {
        restOfTime += Stage.Current.Elapsed * 1000.0;
        ServerTime += (long)restOfTime;
        restOfTime -= (long)restOfTime;
    }

    /// <summary>Forgets what the modes left; the main screen does so whenever it is filled.</summary>
    public void ResetData()
    {
        CurrentLeagueData = null;
        CurrentLadderData = CurrentTournamentData = CurrentTeamInfoData = CurrentShopData = CurrentEzoneData = null;
        CurrentClanData = CurrentFriendData = CurrentFoundData = CurrentTotalRankData = CurrentSpecialAttendanceData = CurrentClassicData = toastLog_gameResult = null;
        bToastLog_liveSkip = false;
        m_gameResultHeader = null;
        m_scoreBoard = null;
    }

    public void SetScoreBoard(ScoreBoard? scoreBoard) => m_scoreBoard = scoreBoard;
    public ScoreBoard? GetScoreBoard() => m_scoreBoard;
    public void SetGameResultHeader(GameResultHeader? header) => m_gameResultHeader = header;
    public GameResultHeader? GetGameResultHeader() => m_gameResultHeader;
}
