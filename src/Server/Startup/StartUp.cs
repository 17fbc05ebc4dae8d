namespace Server;

/// <summary>What the client asks before anybody is logged in.</summary>
static class StartUp
{
    [Get("/resources/{type}/{version}", Open = true)]
    public static object Resources(Request request) => request.Server.Files.List(request.Server.Address);

    [Get("/meta", Open = true)]
    public static object MetaVersions(Request request) => request.Server.Meta.List(request.Language);

    [Get("/meta/{key}", Open = true)]
    public static object MetaTable(Request request, string key) => request.Server.Meta.Get(key, request.Language);

    [Get("/zund/login", Open = true)]
    public static object Accounts() => new { emergency = false, loginEnable = true };

    /// <summary>The login goes on after this report. Nobody can check whose the names in it are, so nothing is paid for them.</summary>
    [Post("/friends/facebookInvite/login")]
    public static object? Thanks() => null;

    /// <summary>This server knows no place where the game is rated, so the start-up info keeps clients from asking.</summary>
    [Post("/review")]
    public static object Review() => throw new Refusal("INVALID_REQUEST");

    [Get("/startup", Open = true)]
    public static object Start(Request request) => new { nexoAuthCash = Login.LinkCash, moreGamesUrl = "", productIds = request.Server.Tables.Products.Keys, advertiseVisible = true, reviewVisible = false };
}
