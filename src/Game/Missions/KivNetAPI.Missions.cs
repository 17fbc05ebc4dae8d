namespace Game;

// Missions, guide missions, achievements and badges. An operation with an option repeats one that the server answered with a choice.
public static partial class KivNetAPI
{
    public static void GetAchievements(Component? handler, SuccessCallback? success) => Get("/achievements", handler, success);

    public static void GetBadgeAlbum(Component? handler, SuccessCallback? success) => Get("/badgeAlbum", handler, success);

    public static Task GetMissionsNu(Component? handler, SuccessCallback? success) => GetAsync("/missions/nu", handler, success);

    public static Task GetRewardMissionsNuState(Component? handler, SuccessCallback? success) => GetAsync("/missions/nu/state", handler, success);

    public static void RequestNuMissionIncrease(Component? handler, ActionCode actionCode, SuccessCallback? success) =>
        Post($"/missions/nu/events/{actionCode}", handler, success);

    public static void GetRewardMissionsNu(Component? handler, SuccessCallback? success, int missionId, int lv, ErrorCallback? error = null) =>
        Post($"/missions/nu/reward/{missionId}/{lv}", handler, success, error);

    public static void GetRewardMissionsNu(Component? handler, SuccessCallback? success, int missionId, int lv, string option, ErrorCallback? error = null) =>
        Post($"/missions/nu/reward/{missionId}/{lv}", new() { { "option", option } }, handler, success, error);

    public static void GetRewardMissionsNuGrowth(Component? handler, SuccessCallback? success, int missionId, ErrorCallback? error = null) =>
        Post($"/missions/nu/growth/reward/{missionId}", handler, success, error);

    public static void GetRewardWeeklyMission(Component? handler, SuccessCallback? success, int missionId) =>
        Post($"/missions/weeklyReward/{missionId}", handler, success);

    public static void GetRewardWeeklyClearMission(Component? handler, SuccessCallback? success) =>
        Post("/missions/weeklyClearReward", handler, success);

    public static void GetMissions(Component? handler, SuccessCallback? success) => Get("/missions", handler, success);

    public static void GetRewardDailyMission(Component? handler, SuccessCallback? success, int missionId) =>
        Post($"/missions/dailyReward/{missionId}", handler, success);

    public static void GetRewardNuMission(Component? handler, SuccessCallback? success, int missionId) =>
        Post($"/missions/nuReward/{missionId}", handler, success);

    /// <summary>With the choice that it asked for.</summary>
    public static void GetRewardNuMission(Component? handler, SuccessCallback? success, int missionId, string option) =>
        Post($"/missions/nuReward/{missionId}", new() { { "option", option } }, handler, success);

    public static void GetMissionAttendance(Component? handler, SuccessCallback? success) => Get("/attendance", handler, success);

    public static void GetMissionAchievement(Component? handler, SuccessCallback? success) => GetAchievements(handler, success);

    public static void GetMissionAchievementReward(Component? handler, SuccessCallback? success, int achvId, int lv) =>
        Post("/achievements/reward", new() { { "achvId", achvId }, { "lv", lv } }, handler, success);

    public static Task GetGuideMissionInfo(Component? handler, SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        GetAsync("/guideMission", handler, success, error, onMsg);

    public static Task RequestGuideMissionAttend(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        PostAsync("/guideMission/attend", null, handler, success, error);

    public static Task RequestGuideMissionIncrease(Component? handler, ActionCode actionCode, int cnt,
        SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        PostAsync("/guideMission/increase", new() { { "actionCode", actionCode.ToString() }, { "cnt", cnt } }, handler, success, error, onMsg);

    public static Task RequestGuideMissionReward(Component? handler, int guideMissionStep, int no,
        SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        PostAsync("/guideMission/reward", new() { { "guideMissionStep", guideMissionStep }, { "no", no } }, handler, success, error, onMsg);

    public static Task RequestGuideMissionReward(Component? handler, int guideMissionStep, int no, string option,
        SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        PostAsync("/guideMission/reward", new() { { "guideMissionStep", guideMissionStep }, { "no", no }, { "option", option } },
            handler, success, error, onMsg);
}
