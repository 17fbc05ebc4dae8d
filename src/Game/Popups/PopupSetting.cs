using Game.QmxNexo2Plugin;

namespace Game;

/// <summary>
/// The player's switches for sounds, hints and notices, and the ways to account, pages and languages. Switches count once the popup
/// is left by OK or by key; buttons act at once.
/// </summary>
public sealed partial class PopupSetting : UIPopup
{
    const string On = "2";
    const string MusicOff = "bgmDisabled", EffectsOff = "effSoundDisabled", VibrationOff = "vibrationDisabled", TutorialOff = "tutorialDisabled";
    const int MAX_VERSION_TOUCH_COUNT = 10;
    const float ClickGuard = 1, BoardPause = 1;             // seconds

    [Node] KivRadio m_radioMusic = null!, m_radioEffect = null!, m_radioVibration = null!, m_radioTutorial = null!;
    [Node] KivRadio m_radioEnergyPush = null!, m_radioTicketPush = null!, m_radioSrPush = null!, m_radioTrainingPush = null!, m_radioTournamentPush = null!, m_radioEventPush = null!, m_radioNightPush = null!;
    [Node] Node m_goNightPush = null!;
    [Node] KivSwitch m_switchZundLogin = null!;
    [Node] Label m_lbUserId = null!, m_lbVersion = null!, m_lbBuild = null!;
    [Node] KivButton m_btnQnA = null!, m_btnSns = null!, m_btnZund = null!;
    int m_versionTouchCount;
    string shownLanguage = "";
    float m_clickGuard;
    bool m_bCustomBoardOpened;
    (bool Events, bool Night) agreed;           // as the switches stand

    static KivUserDefault Settings => KivUserDefault.Instance;
    static GameContext Context => GameContext.Instance;
    static bool IsKorean => LanguageManager.Instance.getCurrentLangType() == LanguageManager.LangKOStr;

    public static void create(MainLayer screen, bool isAccumulate) => Open<PopupSetting>("PopupSetting_2", isAccumulate).SetInfo();

    public void ShowSample(JsonNode data) => SetInfo();

    public void SetInfo()
    {
        void Show(KivRadio radio, bool isOn) => radio.SetToggle(isOn ? 1 : 0);
        Show(m_radioMusic, !Settings.GetBoolForKey(MusicOff));
        Show(m_radioEffect, !Settings.GetBoolForKey(EffectsOff));
        Show(m_radioVibration, !Settings.GetBoolForKey(VibrationOff));
        Show(m_radioTutorial, !Settings.GetBoolForKey(TutorialOff));
        if (PushManager.Instance is var push && push != null)
        {
            Show(m_radioEnergyPush, push.isEnergyPushEnabled());
            Show(m_radioTicketPush, push.isTicketPushEnabled());
            Show(m_radioSrPush, push.isSrPushEnabled());
            Show(m_radioTrainingPush, push.isTrainingPushEnabled());
            Show(m_radioTournamentPush, push.isTournamentPushEnabled());
            Show(m_radioEventPush, push.eventPushEnabled);
            Show(m_radioNightPush, push.nightPushEnabled);
        }
        agreed = (IsSet(m_radioEventPush), IsSet(m_radioNightPush));
        bool isAccount = Context.getAuthType() == AuthType.AUTH_TYPE_USER;
        m_switchZundLogin.SetCase(isAccount ? "logout" : "login");
        m_lbUserId.Text = isAccount ? Context.getNexoId() : GuestId;
        m_lbVersion.Text = Context.getClientVer() ?? "";
        m_lbBuild.Text = BuildNumber.BUILD_NUMBER;
        m_lbBuild.Node.Active = false;
        ShowLanguage();
        KivNetAPI.GetZundLoginState(this, processCheckZundState, null);
    }

    // What there is in some languages only. A change comes from the popup above, and goes back when the server doesn't answer.
    void ShowLanguage()
    {
        if (shownLanguage == LanguageManager.Instance.getCurrentLangType()) return;
        shownLanguage = LanguageManager.Instance.getCurrentLangType();
        m_goNightPush.Active = IsKorean;
        m_btnSns.Node.Active = CommunityUrl != "";
    }

