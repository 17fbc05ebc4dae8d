namespace Game;

/// <summary>
/// A game as it is broadcast. The scripts command all that is shown, and go on when the last line has been read; at the end the
/// board goes to the result.
/// </summary>
public sealed partial class LiveLayer : CommonLayer, ILiveView
{
    sealed class Shared
    {
        public int aniSpeed;
    }

    public const string LIVE_ANI_SPEED = "liveAniSpeed";
    const int Normal = 1, Fast = 2, LineupSize = 9, TutorialStep = 4;
    const float m_speed2x = 2.5f;

    // ---- the board

    [Node] KivLogoChanger m_logoChangerAwayTeamLogo = null!, m_logoChangerHomeTeamLogo = null!;
    [Node] Label m_lbAwayTeamName = null!, m_lbHomeTeamName = null!, m_lbAwayScore = null!, m_lbHomeScore = null!, m_lbInning = null!;
    [Node] KivColorChanger m_colorChangerAwayTeamName = null!, m_colorChangerHomeTeamName = null!;
    [Node] Node m_texAwayAttack = null!, m_texHomeAttack = null!;
    [Node] KivSwitch m_switchInningScoreBoard = null!;
    [Node] List<Node> m_listTexBall = [], m_listTexStrike = [], m_listTexOut = [];

    // ---- what lies around the field

    [Node] Table m_tableAwayPlayerName = null!, m_tableHomePlayerName = null!, m_tableSkillPitcher = null!, m_tableSkillBatter_right = null!, m_tableSkillBatter_left = null!;
    [Node] Label m_lbAwayLineupTeamName = null!, m_lbHomeLineupTeamName = null!;
    [Node] Widget m_sprAwayClub = null!, m_sprHomeClub = null!;
    [Node] Widget m_sprMentBg = null!, m_sprMentFg = null!;
    [Node] Label m_lbMent = null!, m_lbAniMent = null!;
    [Node("lbMent")] KivRichLabel m_richLbMent = null!;
    [Node("lbAniMent")] KivRichLabel m_richLbAniMent = null!;
    [Node] Node m_ment = null!, btnPause = null!;
    [Node] ClipPlayer m_aniMent = null!;
    [Node] List<Table> m_listBatterRecord_away = [], m_listBatterRecord_home = [];
    [Node] KivToggleButton m_toggleBtnSpeed = null!;

    // ---- widgets and what is copied

    [Node] LiveField m_field = null!;
    [Node("pInningLayer")] Node m_objInning = null!;
    [Node] InningLayer m_pInningLayer = null!;
    [Node] Node m_objRunnerStartPoint = null!;
    [Node] BatterPlayerAppear m_appearBatterRight = null!, m_appearBatterLeft = null!;
    [Node] PitcherPlayerAppear m_appearPitcher = null!;
    [Node] StillCutLayer m_stillCutLayer = null!;
    [Node] ScoreRunPanel m_scoreRunPanel = null!;
    [Node] PitcherChange m_pitcherChange = null!;
    [Node] Node m_goBatterRecord = null!, m_goBatterRecordLong = null!, m_goRunnderPlayer = null!, m_goSkillEffectSlot = null!, m_goPlayerNameLive = null!;

    // ---- the game

    readonly List<Node> m_objRunners = [];
    BatterPlayerAppear? batterAppear;
    GameResultHeader m_pGameResult = null!;
    Player m_pHomePitcher = null!, m_pAwayPitcher = null!;
    Player? m_pBatter;
    ScoreBoard m_pScoreBoard = null!;
    int m_ballCount, m_strikeCount, m_outCount, m_homeScore, m_awayScore, m_inning;
    bool m_isUp, isShowScore;

