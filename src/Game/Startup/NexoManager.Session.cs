using Game.QmxNexo2Plugin;

namespace Game;

// What a login changes: the session, and what is kept for a login without the platform.
public sealed partial class NexoManager
{
    public const string ZUNDKEY_NEXOUID = "nexouid", ZUNDKEY_NEXOID = "nexoid", ZUNDKEY_COUNTRY = "country", ZUNDKEY_FBNAME = "fbname",
        ZUNDKEY_FBEMAIL = "fbemail", ZUNDKEY_FBID = "fbid", ZUNDKEY_DID = "did", ZUNDKEY_SESSION = "sessionkey";
    const string KnownDevice = "knownDevice", GuestIsFounding = "guestIsFounding", AccountIsFounding = "accountIsFounding";

    /// <summary>Whether there is a guest here who hasn't left while founding his club.</summary>
    public static bool HasGuestClub => KivUserDefault.Instance.HasKey(CsConfig.GUEST_UID) && !KivUserDefault.Instance.HasKey(GuestIsFounding);
    /// <summary>Who signs in and leaves before he has founded a club has an account, but no club there.</summary>
    public static bool HasAccountClub => AccountPlatform.IsKnown && !KivUserDefault.Instance.HasKey(AccountIsFounding);

    // After a failure that the player can do something about, the same login is sent again.
    static void SignIn(Action<KivNetAPI.OnMsgCallback> send) => send(_ => SignIn(send));

    public void processAuth(JsonNode data)
    {
        StoreZundLoginInfo();
        setAuthInfo(data);
        if (PushManager.Instance != null) PushManager.Instance.setUid(Context.getUserId());
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.MAIN;
        if (Context.AuthBy == SocialService.Facebook && _fbMgr != null) _fbMgr.requestUserProfile();
        else
        {
            Context.setAuthRefresh(false);
            EnterLobby().Forget(this);
        }
    }

    /// <summary>
    /// Who has no club founds one, on one of the real teams that come with the refusal. Where the settings are lost, the clubs of this
    /// machine are offered before.
    /// </summary>
    public bool processAuthError(string errorCode, JsonNode? errorParams)
    {
        if (errorCode != "NOT_CREATE_TEAM")
        {
            if (IsAtTitle) ShowLogin();             // the title has no buttons
            return false;
        }
        var kept = KivUserDefault.Instance.GetStringForKey(KnownDevice) == Context.getDid() ? [] : JsonUtils.GetList(errorParams, "keptTeams", team => new Team(team));
        OfferKept(kept, 0, errorParams);
        return true;
    }

    void OfferKept(List<Team> kept, int index, JsonNode? foundData)
    {
        if (index == kept.Count)
        {
            Found(foundData);
            return;
        }
        var team = kept[index];
        CommonYesNoPopup.create(Texts.Of("Login_KeptClub", team.teamName ?? "", KivUtils.ConvertComma(team.overall)),
            () => SignIn(onMsg => KivNetAPI.AuthenticateKept(this, team.teamId, processAuth, processAuthError, onMsg)), () => OfferKept(kept, index + 1, foundData), true, false);
    }

    // While both are there, the settings and the account's file know every club of this player.
    void RememberDevice() => KivUserDefault.Instance.SetStringForKey(KnownDevice, Context.getDid() ?? "");

    static bool IsAtTitle => UILobby.Exists && UILobby.Instance.TitleLoading != null;

    // Who has signed in and left without founding a club finds the way back to his guest's one at the next start.
    // A guest whose club is gone has linked it, but never heard so: he signs in with his account.
    static void Found(JsonNode? foundData)
    {
        if (Context.getAuthType() == AuthType.AUTH_TYPE_GUEST)
        {
            if (HasGuestClub && AccountPlatform.IsKnown)
            {
                KivUserDefault.Instance.Clear(CsConfig.GUEST_UID);
                Instance.nexoAuth();
                return;
            }
            KivUserDefault.Instance.SetStringForKey(GuestIsFounding, "1");
        }
        else
        {
            KivUserDefault.Instance.SetStringForKey(AccountIsFounding, "1");
            if (IsAtTitle && HasGuestClub)
            {
                ShowLogin();
                return;
            }
        }
        GameData.Instance.CurrentFoundData = foundData;
        if (UILobby.Instance.currentLayer is LoginLayer login && login != null) login.StartFadeOut(LoginLayer.Founding);
        else UILobby.Instance.StartFound();
    }

