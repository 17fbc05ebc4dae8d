namespace Game;

// Leagues among friends, and invitations.
public static partial class KivNetAPI
{
    public static void GetFriendLeague(Component? handler, SuccessCallback? success) => Get("/friendLeagues", handler, success);

    public static void GetFriendLeagueCreateInfo(Component? handler, SuccessCallback? success) => Get("/friendLeagues/@new", handler, success);

    public static void CreateFriendLeague(Component? handler, string typeCode, string title, string pwd, string deckTeamCode, int overallType,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/friendLeagues/@new", new() { { "typeCode", typeCode }, { "title", title }, { "pwd", pwd }, { "deckTeamCode", deckTeamCode }, { "overallType", overallType } },
            handler, success, error);

    public static void GetFriendLeagueJoinInfo(Component? handler, int friendLeagueId, string pwd,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/friendLeagues/{friendLeagueId}", new() { { "pwd", pwd } }, handler, success, error);

    public static void JoinFriendLeague(Component? handler, int friendLeagueId, string pwd, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/friendLeagues/{friendLeagueId}/join", new() { { "pwd", pwd } }, handler, success, error);

    public static void LeaveFriendLeague(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/friendLeagues/@current/leave", handler, success, error);

    public static void FinishFriendLeague(Component? handler, SuccessCallback? success) => Post("/friendLeagues/@current/finish", handler, success);

    public static void PlayFriendLeague(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/friendLeagues/@current/play", handler, success, error);

    public static void SetFriendLeagueKeyPlayer(Component? handler, int no, SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Post($"/friendLeagues/@current/tactics/{no}", handler, success, onMsg: onMsg);

    public static void GetFriendLeagueSchedule(Component? handler, SuccessCallback? success) =>
        Get("/friendLeagues/@current/schedule", handler, success);

    public static void GetFriendLeagueRoster(Component? handler, SuccessCallback? success) => Get("/friendLeagues/roster", handler, success);

    public static void GetFriendLeagueTeamInfo(Component? handler, int teamId, SuccessCallback? success) =>
        Get($"/friendLeagues/teams/{teamId}", handler, success);

    public static void GetFriendZundInviteFID(Component? handler, SuccessCallback? success) => Get("/friends/zundInvite/fid", handler, success);

    public static Task GetFriendZundInviteMissions(Component? handler, SuccessCallback? success)
    {
        LegacyLog.LogWarning("[TRACE] GetFriendZundInviteMissions Called");
        return GetAsync("/friends/zundInvite/missions", handler, success);
    }

    public static void RequestFriendZundInviteMissionReward(Component? handler, int missionID, string option, SuccessCallback? success) =>
        Post($"/friends/zundInvite/missions/{missionID}", new() { { "option", option } }, handler, success);

    public static void GetFriendZundInviteMissionRewardableCnt(Component? handler, SuccessCallback? success)
    {
        LegacyLog.LogWarning("[TRACE] GetFriendZundInviteMissionRewardableCnt Called");
        Post("/friends/zundInvite/missions", handler, success);
    }
}
