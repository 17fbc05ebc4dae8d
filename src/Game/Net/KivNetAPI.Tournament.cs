namespace Game;

// The tournament.
public static partial class KivNetAPI
{
    /// <summary>GET /tournament</summary>
    public static void GetTournamentApply(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/tournament", handler, success, error);

    /// <summary>GET /tournament/@current</summary>
    public static void GetTournament(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/tournament/@current", handler, success, error);

    /// <summary>POST /tournament/apply</summary>
    public static void ApplyTournament(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/tournament/apply", handler, success, error);

    /// <summary>GET /tournament/teams/{teamId}</summary>
    public static void GetTournamentTeam(Component? handler, int teamId, SuccessCallback? success) =>
        Get($"/tournament/teams/{teamId}", handler, success);

    /// <summary>GET /tournament/roster</summary>
    public static void GetTournamentRoster(Component? handler, SuccessCallback? success) => Get("/tournament/roster", handler, success);

    /// <summary>GET /tournament/rounds/{roundNo}</summary>
    public static void GetTournamentRound(Component? handler, string roundNo, SuccessCallback? success) =>
        Get($"/tournament/rounds/{roundNo}", handler, success);

    /// <summary>POST /tournament/poll/{slotNo}</summary>
    public static void VoteTournamentWinner(Component? handler, int slotNo, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/tournament/poll/{slotNo}", handler, success, error);

    /// <summary>GET /tournament/result</summary>
    public static void GetTournamentResult(Component? handler, SuccessCallback? success) => Get("/tournament/result", handler, success);

    /// <summary>GET /tournament/final</summary>
    public static void GetTournamentFinal(Component? handler, SuccessCallback? success) => Get("/tournament/final", handler, success);

    /// <summary>GET /tournament/feeds</summary>
    public static void GetTournamentFeeds(Component? handler, SuccessCallback? success) => Get("/tournament/feeds", handler, success);

    /// <summary>POST /tournament/feeds/{roundNo}/{feedNo}/{replyNo}</summary>
    public static void ReplyTournamentFeed(Component? handler,
        SuccessCallback? success, ErrorCallback? error, int roundNo, int feedNo, int replyNo) =>
        Post($"/tournament/feeds/{roundNo}/{feedNo}/{replyNo}", new() { { "roundNo", roundNo }, { "feedNo", feedNo }, { "replyNo", replyNo } },
            handler, success, error);

    /// <summary>POST /tournament/strategy</summary>
    public static void ChangeTournamentStrategy(Component? handler, SuccessCallback? success, ErrorCallback? error, string strategy) =>
        Post("/tournament/strategy", new() { { "strategy", strategy } }, handler, success, error);

    /// <summary>POST /tournament/reward</summary>
    public static void ReceiveTournamentReward(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/tournament/reward", new() { { "itemOptNo", "1" } }, handler, success, error);

    /// <summary>POST /tournament/reward</summary>
    public static void ReceiveTournamentReward(Component? handler, SuccessCallback? success, ErrorCallback? error, YearSelectOption? option) =>
        Post("/tournament/reward", new() { { "itemOptNo", "1" } }, handler, success, error);

    /// <summary>POST /tournament/pollReward</summary>
    public static void ReceiveTournamentPollReward(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/tournament/pollReward", handler, success, error);

    /// <summary>GET /tournament/winners</summary>
    public static void GetTournamentWinners(Component? handler, SuccessCallback? success) => Get("/tournament/winners", handler, success);

    /// <summary>GET /tournament/schedule</summary>
    public static void GetTournamentSchedule(Component? handler, SuccessCallback? success) => Get("/tournament/schedule", handler, success);
}
