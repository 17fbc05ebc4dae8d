/*
 * Sends the roster requests: reading and changing the line-up, its equipment, its stored copies
 * and its events. Each method just fixes the path and the form fields, then hands over to Get or
 * Post. Nothing is returned, so a caller learns the outcome through the callbacks it passes.
 */
namespace Game;

// The roster, its equipment and its storages. Texts of line-ups end each entry with a comma.
public static partial class KivNetAPI
{
    public static void GetRoster(Component? handler, SuccessCallback? success) => Get("/roster", handler, success);

    /// <summary>
    /// The five texts go out in one request, under keys that equal the parameter names.
    /// </summary>
    public static void ModifyRoster(Component? handler, string startings, string backupIds, string spIds, string rpIds, string cpIds,
        SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Post("/roster/@all", new() { { "startings", startings }, { "backupIds", backupIds }, { "spIds", spIds }, { "rpIds", rpIds }, { "cpIds", cpIds } },
            handler, success, error, onMsg);

    /// <summary>
    /// Posts to the path that GetRosterAuto reads. The auto menu uses the reading one, because it
    /// shows a proposal first.
    /// </summary>
    public static void ModifyRosterAuto(Component? handler, SuccessCallback? success) => Post("/roster/@auto", handler, success);

    public static void GetRosterAuto(Component? handler, SuccessCallback? success) => Get("/roster/@auto", handler, success);

    public static void GetRosterInventory(Component? handler, SuccessCallback? success) => Get("/rosterInventory", handler, success);

    public static void SaveRosterInventory(Component? handler, string itemAttrCodes, SuccessCallback? success) =>
        Post("/rosterInventory", new() { { "itemAttrCodes", itemAttrCodes } }, handler, success);

    public static void GetRosterStorages(Component? handler, SuccessCallback? success) => Get("/rosterStorages", handler, success);

    /// <summary>
    /// The number becomes part of the path. RosterStoragePopup counts it from one, so its first
    /// locker is /rosterStorages/1/extend.
    /// </summary>
    public static void ExtendRosterStorage(Component? handler, int storageNo, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/rosterStorages/{storageNo}/extend", handler, success, error);

    public static void SaveRosterStorage(Component? handler, int storageNo, string memo, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/rosterStorages/{storageNo}/save", new() { { "memo", memo } }, handler, success, error);

    public static void LoadRosterStorage(Component? handler, int storageNo, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/rosterStorages/{storageNo}/load", handler, success, error);

    public static void GetRosterEvents(Component? handler, SuccessCallback? success) => Get("/rosterEvents", handler, success);

    /// <summary>
    /// Passes on to ModifyRoster without an error or message callback, so its callers can't handle
    /// a refusal themselves.
    /// </summary>
    public static void AutoSetByPost(Component? handler, string startings, string backupIds, string spIds, string rpIds, string cpIds,
        SuccessCallback? success) =>
        ModifyRoster(handler, startings, backupIds, spIds, rpIds, cpIds, success);
}
