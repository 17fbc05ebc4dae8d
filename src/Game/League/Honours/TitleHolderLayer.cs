namespace Game;

/// <summary>Who won the season's titles, page by page up to the most valuable player, and the club's reward for its own.</summary>
public sealed class TitleHolderLayer : CommonLayer
{
    const int LEAGUE_TITLE_HOLDER_STATE_FIELDER = 1, LEAGUE_TITLE_HOLDER_STATE_PITCHER = 2, LEAGUE_TITLE_HOLDER_STATE_MVP = 3,
        LEAGUE_TITLE_HOLDER_STATE_FIELDER_SECOND = 4, LEAGUE_TITLE_HOLDER_STATE_PITCHER_SECOND = 5;
    static readonly string[] g_fielderKeys = LeagueRanks.FielderKeys, g_pitcherKeys = LeagueRanks.PitcherKeys;

    [Node] Node m_goFielder = null!, m_goPitcher = null!, m_goMvp = null!;
    [Node] KivSwitch m_switchPlayerTypeFielder = null!, m_switchPlayerTypePitcher = null!;
    [Node] List<PlayerRankSlot> m_listFielderSlot = [], m_listPitcherSlot = [];
    [Node("goMvp")] TitleHolderMvp m_titleHolderMvp = null!;
    [Node] Node m_goBtnConfirm = null!, m_goBtnGetReward = null!;
    LeagueTitleHolderInfo m_pInfo = new(null);
    Takings? achieved;                          // what achievements have brought, until they are told
    int m_state;

    public override void SetInfo(JsonNode data) => SetInfo(new LeagueTitleHolderInfo(data));

    public void SetInfo(LeagueTitleHolderInfo info)
    {
        m_pInfo = info;
        if (info.completeAchvs.Count > 0) achieved = Takings.Keep(Node, info.team, null);
        m_state = LEAGUE_TITLE_HOLDER_STATE_FIELDER;
        showFielderAwards(false);
    }

    // ---- the pages

    void onOkBtnClick()
    {
        HasTurned();
        switch (m_state)
        {
            case LEAGUE_TITLE_HOLDER_STATE_FIELDER:
                m_state = LEAGUE_TITLE_HOLDER_STATE_FIELDER_SECOND;
                showFielderAwards(true);
                break;
            case LEAGUE_TITLE_HOLDER_STATE_FIELDER_SECOND:
                m_state = LEAGUE_TITLE_HOLDER_STATE_PITCHER;
                showPitcherAwards(false);
                break;
            case LEAGUE_TITLE_HOLDER_STATE_PITCHER:
                m_state = LEAGUE_TITLE_HOLDER_STATE_PITCHER_SECOND;
                showPitcherAwards(true);
                break;
            case LEAGUE_TITLE_HOLDER_STATE_PITCHER_SECOND:
                m_state = LEAGUE_TITLE_HOLDER_STATE_MVP;
                showMvp();
                break;
            default: End(); break;
        }
    }

    void showFielderAwards(bool isSecond) => showPlayerAwardsNew(m_pInfo.award.leagueRanks, isSecond);
    void showPitcherAwards(bool isSecond) => showPlayerAwardsNew(m_pInfo.award.leagueRanks, isSecond);

    void showPlayerAwardsNew(LeagueRanks? ranks, bool isSecond)
    {
        bool isFielder = m_state is LEAGUE_TITLE_HOLDER_STATE_FIELDER or LEAGUE_TITLE_HOLDER_STATE_FIELDER_SECOND;
        (m_goFielder.Active, m_goPitcher.Active, m_goMvp.Active) = (isFielder, !isFielder, false);
        (m_goBtnConfirm.Active, m_goBtnGetReward.Active) = (true, false);
        (isFielder ? m_switchPlayerTypeFielder : m_switchPlayerTypePitcher).SetCase(isSecond ? "1" : "0");
        setTitleHolderSlotArray(ranks, isFielder, isSecond);
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_LINE_UP);
    }

    void setTitleHolderSlotArray(LeagueRanks? ranks, bool isFielder, bool isSecond)
    {
        var (slots, keys) = isFielder ? (m_listFielderSlot, g_fielderKeys) : (m_listPitcherSlot, g_pitcherKeys);
        for (int i = 0; i < slots.Count; i++)
        {
            var key = keys[isSecond ? slots.Count + i : i];
            slots[i].SetTitle(key);
            setTitleHolderSlot(i, ranks?.records.GetValueOrDefault(key) ?? [], isFielder, KivUtils.IsDeleteZero(key));
            slots[i].PopIn(i);
        }
    }

    // A category without a leader stays empty.
    void setTitleHolderSlot(int index, List<PlayerRecordRank> leaders, bool isFielder, bool bDeleteZero) =>
        (isFielder ? m_listFielderSlot : m_listPitcherSlot)[index].SetInfo(leaders, bDeleteZero);

    void showMvp()
    {
        (m_goFielder.Active, m_goPitcher.Active, m_goMvp.Active) = (false, false, m_pInfo.award.mvp is not null);
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_VICTORY);
        if (m_pInfo.award.mvp is { } mvp) m_titleHolderMvp.SetInfo(mvp);
        (m_goBtnConfirm.Active, m_goBtnGetReward.Active) = (!m_pInfo.award.isTitleHolderReward, m_pInfo.award.isTitleHolderReward);
    }

    // ---- the way on

    void End()
    {
        if (m_pInfo.completeAchvs.Count > 0) CompleteAchvPopup.create(m_pInfo.completeAchvs, onCompleteAchvPopupClosed, false);
        else GoOn();
    }

    void onCompleteAchvPopupClosed()
    {
        if (achieved != null) achieved.MakeCurrent();
        GoOn();
    }

    void GoOn()
    {
        if (m_pInfo.award.isTitleHolderReward) receiveTitleHolderReward(); else proceedCurrentLeague();
    }

    void receiveTitleHolderReward() => KivNetAPI.ReceiveLeagueTitleHolderReward(this, processTitleHolder, processError);

    void processTitleHolder(JsonNode data) => TitleHolderRewardPopup.create(JsonUtils.GetNode(data, "team") is { } team ? new(team) : null,
        new(JsonUtils.GetNode(data, "reward")), onRecevedTitleHolderReward, false);

    bool processError(string errorCode, JsonNode? errorParams)
    {
        if (errorCode != "INVALID_LEAGUE_STATUS") return false;
        proceedCurrentLeague();                 // it was taken before
        return true;
    }

    void onRecevedTitleHolderReward() => proceedCurrentLeague();

    void proceedCurrentLeague() => KivNetAPI.ProceedLeague(this, processLeague, processLeagueError);

    void processLeague(JsonNode data) => UILobby.Instance.LeagueControllerProcessLeague(data);

    bool processLeagueError(string errorCode, JsonNode? errorParams) => UILobby.Instance.changeLeagueView(errorCode, errorParams, false);

    /// <summary>The pages only lead on.</summary>
    public override void OnClickBack() { }
}