    /// <summary>Begins the session of a login's or a registration's answer.</summary>
    public void setAuthInfo(JsonNode data)
    {
        RememberDevice();
        KivUserDefault.Instance.Clear(Context.getAuthType() == AuthType.AUTH_TYPE_GUEST ? GuestIsFounding : AccountIsFounding);
        GameData.Instance.CurrentFoundData = null;              // there is a club
        StatusBar.GetPeriodItems = null;
        Context.SetCashDetailVisible(JsonUtils.GetBool(data, "cashDetailVisible"));
        Context.FaPlayerId = JsonUtils.GetInt(data, "faPlayerId");
        KivNet.SetSessionToken(JsonUtils.GetString(data, KivNet.sessionTokenKey));
        GameConstant.Init(data["constants"]);
        var team = new Team(data["team"]);
        Context.HoldReturnReward(data, team);
        Context.BeginSession(team);
        Flag(data, "attendanceAvailable", Context.setAttendanceAvailable);
        Flag(data, "attendanceNuAvailable", Context.setAttendanceNuAvailable);
        Flag(data, "attendanceRuAvailable", Context.setAttendanceRuAvailable);
        Context.SetLastLoginDate(JsonUtils.GetULong(data, "lastLoginDate"));
        Context.SetRoster(new(data["roster"]), false);
        Context.setMainInfo(new(data["mainInfo"]));
        Context.DebugEnabled = JsonUtils.GetBool(data, "debugEnabled");
        Flag(data, "eventVisible", Context.setQuillonOpen);

        QuillonManager.Instance.initialize();
        InAppManager.Instance.initializeInApp();
        var push = PushManager.GetOrCreateInstance();
        push.initializePush();
        push.registerAll();
        Flag(data, "guideMissionAttendanceAvailable", Context.SetGuideMissionAttendanceAvailable);
        if (data["guideMissionStatus"] is { } status) Context.SetGuideMissionStatus(status.ToString());
    }

    static void Flag(JsonNode data, string member, Action<bool> set)
    {
        if (data[member] is not null) set(JsonUtils.GetBool(data, member));
    }

    // ---- kept for emergencies of the platform

    public void StoreZundLoginInfo()
    {
        var store = KivUserDefault.Instance;
        store.SetStringWithEncode64(ZUNDKEY_NEXOUID, Context.getNexoUid() ?? "");
        store.SetStringForKey(ZUNDKEY_NEXOID, Context.getNexoId());
        store.SetStringForKey(ZUNDKEY_COUNTRY, Context.country);
        store.SetStringForKey(ZUNDKEY_FBNAME, Context.FacebookUserName);
        store.SetStringForKey(ZUNDKEY_FBEMAIL, Context.FaceBookEmail);
        store.SetStringForKey(ZUNDKEY_FBID, Context.FaceBookUserID);
        store.SetStringForKey(ZUNDKEY_DID, Context.getDid() ?? "");
        store.SetStringForKey(ZUNDKEY_SESSION, KeptSecret.Protect(Context.getSessionKey() ?? ""));
        Context.NowIsEmergencyLogin = Context.ZundEmergencyEnable;
    }

    public bool RestoreZundLoginInfo()
    {
        var store = KivUserDefault.Instance;
        if (!store.HasKey(ZUNDKEY_NEXOUID)) return false;
        Context.setNexoUid(store.GetStringWithDecode64(ZUNDKEY_NEXOUID));
        Context.setNexoId(store.GetStringForKey(ZUNDKEY_NEXOID));
        Context.country = store.GetStringForKey(ZUNDKEY_COUNTRY);
        Context.FacebookUserName = store.GetStringForKey(ZUNDKEY_FBNAME);
        Context.FaceBookEmail = store.GetStringForKey(ZUNDKEY_FBEMAIL);
        Context.FaceBookUserID = store.GetStringForKey(ZUNDKEY_FBID);
        Context.setDid(store.GetStringForKey(ZUNDKEY_DID));
        Context.setSessionKey(KeptSecret.Reveal(store.GetStringForKey(ZUNDKEY_SESSION)));
        return true;
    }

    public void RemoveZundLoginInfo()
    {
        foreach (var key in (string[])[ZUNDKEY_NEXOUID, ZUNDKEY_NEXOID, ZUNDKEY_COUNTRY, ZUNDKEY_FBNAME, ZUNDKEY_FBEMAIL, ZUNDKEY_FBID, ZUNDKEY_DID, ZUNDKEY_SESSION])
            KivUserDefault.Instance.Clear(key);
    }
}
