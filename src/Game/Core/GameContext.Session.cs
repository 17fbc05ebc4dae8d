namespace Game;

// The login, and the flags and values that the server or one screen leaves for others.
public sealed partial class GameContext
{
    AuthType m_authType;
    string? m_nexoUid, m_guestUdid, m_did, m_sessionKey;
    string m_nexoId = "";
    int m_nexoAuthCash;
    ulong _lastLoginDate;

    public void setAuthType(AuthType type) => m_authType = type;
    public AuthType getAuthType() => m_authType;
    public string authTypeGuestStr = "NEXO_GUEST", authTypeTestStr = "TEST", authTypeNexoStr = "NEXO";
    public string getAuthTypeGuestStr() => authTypeGuestStr;

    /// <summary>As the server wants it.</summary>
    public string getAuthTypeStr() => m_authType switch
    {
        AuthType.AUTH_TYPE_USER => authTypeNexoStr,
        AuthType.AUTH_TYPE_GUEST => authTypeGuestStr,
        AuthType.AUTH_TYPE_TEST => authTypeTestStr,
        _ => "",
    };

    public string getUserId() => (m_authType == AuthType.AUTH_TYPE_USER ? m_nexoUid : m_guestUdid) ?? "";
    public void setNexoUid(string? uid) => m_nexoUid = uid;
    public string? getNexoUid() => m_nexoUid;
    public void setGuestUdid(string? uid) => m_guestUdid = uid;
    public string? getGuestUdid() => m_guestUdid;
    public void setDid(string? did) => m_did = did;
    public string? getDid() => m_did;
    public void setSessionKey(string? key) => m_sessionKey = key;
    public string? getSessionKey() => m_sessionKey;
    public void setNexoId(string id) => m_nexoId = id;
    public string getNexoId() => m_nexoId;
    /// <summary>What a guest gets for linking an account.</summary>
    public void setNexoAuthCash(int cash) => m_nexoAuthCash = cash;
    public int getNexoAuthCash() => m_nexoAuthCash;
    /// <summary>Milliseconds since 1970.</summary>
    public void SetLastLoginDate(ulong date) => _lastLoginDate = date;
    public ulong GetLastLoginDate() => _lastLoginDate;

    public string AuthBy { get; set; } = "";
    public string FbUid { get; set; } = "";
    public string country { get; set; } = "";
    public string FacebookUserName { get; set; } = "";
    public string FaceBookUserID { get; set; } = "";
    public string FaceBookEmail { get; set; } = "";

    /// <summary>The platform's emergency, in which stored data may serve for the login.</summary>
    public bool ZundEmergencyEnable
    {
        get;
        set => (LastZundEmergencyEnable, field) = (field, value);
    }
    public bool LastZundEmergencyEnable { get; private set; }
    public bool ZundLoginEnable { get; set; }

    /// <summary>Takes over what the server says of the platform.</summary>
    public void TakeLoginState(JsonNode data) => (ZundEmergencyEnable, ZundLoginEnable) = (JsonUtils.GetBool(data, "emergency"), JsonUtils.GetBool(data, "loginEnable"));

    public bool HasZundLoginInfo => KivUserDefault.Instance.HasKey("nexoid");
    public bool NowIsEmergencyLogin { get; set; }
    public bool NowIsGuestLoginTry { get; set; }

    // ---- the session has to be renewed: set when the player comes back, unless a running flow prevents it
    bool m_bAuthRefresh;
    public bool m_bPreventAuthRefresh;
    public void setAuthRefresh(bool due) => m_bAuthRefresh = due;
    public bool isAuthRefresh() => m_bAuthRefresh;
    public void setPreventAuthRefresh(bool prevent) => m_bPreventAuthRefresh = prevent;
    public bool isPreventAuthRefresh() => m_bPreventAuthRefresh || undisturbed.Exists(Lives);

    // Weak, since an ended screen takes no memory.
    readonly List<WeakReference<Component>> undisturbed = [];
    static bool Lives(WeakReference<Component> owner) => owner.TryGetTarget(out var component) && component != null;

    /// <summary>For as long as this lives, whatever others that end meanwhile allow.</summary>
    public void PreventAuthRefresh(Component owner)
    {
        undisturbed.RemoveAll(o => !Lives(o));
        undisturbed.Add(new(owner));
    }

