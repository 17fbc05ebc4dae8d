namespace Game;

/// <summary>Lets a new player choose the fielder, and then the pitcher, that the club is built around. With the pitcher it is founded.</summary>
public sealed class CorePlayerSelectLayer : CommonLayer
{
    sealed class State
    {
        public CorePlayerList? prevPlayerList;
    }

    const string Reveal = "playerGetPopup_appear_special_3";

    [Node] List<Node> m_objPlayers = [];
    [Node] Node m_goCorePlayerSlot = null!;
    [Node] KivButton _OKBtn = null!;
    [Node] CorePlayerRatings m_ratings = null!;
    [Node] KivLabelChangerParser _topMsgLabelCP = null!, _bottomMsgLabelCP = null!;
    readonly List<CorePlayerSlot> m_corePlayerSlots = [];
    CorePlayerList listCorePlayers = null!;
    PlayerCategory m_playerCategory;
    string m_teamCode = "", welcome = "";
    int welcomeIdx;
    bool isAvailableQuitPopup;

    // From the fielder's screen to the pitcher's.
    static CorePlayerList? prevPlayerList { get => Stage.Current.One<State>().prevPlayerList; set => Stage.Current.One<State>().prevPlayerList = value; }

    bool IsPitcher => m_playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER;
    string Photo => $"{m_teamCode.ToLowerInvariant()}_{(IsPitcher ? "02" : "01")}";

    // ---- filling

    ClipPlayer m_anim => Node.Get<ClipPlayer>()!;

    public override void SetInfo(JsonNode? data) => SetInfo(prevPlayerList ?? new CorePlayerList(data ?? GameData.Instance.CurrentFoundData));

    public void SetInfo(CorePlayerList list)
    {
        listCorePlayers = list;
        m_teamCode = list.teamCode;
        m_playerCategory = list.selectedFielderId != 0 ? PlayerCategory.PLAYER_CATEGORY_PITCHER : PlayerCategory.PLAYER_CATEGORY_FIELDER;
        foreach (var (player, place) in (IsPitcher ? list.pitchers : list.fielders).Zip(m_objPlayers))
        {
            m_corePlayerSlots.Add(Rows.Add<CorePlayerSlot>(m_goCorePlayerSlot, place));
            m_corePlayerSlots[^1].SetInfo(player, this);
        }
        _topMsgLabelCP.SetLabel((int)m_playerCategory);
        _bottomMsgLabelCP.SetLabel((int)m_playerCategory);
        _OKBtn.SetEnable(false, "PlayerChangeLayer_051");
    }

    protected override void OnStart()
    {
        base.OnStart();
        KivUICollider.GetOrCreateInstance().show();
        m_anim.Play("fade_in_screen_corePlayerSelect");
    }

    protected override void OnDestroy()
    {
        Popup.Instance.HideSelect(welcome);
        base.OnDestroy();
    }

    [FromClip] public void OnFadeInFinished() => m_anim.Play("CardAppear_corePlayer");

    [FromClip] public void OnAnimationFinished()
    {
        KivUICollider.GetOrCreateInstance().hide();
        welcomeIdx = 1;
        Welcome(IsPitcher ? "popup_welcome_3_2" : "popup_welcome_3");
    }

    void Welcome(string popup) => WelcomePopup.create(welcome = popup, Photo, onWelcomeClose, true, false);

    void onWelcomeClose()
    {
        if (!IsPitcher && welcomeIdx++ == 1) Welcome("popup_welcome_3_1"); else isAvailableQuitPopup = true;
    }

    // ---- choosing

    public void OnSelect(CorePlayerSlot chosen)
    {
        foreach (var slot in m_corePlayerSlots) slot.setSelected(slot.getPlayerId() == chosen.getPlayerId());
        _OKBtn.SetEnable(true);
        m_ratings.SetInfo(chosen.Player);
    }

    TeamPlayer? Selected => m_corePlayerSlots.Find(s => s.IsSelected()) is var slot && slot != null ? slot.Player : null;

    public void onSelectBtnClick()
    {
        if (Selected is { } player) CommonYesNoPopup.create(Texts.Of(LOCALIZINGID.Pop_Player_FA_001, player.name), OnConfirm, null, false, false);
    }

    void OnConfirm()
    {
        isAvailableQuitPopup = false;
        Popup.Instance.Hide();
        if (Selected is { } player) PlayerGetPopup_Appear.create(Reveal, player, () =>
            PlayerGetPopup_Result_New.create(onPlayerPopupClose, null, player, null, TraitUtils.RecordActiveType.NoShow, false, true), true);
    }

    void onPlayerPopupClose()
    {
        Popup.Instance.Hide();
        if (Selected is not { } player) return;
        if (!IsPitcher)
        {
            listCorePlayers.selectedFielderId = player.playerId;
            prevPlayerList = listCorePlayers;
            FadeOut();
            return;
        }
        listCorePlayers.selectedPitcherId = player.playerId;
        prevPlayerList = null;
        isAvailableQuitPopup = true;            // the server may refuse, and the choice goes on
        KivNetAPI.Repeat(this, Register);       // the club may be there already, so the choice stands
    }

    // ---- founding

    void Register()
    {
        var context = GameContext.Instance;
        var (uid, did) = context.getAuthType() switch
        {
            AuthType.AUTH_TYPE_USER => (context.getNexoUid(), context.getDid()),
            AuthType.AUTH_TYPE_GUEST => (context.getGuestUdid(), context.getDid()),
            _ => ("", ""),
        };
        KivNetAPI.RegisterTeam(this, context.getAuthTypeStr(), uid ?? "", did ?? "", m_teamCode, listCorePlayers.selectedFielderId, listCorePlayers.selectedPitcherId,
            DeepLinkManager.Instance.GetUAToken(), OnRegistered);
    }

    void OnRegistered(JsonNode data)
    {
        isAvailableQuitPopup = false;
        NexoManager.Instance.setAuthInfo(data);
        // Whoever played here before: the screens explain themselves again, and the albums open on the new club's pages.
        KivUtils.ResetUnitTutorial(!KivUserDefault.Instance.GetBoolForKey("tutorialDisabled"));
        new AlbumFilter().Save();
        LivePlayerAlbumLayerChangeHelper.Remember("", 0);
        if (!DeepLinkManager.Instance.IsReceiveGift()) DeepLinkManager.Instance.ResetPlugin();         // a coupon waits for the main screen
        FadeOut();
    }

    // Nobody is chosen any more meanwhile.
    void FadeOut()
    {
        KivUICollider.GetOrCreateInstance().show();
        m_anim.Play("fade_out_screen_corePlayerSelect");
    }

    [FromClip] public void OnFadeOutFinished() =>
        UILobby.Instance.SetLayerType(IsPitcher ? LAYER_TYPE.REGISTER_FIELDER : LAYER_TYPE.COREPLAYER_SELECT_PITCHER, null, true);

    public override void OnClickBack()
    {
        if (isAvailableQuitPopup) QuitConfirm.create(false);
    }
}
