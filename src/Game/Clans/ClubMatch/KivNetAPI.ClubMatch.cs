namespace Game;

// Club matches, in which the members of a clan play those of another.
public static partial class KivNetAPI
{
    /// <summary>Rewards come with it.</summary>
    public static void GetClanWar(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/clanWar", new() { IsQuery = true }, handler, success, error);

    public static void GetClanWarRegisterRoster(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/clanWar/roster", handler, success, error);

    public static void PostClanWarRegisterRoster(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/clanWar/roster", handler, success, error);

    public static void GetClanWarOtherRoster(Component? handler, int teamID, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/clanWar/roster/{teamID}", handler, success, error);

    public static void PostClanWarPlay(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/clanWar/play", handler, success, error);

    public static void GetClanWarPlay(Component? handler, SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Get("/clanWar/play", handler, success, error, onMsg);

    public static void PostClanWarTeamSelect(Component? handler, int selectTeamIndex, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/clanWar/teams/{selectTeamIndex}", handler, success, error);

    public static void PostClanWarKeyMemberSelect(Component? handler, int selectMemberIndex,
        SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Post($"/clanWar/tactics/{selectMemberIndex}", handler, success, error, onMsg);

    public static void PostProceedClanWar(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/clanWar/proceed", handler, success, error);

    public static void PostClanWarGetReward(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/clanWar/reward", handler, success, error);

    public static void PostClanWarGetBadge(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/clanWar/badge", handler, success, error);

    public static void GetClanWarLeaderboards(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/clanWar/leaderboards", handler, success, error);

    public static void GetClanWarLeaderboards(Component? handler, int stadiumID, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/clanWar/leaderboards/{stadiumID}", handler, success, error);
}