    // ---- what the server allows or offers
    bool m_bAttendanceAvailable, m_bAttendanceNuAvailable, m_bAttendanceRuAvailable, m_isFriendLeagueAvailable, _isQuillonOpen, _bCashDetailVisible;
    bool m_bEventVisible = true;
    public bool guideMissionAttendanceAvailable;
    public string? guideMissionStatus, nuMissionStatus;
    public void setAttendanceAvailable(bool available) => m_bAttendanceAvailable = available;
    public bool isAttendanceAvailable() => m_bAttendanceAvailable;
    public void setAttendanceNuAvailable(bool available) => m_bAttendanceNuAvailable = available;
    public bool isAttendanceNuAvailable() => m_bAttendanceNuAvailable;
    public void setAttendanceRuAvailable(bool available) => m_bAttendanceRuAvailable = available;
    public bool isAttendanceRuAvailable() => m_bAttendanceRuAvailable;
    public void setQuillonOpen(bool open) => _isQuillonOpen = open;
    public bool isQuillonOpen() => _isQuillonOpen;
    public void SetCashDetailVisible(bool visible) => _bCashDetailVisible = visible;
    public bool IsCashDetailVisible() => _bCashDetailVisible;
    public void setEventVisible(bool visible) => m_bEventVisible = visible;
    public bool isEventVisible() => m_bEventVisible;
    public void SetGuideMissionAttendanceAvailable(bool available) => guideMissionAttendanceAvailable = available;
    public void SetGuideMissionStatus(string? status) => guideMissionStatus = status;
    public void SetNuMissionStatus(string? status) => nuMissionStatus = status;
    public bool isFriendLeagueAvailable() => m_isFriendLeagueAvailable;
    public void setFriendLeagueAvailable(bool available)
    {
        m_isFriendLeagueAvailable = available;
        if (m_pMainInfo is not null) m_pMainInfo.isFriendLeagueAvailable = available;
    }
    public bool AdvertiseVisible { get; set; }
    /// <summary>The server knows where the game can be rated.</summary>
    public bool ReviewVisible { get; set; } = true;
    public bool DebugEnabled { get; set; }
    public bool IsLadderVersion3DateOver() => GameData.Instance.ServerTime >= (long)GameConstant.ladderVer6StartDate;

    // ---- from one screen to the next
    string? m_clientVer, m_moreGamesUrl, m_selectedTeamCode;
    string m_storeStatus = "";
    bool m_bShowReviewPopup, _bStatusBarRefresh;
    public bool _bCallShopMainApi = true;
    public bool _bCVCMatchFinish, mainUnitTutorial, isShowAccountConnectionPupup, availablePremiumFirstPickPlayer;
    public void setClientVer(string version) => m_clientVer = version;
    public string? getClientVer() => m_clientVer;
    public void setMoreGamesUrl(string? url) => m_moreGamesUrl = url;
    public string? getMoreGamesUrl() => m_moreGamesUrl;
    public void setSelectedTeamCode(string? code) => m_selectedTeamCode = code;
    public string? getSelectedTeamCode() => m_selectedTeamCode;
    public void setStoreStatus(string status) => m_storeStatus = status;
    public string getStoreStatus() => m_storeStatus;
    public void setGameTip(string? tip) => m_gameTip = tip;
    public string? getGameTip() => m_gameTip;
    public void setShowReviewPopup(bool show) => m_bShowReviewPopup = show;
    public bool isShowReviewPopup() => m_bShowReviewPopup;
    public void SetStatusBarRefresh(bool refresh) => _bStatusBarRefresh = refresh;
    public bool IsStatusBarRefresh() => _bStatusBarRefresh;
    public void setReturnReward(NEOKAZ.Reward? reward) => m_pReturnReward = reward;
    public NEOKAZ.Reward? getReturnReward() => m_pReturnReward;
    public void removeReturnReward() => m_pReturnReward = null;

    /// <summary>The club of an answer has the reward for coming back already, but its money is to be seen when the player receives it.</summary>
    public void HoldReturnReward(JsonNode answer, Team team)
    {
        if (JsonUtils.GetNode(answer, "returnReward") is not { } returned) return;
        var reward = new NEOKAZ.Reward(returned);
        setReturnReward(reward);
        m_pTeamWithoutReward = team;
        if (JsonUtils.IsNotNull(answer, "team")) (team.ap, team.cash) = (Math.Max(0, team.ap - reward.ap), Math.Max(0, team.cash - reward.cash));
    }

    /// <summary>Whether another answer has shown that money meanwhile.</summary>
    public bool HasShown(NEOKAZ.Reward reward) => reward == m_pReturnReward && m_pTeam != m_pTeamWithoutReward;
    /// <summary>The free agent who is being negotiated with, 0 if nobody is.</summary>
    public int FaPlayerId { get; set; }
    public PremiumDraftCardSelect? PremiumDraftInfo { get; set; }
    public int PlayerAdvancePlayerID { get; set; }
}
