namespace Game;

/// <summary>The box score of a game, on three pages. From here the player goes back to the mode, or sees the game again.</summary>
public sealed partial class ResultLayer : CommonLayer
{
    const float StatusDelay = 1;
    static readonly string[] pages = ["CenterGameResult", "CenterAway", "CenterHome"];

    [Node] GameResultScore m_gameResultScore = null!;
    [Node] GameResultOther m_gameResultOther = null!;
    [Node("pages")] CentreOnChild m_centerOnChild = null!;
    [Node] GameResult m_gameResult = null!;
    [Node] GameResultPlayerRecord m_gameResultPlayerRecordAway = null!, m_gameResultPlayerRecordHome = null!;
    [Node] List<Node> m_listSpriteDot = [];
    [Node] Node goGain = null!, goGainAp = null!, goGainRank = null!, goButtons = null!;
    [Node] Label lbGainAp = null!, lbRankBefore = null!, lbRank = null!;
    GameResultHeader m_pGameResult = null!;
    ScoreBoard m_pScoreBoard = null!;
    bool isStatusUp, bFirst;
    int shownPage;

    protected override void OnCreate()
    {
        base.OnCreate();
        m_centerOnChild.Changed += OnCenter;
    }

    public override void SetInfo(JsonNode? data)
    {
        SampleGame.Take(data);
        bFirst = true;
        (m_pGameResult, m_pScoreBoard) = (GameData.Instance.GetGameResultHeader()!, GameData.Instance.GetScoreBoard()!);
        m_gameResultScore.SetInfo(m_pGameResult, m_pScoreBoard);
        m_gameResult.SetInfo(m_pGameResult);
        m_gameResultPlayerRecordAway.SetInfo(m_pGameResult.awayTeam, m_pGameResult.away);
        m_gameResultPlayerRecordHome.SetInfo(m_pGameResult.homeTeam, m_pGameResult.home);
        setOtherGameResultNode();
        ShowGain();
        SetPage(0);
        OnUpdate();
        KivNetAPI.TellSeen(m_pGameResult);
    }

    protected override async Task OnStartAsync()
    {
        if (!bFirst) return;
        bFirst = false;
        await Seconds(StatusDelay);
        isStatusUp = true;
        SlideStatusUp();
    }

    // Automatic games go on by themselves, and their panel lies there.
    protected override void OnUpdate() => goButtons.Active = !AutoLeagueManager.Instance.IsNowAutoPlaying();

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (GameData.Instance.CurrentMatchType != GameData.MATCH_TYPE.LEAGUE) GameContext.Instance.setPreventAuthRefresh(false);
    }

    void setOtherGameResultNode()
    {
        m_gameResultOther.Node.Active = m_pGameResult.otherGameResults.Count > 0;
        if (m_gameResultOther.Node.Active) m_gameResultOther.SetInfo(m_pGameResult.otherGameResults);
    }

    // What a ladder game has brought. Seen again it brings nothing more.
    void ShowGain()
    {
        var game = m_pGameResult;
        int ap = game.Reward?.ap ?? 0;
        goGain.Active = game is { rank: > 0, playCnt: 0 } && (ap > 0 || game.rank != game.rankBefore);
        (goGainAp.Active, goGainRank.Active) = (ap > 0, game.rank != game.rankBefore);
        (lbGainAp.Text, lbRankBefore.Text, lbRank.Text) = ($"+{KivUtils.ConvertComma(ap)}", $"{game.rankBefore}", $"{game.rank}");
        lbRank.Node.Get<KivColorChanger>()!.SetColor(game.rank < game.rankBefore ? 0 : 1);
    }

    static void SlideStatusUp()
    {
        if (StatusBar.Instance != null) StatusBar.Instance.slideUp();
    }

    // ---- pages

    public void OnCenter(Node page)
    {
        if (Array.FindIndex(pages, page.IsCalled) is >= 0 and var i) SetPage(i);
    }

    public void SetPage(int page)
    {
        shownPage = page;
        for (int i = 0; i < m_listSpriteDot.Count; i++) m_listSpriteDot[i].Active = i == page;
    }

    void OnClickPrev() => Turn(-1);
    void OnClickNext() => Turn(1);

    void Turn(int by) => m_centerOnChild.CentreOn(m_centerOnChild.Node.Find(pages[(shownPage + by + pages.Length) % pages.Length])!);

    // ---- buttons

    /// <summary>The same game again, without the line-ups; it brings nothing more.</summary>
    public void onReplayBtnClick()
    {
        m_pGameResult.playCnt++;
        GameData.Instance.SetGameResultHeader(m_pGameResult);
        StopRoutines();
        if (!isStatusUp) SlideStatusUp();
        UILobby.Instance.Open<LiveTotalLayer>(LAYER_TYPE.LIVE_TOTAL, null, live => live.SetInfo(LiveTotalLayer.LAYER_TYPE.LIVE));
    }

    public void onOkBtnClick()
    {
        if (isLeaving) return;
        StopRoutines();
        Leave();
    }

    public override void OnClickBack()
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_TAP);
        onOkBtnClick();
    }
}
