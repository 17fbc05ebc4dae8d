namespace Game;

/// <summary>Shows both line-ups before a game. Its clip chooses the moments.</summary>
public sealed class LiveEnterLayer : CommonLayer
{
    const float Handover = .2f;

    [Node] LiveRoster m_liveAwayRoster = null!, m_liveHomeRoster = null!;
    [Node] KivButton btnStart = null!;

    public override void SetInfo(JsonNode? data) => SetInfo();

    public void SetInfo()
    {
        var game = GameData.Instance.GetGameResultHeader()!;
        m_liveAwayRoster.SetInfo(game.awayTeam, game.away, game.awayTactic);
        m_liveHomeRoster.SetInfo(game.homeTeam, game.home, game.homeTactic);
        m_liveAwayRoster.setActive(false);
        m_liveHomeRoster.setActive(false);
        if (TutorialManager.IsRunning) btnStart.Node.GetBelow<Label>()!.Id = "Live_Skip";          // then only the line-ups go
    }

    [FromClip] public void ShowAwayRoster() => Show(m_liveAwayRoster, m_liveHomeRoster);
    [FromClip] public void ShowHomeRoster() => Show(m_liveHomeRoster, m_liveAwayRoster);

    static void Show(LiveRoster shown, LiveRoster hidden)
    {
        if (shown.Node.Active) return;              // a touch was faster
        shown.setActive(true);
        hidden.setActive(false);
    }

    public void ShowLiveLayer()
    {
        if (UILobby.Instance.LiveTotalLayer is var screen && screen != null) screen.SetInfo(LiveTotalLayer.LAYER_TYPE.LIVE);
    }

    /// <summary>One side, which comes by itself, the other, then the game.</summary>
    void OnClickNext()
    {
        if (m_liveHomeRoster.Node.Active) ShowLiveLayer();
        else if (m_liveAwayRoster.Node.Active) ShowHomeRoster();
    }

    void OnClickSkip() => UILobby.Instance.LiveTotalLayer!.SkipAll();

    [FromClip] public async Task startLiveLayer()
    {
        await RealSeconds(Handover);
        await Until(() => Stage.Current.Touch.Pressed != btnStart.Node);            // who is about to skip the game still does
        ShowLiveLayer();
    }
}