    // Whoever knows a guest's number owns the club: it must not end up in a picture that the player shares.
    static string Masked(string uid) => uid.Length > 4 ? "•••• " + uid[^4..] : uid;
    internal static string GuestId => Masked(Context.getGuestUdid() ?? "");

    protected override void OnUpdate()
    {
        base.OnUpdate();
        m_clickGuard = Math.Max(0, m_clickGuard - Stage.Current.Delta);
        ShowLanguage();
    }

    void processCheckZundState(JsonNode data)
    {
        Context.TakeLoginState(data);
        bool isUsable = !Context.ZundEmergencyEnable && !(Context.LastZundEmergencyEnable && Context.NowIsEmergencyLogin);
        m_switchZundLogin.Node.Active = isUsable;
        foreach (var button in (KivButton[])[m_btnQnA, m_btnSns, m_btnZund]) button.SetEnable(isUsable);
    }

    // ---- switches

    static bool IsSet(KivRadio radio) => radio.PressedButtonKey == On;

    // Who presses what is chosen already has changed nothing.
    void onClickEventPush()
    {
        if (IsSet(m_radioEventPush) == agreed.Events) return;
        agreed = (!agreed.Events, !agreed.Events && agreed.Night);
        if (!agreed.Events) m_radioNightPush.SetToggle(0);
        if (IsKorean) PopupPushToast.create(Texts.Of(agreed.Events ? "Pop_Push_Common_002" : "Pop_Push_Common_004"), true);
    }

    void onClickNightPush()
    {
        if (!agreed.Events) m_radioNightPush.SetToggle(0);
        if (IsSet(m_radioNightPush) == agreed.Night) return;
        agreed.Night = !agreed.Night;
        if (IsKorean) PopupPushToast.create(Texts.Of(agreed.Night ? "Pop_Push_Common_001" : "Pop_Push_Common_003"), true);
    }

    public void onOkBtnClick()
    {
        Keep();
        Hide();
    }

    /// <summary>Before anything that closes the settings.</summary>
    void Keep()
    {
        Commit(MusicOff, m_radioMusic, isOn => BGMPlayer.Instance.SetDisable(!isOn));
        Commit(EffectsOff, m_radioEffect, isOn =>
        {
            Settings.SetBoolForKey(EffectsOff, !isOn);
            SoundPlayer.Instance.SetDisabled(!isOn);
        });
        Commit(VibrationOff, m_radioVibration, isOn => VibrationPlayer.Instance.SetDisable(!isOn));
        Commit(TutorialOff, m_radioTutorial, isOn =>
        {
            Settings.SetBoolForKey(TutorialOff, !isOn);
            KivUtils.ResetUnitTutorial(isOn);
        });
        if (PushManager.Instance is var push && push != null)
        {
            push.setEnergyPushEnabled(IsSet(m_radioEnergyPush));
            push.setTicketPushEnabled(IsSet(m_radioTicketPush));
            push.setSrPushEnabled(IsSet(m_radioSrPush));
            if (push.isTrainingPushEnabled() != IsSet(m_radioTrainingPush)) push.setTrainingPushEnabled(IsSet(m_radioTrainingPush));
            if (push.isTournamentPushEnabled() != IsSet(m_radioTournamentPush)) push.setTournamentPushEnabled(IsSet(m_radioTournamentPush));
            push.setEventPushEnabled(IsSet(m_radioEventPush));
            push.setNightPushEnabled(IsSet(m_radioNightPush));
        }
    }

    // Only what has changed.
    static void Commit(string offKey, KivRadio radio, Action<bool> set)
    {
        if (Settings.GetBoolForKey(offKey) == IsSet(radio)) set(IsSet(radio));
    }

    public override void onCloseClick() => onOkBtnClick();
    public override void onBackBtnClick() => onOkBtnClick();
}
