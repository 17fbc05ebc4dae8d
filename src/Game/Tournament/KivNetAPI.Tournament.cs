namespace Game;

// The tournament.
public static partial class KivNetAPI
{
    public static void GetTournamentApply(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/tournament", handler, success, error);

    public static void GetTournament(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/tournament/@current", handler, success, error);

    public static void ApplyTournament(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/tournament/apply", handler, success, error);

    public static void GetTournamentTeam(Component? handler, int teamId, SuccessCallback? success) =>
        Get($"/tournament/teams/{teamId}", handler, success);

    public static void GetTournamentRoster(Component? handler, SuccessCallback? success) => Get("/tournament/roster", handler, success);

    public static void GetTournamentRound(Component? handler, string roundNo, SuccessCallback? success) =>
        Get($"/tournament/rounds/{roundNo}", handler, success);

    public static void VoteTournamentWinner(Component? handler, int slotNo, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/tournament/poll/{slotNo}", handler, success, error);

    public static void GetTournamentResult(Component? handler, SuccessCallback? success) => Get("/tournament/result", handler, success);

    public static void GetTournamentFinal(Component? handler, SuccessCallback? success) => Get("/tournament/final", handler, success);

    public static void GetTournamentFeeds(Component? handler, SuccessCallback? success) => Get("/tournament/feeds", handler, success);

    public static void ReplyTournamentFeed(Component? handler,
        SuccessCallback? success, ErrorCallback? error, int roundNo, int feedNo, int replyNo) =>
        Post($"/tournament/feeds/{roundNo}/{feedNo}/{replyNo}", new() { { "roundNo", roundNo }, { "feedNo", feedNo }, { "replyNo", replyNo } },
            handler, success, error);

    public static void ChangeTournamentStrategy(Component? handler, SuccessCallback? success, ErrorCallback? error, string strategy) =>
        Post("/tournament/strategy", new() { { "strategy", strategy } }, handler, success, error);

    public static void ReceiveTournamentReward(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/tournament/reward", new() { { "itemOptNo", "1" } }, handler, success, error);

    public static void ReceiveTournamentReward(Component? handler, SuccessCallback? success, ErrorCallback? error, YearSelectOption? option) =>
        Post("/tournament/reward", new() { { "itemOptNo", "1" } }, handler, success, error);

    public static void ReceiveTournamentPollReward(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/tournament/pollReward", handler, success, error);

    public static void GetTournamentWinners(Component? handler, SuccessCallback? success) => Get("/tournament/winners", handler, success);

    public static void GetTournamentSchedule(Component? handler, SuccessCallback? success) => Get("/tournament/schedule", handler, success);
}