    /// <summary>1 is normal, 2 fast.</summary>
    public static int m_aniSpeed { get => Stage.Current.One<Shared>().aniSpeed; private set => Stage.Current.One<Shared>().aniSpeed = value; }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_originPosAppearPithcer = m_appearPitcher.Node.LocalPosition;
        (_metaInfoSkill, _metaInfoTacTic) = (MetaInfoManager.Instance.GetMetaInfoSkill(), MetaInfoManager.Instance.GetMetaInfoTacTic());
    }

    protected override void OnStart()
    {
        base.OnStart();
        GameContext.Instance.setPreventAuthRefresh(true);
    }

    // Automatic games don't wait: a press would only ask whether they shall end.
    protected override void OnUpdate() => btnPause.Active = !AutoLeagueManager.Instance.IsNowAutoPlaying();

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (LiveMentEngine.Instance is var engine && engine != null) engine.SetLiveLayer(null);
    }

    // ---- the start

    public override void SetInfo(JsonNode? data) => SetInfo();

    public void SetInfo()
    {
        GameData.Instance.bToastLog_liveSkip = false;
        BGMPlayer.Instance.SetBGM(BGMPlayer.MUSIC_BGM_003, 0, true);
        m_texAwayAttack.Active = m_texHomeAttack.Active = false;
        m_pGameResult = GameData.Instance.GetGameResultHeader()!;
        m_pScoreBoard = new(m_pGameResult);
        int speed = KivUserDefault.Instance.GetIntForKey(LIVE_ANI_SPEED) is var stored and not 0 ? stored : Fast;
        setLiveAniSpeed(speed);
        LiveMentEngine.Instance!.init(this, m_pGameResult);
        (m_pHomePitcher, m_pAwayPitcher) = (First(m_pGameResult.home), First(m_pGameResult.away));
        (m_isUp, m_inning, m_ballCount, m_strikeCount, m_outCount, m_homeScore, m_awayScore) = (true, 1, 0, 0, 0, 0, 0);
        order[0] = order[1] = 0;
        pinchHitters.Clear();
        pitches.Clear();
        DrawBoard(1, true);
        showLineup(true);
        showLineup(false);
        setLiveAniSpeed(speed);
        HideAll();
        var tutorial = TutorialManager.Instance;
        if (tutorial == null || !tutorial.IsTutorial || tutorial.CurrentServerStep != TutorialStep || m_pGameResult.playCnt > 0) Proceed();
        else Explain("TutorialPopup023_live", "TutorialFocus01", () => Explain("TutorialPopup024_live", "TutorialFocus02", Proceed));
        if (NoticeBell.Instance.IsAway) OnFocus(false);         // who has left during the line-ups misses nothing

        static Player First(GameResultTeamSet side) => side.players[side.pitcherIds[0]];

        // Only the button closes them: the game begins after the second one.
        void Explain(string popup, string focus, Action then) => tutorial.SetTutorialPopup(popup, () => then(), false, false, Stage.Current.Root.FindTagged(focus).FirstOrDefault(), false, 0, 0);
    }

    void HideAll()
    {
        m_lbAniMent.Node.Active = m_objInning.Active = m_ment.Active = m_pitcherChange.Node.Active = false;
        HideBatters();
        m_appearPitcher.Node.LocalPosition = m_hidePosAppearPitcher;
        m_stillCutLayer.hideAll();
        m_scoreRunPanel.SetActive(false);
    }

    void Proceed()
    {
        LiveMentEngine.Instance!.SetLiveLayer(this);
        LiveMentEngine.Instance.proceed();
    }

    /// <summary>For previews: so many lines further.</summary>
    internal void Advance(int lines)
    {
        for (; lines > 0; lines--)
        {
            StopRoutines();
            LiveMentEngine.Instance!.proceed();
            foreach (var runner in m_objRunners.ToList()) runner.Get<RunnerPlayerCard>()!.Arrive();
        }
        m_objInning.Active = false;
    }

    // ---- speed

    void setLiveAniSpeed(int speed)
    {
        m_aniSpeed = speed;
        if (speed is Normal or 4) AppContext.Instance.setAniSpeed(1);
        else if (speed == Fast) AppContext.Instance.setAniSpeed(m_speed2x);
        if (speed is Normal or Fast or 4) m_toggleBtnSpeed.SetState(speed != Fast);
        KivUserDefault.Instance.SetIntForKey(LIVE_ANI_SPEED, speed);
        m_aniMent.Speed = speed;
    }

    public void onSpeedBtnClick() => setLiveAniSpeed(m_aniSpeed == Normal ? Fast : Normal);

    public float GetDelayTime(float seconds) => m_aniSpeed == Normal ? seconds : seconds / m_speed2x;

    // ---- skip and pause

    public void OnClickSkip()
    {
        GameData.Instance.bToastLog_liveSkip = true;
        LiveMentEngine.Instance!.stop();
    }

    public override void OnClickBack()
    {
        if (LivePausePopup.IsOpen) return;
        LiveMentEngine.Instance!.setPause(true);
        LivePausePopup.create(true);
    }

    protected override void OnPause(bool paused) => LegacyLog.Log($"live view: paused {paused}");

    protected override void OnFocus(bool focused)
    {
        LegacyLog.LogWarning($"live view: focus {focused}");
        if (m_pGameResult is null) return;
        if (TutorialManager.IsRunning) LegacyLog.LogWarning("the tutorial goes on");
        else if (!focused && !AutoLeagueManager.Instance.IsNowAutoPlaying()) OnClickBack();       // automatic games go on while the player does something else
    }

    public void onMsg(Msg msg)
    {
        switch ((MSG_TYPE)msg.msgType)
        {
            case MSG_TYPE.LIVE_DEBUG_STOP: LiveMentEngine.Instance!.stop(); break;
            case MSG_TYPE.LIVE_DEBUG_PAUSE or MSG_TYPE.BACK_BTN_CLICK: LiveMentEngine.Instance!.setPause(true); break;
            case MSG_TYPE.LIVE_DEBUG_RESUME: LiveMentEngine.Instance!.setPause(false); break;
        }
    }
}
