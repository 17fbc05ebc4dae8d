using Game.QmxNexo2Plugin;

namespace Game;

/// <summary>
/// Signs the player in: at the account platform, whose answers come to the methods named here, and with that identity at the game
/// server. Who has no club yet founds one.
/// </summary>
public sealed partial class NexoManager : SingletonBehaviour<NexoManager>
{
    const int MostFailures = 2;                 // of the platform; after another one the game ends

    bool m_bRedirectNexoLoginView = true;
    string m_nexoUid = "", m_did = "";
    int choiceTeamNo, m_contFailCnt;
    FacebookManager? _fbMgr;

    public static new NexoManager Instance => GetOrCreateInstance();

    static GameContext Context => GameContext.Instance;
    static QmxNexo2PluginAndroid Plugin => QmxNexo.plugin;

    protected override void OnCreate()
    {
        if (IsSecond) Node.Destroy(); else base.OnCreate();
    }

    /// <summary>0 when the platform is ready.</summary>
    public int initNexo()
    {
        (QmxNexo.APP_ID, QmxNexo.GAME_INDEX, QmxNexo.USE_TEST_SERVER, QmxNexo.SERVER_STATE) = (CsConfig.APP_ID, CsConfig.GAME_INDEX, false, ZundServerState.LiveServer);
        return Plugin.InitializeEx();
    }

    // ---- an account

    public void checkDeviceRegistered() => Plugin.AsyncRequest("device/registered", null, Node.Name, nameof(processNexoDeviceRegistered));

    public void processNexoDeviceRegistered(string text)
    {
        var answer = JsonUtils.Parse(text);
        if (HasFailed(answer)) nexoErrorProcess(answer);
        else if (JsonUtils.GetBool(answer, "is_registered")) nexoAuth();
        else ShowLogin();
        Indicator.Instance.hide();
    }

    public void nexoAuth()
    {
        Indicator.Instance.show();
        Plugin.Auth(Node.Name, nameof(processNexoAuth));
    }

    public void processNexoAuth(string text)
    {
        Indicator.Instance.hide();
        var answer = JsonUtils.Parse(text);
        if (!IsAnswer(answer)) return;
        if (CodeOf(answer) == ErrorCode.DIALOG_CLOSE)
        {
            Indicator.Instance.hide();
            if (m_bRedirectNexoLoginView) ShowLogin();
            return;
        }
        if (HasFailed(answer))
        {
            nexoErrorProcess(answer);
            return;
        }
        Context.setNexoUid(JsonUtils.GetText(answer, "uid"));
        Context.setDid(JsonUtils.GetText(answer, "did"));
        Context.setSessionKey(JsonUtils.GetText(answer, "sessionkey"));
        Context.setAuthType(AuthType.AUTH_TYPE_USER);
        Context.AuthBy = JsonUtils.GetText(answer, "auth_by");
        requestUserMe(Node.Name, nameof(processNexoMe));
    }

    public void requestUserMe(string callbackObject, string callbackFunction)
    {
        if (!Indicator.Instance.isVisible()) Indicator.Instance.show();
        Plugin.AsyncRequest("user/me", "", callbackObject, callbackFunction);
    }

    public void processNexoMe(string text)
    {
        Indicator.Instance.hide();
        if (_fbMgr == null) _fbMgr = Node.Add<FacebookManager>();
        _fbMgr.setFacebookId(text);
        var answer = JsonUtils.Parse(text);
        if (!IsAnswer(answer)) return;
        if (HasFailed(answer))
        {
            nexoErrorProcess(answer);
            return;
        }
        Context.setNexoId(JsonUtils.GetText(answer, "id"));
        Context.country = JsonUtils.GetText(answer, "country");
        Context.FacebookUserName = JsonUtils.GetText(answer, "name");
        Context.FaceBookEmail = JsonUtils.GetText(answer, "email");
        Context.FaceBookUserID = JsonUtils.GetText(answer, "fbid");
        RequestAuthenticate(Context.getNexoUid() ?? "", Context.getDid() ?? "", Context.getSessionKey() ?? "");
    }

    /// <summary>Signs in at the game server, also without the platform in its emergencies.</summary>
    public void RequestAuthenticate(string nexoUid, string did, string sessionKey)
    {
        Indicator.Instance.show();
        SignIn(onMsg => KivNetAPI.Authenticate(this, nexoUid, did, sessionKey, processAuth, processAuthError, onMsg));
        Indicator.Instance.hide();              // the request shows it itself
    }

    // ---- a guest

    public void createGuest()
    {
        Indicator.Instance.show();
        Plugin.AsyncRequest("guest/create", "", Node.Name, nameof(processGuestCreate));
    }

