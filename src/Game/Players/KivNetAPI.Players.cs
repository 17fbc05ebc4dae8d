namespace Game;

// One card of the club, and two settings for all.
public static partial class KivNetAPI
{
    public static void GetRecoverInfo(Component? handler, int playerId, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/roster/{playerId}/recover", handler, success, error);

    public static void RecoverPlayer(Component? handler, int playerId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/roster/{playerId}/recover", handler, success, error);

    public static void LockPlayer(Component? handler, int playerId, bool isLock, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/roster/{playerId}/lock", new() { { "lock", isLock } }, handler, success, error);

    public static void ChangePlayerStrategy(Component? handler, int playerId, string strategy, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/roster/{playerId}/strategy", new() { { "strategy", strategy } }, handler, success, error);

    public static void TrainPlayer(Component? handler, int playerId, int contact, int power, int battingEye, int speed, int df,
        int control, int movement, int oslg, int mt, int stamina, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/roster/{playerId}/train", new()
        {
            { "contact", contact }, { "power", power }, { "battingEye", battingEye }, { "speed", speed }, { "df", df },
            { "control", control }, { "movement", movement }, { "oslg", oslg }, { "mt", mt }, { "stamina", stamina },
        }, handler, success, error);

    public static void GetResetInfo(Component? handler, int playerId, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/roster/{playerId}/reset", handler, success, error);

    public static void ResetPlayer(Component? handler, int playerId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/roster/{playerId}/reset", handler, success, error);

    public static void ReleasePlayer(Component? handler, int playerId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/roster/{playerId}/release", handler, success, error);

    public static void GetInfoReleasePlayer(Component? handler, int playerId, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/roster/{playerId}/release", handler, success, error);

    /// <summary>Only what is given is sent, and "kaz" stands for no team. The server clears a deck without a grade.</summary>
    public static void ChangeDeck(Component? handler, SuccessCallback? success, int year = 0, string? teamCode = null, string? grade = null, ErrorCallback? error = null)
    {
        var form = new Form();
        if (year != 0) form.Add("deckYear", year);
        if (teamCode is not null) form.Add("deckTeamCode", teamCode.Equals("kaz", StringComparison.OrdinalIgnoreCase) ? "" : teamCode);
        if (grade is not null) form.Add("deckGrade", grade);
        Post("/roster/@deck", form, handler, success, error);
    }

    public static void ChangeTeamStrategy(Component? handler, SuccessCallback? success, string strategy) =>
        Post("/roster/@all/strategy", new() { { "strategy", strategy } }, handler, success);

    public static void GetExpBoostInfo(Component? handler, SuccessCallback? success, ErrorCallback? error, int playerId) =>
        Get($"/roster/{playerId}/expBooster", handler, success, error);

    public static void RequestExpBoost(Component? handler, SuccessCallback? success, ErrorCallback? error, int playerId, bool useTicket) =>
        Post($"/roster/{playerId}/expBooster", new() { { "useTicket", useTicket } }, handler, success, error);

    public static void UpgradePlayer(Component? handler, int playerId, bool useTicket, int ticketNo, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/roster/{playerId}/upgrade", new() { { "playerId", playerId }, { "useTicket", useTicket }, { "ticketNo", ticketNo } },
            handler, success, error);

    public static void GetPlayerUpgradeInfo(Component? handler, int playerId, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/roster/{playerId}/upgrade", handler, success, error);
}
