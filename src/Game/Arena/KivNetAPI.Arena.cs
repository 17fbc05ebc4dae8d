namespace Game;

// The arena.
public static partial class KivNetAPI
{
    public static Task GetArenaLobby(Component? handler, SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        GetAsync("/arena", handler, success, error, onMsg);

    public static void GetArenaMain(Component? handler, string strArenaId, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/arena/{strArenaId}", handler, success, error);

    public static void ArenaJoin(Component? handler, string arenaId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/arena/{arenaId}/join", new() { { "arenaId", arenaId } }, handler, success, error);

    public static void ArenaPlay(Component? handler, string arenaId, string arenaCardCode, string refillableCode,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/arena/{arenaId}/play", new() { { "arenaId", arenaId }, { "arenaCardCode", arenaCardCode }, { "refillableCode", refillableCode } },
            handler, success, error);

    public static void GetArenaResult(Component? handler, string arenaId, SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Get($"/arena/{arenaId}/result", handler, success, onMsg: onMsg);

    public static void ArenaReward(Component? handler, string arenaId, SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Post($"/arena/{arenaId}/reward", new() { { "arenaId", arenaId } }, handler, success, error, onMsg);

    public static void ArenaModifyRoster(Component? handler, string arenaId, string startings, string backupIds, string spIds, string rpIds,
        string cpIds, SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Post($"/arena/{arenaId}/roster", new() { { "arenaId", arenaId }, { "startings", startings }, { "spIds", spIds }, { "rpIds", rpIds }, { "cpIds", cpIds } },
            handler, success, error, onMsg);

    public static void GetArenaRoster(Component? handler, string arenaId, string teamId, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/arena/{arenaId}/roster/{teamId}", handler, success, error);
}
