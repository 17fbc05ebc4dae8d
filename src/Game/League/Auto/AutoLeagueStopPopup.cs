using static Game.AutoLeagueInfo;

namespace Game;

/// <summary>
/// Lies over all screens while games are played by themselves: any touch asks whether to stop. Skipped games leave room for the
/// season at a glance; watched ones can be skipped or sped up.
/// </summary>
public sealed class AutoLeagueStopPopup : Component
{
    const string Ground = "CameraDepth20";

    [Node] Node m_summary = null!, m_buttonAutoStop = null!, m_buttonLiveSkip = null!, m_buttonLiveSpeed = null!;
    [Node] AutoLeagueSummaryPopup m_autoLeagueSummaryPopup = null!;
    (AutoLeaguePlayingState State, MainLeagueInfo Season) shown;

    static AutoLeagueInfo Info => AutoLeagueManager.Instance.info;

    public static AutoLeagueStopPopup Create() => Templates.Current.Create("AutoLeagueStopPopup", Stage.Current.Root.Find(Ground)).Get<AutoLeagueStopPopup>()!;

    protected override void OnCreate()
    {
        m_summary.Active = Info.settings.autoLeagueType == AutoLeagueType.SUMMARY;
        ShowState();
    }

    public void ShowSample(JsonNode data)
    {
        Info.currentMainLeagueInfo = new(data);
        ShowState();
    }

    protected override void OnUpdate()
    {
        if (shown != (Info.autoLeaguePlayingState, Info.currentMainLeagueInfo)) ShowState();
    }

    void ShowState()
    {
        m_autoLeagueSummaryPopup.RefreshUI();
        shown = (Info.autoLeaguePlayingState, Info.currentMainLeagueInfo);
        bool isLive = shown.State == AutoLeaguePlayingState.LIVE, isWatched = isLive && Info.settings.autoLeagueType == AutoLeagueType.TOTAL;
        m_buttonLiveSkip.Active = isLive;               // the line-ups are always shown
        m_buttonLiveSpeed.Active = isWatched;
        m_buttonAutoStop.Active = !isWatched;
    }

    void OnClickAutoLeagueStop() => AutoLeagueManager.Instance.AskToStop();

    void OnClickLiveSkip() => AutoLeagueManager.Instance.OnClickSkipAtLiveLayer();

    void OnClickLiveSpeed() => AutoLeagueManager.Instance.OnClickLiveSpeedChangeByStopPopup();
}

/// <summary>The season at a glance while games are skipped.</summary>
public sealed class AutoLeagueSummaryPopup : Component
{
    [Node] KivSpriteChanger leagueIcon = null!;
    [Node] Label recordLabel = null!, rankLabel = null!, matchInfoLabel = null!;

    public void RefreshUI()
    {
        var league = AutoLeagueManager.Instance.info.currentMainLeagueInfo;
        leagueIcon.SetSprite(league.grade == 0 ? null : $"{league.grade}");
        recordLabel.Fill(league.winCnt, league.loseCnt);
        // A series has games, no rounds.
        matchInfoLabel.Id = league.isPostSeason ? "FriendLeague_GameOf" : "League_Round";
        rankLabel.Fill(league.rank);
        rankLabel.Node.Active = !league.isPostSeason;
        matchInfoLabel.Fill(league.roundNo, league.maxRoundNo);
    }
}
