namespace Game;

/// <summary>The open popups of a scene, each drawn above those before it. Only the top one dims what lies below and has the back key.</summary>
public sealed class Popup : Component
{
    public delegate void Callback(Node popup);

    sealed class State
    {
        public Popup? instance;
    }

    /// <summary>How many panel depths each popup has for itself.</summary>
    public const int ZORDER_DEPTH = 1000;
    const string PopupLayer = "Depth40", LayerPrefix = "Depth", CameraPrefix = "Camera";

    readonly List<Node?> mObjList = [];                             // the lowest first; what others have destroyed stays as none
    readonly Dictionary<Node, string> assetBundleNames = [];        // also of popups that HideAll has spared
    int mDepthCount;
    long m_lastClosed = -1;                                         // the frame in which one was closed
    Camera? normalpopupCamera, notchPopupCamera;

    /// <summary>That of the scene; the first who asks makes it.</summary>
    public static Popup Instance
    {
        get
        {
            var state = Stage.Current.One<State>();
            return state.instance != null ? state.instance : state.instance = Templates.Current.Create(nameof(Popup)).Get<Popup>()!;
        }
    }

    /// <summary>The camera that popups shake.</summary>
    public Camera GetPopupCamera => notchPopupCamera != null ? notchPopupCamera : normalpopupCamera != null ? normalpopupCamera : Stage.Current.CameraOf(Node);

    protected override void OnCreate()
    {
        Stage.Current.One<State>().instance = this;
        if (Stage.Current.Root.Find(CameraPrefix + PopupLayer) is var camera && camera != null) normalpopupCamera = camera.Get<Camera>();
    }

    // With the scene go its popups.
    protected override void OnDestroy()
    {
        foreach (var bundle in assetBundleNames.Values) AssetLoader.Instance.UnloadAssetBundle(bundle);
    }

    // ---- opening

    /// <summary>
    /// Opens a popup by its name, over the others or in place of all, and hands it over to be filled. One of the same name gives way
    /// unless duplicates are allowed. None when there is no such popup; then all stays as it was.
    /// </summary>
    public Node? Create(string name, bool isAccumulated, bool isUpdateBlackBg, Callback? callback = null, bool isDuplicated = false)
    {
        LegacyLog.Log("Popup/Create : " + name);
        if (VResources.Load(name) is not Node builtIn) return CreatePopup(name, isAccumulated, isUpdateBlackBg, callback, PopupLayer, null, isDuplicated);
        if (!isDuplicated) RemoveTopmost(name);
        var popup = Show(builtIn, name, isAccumulated, true);
        callback?.Invoke(popup);
        return popup;
    }

    /// <summary>Opens a popup out of its bundle, on a render layer, and below a parent if one is given.</summary>
    public Node? CreatePopup(string name, bool isAccumulated, bool isUpdateBlackBg, Callback? callback, string layerName, Node? parent) =>
        CreatePopup(name, isAccumulated, isUpdateBlackBg, callback, layerName, parent, isDuplicated: true);

    Node? CreatePopup(string name, bool isAccumulated, bool isUpdateBlackBg, Callback? callback, string layerName, Node? parent, bool isDuplicated)
    {
        var blocker = KivUICollider.Instance;
        if (blocker != null) blocker.show();
        try
        {
            var bundle = ContentLayout.BundleFor(name);
            var template = AssetLoader.Instance.LoadFromFile(bundle, name);
            if (template == null)
            {
                Stage.Log($"no popup \"{name}\"");
                AssetLoader.Instance.UnloadAssetBundle(bundle);
                return null;
            }
            if (!isDuplicated) RemoveTopmost(name);
            var popup = Open(template, name, isAccumulated, isUpdateBlackBg, bundle, layerName, parent == null ? Node : parent);
            Indicator.Instance.hide();
            callback?.Invoke(popup);
            return popup;
        }
        finally
        {
            if (blocker != null) blocker.hide();
        }
    }

    /// <summary>Opens a popup whose template is at hand. The caller fills it.</summary>
    public Node Show(Node template, string name, bool isAccumulated, bool isUpdateBlackBg) => Open(template, name, isAccumulated, isUpdateBlackBg, name, PopupLayer, Node);

    Node Open(Node template, string name, bool isAccumulated, bool isUpdateBlackBg, string bundle, string layerName, Node parent)
    {
        bool wasDimmed = m_lastClosed == Stage.Current.Frame || mObjList.Exists(static p => p != null) || Node.All<Afterimage>().Any(static a => a.IsDimming);
        var popup = template.Copy(parent);
        (popup.Name, popup.LocalPosition, popup.LocalScale) = (name, default, Vector3.One);
        foreach (var gone in Node.All<Afterimage>()) gone.Node.Destroy();            // it would blur along
        int layer = int.Parse(layerName[LayerPrefix.Length..]);
        foreach (var node in popup.Tree().Skip(1)) node.Layer = layer;
        if (!isAccumulated) HideAll();
        mObjList.Add(popup);
        Stage.Current.Keyboard.Focus = null;            // keys are for the popup, not for a text field below it
        Stage.Current.Touch.Renew();
        assetBundleNames[popup] = bundle;
        UpdateDepth();
        if (wasDimmed && ComponentOf(popup) is var component && component != null) component.DimAtOnce();
        if (isUpdateBlackBg) OffManager.Instance.AddFun(_UpdateBlackBG);
        return popup;
    }

    void RemoveTopmost(string name)
    {
        int index = mObjList.FindLastIndex(p => p != null && p.Name == name);
        if (index >= 0) ResourceDestroy(index);
    }

    // ---- closing

