namespace Game;

// The ways from the main screen: each asks the server, whose answer opens the screen.
public sealed partial class MainLayer
{
    static bool IsTutorial => TutorialManager.IsRunning;

    // In the guided tutorial these lead to the next lesson.
    static void GoOr(Action request)
    {
        if (IsTutorial) TutorialManager.Instance.GoOn(); else request();
    }

    // The guided tutorial leaves these alone.
    static void GoFreely(Action request)
    {
        if (!IsTutorial) request();
    }

    public void OnClickLeague() => GoOr(() =>
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.LEAGUE;
        KivNetAPI.GetCurrentLeague(this, UILobby.Instance.LeagueControllerProcessLeague, UILobby.Instance.leagueControllerProcessError, null);
    });

    public void OnClickLadder()
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.LADDER;
        KivNetAPI.GetCurrentLadder(this, UILobby.Instance.processLadder);
    }

    public void OnClickTeamInfo() => GoOr(() => KivNetAPI.GetTeamInfo(this, UILobby.Instance.processTeamInfo));
    public void OnClickScout() => GoOr(() => LayerChangeHelper.Create<ScoutMainLayerChangeHelper>().ChangeLayer(null));
    public void OnClickShop() => KivNetAPI.GetShop(this, UILobby.Instance.processShop);
    public void OnClickSpecialProducts() => GoFreely(() => KivNetAPI.GetPackageShop(this, data => UILobby.Instance.SetLayerType(LAYER_TYPE.SHOP_PACKAGE, data)));
    public void OnClickFeed() => KivNetAPI.GetFeeds(this, UILobby.Instance.processClubHouse);
    public void OnClickClan() => KivNetAPI.GetClanLobby(this, UILobby.Instance.processClanLobby, UILobby.Instance.ProcessClanError);
    public void OnClickRecordExchange() => KivNetAPI.GetOwnTraitItem(this, UILobby.Instance.processRecordExchange);
    public void OnClickTotalRanking() => UILobby.Instance.ChangeTotalMainView();
    public void OnClickMission() => KivNetAPI.GetMissions(this, UILobby.Instance.ProcessMissionTotal);
    public void OnClickDailyPick() => KivNetAPI.GetDailyPickLobby(this, UILobby.Instance.ProcessDailyPick);
    public void OnClickPGS() => NativeManager.Instance.ShowAchievementsUI();
    public void OnClickPlayerPromotion() => LayerChangeHelper.Create<PlayerAdvanceLobbyLayerChangeHelper>().ChangeLayer(null);
    public void OnClickSetting() => GoFreely(() => PopupSetting.create(this, false));
    public void onHelpBtnClick() => GoFreely(() => HelpPopup.create("", false));
    public void OnClickEvent() => GoFreely(() => openQuillon(false));
    public void OnClickNotice() => GoFreely(() => openQuillon(true));
    public void OnClickAdvertise() => GoFreely(() => KivNetAPI.GetFreeRewards(this, data => FreeRewardPopup.create(new(data), false)));
    public void onPostBoxBtnClick() => GoFreely(() => KivNetAPI.GetPostBox(this, processPostBox));
    public void onNexoBtnClick() => NexoManager.Instance.onNexoBtnClick();
    public void onModelBtnClick() => goToMain();

    public void OnClickGuideMissionButton() => GoFreely(() => GuideMissionLayerChangeHelper.Open());

    void processPostBox(JsonNode data) => Popup.Instance.Create("postBoxPopup", false, true, popup => popup.GetBelow<PostBoxPopup>()!.SetInfo(data));

    // ---- accounts: guests are asked to link one

    public void OnClickFriend()
    {
        if (GameContext.Instance.getAuthType() != AuthType.AUTH_TYPE_GUEST)
        {
            KivNetAPI.GetFriends(this, UILobby.Instance.processFriend);
            return;
        }
        CommonYesNoPopup.create(LinkController.AccountOfferWith(Texts.Of("Friend_NeedsAccount")), confirmNexoLogin, null, false, false, "Set_Link");
    }

    void confirmNexoLogin()
    {
        if (!GameContext.Instance.ZundEmergencyEnable) NexoManager.Instance.acquireNexoUid(forFriends: true);
        Popup.Instance.Hide();
    }

    public void onClickLogin() => GoFreely(() => KivNetAPI.GetZundLoginState(this, processCheckZundState));

    void processCheckZundState(JsonNode data)
    {
        GameContext.Instance.TakeLoginState(data);
        if (GameContext.Instance.ZundEmergencyEnable)
        {
            mainLayerRightTopButton.SetActiveSNSButton(false);
            ServerErrorPopup.create(false, null, null, false, false);
        }
        else if (GameContext.Instance.getAuthType() == AuthType.AUTH_TYPE_GUEST) NexoManager.Instance.acquireNexoUid();
    }

    // ---- the ladder while it is closed

    public void OnClickLockedLadder()
    {
        if (m_switchLadderState.Case != "locked" || isPlayingTweenLadder) return;
        (isPlayingTweenLadder, m_goNotiLockedLadder.Active) = (true, true);
        m_tweenNotiLockedLadder.PlayForward();
    }

    // It fades in, stays for two seconds and fades out.
    void OnFinishedTweenLadderNoti()
    {
        if (!isPlayingTweenLadder) return;
        if (m_tweenNotiLockedLadder.Delay == 0)
        {
            m_tweenNotiLockedLadder.Delay = 2;
            m_tweenNotiLockedLadder.PlayReverse();
            return;
        }
        m_tweenNotiLockedLadder.Delay = 0;
        (isPlayingTweenLadder, m_goNotiLockedLadder.Active) = (false, false);
    }

    // ---- for developers

    void onClickInitUnitTutorial() => CommonYesNoPopup.create("Show the hints again?", () =>
    {
        KivUtils.ResetUnitTutorial(true);
        UILobby.Instance.StartLobby().Forget();
    }, null, true, false);
}
