namespace Game;

// The league season.
public static partial class KivNetAPI
{
    public static void GetCurrentLeague(Component? handler, SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Get("/leagues/@current", handler, success, error, onMsg);

    public static void PlayLeague(Component? handler, bool playForce, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/leagues/@current/play", new() { { "playForce", playForce } }, handler, success, error);

    public static void PlayAutoLeague(Component? handler, bool playForce, string autoPlayOption,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/leagues/@current/play", new() { { "playForce", playForce }, { "autoPlayOption", autoPlayOption } }, handler, success, error);

    public static void ProceedLeague(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/leagues/@current/proceed", handler, success, error);

    public static void GetLeagueTeamInfo(Component? handler, int no, SuccessCallback? success) =>
        Get($"/leagues/@current/teams/{no}", handler, success);

    public static void GiveupLeague(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/leagues/@current/giveup", handler, success, error);

    public static void GetLeagueSchedule(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/leagues/@current/schedule", handler, success, error);

    public static void GetLeagueSchedule(Component? handler, int teamId, SuccessCallback? success) =>
        Get($"/leagues/@current/teams/{teamId}/schedule", handler, success);

    public static void GetLeagueRanks(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/leagues/@current/ranks", handler, success, error);

    public static void ReceiveLeagueTitleHolderReward(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/leagues/@current/reward/titleholder", handler, success, error);

    /// <summary>The years only decide whether there is a form.</summary>
    public static void ReceiveLeagueReward(Component? handler,
        SuccessCallback? success, ErrorCallback? error, YearSelectOption? yOption, LeagueRewardOption? lOption)
    {
        var form = yOption is null && lOption is null ? null : new Form();
        if (lOption is not null) form!.Add("itemOptNo", lOption.reportOption == 1 ? 1 : 2);
        Post("/leagues/@current/reward", form, handler, success, error);
    }

    public static void RenewLeague(Component? handler, bool useTicket, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/leagues/@renew", new() { { "useTicket", useTicket } }, handler, success, error);
}
