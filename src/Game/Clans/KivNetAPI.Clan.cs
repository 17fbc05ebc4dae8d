namespace Game;

// The own clan, and clans at large.
public static partial class KivNetAPI
{
    public static void GetClan(Component? handler, SuccessCallback? success, ErrorCallback? error = null) => Get("/clan", handler, success, error);

    public static void GetClan(Component? handler, int clanId, SuccessCallback? success) => Get($"/clans/{clanId}", handler, success);

    public static void CancelAllClanApply(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/clans/@apply/cancelAll", handler, success, error);

    public static void ChangeClanIntro(Component? handler, string intro, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/clan/intro", new() { { "intro", intro } }, handler, success, error);

    public static void GetClanLeaderboard(Component? handler, SuccessCallback? success) => Get("/clans/leaderboards", handler, success);

    public static void GetClanLeaderboard(Component? handler, int stadiumId, SuccessCallback? success) =>
        Get($"/cvc/leaderboard/{stadiumId}", handler, success);

    public static void GetClanTeamHistory(Component? handler, SuccessCallback? success) => Get("/clan/teamHistory", handler, success);

    public static void GetClanActivity(Component? handler, SuccessCallback? success) => Get("/clan/activity", handler, success);

    public static void PlayClan(Component? handler, bool playForce, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/clan/game/play", new() { { "playForce", playForce } }, handler, success, error);

    public static void GetClanGame(Component? handler, SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Get("/clan/game", handler, success, onMsg: onMsg);

    public static void SetClanGameTeam(Component? handler, int no, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/clan/game/teams/{no}", handler, success, error);

    public static void SetClanKeyPlayer(Component? handler, int no, SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Post($"/clan/game/tactics/{no}", handler, success, onMsg: onMsg);

    public static void ProceedClanGame(Component? handler, SuccessCallback? success) => Post("/clan/game/proceed", handler, success);

    public static void GetClanManageInfo(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/clan/manage", handler, success, error);

    public static void GetClanTeams(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/clan/teams", handler, success, error);

    public static void GetClanApplicants(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/clan/applicants", handler, success, error);

    public static void ChangeClanName(Component? handler, string clanName, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/clan/name", new() { { "clanName", clanName } }, handler, success, error);

    public static void ChangeClanGreeting(Component? handler, string greeting, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/clan/greeting", new() { { "greeting", greeting } }, handler, success, error);

    public static void CloseClan(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/clan/close", handler, success, error);

    public static void ChangeClanStadium(Component? handler, int stadiumId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/clan/stadium", new() { { "stadiumId", stadiumId } }, handler, success, error);

    public static void ChangeClanRecruit(Component? handler, bool isRecruitable, bool immediatelyJoinable,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/clan/recruit", new() { { "recruitable", isRecruitable }, { "immediatelyJoinable", immediatelyJoinable } }, handler, success, error);

    public static void GetClanHistory(Component? handler, SuccessCallback? success) => Get("/clan/history", handler, success);

    public static void TransferClan(Component? handler, int teamId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/clan/teams/{teamId}/transfer", handler, success, error);

    public static void AppointClanTeam(Component? handler, int teamId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/clan/teams/{teamId}/appoint", handler, success, error);

    public static void KickClanTeam(Component? handler, int teamId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/clan/teams/{teamId}/kick", handler, success, error);

    public static void DismissClanTeam(Component? handler, int teamId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/clan/teams/{teamId}/dismiss", handler, success, error);

    public static void AcceptClanApplicant(Component? handler, int teamId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/clan/applicants/{teamId}/accept", handler, success, error);

    public static void DenyClanApplicant(Component? handler, int teamId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/clan/applicants/{teamId}/deny", handler, success, error);

    public static void GetClanChatList(Component? handler, SuccessCallback? success) => Get("/clan/chat", handler, success);

    public static void RegisterClanChatList(Component? handler, SuccessCallback? success, ErrorCallback? error, string msg) =>
        Post("/clan/chat", new() { { "msg", msg } }, handler, success, error);

    public static void GetClanZone(Component? handler, SuccessCallback? success) => Get("/clan/shop", handler, success);

    public static void GetClanShopItem(Component? handler, int dateId, int slotNo, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/clan/shop/items/{dateId}/{slotNo}", handler, success, error);

    public static void GetClanShopPlayer(Component? handler, int dateId, int slotNo, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/clan/shop/players/{dateId}/{slotNo}", handler, success, error);

    public static void GetCvCLeaderboard(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/cvc/leaderboard", handler, success, error);

    public static void ReceiveClanActivityReward(Component? handler, SuccessCallback? success) => Post("/clan/activity/reward", handler, success);

    public static void LeaveClan(Component? handler, SuccessCallback? success) => Post("/clan/leave", handler, success);

    public static void GetClanLobby(Component? handler, SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Get("/clanLobby", handler, success, error, onMsg);

    public static void GetClanCreateInfo(Component? handler, SuccessCallback? success) => Get("/clans/@new", handler, success, UILobby.Instance.ProcessClanError);

    public static void CreateClan(Component? handler, string clanName, int stadiumId, string intro, bool immediatelyJoinable,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/clans/@new", new() { { "clanName", clanName }, { "stadiumId", stadiumId }, { "greeting", intro }, { "immediatelyJoinable", immediatelyJoinable } },
            handler, success, error);

    public static void GetRecommendClans(Component? handler, SuccessCallback? success) => Get("/clans/recommends", handler, success, UILobby.Instance.ProcessClanError);

    public static void GetRecommendClans(Component? handler, string recType, SuccessCallback? success) =>
        Get($"/clans/recommends/{recType}", handler, success, UILobby.Instance.ProcessClanError);

    public static void SearchClan(Component? handler, string keyword, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/clans", new() { { "keyword", keyword } }, handler, success, error);

    public static void GetClanWaitingList(Component? handler, SuccessCallback? success) => Get("/clans/waiting", handler, success, UILobby.Instance.ProcessClanError);

    public static void ApplyClan(Component? handler, int clanId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/clans/{clanId}/apply", handler, success, error);

    public static void CancelClanApply(Component? handler, int clanId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/clans/{clanId}/cancel", handler, success, error);

    public static void JoinClan(Component? handler, int clanId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/clans/{clanId}/join", handler, success, error);
}
