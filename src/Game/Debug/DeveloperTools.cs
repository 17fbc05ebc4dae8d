namespace Game;

/// <summary>The developers' tools behind a tab at the edge of every screen; a large circle drawn anywhere opens the log. Only a debug start has them.</summary>
public sealed class DeveloperTools : SingletonBehaviour<DeveloperTools>
{
    const string AlwaysShowFps = "InGameLogs_alwaysShowFps";
    static readonly string[] windows = [nameof(KivInGameConsole), nameof(TradeProbVerifier), nameof(CheckTools), nameof(TestScreens)];

    [Node] Node m_goMenu = null!, m_goFps = null!;
    [Node] KivToggleButton m_toggleFps = null!, m_toggleTouches = null!, m_toggleFigures = null!, m_toggleFrame = null!, m_toggleClock = null!;
    [Node] PickChecker m_pickChecker = null!;
    [Node] KivScreenPoint m_screenPoint = null!;
    [Node] iosXResolutionLine m_resolutionLine = null!;
    readonly CircleGesture circle = new();

    /// <summary>Begins a debug start. With the key the server lets test logins in.</summary>
    public static void Begin(string developerKey)
    {
        KivNet.DeveloperKey = developerKey;
        InGameLog.GetOrCreateInstance();
        KivTimeChecker.GetOrCreateInstance();
        Templates.Current.Create(nameof(DeveloperTools));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_toggleFps.SetState(KivUserDefault.Instance.GetBoolForKey(AlwaysShowFps));
        Apply();
    }

    protected override void OnUpdate()
    {
        if (circle.IsDone()) OnClickConsole();
    }

    /// <summary>The back key closes what lies over the game before it reaches the game; false when nothing does.</summary>
    public static bool OnBack()
    {
        if (Instance is var tools && tools == null) return false;
        if (tools.m_goMenu.Active) tools.m_goMenu.Active = false;
        else if (tools.Node.Children.LastOrDefault(c => windows.Contains(c.Name)) is var top && top != null) top.Destroy();
        else return false;
        return true;
    }

    void OnClickTools() => m_goMenu.Active = !m_goMenu.Active;

    void OnClickToggle()
    {
        KivUserDefault.Instance.SetBoolForKey(AlwaysShowFps, m_toggleFps.IsSelected);
        Apply();
    }

    void Apply()
    {
        m_goFps.Active = m_toggleFps.IsSelected;
        m_pickChecker.Enabled = m_toggleTouches.IsSelected;
        m_screenPoint.Node.Active = m_toggleFigures.IsSelected;
        m_resolutionLine.Node.Active = m_toggleFrame.IsSelected;
        KivWatchNotify.GetOrCreateInstance().isLogging = m_toggleClock.IsSelected;
    }

    void OnClickConsole() => Open(nameof(KivInGameConsole));
    void OnClickTrade() => Open(nameof(TradeProbVerifier));
    void OnClickTimes() => Open(nameof(CheckTools));
    void OnClickTests() => Open(nameof(TestScreens));

    void OnClickLogin()
    {
        m_goMenu.Active = false;
        EditorLoginLayer.create();
    }

    void Open(string name)
    {
        m_goMenu.Active = false;
        if (Node.Find(name) == null) Templates.Current.Create(name, Node).Name = name;
    }
}
