namespace Game;

// The stages of the classic mode.
public static partial class KivNetAPI
{
    public static void GetClassicSeries(Component? handler, int packId, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/classic/stages/{packId}", handler, success, error);

    public static void GetClassicReady(Component? handler, int packId, int stageNo, bool isRefill,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/classic/stages/{packId}/{stageNo}", new() { { "isRefill", isRefill } }, handler, success, error);

    public static void GetClassicGiveup(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/classic/giveup", handler, success, error);

    public static void GetClassicOtherTeamRoster(Component? handler, int packId, int stageNo, SuccessCallback? success) =>
        Get($"/classic/stages/{packId}/{stageNo}/roster", handler, success);

    public static void PlayClassic(Component? handler, int spNo, bool useBufYn, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/classic/play/{spNo}", new() { { "useBufYN", useBufYn ? "Y" : "N" } }, handler, success, error);

    public static void SetClassicKeyPlayer(Component? handler, int tacticNo, SuccessCallback? success) =>
        Post($"/classic/tactics/{tacticNo}", handler, success);

    public static void GetClassicReward(Component? handler, SuccessCallback? success) => Post("/classic/reward", handler, success);
}
