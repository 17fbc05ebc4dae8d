namespace Game;

/// <summary>The news: the season as those tell it who live it, with what they ask the manager.</summary>
public sealed class NewsLayer : CommonLayer
{
    /// <summary>Where the screen was opened.</summary>
    public enum FROM_LAYER { LADDER = 1, LEAGUE, TOURNAMMENT, MAIN }

    const string HelpKey = "CL_HelpNewsFeedTap_001", HelpSeen = "showTournamentHelp";
    const int Screenful = 8;                    // entries that are there at once; the rest follows frame by frame

    [Node] Node m_goFeed = null!, m_goSlotList = null!, m_goEmpty = null!;
    [Node] KivSwitch m_switchBgType = null!;
    [Node] ScrollView m_scrollView = null!;
    [Node("scheduleButton")] List<Node> scheduleButton = [];
    readonly List<FeedNode> m_listFeedNode = [];
    readonly Queue<TeamFeed> waiting = [];

    public TeamFeedList TeamFeedList { get; private set; } = new(null);
    public ScrollView FeedScrollView => m_scrollView;
    /// <summary>The entries shown, from the top.</summary>
    public IReadOnlyList<FeedNode> FeedNodesList
    {
        get
        {
            Build(int.MaxValue);
            return m_listFeedNode;
        }
    }
    public FROM_LAYER GetFromLayer { get; private set; } = FROM_LAYER.MAIN;

    public override void SetInfo(JsonNode data)
    {
        if (data is not null) SetInfo(data, FROM_LAYER.MAIN, false);            // who opens the screen says more
    }

    public void SetInfo(JsonNode data, FROM_LAYER fromLayer, bool keepsScroll)
    {
        GetFromLayer = fromLayer;
        bool isTournament = fromLayer == FROM_LAYER.TOURNAMMENT;
        Fill(data);
        if (keepsScroll)
        {
            Build(int.MaxValue);
            GetPreScPos(m_scrollView, false);
        }
        else m_scrollView.ResetPosition();
        SetScrollForParam(m_scrollView);
        SetUpdateJob();                             // when it opens anew, the old one ends too late to tell where it stood
        StackContext2.Instance.DelParam(GetCurrLayerType());
        StackContext2.Instance.PushParam(isTournament ? LAYER_TYPE.NEWS_TOURNAMENT : LAYER_TYPE.NEWS, (int)fromLayer);
        m_switchBgType.SetCase(isTournament ? "tournament" : "normal");
        foreach (var button in scheduleButton) button.Active = !isTournament;
        if (!isTournament) FollowDays();
        if (!isTournament || KivUserDefault.Instance.GetBoolForKey(HelpSeen)) return;
        KivUserDefault.Instance.SetBoolForKey(HelpSeen, true);
        HelpPopup.create(HelpKey, false);
    }

    // Each day brings news of its own.
    void FollowDays() => AskAfter(KivUtils.Tomorrow, () => KivNetAPI.GetFeeds(this, data =>
    {
        ShowAnew(data);
        FollowDays();
    }));

    /// <summary>The same place of a newer list, which is asked for when an answer came without it.</summary>
    public void Refresh(JsonNode data)
    {
        if (JsonUtils.GetNode(data, "feeds") is not null) ShowAnew(data);
        else if (GetFromLayer == FROM_LAYER.TOURNAMMENT) KivNetAPI.GetTournamentFeeds(this, ShowAnew);
        else KivNetAPI.GetFeeds(this, ShowAnew);
    }

    void ShowAnew(JsonNode data)
    {
        int built = m_listFeedNode.Count;
        Fill(data);
        Build(built);
    }

    void Fill(JsonNode data)
    {
        TeamFeedList = new(JsonUtils.GetNode(data, "feeds"));
        foreach (var node in m_listFeedNode) node.Node.DestroyNow();
        m_listFeedNode.Clear();
        waiting.Clear();
        foreach (var feed in TeamFeedList.feeds) if (IsShownHere(feed)) waiting.Enqueue(feed);
        m_goEmpty.Active = waiting.Count == 0;
        Build(Screenful);
        // A tournament's news are about its next game.
        if (GetFromLayer == FROM_LAYER.TOURNAMMENT && GameContext.Instance.getMainInfo()?.tm is { } tm)
            AskAfter((ulong)tm.GetNextDecision(GameData.Instance.ServerTime), () => KivNetAPI.GetTournamentFeeds(this, ShowAnew));
    }

    bool IsShownHere(TeamFeed feed) => feed.view == TeamFeed.TEAM_FEED_VIEW_ALL || feed.view != (GetFromLayer == FROM_LAYER.LADDER ? TeamFeed.TEAM_FEED_VIEW_LEAGUE : TeamFeed.TEAM_FEED_VIEW_LADDER);

    void Build(int count)
    {
        while (m_listFeedNode.Count < count && waiting.TryDequeue(out var feed))
        {
            var node = Rows.Add<FeedNode>(m_goFeed, m_goSlotList);
            node.Create(feed);
            m_listFeedNode.Add(node);
        }
    }

    protected override void OnUpdate()
    {
        if (waiting.Count > 0) Build(m_listFeedNode.Count + 1);
    }

    // Where the list stood, for the way back.
    protected override void OnDestroy()
    {
        CommonUpdateJob();
        base.OnDestroy();
    }

    public override void OnClickBack()
    {
        if (!TutorialManager.Instance.IsClosedWay()) base.OnClickBack();
    }

    void OnClickSchedule()
    {
        if (TutorialManager.Instance.IsClosedWay()) return;
        TrackingManager.Instance.TrackEvent(TrackingManager.TRACKNAME.LEAGUE_SCHEDULE, 0);
        KivNetAPI.GetLeagueSchedule(this, UILobby.Instance.processSchedule, UILobby.Instance.processLeagueMainError);
    }

    void OnHelpBtnClick()
    {
        if (TutorialManager.Instance.IsClosedWay()) return;
        HelpPopup.create(HelpKey, false);
    }

    static bool IsTutorial => TutorialManager.IsRunning;
}
