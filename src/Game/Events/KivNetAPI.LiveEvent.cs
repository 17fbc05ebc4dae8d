namespace Game;

// Live events, daily charges and special challenges.
public static partial class KivNetAPI
{
    public static void GetChargingCurrentLiveEvent(Component? handler, bool useBackGround, string chargingType,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/dailyCharge/{chargingType}/@current", handler, success, error);

    public static void CreateChargingNewMatch(Component? handler, bool useBackGround, string chargingType,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/dailyCharge/{chargingType}/@new", new() { { "chargingType", chargingType } }, handler, success, error);

    public static void GetChargingLobby(Component? handler, string chargingType, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/dailyCharge/{chargingType}/lobby", handler, success, error);

    public static void PlayChargingMatch(Component? handler, string chargingType, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/dailyCharge/{chargingType}/play", new() { { "chargingType", chargingType } }, handler, success, error);

    public static void PlayChargingMatchResult(Component? handler, bool showIndicator, string chargingType,
        SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Get($"/dailyCharge/{chargingType}/result", handler, success, onMsg: onMsg);

    public static void GetChargingMatchReward(Component? handler, string chargingType, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/dailyCharge/{chargingType}/reward", new() { { "chargingType", chargingType } }, handler, success, error);

    public static void GetLiveEvent(Component? handler, SuccessCallback? success)
    {
        LegacyLog.LogWarning("[TRACE] GetLiveEvent Called");
        Get("/liveEvent", handler, success);
    }

    public static void GetSpeicalChallengeCurrent(Component? handler, bool useBackGround, int specialChallenge,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/specialChallenges/{specialChallenge}", handler, success, error);

    public static void CreateSpecialChallengeNewMatch(Component? handler, bool useBackGround, int specialChallengeId,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/specialChallenges/{specialChallengeId}/matches", handler, success, error);

    public static void GetSpecialChallengeLobby(Component? handler, int specialChallengeId, SuccessCallback? success, ErrorCallback? error = null)
    {
        GameContext.Instance.setPreventAuthRefresh(true);
        Get($"/specialChallenges/{specialChallengeId}/lobby", handler, success, error);
    }

    public static void PlaySpecialChallenge(Component? handler, int specialChallengeId, int matchNo,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/specialChallenges/{specialChallengeId}/matches/{matchNo}", handler, success, error);

    public static void PlayResultSpecialChallenge(Component? handler, int specialChallengeId,
        SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Get($"/specialChallenges/{specialChallengeId}/result", handler, success, onMsg: onMsg);

    public static void GetRewardSpecialChallenge(Component? handler, int specialChallengeId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/specialChallenges/{specialChallengeId}/reward", handler, success, error);
}