    public void processGuestCreate(string text)
    {
        Indicator.Instance.hide();
        var answer = JsonUtils.Parse(text);
        if (!IsAnswer(answer)) return;
        if (HasFailed(answer))
        {
            nexoErrorProcess(answer);
            return;
        }
        var uid = JsonUtils.GetText(answer, "guest_uid");
        Context.setGuestUdid(uid);
        Context.setDid(JsonUtils.GetText(answer, "did"));
        KivUserDefault.Instance.SetStringForKey(CsConfig.GUEST_UID, uid);
        KivUserDefault.Instance.SetStringForKey(GuestIsFounding, "1");
        authGuest(uid);
    }

    public void authGuest(string guestUid) => Plugin.AsyncRequest("guest/auth", $$"""{"guest_uid":{{guestUid}}}""", Node.Name, nameof(processGuestAuth));

    public void processGuestAuth(string text)
    {
        Indicator.Instance.hide();
        var answer = JsonUtils.Parse(text);
        if (!IsAnswer(answer)) return;
        if (HasFailed(answer)) nexoErrorProcess(answer);
        else if (!JsonUtils.GetBool(answer, "is_auth")) createGuest();
        else
        {
            var uid = KivUserDefault.Instance.GetStringForKey(CsConfig.GUEST_UID);
            Context.setGuestUdid(uid);
            Context.setDid(JsonUtils.GetText(answer, "did"));
            SignIn(onMsg => KivNetAPI.authenticate_Guest(this, uid, JsonUtils.GetText(answer, "did"), processAuth, processAuthError, onMsg));
        }
    }

    // ---- developers

    public void authTest(string teamId)
    {
        Context.setAuthType(AuthType.AUTH_TYPE_TEST);
        KivNetAPI.authenticate_Test(this, teamId, processAuth, processAuthError);
    }

    public void authTeamNameTest(string teamName)
    {
        Context.setAuthType(AuthType.AUTH_TYPE_TEST);
        KivNetAPI.authenticate_teamName_Test(this, teamName, processAuth, processAuthError);
    }

    // ---- the end of a session, and the platform's pages

    public void logout()
    {
        Indicator.Instance.show();
        Plugin.Logout(Node.Name, nameof(processLogout));
    }

    public void processLogout(string text)
    {
        Popup.Instance.Hide();
        var answer = JsonUtils.Parse(text);
        if (HasFailed(answer)) nexoErrorProcess(answer);
        else if (IsAnswer(answer))
        {
            AutoLeagueManager.Instance.AutoLeagueStop(false, false);
            GuideMissionManager.Instance.BannerHide();
            RemoveZundLoginInfo();
            Context.removeReturnReward();
            if (PushManager.Instance is var push && push != null)
            {
                push.setUid("");
                push.unregisterAll();
            }
            ShowLogin();
        }
        Indicator.Instance.hide();
    }

    public void showDialog(string path) => showDialog(path, Node.Name, nameof(processShowDialog));
    public void showDialog(string path, string callbackObject, string callbackFunction) => Plugin.ShowDialog(path, callbackObject, callbackFunction);
    public void onNexoInQuiryBtnClick() => showDialog("inquiry");
    public void onNexoBtnClick() { }
    public void onNexoLogoutBtnClick() { }

    public void processShowDialog(string text)
    {
        Indicator.Instance.hide();
        var answer = JsonUtils.Parse(text);
        if (HasFailed(answer) && CodeOf(answer) != ErrorCode.DIALOG_CLOSE) nexoErrorProcess(answer);
    }

    // ---- failures of the platform

    void nexoErrorProcess(JsonNode? answer)
    {
        bool isQuit = ++m_contFailCnt > MostFailures;
        int code = CodeOf(answer);
        Stage.Log($"the account platform answers {code}: {JsonUtils.GetText(answer, "error_msg")}");
        Indicator.Instance.hide();
        if (code == AccountPlatform.DiskFault) DefaultErrorPopup.create(Texts.Of("Startup_DiskFull"), false, null, null, false);
        else if (code == ErrorCode.SYSTEM_ERROR) ServerErrorPopup.create(isQuit, onMsg, null, true, false);
        else DefaultErrorPopup.create("ZUND Error\n", isQuit, null, null, false);
    }

    public void onMsg(Msg msg)
    {
        if ((MSG_TYPE)msg.msgType == MSG_TYPE.SERVER_ERROR) nexoAuth();
    }

    static void ShowLogin()
    {
        TutorialManager.Instance.Leave();
        if (UILobby.Exists) UILobby.Instance.StartTitle(LAYER_TYPE.LOGIN);
    }

    static bool IsAnswer(JsonNode? answer) => answer is JsonObject members && members["error_code"] is not null;
    static int CodeOf(JsonNode? answer) => JsonUtils.GetInt(answer, "error_code");
    static bool HasFailed(JsonNode? answer) => IsAnswer(answer) && CodeOf(answer) != ErrorCode.SUCCESS;
}