    /// <summary>Closes that popup, or the top one; false when there is none to close.</summary>
    public bool Hide(Node? popup = null)
    {
        LegacyLog.Log("Popup.Hide");
        int index = ReferenceEquals(popup, null) ? mObjList.Count - 1 : mObjList.FindIndex(p => ReferenceEquals(p, popup));
        if (index < 0) return false;
        if (index == mObjList.Count - 1) LeaveAfterimage(mObjList[index]);
        ResourceDestroy(index);
        UpdateDepth();
        UpdateBlackBgImmediate();
        return true;
    }

    void LeaveAfterimage(Node? popup)
    {
        if (popup == null) return;
        var dim = ComponentOf(popup) is var component && component != null && component.m_sprBlackBG is var sprite && sprite != null ? sprite.Node : null;
        Afterimage.Leave(popup, Node, dim, mObjList.Count * ZORDER_DEPTH - 1);
    }

    /// <summary>Closes all but those with the option to stay. These leave the stack and close themselves.</summary>
    public void HideAll()
    {
        LegacyLog.Log("Popup.Hide ALL");
        foreach (var popup in mObjList)
        {
            if (popup == null || popup.Get<UIPopup>() is var component && component != null && (component.GetOption() & UIPopup.POPUP_OPTION_PREVENT_HIDE_ALL) != 0) continue;
            LegacyLog.Log("Popup / HideAll : " + popup.Name);
            Drop(popup);
        }
        mObjList.Clear();
        KivUtils.UnusedAssets();
        UpdateDepth();
    }

    /// <summary>The popups that are open now, for CloseSince.</summary>
    public static IReadOnlyList<Node?> Opened => Stage.Current.One<State>().instance is var popup && popup != null ? [.. popup.mObjList] : [];

    /// <summary>Closes what has opened since: whoever wanted to fill it has failed.</summary>
    public static void CloseSince(IReadOnlyList<Node?> before)
    {
        foreach (var popup in Opened) if (popup != null && !before.Contains(popup)) Instance.Hide(popup);
    }

    public void HideSelect(string name)
    {
        if (Find(name) is var popup && popup != null) Hide(popup);
    }

    public void HideSelectAll(string name)
    {
        while (Find(name) is var popup && popup != null) Hide(popup);
    }

    Node? Find(string name) => name == "" ? null : mObjList.Find(p => p != null && p.Name == name);

    /// <summary>For a popup that another one has replaced: in the next frame the one below the top closes.</summary>
    public void HideSecondTopMost() => OffManager.Instance.AddFun(_hideSecondTopMost);

    void _hideSecondTopMost(OffManager.Parameter? parameter)
    {
        if (mObjList.Count < 2) return;
        ResourceDestroy(mObjList.Count - 2);
        UpdateDepth();
    }

    public void ResourceDestroy(int index)
    {
        var popup = mObjList[index];
        if (popup == null) return;
        LegacyLog.Log("ResourceDestroy : " + popup.Name);
        mObjList.RemoveAt(index);
        Drop(popup);
        KivUtils.UnusedAssets();
    }

    /// <summary>Destroys a popup, also one that has left the stack, and lets go of its bundle.</summary>
    internal void Drop(Node popup)
    {
        popup.Destroy();
        Stage.Current.Touch.Renew();
        m_lastClosed = Stage.Current.Frame;
        if (assetBundleNames.Remove(popup, out var bundle)) AssetLoader.Instance.UnloadAssetBundle(bundle);
    }

    // ---- what is open

    public Node? GetTopMost() => mObjList.LastOrDefault();
    public Node? GetSecondTopMost() => mObjList.Count < 2 ? null : mObjList[^2];
    public int GetCntPopupList() => mObjList.Count;
    public bool Contains(string name) => mObjList.Exists(p => p != null && p.Name == name);
    public bool IsCreatedPopup(string name) => mObjList.Exists(p => p != null && (p.Name == name || p.Name == name + "(Clone)"));
    public bool IsPopupActivating() => mObjList.Exists(static p => p != null && p.Active);

    // ---- depths and dimming

    /// <summary>Gives each popup its own thousand of panel depths. Inside, the panels keep their order.</summary>
    public void UpdateDepth()
    {
        mDepthCount = 0;
        foreach (var popup in mObjList)
        {
            if (popup == null || KeepsDepth(popup)) continue;
            int depth = mDepthCount++ * ZORDER_DEPTH;
            foreach (var panel in popup.All<Panel>())
                if (panel.Node == popup) panel.Depth = depth;
                else if (!KeepsDepth(panel.Node)) panel.Depth = panel.Depth % ZORDER_DEPTH + depth;
        }
    }

    static bool KeepsDepth(Node node) => ObjectNameCheck(node.Name) || node.Get<DontChangeDepth>() != null;

    /// <summary>Cards that turn in front of everything have depths of their own.</summary>
    public static bool ObjectNameCheck(string name) => name.Contains("bigPlayerCard") || name.Contains("BigFrontCard");

    /// <summary>Under a popup that doesn't dim, such as the coach's words, the one below goes on dimming the screen and keeping it from being pressed.</summary>
    public void UpdateBlackBgImmediate()
    {
        int dims = mObjList.FindLastIndex(static p => p != null && ComponentOf(p) is var component && component != null && component.m_sprBlackBG != null);
        for (int i = 0; i < mObjList.Count; i++)
            if (mObjList[i] is var popup && popup != null && ComponentOf(popup) is var component && component != null) component.ActiveBlackBG(i == dims || i == mObjList.Count - 1);
    }

    public void _UpdateBlackBG(OffManager.Parameter? parameter) => UpdateBlackBgImmediate();

    static UIPopup? ComponentOf(Node popup) => popup.GetBelow<UIPopup>();
}
