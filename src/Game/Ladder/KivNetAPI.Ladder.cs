namespace Game;

// The ladder. A group code names a group; without one it is the own group.
public static partial class KivNetAPI
{
    public static void GetCurrentLadder(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/ladders/@current", handler, success, error);

    public static void JoinLadder(Component? handler, string ladderGroupCode, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/ladders/@current/{ladderGroupCode}/join", handler, success, error);

    public static void GetLadderLeaderboard(Component? handler, int page, SuccessCallback? success) =>
        Get($"/ladders/@current/leaderboard?page={page}", handler, success);

    public static void GetLadderLeaderboard(Component? handler, string ladderGroupCode, int page, SuccessCallback? success) =>
        Get($"/ladders/@current/leaderboards/{ladderGroupCode}?page={page}", handler, success);

    public static void GetLadderJumpUpBoard(Component? handler, SuccessCallback? success) => Get("/ladders/@current/jumpups", handler, success);

    public static void GetLadderJumpUpBoard(Component? handler, string ladderGroupCode, SuccessCallback? success) =>
        Get($"/ladders/@current/jumpups/{ladderGroupCode}", handler, success);

    public static void GetLadderWinnerBoard(Component? handler, SuccessCallback? success) => Get("/ladders/@prev/winners", handler, success);

    public static void GetLadderWinnerBoard(Component? handler, string ladderGroupCode, SuccessCallback? success) =>
        Get($"/ladders/@prev/winners/{ladderGroupCode}", handler, success);

    public static void PlayLadder(Component? handler, bool playForce, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/ladders/@current/play", new() { { "playForce", playForce } }, handler, success, error);

    public static void GetLadderResult(Component? handler, SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Get("/ladders/@current/result", handler, success, onMsg: onMsg);

    public static void SetLadderTactic(Component? handler, int no, SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Post($"/ladders/@current/tactics/{no}", handler, success, onMsg: onMsg);

    public static void ReceiveLadderReward(Component? handler, SuccessCallback? success, ErrorCallback? error, YearSelectOption? yearOption) =>
        Post("/ladders/@prev/reward", LadderRewardForm(yearOption), handler, success, error);

    public static void ReceiveLadderReward(Component? handler, string option,
        SuccessCallback? success, ErrorCallback? error, YearSelectOption? yearOption)
    {
        var form = LadderRewardForm(yearOption);
        form.Add("option", option);
        Post("/ladders/@prev/reward", form, handler, success, error);
    }

    public static void GetLadderRoster(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/ladders/@current/roster", handler, success, error);

    public static void SetLadderRoster(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/ladders/@current/roster", handler, success, error);

    public static void GetLadderTeamInfo(Component? handler, int teamId, SuccessCallback? success) =>
        Get($"/ladders/@current/teams/{teamId}", handler, success);

    public static void SetLadderReward(Component? handler, SuccessCallback? success) => Post("/ladders/@current/pointReward", handler, success);

    public static void SetAllLadderRewards(Component? handler, SuccessCallback? success) => Post("/ladders/@current/pointReward", new() { { "all", true } }, handler, success);

    public static void GetRecvLadderPointReward(Component? handler, SuccessCallback? success, string ladderGroundCode) =>
        Post($"/ladders/@current/{ladderGroundCode}/pointRewards", new() { { "ladderGroupCode", ladderGroundCode } }, handler, success);

    // Without a choice of years all of them count.
    static Form LadderRewardForm(YearSelectOption? yearOption) => yearOption is not null ? new() { { "itemOptNo", 1 } }
        : new() { { "year90", 1 }, { "year95", 1 }, { "year00", 1 }, { "year05", 1 }, { "year10", 1 }, { "itemOptNo", 1 } };
}
