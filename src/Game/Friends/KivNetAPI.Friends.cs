namespace Game;

// Friends, their matches and requests.
public static partial class KivNetAPI
{
    public static void GetFriends(Component? handler, SuccessCallback? success) => Get("/friends", handler, success);

    public static void RequestInviteFacebook(Component? handler, SuccessCallback? success) => Get("/friends/facebookInvite", handler, success);

    public static void VisitFriend(Component? handler, int friendTeamId, SuccessCallback? success) =>
        Get($"/friends/{friendTeamId}", handler, success);

    public static void PlayWithFriend(Component? handler, int friendTeamId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/friends/{friendTeamId}/play", handler, success, error);

    public static void RemoveFriend(Component? handler, int friendTeamId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/friends/{friendTeamId}/remove", handler, success, error);

    public static void GetSendFriendRequests(Component? handler, SuccessCallback? success) => Get("/friends/requests/@send", handler, success);

    /// <summary>The flag changes nothing.</summary>
    public static void GetRecvFriendRequests(Component? handler, bool includeFriends, SuccessCallback? success) =>
        Get("/friends/requests/@recv", handler, success);

    public static void SendFriendRequest(Component? handler, int otherTeamId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/friends/requests/{otherTeamId}/send", handler, success, error);

    public static void CancelFriendRequest(Component? handler, int otherTeamId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/friends/requests/{otherTeamId}/cancel", handler, success, error);

    public static void AcceptFriendRequest(Component? handler, int otherTeamId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/friends/requests/{otherTeamId}/accept", handler, success, error);

    public static void DenyFriendRequest(Component? handler, int otherTeamId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/friends/requests/{otherTeamId}/deny", handler, success, error);

    public static void SearchFriends(Component? handler, string keyword, SuccessCallback? success) =>
        Post("/friends/search", new() { { "keyword", keyword } }, handler, success);

    public static void ReceiveFriendReward(Component? handler, int friendCnt, SuccessCallback? success) =>
        Post($"/friends/rewards/{friendCnt}", handler, success);

    public static void GetRecvChampPointReward(Component? handler, SuccessCallback? success) => Post("/friends/champPoint/rewards", handler, success);

    public static void GetInviteInfo(Component? handler, SuccessCallback? success) => Get("/friends/invite", handler, success);

    public static void GetRecommendFriends(Component? handler, SuccessCallback? success) => Get("/friends/recommends", handler, success);

    public static void GetInviteCodeFriends(Component? handler, string inviteCode, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/friends/inviteCode", new() { { "inviteCode", inviteCode } }, handler, success, error);
}
