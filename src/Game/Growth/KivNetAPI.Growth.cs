namespace Game;

// Potential, advance, traits and the exchange of records.
public static partial class KivNetAPI
{
    public static void RecordExchangeCombine(Component? handler, string itemAttrCodes, SuccessCallback? success, ErrorCallback? error = null) =>
        RecordExchange(handler, "upgrade", itemAttrCodes, success, error);

    public static void RecordExchangeDowngrade(Component? handler, string itemAttrCode, SuccessCallback? success, ErrorCallback? error = null) =>
        RecordExchange(handler, "downgrade", itemAttrCode, success, error);

    public static void RecordExchange(Component? handler, string exchangeType, string itemAttrCodes,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/trait/exchange/{exchangeType}", new() { { "itemAttrCodes", itemAttrCodes } }, handler, success, error);

    public static void GetPlayerAdvanceLobby(Component? handler,
        SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Get("/advance", handler, success, error, onMsg);

    public static void GetPlayerAdvancePlayerSelect(Component? handler, int playerId, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/advance/{playerId}", handler, success, error);

    public static void GetPlayerAdvanceAttempt(Component? handler, int playerId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/advance/{playerId}", handler, success, error);

    public static void GetPlayerMaxLvUpLobby(Component? handler,
        SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Get("/advance/bonusLv", handler, success, error, onMsg);

    public static void GetPlayerMaxLvUpAttempt(Component? handler, int playerId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/advance/bonusLv/{playerId}", handler, success, error);

    public static void GetPotentialInfo(Component? handler, SuccessCallback? success) => Get("/potentialStat", handler, success);

    public static void ResetPlayerPotential(Component? handler, int playerId, bool useRUpItem,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/potentialStat/players/{playerId}/reset",
            new() { { "ticketNo", useRUpItem ? 1 : 0 }, { "itemAttrCode", useRUpItem ? "RESET_POTENTIAL_R_UP" : "RESET_POTENTIAL" } }, handler, success, error);

    public static void PlayerPotentialLock(Component? handler, int playerID, bool isLock,
        SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Post($"/potentialStat/players/{playerID}/lock", new() { { "lock", isLock } }, handler, success, error, onMsg);

    public static void PlayerPotentialExtend(Component? handler, int playerID,
        SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Post($"/potentialStat/players/{playerID}/extend", handler, success, error, onMsg);

    public static void PlayerPotentialStorageActive(Component? handler, int playerID, int slotNumber,
        SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Post($"/potentialStat/players/{playerID}/active", new() { { "slotNo", slotNumber } }, handler, success, error, onMsg);

    /// <summary>A goal of -1 means that the attempts are counted instead.</summary>
    public static void PlayerPotentialUp(Component? handler, int playerId, string statName, bool useItem,
        int currentAutoCount, int goalStat, int goalCount, SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null)
    {
        var form = new Form { { "ticketNo", useItem ? 1 : 0 }, { "stat", statName } };
        if (useItem) form.Add("itemAttrCode", "POTENTIAL_TRAINING");
        form.Add("autoStrOption", goalStat == -1 ? $"count,{currentAutoCount},{goalCount}" : $"stat,{currentAutoCount},{goalStat}");
        Post($"/potentialStat/players/{playerId}/stats/{statName}", form, handler, success, error, onMsg);
    }

    public static void GetOwnTraitItem(Component? handler, SuccessCallback? success) => Get("/trait", handler, success);

    public static void ApplyTrait(Component? handler, int playerId, string traitCode, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/trait/players/{playerId}/equip", new() { { "playerId", playerId }, { "traitCode", traitCode } }, handler, success, error);

    public static void ActiveAwardTrait(Component? handler, int playerId, string traitCode, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/trait/players/{playerId}/active", new() { { "traitCode", traitCode } }, handler, success, error);
}
