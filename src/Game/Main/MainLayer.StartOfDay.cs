namespace Game;

// What waits for the player when he comes: coupon, notices, rewards for coming, offers. Each step opens at most one popup, and
// goes on when that is closed.
public sealed partial class MainLayer
{
    const string SeenHints = "unitTutorialMain";
    List<CompleteAchv> _listCompleteAchvAfterAttendance = [];
    bool isGuideMissionBannerSet, _possibleDeepLinkCoupon;
    int attendanceIndex;

    static GameContext Context => GameContext.Instance;

    // ---- coupons of links

    void CheckDeepLinks()
    {
        if (DeepLinkManager.Instance.IsReceiveUAToken()) DeepLinkManager.Instance.requestUAToken(OnCloseDeepLinkPopup);
        if (DeepLinkManager.Instance.IsReceiveGift()) DeepLinkManager.Instance.requestDeepLink(OnCloseDeepLinkPopup);
        else processDeepLinkAfter();
    }

    void OnCloseDeepLinkPopup()
    {
        setPostBoxStatus();
        processDeepLinkAfter();
    }

    protected override void OnPause(bool paused)
    {
        if (!paused && _possibleDeepLinkCoupon && DeepLinkManager.Instance.IsReceiveGift()) DeepLinkManager.Instance.requestDeepLink(OnCloseDeepLinkPopup);
    }

    void processDeepLinkAfter()
    {
        if (!isGuideMissionBannerSet)
        {
            isGuideMissionBannerSet = true;
            mainLayerRightTopButton.SetInfo(null);
            if (!IsTutorial)
            {
                KivNetAPI.GetMissionsNu(this, _ => processDeepLinkAfter()).Forget(this);
                return;
            }
        }
        if (IsTutorial) return;
        if (!Context.isQuillonOpen())
        {
            showRewardPopup();
            return;
        }
        Context.setQuillonOpen(false);
        openQuillon(true);
    }

    // ---- the publisher's board

    void openQuillon(bool isNotice)
    {
        if (bIsQuillonOpened) return;
        bIsQuillonOpened = true;
        Indicator.Instance.show();
        if (isNotice) QuillonManager.Instance.ShowQuillonForNotice(onQuillonClosed);
        else QuillonManager.Instance.ShowQuillonForEvent(onQuillonClosed);
    }

    void onQuillonClosed(bool isSuccess)
    {
        bIsQuillonOpened = false;
        Indicator.Instance.hide();
        if (StatusBar.Instance != null) StatusBar.Instance.StartMainInfo();
        if (isSuccess) showRewardPopup();
    }

    // ---- rewards for coming

    void showRewardPopup()
    {
        if (IsTutorial || Popup.Instance.IsPopupActivating()) return;
        if (Context.getReturnReward() is { } reward)
            CommonRecvRewardPopup.create("RETURN", null, null, reward, Node, () =>
            {
                Context.removeReturnReward();
                showRewardPopup();
            }, 1, false);
        else if (Context.isAttendanceRuAvailable()) KivNetAPI.ReceiveRuAttendanceReward(this, data =>
        {
            Context.setAttendanceRuAvailable(false);
            ShowAttendance(data, "ATTENDANCE", showRewardPopup, showRewardPopup);
        });
        else if (Context.isAttendanceNuAvailable()) KivNetAPI.ReceiveNuAttendanceReward(this, data =>
        {
            Context.setAttendanceNuAvailable(false);
            ShowAttendance(data, "ATTENDANCE", showRewardPopup, null);
        });
        else if (Context.isAttendanceAvailable()) KivNetAPI.ReceiveAttendanceReward(this, data =>
        {
            Context.setAttendanceAvailable(false);
            _listCompleteAchvAfterAttendance = CompleteAchv.getList(JsonUtils.GetNode(data, "completeAchvs"));
            ShowAttendance(data, "ATTENDANCE", AfterAttendanceReward, null);
        });
        else AfterAttendanceReward();
    }

    // An answer without a result has nothing to show.
    void ShowAttendance(JsonNode data, string type, Action closed, Action? withoutResult)
    {
        if (JsonUtils.GetNode(data, "result") is { } result) ShowReward(type, data, JsonUtils.GetNode(result, "reward"), closed);
        else withoutResult?.Invoke();
    }

    void ShowReward(string type, JsonNode data, JsonNode? reward, Action closed)
    {
        var roster = JsonUtils.GetNode(data, "roster");
        CommonRecvRewardPopup.create(type, new Team(JsonUtils.GetNode(data, "team")), roster is null ? null : new(roster), new(reward), Node, () => closed(), 1, false);
    }

    void AfterAttendanceReward() => KivNetAPI.GetInfoSpecialAttendances(this, data =>
    {
        GameData.Instance.CurrentSpecialAttendanceData = data;
        var tokens = JsonUtils.GetList(JsonUtils.GetNode(data, "tokenInventory"), "tokens", t => (Code: JsonUtils.GetString(t, "tokenCode"), Count: JsonUtils.GetInt(t, "cnt")))
            .DistinctBy(t => t.Code).ToDictionary(t => t.Code, t => t.Count);
        // The marker lasts for the day; without it the next reward is due.
        bool IsDue(JsonNode? a) => !tokens.ContainsKey(JsonUtils.GetString(a, "markerTokenCode"))
            && tokens.GetValueOrDefault(JsonUtils.GetString(a, "tokenCode")) < (JsonUtils.GetArray(a, "dailyRewards")?.Count ?? 0);
        var attendances = JsonUtils.GetArray(data, "attendances")?.ToList() ?? [];
        int next = attendances.FindIndex(Math.Min(attendanceIndex, attendances.Count), IsDue);
        if (next < 0)
        {
            AfterSpecialAttendaceReward();
            return;
        }
        attendanceIndex = next + 1;
        KivNetAPI.GetRewardSpecialAttendances(this, JsonUtils.GetInt(attendances[next], "attendanceId"), received =>
            ShowReward("SPECIAL_ATTENDANCE", received, JsonUtils.GetNode(received, "reward"), attendances.Count == 1 ? AfterSpecialAttendaceReward : AfterAttendanceReward));
    });

    // ---- the end

    void AfterSpecialAttendaceReward()
    {
        if (_listCompleteAchvAfterAttendance.Count > 0)
        {
            CompleteAchvPopup.create(_listCompleteAchvAfterAttendance, OnFinishCompleteAchv, false);
            return;
        }
        _possibleDeepLinkCoupon = true;
        if (Context.getAuthType() == AuthType.AUTH_TYPE_GUEST && !Context.isShowAccountConnectionPupup && !Popup.Instance.IsPopupActivating()) AccountConnectionPopup.Create(true);
    }

    void OnFinishCompleteAchv()
    {
        if (Info is { } info) info.missionAchvRewardCnt += _listCompleteAchvAfterAttendance.Count;
        setContextForMission();
        _listCompleteAchvAfterAttendance = [];
        AfterAttendanceReward();
    }
}
