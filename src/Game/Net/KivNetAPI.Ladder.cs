namespace Game;

// The ladder. A group code names a group; without one it is the own group.
public static partial class KivNetAPI
{
    /// <summary>GET /ladders/@current</summary>
    public static void GetCurrentLadder(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/ladders/@current", handler, success, error);

    /// <summary>POST /ladders/@current/{ladderGroupCode}/join</summary>
    public static void JoinLadder(Component? handler, string ladderGroupCode, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/ladders/@current/{ladderGroupCode}/join", handler, success, error);

    /// <summary>GET /ladders/@current/leaderboard</summary>
    public static void GetLadderLeaderboard(Component? handler, int page, SuccessCallback? success) =>
        Get($"/ladders/@current/leaderboard?page={page}", handler, success);

    /// <summary>GET /ladders/@current/leaderboards/{ladderGroupCode}</summary>
    public static void GetLadderLeaderboard(Component? handler, string ladderGroupCode, int page, SuccessCallback? success) =>
        Get($"/ladders/@current/leaderboards/{ladderGroupCode}?page={page}", handler, success);

    /// <summary>GET /ladders/@current/jumpups</summary>
    public static void GetLadderJumpUpBoard(Component? handler, SuccessCallback? success) => Get("/ladders/@current/jumpups", handler, success);

    /// <summary>GET /ladders/@current/jumpups/{ladderGroupCode}</summary>
    public static void GetLadderJumpUpBoard(Component? handler, string ladderGroupCode, SuccessCallback? success) =>
        Get($"/ladders/@current/jumpups/{ladderGroupCode}", handler, success);

    /// <summary>GET /ladders/@prev/winners</summary>
    public static void GetLadderWinnerBoard(Component? handler, SuccessCallback? success) => Get("/ladders/@prev/winners", handler, success);

    /// <summary>GET /ladders/@prev/winners/{ladderGroupCode}</summary>
    public static void GetLadderWinnerBoard(Component? handler, string ladderGroupCode, SuccessCallback? success) =>
        Get($"/ladders/@prev/winners/{ladderGroupCode}", handler, success);

    /// <summary>POST /ladders/@current/play</summary>
    public static void PlayLadder(Component? handler, bool playForce, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/ladders/@current/play", new() { { "playForce", playForce } }, handler, success, error);

    /// <summary>GET /ladders/@current/result</summary>
    public static void GetLadderResult(Component? handler, SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Get("/ladders/@current/result", handler, success, onMsg: onMsg);

    /// <summary>POST /ladders/@current/tactics/{no}</summary>
    public static void SetLadderTactic(Component? handler, int no, SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Post($"/ladders/@current/tactics/{no}", handler, success, onMsg: onMsg);

    /// <summary>POST /ladders/@prev/reward</summary>
    public static void ReceiveLadderReward(Component? handler, SuccessCallback? success, ErrorCallback? error, YearSelectOption? yearOption) =>
        Post("/ladders/@prev/reward", LadderRewardForm(yearOption), handler, success, error);

    /// <summary>POST /ladders/@prev/reward</summary>
    public static void ReceiveLadderReward(Component? handler, string option,
        SuccessCallback? success, ErrorCallback? error, YearSelectOption? yearOption)
    {
        var form = LadderRewardForm(yearOption);
        form.Add("option", option);
        Post("/ladders/@prev/reward", form, handler, success, error);
    }

    /// <summary>GET /ladders/@current/roster</summary>
    public static void GetLadderRoster(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/ladders/@current/roster", handler, success, error);

    /// <summary>POST /ladders/@current/roster</summary>
    public static void SetLadderRoster(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/ladders/@current/roster", handler, success, error);

    /// <summary>GET /ladders/@current/teams/{teamId}</summary>
    public static void GetLadderTeamInfo(Component? handler, int teamId, SuccessCallback? success) =>
        Get($"/ladders/@current/teams/{teamId}", handler, success);

    /// <summary>POST /ladders/@current/pointReward</summary>
    public static void SetLadderReward(Component? handler, SuccessCallback? success) => Post("/ladders/@current/pointReward", handler, success);

    /// <summary>POST /ladders/@current/{ladderGroundCode}/pointRewards</summary>
    public static void GetRecvLadderPointReward(Component? handler, SuccessCallback? success, string ladderGroundCode) =>
        Post($"/ladders/@current/{ladderGroundCode}/pointRewards", new() { { "ladderGroupCode", ladderGroundCode } }, handler, success);

    // Without a choice of years all of them count.
    static Form LadderRewardForm(YearSelectOption? yearOption) => yearOption is not null ? new() { { "itemOptNo", 1 } }
        : new() { { "year90", 1 }, { "year95", 1 }, { "year00", 1 }, { "year05", 1 }, { "year10", 1 }, { "itemOptNo", 1 } };
}
