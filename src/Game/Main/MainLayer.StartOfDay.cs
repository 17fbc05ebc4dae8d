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
        mainLayerRightTopButton.SetInfo(null);
        if (DeepLinkManager.Instance.IsReceiveUAToken()) DeepLinkManager.Instance.requestUAToken(OnCloseDeepLinkPopup);
        if (!IsTutorial && DeepLinkManager.Instance.IsReceiveGift()) DeepLinkManager.Instance.requestDeepLink(OnCloseDeepLinkPopup);
        else processDeepLinkAfter();
    }

    void OnCloseDeepLinkPopup()
    {
        setPostBoxStatus();
        processDeepLinkAfter();
    }

    // A link that was followed to open the window is on its way already. Who comes back on another day gets what waits for every visit.
    protected override void OnPause(bool paused)
    {
        if (paused || !_possibleDeepLinkCoupon || Indicator.Instance.isVisible()) return;
        if (DeepLinkManager.Instance.IsReceiveGift()) DeepLinkManager.Instance.requestDeepLink(OnCloseDeepLinkPopup);
        else if (KivUtils.IsAuthRefresh() && !Popup.Instance.IsPopupActivating() && StatusBar.Instance != null) StatusBar.Instance.GoToMain();
    }

    void processDeepLinkAfter()
    {
        if (!isGuideMissionBannerSet)
        {
            isGuideMissionBannerSet = true;
            if (!IsTutorial)
            {
                KivNetAPI.GetMissionsNu(this, data =>
                {
                    NuMissionManager.Instance.ProcessGetNuMission(data);
                    processDeepLinkAfter();
                }).Forget(this);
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

    // The screen begins anew, and with it what waits for the player: two chains would stop each other.
    void onQuillonClosed(bool isSuccess)
    {
        bIsQuillonOpened = false;
        Indicator.Instance.hide();
        if (StatusBar.Instance != null) StatusBar.Instance.StartMainInfo();
        else if (isSuccess) showRewardPopup();
    }

    // ---- rewards for coming

    void showRewardPopup()
    {
        if (IsTutorial) return;
        if (Popup.Instance.IsPopupActivating())
        {
            // What else was opened leads back here; after a lost answer nothing does.
            if (Popup.Instance.GetTopMost() is var top && top != null && top.Get<ServerErrorPopup>() != null) WhenFree(showRewardPopup);
            return;
        }
        if (Context.getReturnReward() is { } reward)
            CommonRecvRewardPopup.create("RETURN", null, null, reward, Node, () =>
            {
                Context.removeReturnReward();
                showRewardPopup();
            }, 1, false);
        // Paid is paid: who has opened another screen meanwhile sees the reward there.
        else if (Context.isAttendanceRuAvailable()) KivNetAPI.ReceiveRuAttendanceReward(null, data =>
        {
            Context.setAttendanceRuAvailable(false);
            ShowSeries(data, showRewardPopup);
        });
        else if (Context.isAttendanceNuAvailable()) KivNetAPI.ReceiveNuAttendanceReward(null, data =>
        {
            Context.setAttendanceNuAvailable(false);
            ShowSeries(data, null);
        });
        else if (Context.isAttendanceAvailable()) KivNetAPI.ReceiveAttendanceReward(null, data =>
        {
            Context.setAttendanceAvailable(false);
            _listCompleteAchvAfterAttendance = CompleteAchv.Of(data);
            if (JsonUtils.GetNode(data, "result") is JsonObject { Count: > 0 } result)
                DailyBonusPopup.create(new(result), TeamOf(data), RosterOf(data), WhileHere(OnGiftsTaken), Popup.Instance.IsPopupActivating());
        });
        else AfterAttendanceReward();
    }

    // An answer without a result has nothing to show.
    void ShowSeries(JsonNode data, Action? withoutResult)
    {
        if (JsonUtils.GetNode(data, "result") is JsonObject { Count: > 0 } result)
        {
            var series = new AttendanceSeries(result);
            var (team, roster, isAccumulate) = (TeamOf(data), RosterOf(data), Popup.Instance.IsPopupActivating());
            if (series is { isOld: true, isReturn: false }) NewbiePopup.create(series, team, roster, GoOn, isAccumulate);
            else SpecialAttendancePopup.create(series, team, roster, GoOn, isAccumulate);
        }
        else if (withoutResult is not null) WhileHere(withoutResult)();
    }

    // The screen may have begun anew below the gift.
    static void GoOn()
    {
        if (UILobby.Instance.GetCurrentLayer() is MainLayer main && main != null) main.showRewardPopup();
    }

    // The visit and its gifts may have finished missions.
    void OnGiftsTaken()
    {
        OnRewarded();
        AfterAttendanceReward();
    }

    Action WhileHere(Action next) => () =>
    {
        if (this != null) next();
    };

    static Team? TeamOf(JsonNode data) => JsonUtils.GetObject(data, "team", t => new Team(t));
    static TeamRoster? RosterOf(JsonNode data) => JsonUtils.GetObject(data, "roster", r => new TeamRoster(r));

    void AfterAttendanceReward() => KivNetAPI.Repeat(this, () => KivNetAPI.GetInfoSpecialAttendances(this, data =>
    {
        GameData.Instance.CurrentSpecialAttendanceData = data;
        var info = new SpecialAttendances(data);
        int next = info.attendances.FindIndex(Math.Min(attendanceIndex, info.attendances.Count), info.IsCanReceivedReward);
        if (next < 0)
        {
            AfterSpecialAttendaceReward();
            return;
        }
        attendanceIndex = next + 1;
        MissionSpecialAttendancePopup.Create(info, next, AfterAttendanceReward, false);
    }));

    // ---- the end

    void AfterSpecialAttendaceReward()
    {
        if (_listCompleteAchvAfterAttendance.Count > 0)
        {
            CompleteAchvPopup.create(_listCompleteAchvAfterAttendance, OnFinishCompleteAchv, false);
            return;
        }
        if (!KivUserDefault.Instance.GetBoolForKey(SeenHints))
        {
            ShowHints().Forget();
            return;
        }
        if (_possibleDeepLinkCoupon) OfferAccount();
        else
        {
            _possibleDeepLinkCoupon = true;
            FloatingManager.create([FloatingManager.FLOATING_TYPE.NPU, FloatingManager.FLOATING_TYPE.RU], AfterSpecialAttendaceReward);
        }
    }

    // Other answers, or a game that was broken off, may still be on their way.
    void OfferAccount()
    {
        if (this != null && IsAccountOffered) WhenFree(() =>
        {
            if (IsAccountOffered) AccountConnectionPopup.Create(true);
        });
    }

    static bool IsAccountOffered => Context.getAuthType() == AuthType.AUTH_TYPE_GUEST && !Context.isShowAccountConnectionPupup;

    void OnFinishCompleteAchv()
    {
        _listCompleteAchvAfterAttendance = [];
        AfterAttendanceReward();
    }

    // What is where, once, and as soon as nothing lies above it. Who has just learned that gets no offers yet.
    async Task ShowHints()
    {
        await Until(() => !Popup.Instance.IsPopupActivating() && !Indicator.Instance.isVisible());
        if (StatusBar.Instance == null) return;
        void Tip(int no, Node focus, Node? other, Action then) => UnitTutorialPopup.create($"UnitTutorialPopup00{no}_main", focus, other, [], then, false);
        Tip(1, StatusBar.Instance.GetGoCenter(), null, () => Tip(2, m_goBottomMenu, m_goRightMenu, () => Tip(3, m_goBtnLeague, null, End)));

        void End()
        {
            Popup.Instance.Hide();
            KivUserDefault.Instance.SetBoolForKey(SeenHints, true);
            _possibleDeepLinkCoupon = true;
            AfterAttendanceReward();
        }
    }
}
