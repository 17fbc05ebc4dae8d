namespace Game;

/// <summary>Lets the player in: with an account, or at once as a guest.</summary>
public sealed class LoginLayer : CommonLayer
{
    /// <summary>Where a fade-out may lead: to a club of one's own.</summary>
    public const int Founding = 2;

    [Node] Label _lbCopyright = null!;
    [Node] KivSpriteChanger _spriteChangerTitle = null!;
    [Node] KivRadio m_radioLanguage = null!;
    [Node] Label m_lbOther = null!;
    int m_nextSceneIdx;

    ClipPlayer m_anim => Node.Get<ClipPlayer>()!;

    public override void SetInfo(JsonNode data) { }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (LanguageManager.Instance.CurrentLangTypeObejct == null) LanguageManager.Instance.loadAssetBundleToLangType();
    }

    protected override void OnStart()
    {
        base.OnStart();
        DataParser.Instance.ParseData();
        PlayAnimation("fade_in_NexoLogin");
        SetCopyrightYear();
        SetTitle();
        m_lbOther.Id = IsAccountFirst ? "Login_New" : "Login_Account";
        m_radioLanguage.SetToggle(LanguageManager.Instance.getCurrentLangType());
    }

    void SetCopyrightYear() => _lbCopyright.Fill(GetCurrentYear());
    static int GetCurrentYear() => Clock.Now.Year;
    void SetTitle() => _spriteChangerTitle.SetSprite(TitleLoadingContentsLayer.TitleOf(LanguageManager.Instance.getCurrentLangType()));
    void PlayAnimation(string clip) => m_anim.Play(clip);

    void OnPressLanguage()
    {
        var language = LanguageManager.getLangTypeByStringLang(m_radioLanguage.PressedButtonKey);
        if (language == LanguageManager.Instance.CurrentLangType) return;
        LanguageManager.Instance.saveLanguage(language);
        SetTitle();
        MetaInfoManager.Instance.LoadMeta();
    }

    // ---- the buttons: both ask first whether the platform works

    // The big button leads back to the club that was played here, whoever it belongs to; the other one is the other way.
    static bool IsAccountFirst => !NexoManager.HasGuestClub && AccountPlatform.IsKnown;

    // An account may have no club yet: nobody shall think that his own is gone.
    void OnClickZund()
    {
        if (NexoManager.HasGuestClub) CommonYesNoPopup.create(Texts.Of("Login_GuestStays"), () => Enter(asGuest: false), null, true, false, "Login_Account");
        else Enter(asGuest: IsAccountFirst);
    }

    void OnClickGuest() => Enter(asGuest: !IsAccountFirst);

    // The account platform has sounds of its own.
    void Enter(bool asGuest)
    {
        if (asGuest) SoundPlayer.Instance.Play(SoundPlayer.SOUND_TAP);
        GameContext.Instance.NowIsGuestLoginTry = asGuest;
        requestStartup();
    }

    public override void OnClickBack()
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_BACK);
        QuitConfirm.create(false);
    }

    public void requestStartup() => KivNetAPI.GetZundLoginState(this, processCheckZundState, onMsg);

    public void processCheckZundState(JsonNode data)
    {
        var context = GameContext.Instance;
        context.TakeLoginState(data);
        if (context.ZundEmergencyEnable) ServerErrorPopup.create(false, onMsg, null, false, false);
        else if (context.NowIsGuestLoginTry) GuestLoginTry();
        else NexoManager.Instance.nexoAuth();
    }

    public void onMsg(Msg msg) => requestStartup();

    // ---- guests

    static string GuestUid => KivUserDefault.Instance.GetStringForKey(CsConfig.GUEST_UID);

    void GuestLoginTry()
    {
        if (GuestUid == "") ShowGuestLoginConfirm(); else OnGuestLoginConfirm();
    }

    void ShowGuestLoginConfirm()
    {
        int cash = GameContext.Instance.getNexoAuthCash();
        var text = cash == 0 || IsAccountFirst ? Texts.Of("Login_NewGuest") : Texts.Of(LOCALIZINGID.Pop_Zund_Common_004, cash);
        CommonYesNoPopup.create(text, OnGuestLoginConfirm, null, true, false);
    }

    void OnGuestLoginConfirm()
    {
        Indicator.Instance.show();
        GameContext.Instance.setAuthType(AuthType.AUTH_TYPE_GUEST);
        if (GuestUid == "") NexoManager.Instance.createGuest(); else NexoManager.Instance.authGuest(GuestUid);
        Indicator.Instance.hide();
    }

    // ---- on to the founding

    public void StartFadeOut(int index)
    {
        m_nextSceneIdx = index;
        PlayAnimation("fade_out_NexoLogin");
    }

    [FromClip] public void OnFadeOutFinished()
    {
        if (m_nextSceneIdx == Founding) UILobby.Instance.StartFound();
    }
}
