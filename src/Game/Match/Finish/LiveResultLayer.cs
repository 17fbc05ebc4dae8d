namespace Game;

/// <summary>
/// The end of a broadcast, step by step: the board, the outcome, what the game brought, new cards and achievements. A game that is
/// shown again brings nothing.
/// </summary>
public sealed class LiveResultLayer : CommonLayer
{
    const float Faster = 5, AboveAutoGames = 38;

    [Node] GameFinish m_gameFinish = null!;
    [Node] GameFinishResult m_gameFinishResult = null!;
    [Node] GameFinishRewardItem m_gameFinishRewardItem = null!;
    [Node] GameFinishAp m_gameFinishAp = null!;
    [Node] GameFinishSP m_gameFinishSp = null!;
    [Node] Node m_rewardItem = null!, m_ap = null!, m_particle = null!, m_rewards = null!, m_mvp = null!;
    GameResultHeader m_pGameResult = null!;
    ScoreBoard m_pScoreBoard = null!;
    readonly float m_sbAniDelay = .01f;
    int m_sbIndex, _showRewardIndex;

    bool IsFirstShowing => m_pGameResult.playCnt == 0;
    NEOKAZ.Reward? Reward => m_pGameResult.Reward;
    bool BringsAnything => IsFirstShowing && Reward is { } reward && (reward.ap > 0 || reward.clanActivityPoint > 0 || reward.rewardItems.Count > 0);

    public override void SetInfo(JsonNode? data)
    {
        SampleGame.Take(data);
        BGMPlayer.Instance.SetBGM(BGMPlayer.MUSIC_BGM_001, 0, true);
        (_showRewardIndex, m_sbIndex) = (0, 0);
        m_pGameResult = GameData.Instance.GetGameResultHeader()!;
        m_pScoreBoard = GameData.Instance.GetScoreBoard()!;
        m_gameFinish.SetInfo(m_pGameResult, m_pScoreBoard, this);
        m_gameFinishResult.Node.Active = m_gameFinishRewardItem.Node.Active = m_gameFinishAp.Node.Active = false;
        KivUtils.HideGO(m_gameFinishSp.Node);
        m_gameFinish.PlayAnimation("gameFinish");
        m_gameFinishResult.SetInfo(m_pGameResult, this);
        // The man of the match and what the game brought share the middle, or one of them has it. What lies over automatic games has the lower edge.
        float up = AutoLeagueManager.Instance.IsNowAutoPlaying() ? AboveAutoGames : 0;
        m_rewards.Shift = new(m_gameFinishResult.HasMvp ? 0 : -m_rewards.LocalPosition.X, up, 0);
        m_mvp.Shift = new(!m_gameFinishResult.HasMvp || BringsAnything ? 0 : -m_mvp.LocalPosition.X, up, 0);
        if (IsFirstShowing) CountForMissions();
    }

    void CountForMissions()
    {
        var missions = GuideMissionManager.Instance;
        missions.AddCountMission(new MissionCounterGetGMChallengeWin(m_pGameResult));
        if (GameData.Instance.CurrentMatchType is GameData.MATCH_TYPE.LEAGUE or GameData.MATCH_TYPE.LADDER) missions.AddCountMission(new MissionCounterGetReward(Reward));
        if (GameData.Instance.CurrentMatchType == GameData.MATCH_TYPE.LADDER) NuMissionManager.Instance.Follow(ActionCode.LADDER_PLAY);
    }

    public override void OnClickBack() { }

    /// <summary>Whoever touches the show sees the rest of it quickly.</summary>
    void OnClickFaster() => Stage.Current.TimeScale = Faster;

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Stage.Current.TimeScale = 1;
    }

    // ---- the board and the outcome

    public void OnScoreBoardAnimationFinished() => ShowColumns().Forget(this);

    async Task ShowColumns()
    {
        do
        {
            showGridLayerChild(true, m_sbIndex, true);
            showGridLayerChild(false, m_sbIndex, true);
            m_sbIndex++;
            await Seconds(m_sbAniDelay);
        }
        while (m_sbIndex < ScoreBoard.MostInnings && (m_pScoreBoard.upInnings[m_sbIndex] >= 0 || m_pScoreBoard.downInnings[m_sbIndex] >= 0));
        showGridLayerChild(true, -1, true);
        showGridLayerChild(false, -1, true);
        showResult();
    }

    public void showGridLayerChild(bool isHome, int column, bool isVisible) => m_gameFinish.ShowColumn(isHome, column, isVisible);

    public void showResult()
    {
        m_gameFinishResult.Node.Active = true;
        m_gameFinishResult.PlayAnimation();
        AutoLeagueManager.Instance.OnOutcome();
    }

    // ---- what the game brought

    public void showApReward()
    {
        m_gameFinish.PlayAnimation("scoreBoardSlideUpAction");
        int ap = Reward?.ap ?? 0;
        m_gameFinishAp.Node.Active = true;
        m_gameFinishAp.SetInfo(ap, this);
        m_gameFinishAp.PlayAnimation(ap >= 1 && IsFirstShowing);
    }

    public void showStatusBar()
    {
        if (StatusBar.Instance != null) StatusBar.Instance.slideDown();
    }

    public void updateStatusBar() => GameContext.Instance.updateTeamDelay((int)StatusBar.REFRESH_TYPE.AP);

    public void ShowSpReward()
    {
        if (Reward is not { clanActivityPoint: > 0 and var points } || !IsFirstShowing)
        {
            showItemReward();
            return;
        }
        m_gameFinishSp.Node.LocalPosition = default;
        m_gameFinishSp.SetInfo(points, this);
        m_gameFinishSp.PlayAnimation();
    }

    public void showItemReward()
    {
        if (!IsFirstShowing)
        {
            StartResultView();
            return;
        }
        if (Reward is not { } reward || _showRewardIndex >= reward.rewardItems.Count)
        {
            showPlayerGet();
            return;
        }
        var item = reward.rewardItems[_showRewardIndex++];
        if (AutoLeagueManager.Instance.IsNowAutoPlaying()) AutoLeagueManager.Instance.AddRewardItem(item);
        m_gameFinishRewardItem.Node.Active = true;
        m_gameFinishRewardItem.SetInfo(item, reward, this);
        m_gameFinishRewardItem.PlayAnimation();
    }

    public void showPlayerGet()
    {
        if (!Popup.Instance.Contains(AutoLeagueMessagePopup.Name)) Popup.Instance.Hide();       // whether to stop is still asked
        if (Reward is { playerGets: { Count: > 0 } cards })
            PlayerGetPopup.create(PlayerGetAppear.PLAYER_GET_APPEAR_CHAMP, cards, onPlayerGetClosed, PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NONE, null, true, null);
        else onPlayerGetClosed();
    }

    public void onPlayerGetClosed()
    {
        Stage.Current.TimeScale = 1;            // achievements want to be read
        GameContext.Instance.updateTeamDelay((int)StatusBar.REFRESH_TYPE.ALL);
        showCompleteAchievement();
    }

    public void showCompleteAchievement() => CompleteAchvPopup.Announce(m_pGameResult.completeAchvs, onMsg);

    public void onMsg() => StartResultView();
    public void goToNextView() => StartResultView();

    public void StartResultView()
    {
        m_particle.Active = m_rewardItem.Active = m_ap.Active = false;
        UILobby.Instance.SetLayerType(LAYER_TYPE.RESULT);
    }
}
