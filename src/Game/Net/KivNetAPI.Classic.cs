namespace Game;

// The stages of the classic mode.
public static partial class KivNetAPI
{
    /// <summary>GET /classic</summary>
    public static void GetClassic(Component? handler, SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Get("/classic", handler, success, onMsg: onMsg);

    /// <summary>GET /classic/stages/{packId}</summary>
    public static void GetClassicSeries(Component? handler, int packId, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/classic/stages/{packId}", handler, success, error);

    /// <summary>POST /classic/stages/{packId}/{stageNo}</summary>
    public static void GetClassicReady(Component? handler, int packId, int stageNo, bool isRefill,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/classic/stages/{packId}/{stageNo}", new() { { "isRefill", isRefill } }, handler, success, error);

    /// <summary>POST /classic/giveup</summary>
    public static void GetClassicGiveup(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/classic/giveup", handler, success, error);

    /// <summary>GET /classic/stages/{packId}/{stageNo}/roster</summary>
    public static void GetClassicOtherTeamRoster(Component? handler, int packId, int stageNo, SuccessCallback? success) =>
        Get($"/classic/stages/{packId}/{stageNo}/roster", handler, success);

    /// <summary>POST /classic/play/{spNo}</summary>
    public static void PlayClassic(Component? handler, int spNo, bool useBufYn, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/classic/play/{spNo}", new() { { "useBufYN", useBufYn ? "Y" : "N" } }, handler, success, error);

    /// <summary>POST /classic/tactics/{tacticNo}</summary>
    public static void SetClassicKeyPlayer(Component? handler, int tacticNo, SuccessCallback? success) =>
        Post($"/classic/tactics/{tacticNo}", handler, success);

    /// <summary>POST /classic/reward</summary>
    public static void GetClassicReward(Component? handler, SuccessCallback? success) => Post("/classic/reward", handler, success);
}
