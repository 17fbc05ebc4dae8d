namespace Game;

// Scouting reports, drafts, free agents and postings.
public static partial class KivNetAPI
{
    public static void RecvSpecialScoutMileageReward(Component? handler,
        SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Post("/specialScoutingReport/mileage", handler, success, error, onMsg);

    public static void GetScoutInfo(Component? handler, SuccessCallback? success) => Get("/scout", handler, success);

    public static void GetNormalScoutingReport(Component? handler,
        SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Get("/normalScoutingReport", handler, success, error, onMsg);

    public static void GetSpecialScoutingReport(Component? handler,
        SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Get("/specialScoutingReport", handler, success, error, onMsg);

    public static void ContractNormalScoutingReport(Component? handler,
        SuccessCallback? success, ErrorCallback? error, int slotNo, string tag, OnMsgCallback? onMsg = null) =>
        Post($"/normalScoutingReport/slots/{slotNo}", new() { { "tag", tag } }, handler, success, error, onMsg);

    public static void RefreshNormalScoutingReport(Component? handler,
        SuccessCallback? success, ErrorCallback? error, NormalSrOption option, OnMsgCallback? onMsg = null) =>
        Post("/normalScoutingReport/refresh", new() { { "itemOptNo", 0 }, { "ticketNo", option.ticketNo } }, handler, success, error, onMsg);

    public static void ExtendNormalScoutingReport(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/normalScoutingReport/extend", handler, success, error);

    public static void ContractSpecialScoutingReport(Component? handler,
        SuccessCallback? success, ErrorCallback? error, int slotNo, OnMsgCallback? onMsg = null) =>
        Post($"/specialScoutingReport/slots/{slotNo}", handler, success, error, onMsg);

    public static void ExtendSpecialScoutingReport(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/specialScoutingReport/extend", handler, success, error);

    public static void RefreshSpecialScoutingReport(Component? handler,
        SuccessCallback? success, ErrorCallback? error, SpecialSrOption option, OnMsgCallback? onMsg = null)
    {
        static int Flag(int option) => option == SpecialSrOption.SR_OPTION_ON ? 1 : 0;
        Post("/specialScoutingReport/refresh", new()
        {
            { "fielder", Flag(option.fielder) }, { "pitcher", Flag(option.pitcher) }, { "al", Flag(option.al) }, { "nl", Flag(option.nl) }, { "cost", option.cost },
        }, handler, success, error, onMsg);
    }

    public static void GetRecentSrPlayer(Component? handler, SuccessCallback? success) => Get("/recentSrPlayer", handler, success);

    public static void SetRecentSrPlayerLock(Component? handler, SuccessCallback? success, List<int>? players = null) =>
        Post("/recentSrPlayer/lock", players is null ? null : new() { { "strPlayerId", string.Join(",", players) } }, handler, success);

    public static void GetPosting(Component? handler, SuccessCallback? success) => Get("/postings", handler, success);

    public static void BidPosting(Component? handler, int psId, string psCat, int slotNo, int ap,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/postings/{psId}/{psCat}/{slotNo}/bid", new() { { "ap", ap } }, handler, success, error);

    public static void ProceedPosting(Component? handler, SuccessCallback? success, ErrorCallback? error, int psId, string psCat, int slotNo) =>
        Post($"/postings/{psId}/{psCat}/{slotNo}/proceed", handler, success, error);

    public static void GetPostingHistory(Component? handler, SuccessCallback? success) => Get("/postings/@prev", handler, success);

    public static void GetFaNegotiationLobby(Component? handler,
        SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Get("/fa", handler, success, error, onMsg);

    public static void GetFaNegotiationPlayerList(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/fa/players", handler, success, error);

    public static void GetFaNegotiationPlayerSelect(Component? handler, int playerId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/fa/{playerId}", handler, success, error);

    public static void GetFaNegotiationAttempt(Component? handler,
        SuccessCallback? success, ErrorCallback? error = null, params string[] itemAttrCodes) =>
        Post("/fa/attempt", new() { { "itemAttrCodes", string.Join(",", itemAttrCodes) } }, handler, success, error);

    public static void GetFaNegotiationGiveup(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/fa/giveup", handler, success, error);

    public static void GetPremiumDraftLobby(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/drafts", handler, success, error);

    public static void GetPremiumDraftOpen(Component? handler, int draftId, string packCode, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/drafts/{draftId}/{packCode}/open", handler, success, error);

    public static void GetPremiumDraftPrevResult(Component? handler, int draftId, string packCode,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/drafts/{draftId}/{packCode}", handler, success, error);

    public static void GetPremiumDraftRefresh(Component? handler, int draftId, string packCode,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/drafts/{draftId}/{packCode}/refresh", handler, success, error);

    public static void GetPremiumDraftBuy(Component? handler, int draftId, string packCode, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/drafts/{draftId}/{packCode}/buy", handler, success, error);

    /// <summary>Whoever pays in cash names no item.</summary>
    public static void SetPremiumDraftFirstPick(Component? handler, int draftId, string packCode, string itemAttrCode, string playerId,
        SuccessCallback? success, ErrorCallback? error = null)
    {
        var item = itemAttrCode.Contains("CASH") ? "" : itemAttrCode;
        LegacyLog.LogWarning($"first pick: {playerId} for {(item == "" ? "cash" : item)}");
        Post($"/drafts/{draftId}/{packCode}/{playerId}", new() { { "itemAttrCode", item } }, handler, success, error);
    }
}
