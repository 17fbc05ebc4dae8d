namespace Game;

// Clan against clan.
public static partial class KivNetAPI
{
    public static void GetCvCRoster(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/cvc/roster", handler, success, error);

    public static void GetCvCRosterInfo(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/cvc/roster/info", handler, success, error);

    public static void ApplyCvCRoster(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/cvc/roster", handler, success, error);

    public static void GetCvCMatchSummary(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/cvc/match/summary", handler, success, error);

    public static void GetCvCMatchResult(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/cvc/match/result", handler, success, error);

    public static void GetCvCResultSummary(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/cvc/summary", handler, success, error);

    public static void GetCvC(Component? handler, SuccessCallback? success, ErrorCallback? error = null) => Get("/cvc", handler, success, error);

    public static void GetCvCMatch(Component? handler, int teamId, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/cvc/match/{teamId}", handler, success, error);

    public static void GetCvCMatchLog(Component? handler, int teamId, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/cvc/match/{teamId}/log", handler, success, error);

    public static void ReceiveCvCReward(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/cvc/reward", handler, success, error);

    public static void ReceiveCvCSeasonReward(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/cvc/seasonReward", handler, success, error);

    public static void MatchCvC(Component? handler, int otherTeamId, int otherSp, int mySp, int equipNo, int boosterNo,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/cvc/match/{otherTeamId}/{otherSp}", new() { { "mySp", mySp }, { "equipNo", equipNo }, { "boosterNo", boosterNo } },
            handler, success, error);

    public static void SetCvCKeyPlayer(Component? handler, int no, SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Post($"/cvc/tactics/{no}", handler, success, onMsg: onMsg);

    public static void GetCvCResult(Component? handler, SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Get("/cvc/result", handler, success, onMsg: onMsg);

    public static void ProceedCvCGame(Component? handler, SuccessCallback? success) => Post("/cvc/proceed", handler, success);

    public static void GetCvCOtherTeamRoster(Component? handler, SuccessCallback? success, int teamId) =>
        Get($"/cvc/roster/{teamId}", handler, success);

    public static void ReceiveFirstJoinReward(Component? handler, SuccessCallback? success) => Post("/clanLobby/firstJoinReward", handler, success);

    public static void ReceiveCvCOffenseReward(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/cvc/atkReward", handler, success, error);
}
