namespace Game;

// Logins, the session, founding a club, and the data that the client brings up to date.
public static partial class KivNetAPI
{
    public static void Authenticate(Component? handler, string nexoUid, string did, string sessionKey,
        SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Post("/auth", WithClient(new() { { "nexoUid", nexoUid }, { "did", did }, { "sessionKey", sessionKey }, { "gameIndex", CsConfig.GAME_INDEX } }),
            handler, success, error, onMsg);

    public static void authenticate_Test(Component? handler, string teamId, SuccessCallback? success, ErrorCallback? error = null) =>
        TestLogin("teamId", teamId, handler, success, error);

    public static void authenticate_teamName_Test(Component? handler, string teamName, SuccessCallback? success, ErrorCallback? error = null) =>
        TestLogin("teamName", teamName, handler, success, error);

    public static void authenticate_Firebase(Component? handler, string did, string firebaseUid, string idToken,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/auth", WithClient(new() { { "idToken", idToken }, { "did", did }, { "uid", firebaseUid } }, KivUtils.GetLanguage()), handler, success, error);

    public static void authenticate_Guest(Component? handler, string guestUid, string did, SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null)
    {
        var form = WithClient(new() { { "did", did }, { "guestUid", guestUid }, { "gameIndex", CsConfig.GAME_INDEX } });
        form.Add("authType", GameContext.Instance.getAuthTypeGuestStr());
        Post("/auth/@guest", form, handler, success, error, onMsg);
    }

    /// <summary>Goes on with a club that this machine's server has, as the player who is signing in.</summary>
    public static void AuthenticateKept(Component? handler, int teamId, SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null)
    {
        var context = GameContext.Instance;
        var form = new Form { { "authType", context.getAuthTypeStr() }, { "teamId", teamId }, { "did", context.getDid() } };
        if (context.getAuthType() == AuthType.AUTH_TYPE_GUEST) form.Add("guestUid", context.getGuestUdid());
        else
        {
            form.Add("nexoUid", context.getNexoUid());
            form.Add("sessionKey", context.getSessionKey());
        }
        Post("/auth/@kept", WithClient(form), handler, success, error, onMsg);
    }

    /// <summary>A time-out of it is silent, and the callback for HTTP errors is never called.</summary>
    public static void AuthRefresh(Component? handler, string version,
        SuccessCallback? success, ErrorCallback? error = null, HttpErrorCallback? httpError = null, OnMsgCallback? onMsg = null)
    {
        var context = GameContext.Instance;
        Post("/auth/refresh", new()
        {
            { "marketCode", Build.CLIENT_MARKET_CODE }, { "version", Build.CLIENT_VER }, { "resVer", version },
            { "model", KivUtils.GetModel() }, { "osVersion", KivUtils.GetOsVersion() }, { "uid", context.getUserId() }, { "did", context.getDid() },
            { "language", Language }, { "country", KivUtils.GetCountry() }, { "authType", context.getAuthTypeStr() },
        }, handler, success, error, onMsg);
    }

    public static void RegisterTeam(Component? handler, string authType, string uid, string did, string teamCode, int fielderId, int pitcherId,
        string hostTeamFid, SuccessCallback? success)
    {
        bool isGuest = authType == GameContext.Instance.getAuthTypeGuestStr();
        var form = new Form { { "authType", authType }, { isGuest ? "guestUid" : "nexoUid", uid }, { "did", did }, { "gameIndex", CsConfig.GAME_INDEX } };
        if (!isGuest && GameContext.Instance.getSessionKey() is { Length: > 0 } key) form.Add("sessionKey", key);
        WithClient(form);
        form.Add("teamCode", teamCode);
        form.Add("coreBatId", fielderId);
        form.Add("corePitId", pitcherId);
        if (!string.IsNullOrEmpty(hostTeamFid)) form.Add("hostTeamFid", hostTeamFid);
        Post("/teams/@new", form, handler, success);
    }

    public static void TransitAuth(Component? handler, string guestUid, string did, string nexoUid, int teamNo,
        SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/auth/transit", new() { { "guestUid", guestUid }, { "did", did }, { "gameIndex", CsConfig.GAME_INDEX }, { "nexoUid", nexoUid }, { "teamNo", teamNo } },
            handler, success, error);

    public static void GetUpdateResources(Component? handler, string version, SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Get($"/resources/{AppContext.Instance.ResTypeName}/{version}{ClientQuery}&osName={CommonLayer.OS_AOS}&language={Language}", handler, success, onMsg: onMsg);

    public static void GetZundLoginState(Component? handler, SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Get("/zund/login", handler, success, onMsg: onMsg);

    public static void GetStartupInfo(Component? handler, SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Get("/startup" + ClientQuery, handler, success, onMsg: onMsg);

    public static void GetCurrentTutorial(Component? handler, SuccessCallback? success) => Get("/tutorial/@current", handler, success);

    public static void ResetTutorial(Component? handler, SuccessCallback? success) => Post("/tutorial/reset", handler, success);

    public static void FinishTutorial(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/tutorial/finish", handler, success, error);

    public static void RequestFacebookInviteLogin(Component? handler, string toFbUid, string fromFbUid, SuccessCallback? success) =>
        Post("/friends/facebookInvite/login", new() { { "fbId", toFbUid }, { "inviteFbId", fromFbUid } }, handler, success);

    public static void RequestFacebookInviteLog(Component? handler, string ids, SuccessCallback? success = null) =>
        Post("/friends/facebookInvite/log", new() { { "inviteFbIds", ids } }, handler, success);

    /// <summary>POST to the coupon service, whose success brings no data.</summary>
    public static void RequestDeepLinkGift(Component? handler, string coupon, SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Post(KivNet.DeepLinkServerUrl, new()
        {
            { "lang", KivUtils.GetLanguage() }, { "coupon", coupon }, { "platform", "h" }, { "h", GameContext.Instance.getUserId() }, { "k", "" },
            { "appid", CsConfig.APP_ID }, { "did", GameContext.Instance.getDid() }, { "etc", """{"server":"GLOBAL"}""" }, { "dummy", KivUtils.Now().ToString() },
        }, handler, success, error, onMsg);

    public static void RequestReview(Component? handler, SuccessCallback? success) => Post("/review", handler, success);

    public static void GetMetaVersion(Component? handler, SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Get($"/meta{ClientQuery}&language={Language}", handler, success, error, onMsg);

    public static void GetMetaInfo(Component? handler, string key, SuccessCallback? success, ErrorCallback? error = null, OnMsgCallback? onMsg = null) =>
        Get($"/meta/{key}{ClientQuery}&language={Language}", handler, success, error, onMsg);

    static string ClientQuery => $"?marketCode={Build.CLIENT_MARKET_CODE}&version={Build.CLIENT_VER}";
    static string Language => LanguageManager.Instance.getCurrentLangType();

    static Form WithClient(Form form, string? language = null)
    {
        form.Add("marketCode", Build.CLIENT_MARKET_CODE);
        form.Add("version", Build.CLIENT_VER);
        form.Add("model", KivUtils.GetModel());
        form.Add("osVersion", KivUtils.GetOsVersion());
        form.Add("language", language ?? Language);
        form.Add("country", KivUtils.GetCountry());
        if (Stage.Current.Device.Settings.GetText(SeenGame) is { Length: > 0 } seen) form.Add(SeenGame, seen);
        return form;
    }

    static void TestLogin(string field, string value, Component? handler, SuccessCallback? success, ErrorCallback? error)
    {
        var form = new Form { { field, value }, { "language", Language }, { "version", Build.CLIENT_VER } };
        if (KivNet.DeveloperKey != "") form.Add("developerKey", KivNet.DeveloperKey);
        Post("/auth/@test", form, handler, success, error);
    }
}
