namespace Game;

/// <summary>Renews the session when the player comes back to the game, as soon as nothing else is under way.</summary>
public sealed class CommonController : Component
{
    public delegate void OnMsgCallback(Msg msg);

    bool m_bAuthRefreshEnabled, m_bDoingAuthRefresh;
    OnMsgCallback? m_onMsg;

    public static Node create(OnMsgCallback? callback, bool enabled)
    {
        var node = ((Node)VResources.Load("CommonController")!).Copy();
        node.Get<CommonController>()!.SetInfo(callback, enabled);
        return node;
    }

    public void SetInfo(OnMsgCallback? callback, bool enabled)
    {
        (m_onMsg, m_bAuthRefreshEnabled, m_bDoingAuthRefresh) = (callback, enabled, false);
        MsgManager.Instance.subscribe((int)MSG_TYPE.VIRTUAL_BACK_BTN_CLICK, Node);
    }

    public void SetAuthRefreshEnable(bool enabled) => m_bAuthRefreshEnabled = enabled;

    protected override void OnDestroy() => MsgManager.Instance.unsubscribeAll(Node);

    protected override void OnLateUpdate()
    {
        if (!m_bAuthRefreshEnabled || !GameContext.Instance.isAuthRefresh() || Indicator.Instance.isVisible()) return;
        GameContext.Instance.setAuthRefresh(false);
        if (m_bDoingAuthRefresh) return;
        m_bDoingAuthRefresh = true;
        // however it ends, the next one may go out
        KivNetAPI.Watch(processAuthRefreshHttpError, () => KivNetAPI.AuthRefresh(this, ResUpdateList.Instance.getVersion(), processAuthRefresh, processAuthRefreshError, processAuthRefreshHttpError, onMsg));
    }

    public void processAuthRefresh(JsonNode data)
    {
        ApplyAuthRefresh(data);
        m_bDoingAuthRefresh = false;
        m_onMsg?.Invoke(new(MSG_TYPE.AUTH_REFRESH_FINISHED));
    }

    public bool processAuthRefreshError(string errorCode, JsonNode? errorParams) => m_bDoingAuthRefresh = false;
    public void processAuthRefreshHttpError() => m_bDoingAuthRefresh = false;

    public void onMsg(Msg msg)
    {
        if (msg.msgType == (int)MSG_TYPE.VIRTUAL_BACK_BTN_CLICK) return;
        if (KivUtils.GetCurrLayerType() == LAYER_TYPE.LADDER_MAIN && StatusBar.Instance != null) StatusBar.Instance.ResetPosition(0);
    }

    public void keyBackClicked() { }

    /// <summary>Takes over what the server answers to a renewed session.</summary>
    public static void ApplyAuthRefresh(JsonNode data)
    {
        var context = GameContext.Instance;
        context.SetCashDetailVisible(JsonUtils.GetBool(data, "cashDetailVisible"));
        if (JsonUtils.IsNotNull(data, KivNet.sessionTokenKey)) KivNet.SetSessionToken(JsonUtils.GetString(data, KivNet.sessionTokenKey));
        GameConstant.Init(data["constants"]);
        var team = JsonUtils.GetObject(data, "team", t => new Team(t)) ?? context.GetTeam();
        if (JsonUtils.IsNotNull(data, "attendanceAvailable")) context.setAttendanceAvailable(JsonUtils.GetBool(data, "attendanceAvailable"));
        if (JsonUtils.IsNotNull(data, "attendanceNuAvailable")) context.setAttendanceNuAvailable(JsonUtils.GetBool(data, "attendanceNuAvailable"));
        if (JsonUtils.IsNotNull(data, "attendanceRuAvailable")) context.setAttendanceRuAvailable(JsonUtils.GetBool(data, "attendanceRuAvailable"));
        context.HoldReturnReward(data, team);
        context.SetTeam(team);
        context.SetLastLoginDate(JsonUtils.GetULong(data, "lastLoginDate"));
        if (JsonUtils.GetBool(data, "resUpdated")) ResUpdatePopup.create();
        else if (JsonUtils.GetNode(data, "updateInfo") is { } update) UpdateInfoPopup.create(new(update), null, false);
        if (JsonUtils.IsNotNull(data, "guideMissionAttendanceAvailable")) context.SetGuideMissionAttendanceAvailable(JsonUtils.GetBool(data, "guideMissionAttendanceAvailable"));
        if (context.guideMissionAttendanceAvailable) KivNetAPI.RequestGuideMissionAttend(null, _ => GuideMissionManager.Instance.RefreshMissionInfo().Forget(), (_, _) => true).Forget();
        if (JsonUtils.IsNotNull(data, "guideMissionStatus")) context.SetGuideMissionStatus(JsonUtils.GetString(data, "guideMissionStatus"));
    }
}
