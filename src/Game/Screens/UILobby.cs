using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Game;

/// <summary>Shows the screens, one at a time, and leads from one to the next.</summary>
public sealed partial class UILobby : Component
{
    public enum ScoutMode { normal, live, _Max }

    sealed class Registration
    {
        public UILobby? instance;
    }

    /// <summary>A screen that can be made.</summary>
    readonly record struct Screen(string Name, string Bundle, Func<Node> Make);

    readonly LAYER_TYPE FirstLayer;                             // opened when the scene starts
    LAYER_TYPE m_layerType;
    Node? m_goUIObject;
    string m_nowAssetBundleName = "";
    readonly List<Node?> listPrevLayer = [];                    // to be destroyed in the next frame, with their bundles
    readonly List<string> listPrevAssetBundleName = [];
    /// <summary>The match that the starting pitcher and the key players are chosen for.</summary>
    public string keyPlayerType = "";
    public ScoutMode scoutMode = ScoutMode.live;

    /// <summary>The one of the scene; where none is, as in previews, one is made.</summary>
    public static UILobby Instance => Exists ? Stage.Current.One<Registration>().instance! : Templates.Current.Create("UILobby").Get<UILobby>()!;
    public static bool Exists => Stage.Current.One<Registration>().instance != null;
    public static Node lobbyTransform => Instance.Node;

    /// <summary>None while a switch is under way, and for the screens of helpers.</summary>
    public CommonLayer? currentLayer { get; private set; }
    public LayerChangeHelper? currentLayerChangeHelper { get; private set; }
    /// <summary>What kind of screen is shown, also by a helper.</summary>
    internal LAYER_TYPE ShownKind => m_layerType == LAYER_TYPE.LAYER_CHANGE_HELPER_USE && currentLayerChangeHelper is { } helper ? helper.Kind : m_layerType;
    /// <summary>The type shown before the latest switch.</summary>
    public LAYER_TYPE LastLayerType { get; private set; }

    protected override void OnCreate() => Stage.Current.One<Registration>().instance = this;

    protected override void OnStart()
    {
        if (FirstLayer != LAYER_TYPE.NONE && Stage.Current.Scene != "") StartTitle(FirstLayer);          // not in previews
    }

    protected override void OnUpdate() => DestroyPrevLayer();

    /// <summary>Opens a screen. On return it is there and filled, unless it couldn't be opened.</summary>
    public void SetLayerType(LAYER_TYPE layerType, JsonNode? data = null, bool isDestroyImmediate = false) =>
        SetLayerType(false, layerType, data, isDestroyImmediate, true);

    /// <summary>Two of the flags change nothing.</summary>
    public void SetLayerType(bool isAsync, LAYER_TYPE layerType, JsonNode? data, bool isDestroyImmediate, bool isShowIndicator)
    {
        var watch = KivTimeChecker.Instance;                // none but in a debug start
        if (watch != null) watch.CheckStart($"{layerType}");
        Open(layerType, data, isShowIndicator);
        if (watch != null) watch.CheckEnd($"{layerType}");
    }

    /// <summary>
    /// Opens a screen: on return it is there and filled, and the old one ends in the next frame. If it can't be opened, all stays as
    /// it was, and the outcome is false.
    /// </summary>
    bool Open(LAYER_TYPE layerType, JsonNode? data, bool isShowIndicator = true)
    {
        Stage.Log("[SetLayerType] layerType : " + layerType);
        if (Load(layerType) is not { } screen)
        {
            SayClosed(layerType);
            return false;
        }
        bool wasBackAllowed = CommonLayer._androidHardwareBackKeyEnable;
        CommonLayer._androidHardwareBackKeyEnable = false;
        if (TutorialManager.IsRunning) TutorialManager.Instance.ClearPrevTutorialPopupData();
        var restoreBack = LayerBackHelper.Instance.Remember();
        var (oldScreen, oldBundle, oldType, oldLast, oldLayer) = (m_goUIObject, m_nowAssetBundleName, m_layerType, LastLayerType, currentLayer);
        currentLayer = null;
        if (isShowIndicator) Indicator.Instance.show();
        try
        {
            Switch(layerType, data, screen);
        }
        catch (Exception e)
        {
            Stage.Log($"{screen.Name} can't be opened: {e}");
            if (m_goUIObject != null && m_goUIObject != oldScreen) m_goUIObject.Destroy();
            AssetLoader.Instance.UnloadAssetBundle(screen.Bundle);
            (m_goUIObject, m_nowAssetBundleName, m_layerType, LastLayerType, currentLayer) = (oldScreen, oldBundle, oldType, oldLast, oldLayer);
            restoreBack();
            CommonLayer._androidHardwareBackKeyEnable = wasBackAllowed;
            if (IsGameLoading(layerType)) EnableStatusBar(true);
            KivNetAPI.TellFailure();
            return false;
        }
        finally
        {
            if (isShowIndicator) Indicator.Instance.hide();
        }
        if (oldScreen == null || m_goUIObject == null || oldScreen.Name != m_goUIObject.Name) CommonLayer.HasTurned();
        if (!listPrevLayer.Contains(oldScreen))
        {
            if (oldScreen != null && oldScreen != m_goUIObject) oldScreen.LocalScale = default;        // its panels would lie over the new one
            listPrevLayer.Add(oldScreen);
            listPrevAssetBundleName.Add(oldBundle);
        }
        BannerMissionManager.Instance.OpenGuideMissionBanner().Forget(this);
        TutorialManager.Instance.CheckTutorialStep();
        return true;
    }

    /// <summary>Opens a screen and hands it more than the answer.</summary>
    internal void Open<T>(LAYER_TYPE layerType, JsonNode? data, Action<T> then) where T : CommonLayer
    {
        if (Open(layerType, data) && currentLayer is T screen) then(screen);
    }

    /// <summary>Both starting pitchers, before a game of the mode that the type names.</summary>
    internal void ShowStartingPitchers(string type, JsonNode? match)
    {
        keyPlayerType = type;
        SetLayerType(LAYER_TYPE.LADDER_STARTING_PITCHER, match);
    }

    static void OpenWith<T>(DataContext? context = null) where T : LayerChangeHelper, new() => LayerChangeHelper.Create<T>().ChangeLayer(context);

    public void SetLayerTypeByLayerChangeHelper(LayerChangeHelper layerChangeHelper, JsonNode? data)
    {
        var before = currentLayerChangeHelper;
        currentLayerChangeHelper = layerChangeHelper;
        if (!Open(LAYER_TYPE.LAYER_CHANGE_HELPER_USE, data)) currentLayerChangeHelper = before;
    }

    public void SetCurrentLayerChangeHelper(LayerChangeHelper layerChangeHelper) => currentLayerChangeHelper = layerChangeHelper;

    /// <summary>The shown screen, also one that a helper has opened. While a new one is filled, it is that.</summary>
    public CommonLayer? GetCurrentLayer()
    {
        var layers = Node.Children.Where(c => !listPrevLayer.Contains(c)).OrderBy(c => c == m_goUIObject ? 0 : 1).Select(c => c.Get<CommonLayer>()).OfType<CommonLayer>().ToList();
        int i = layers.FindIndex(l => l is not GuideMissionLayer);
        return i >= 0 ? layers[i] : layers.LastOrDefault();
    }

    /// <summary>A reward was taken without the shown screen.</summary>
    public void RenewScreen()
    {
        if (GetCurrentLayer() is var screen && screen != null) KivNetAPI.Repeat(screen, screen.OnRewarded);
    }

    public void ResetLayers() => currentLayer = null;

    /// <summary>Gives the back key to a screen, if none is named to the one shown.</summary>
    public void SetCurrLayer(Node? screen = null)
    {
        if (screen == null) screen = m_goUIObject;
        if (screen != null && screen.Get<CommonLayer>() is var layer && layer != null) layer.SetCurrLayer();
    }

    public bool HasDualLayer() => false;

    public void ReleaseMemory(string bundle)
    {
        KivUtils.UnloadUnusedAssetBundle(bundle);
        KivUtils.UnusedAssets();
    }

    // ---- for screens of all kinds

    // Without an answer there is nothing to show but the main screen.
    bool IsMissing([NotNullWhen(false)] JsonNode? data)
    {
        if (data is not null) return false;
        LegacyLog.LogError("data == null");
        gotoMain(null);
        return true;
    }

    // These screens read the answer again when everything else about them is known.
    void OpenTwice(LAYER_TYPE layerType, JsonNode data) => Open<CommonLayer>(layerType, data, screen => screen.SetInfo(data));

    // ---- a switch

    static readonly string[] m_arrUiPrefabName = [.. Enum.GetNames<LAYER_TYPE>().Select(t => typeof(LAYER_TYPE).GetField(t)!.GetCustomAttribute<TemplateAttribute>()!.Name)];

    public static string GetUIPrefabName(LAYER_TYPE layerType) => m_arrUiPrefabName[(int)layerType];

    // Uses the bundle; none when there is no such screen.
    Screen? Load(LAYER_TYPE layerType)
    {
        if (layerType == LAYER_TYPE.LAYER_CHANGE_HELPER_USE)
            return currentLayerChangeHelper is { } helper && helper.Load() ? new(helper.GetPrefabName(), helper.GetBundleName(), helper.GenerateGameObject) : null;
        if (layerType == LAYER_TYPE.TOTAL_MAINMENU) KivUtils.UnusedAssets();
        var name = GetUIPrefabName(layerType);
        var bundle = LayerTypeUtils.IsTitleScene(layerType) ? "" : ContentLayout.BundleFor(name);
        var template = bundle == "" ? LoadBuiltIn(name) : AssetLoader.Instance.LoadFromFile(bundle, name);
        return template == null ? null : new(name, bundle, () => template.Copy(Node));
    }

    // As out of a bundle, a class whose template is still missing opens plain.
    static Node? LoadBuiltIn(string name) =>
        VResources.Load(name) is Node template ? template : Templates.Current.FindClass(name) is null ? null : Templates.Current.Prototype(name);

    void Switch(LAYER_TYPE layerType, JsonNode? data, Screen screen)
    {
        if (IsGameLoading(layerType)) EnableStatusBar(false);
        if (LayerBackHelper.Instance.IsGoingBack()) LayerBackHelper.Instance.Completeback(); else addStack(layerType);
        GameContext.Instance.cancelAllJobs();
        Stage.Current.TakeNextWidth();
        ToastPopupManager.Instance.Leave();
        var made = screen.Make();
        (made.Name, made.LocalPosition, made.LocalScale) = (screen.Name, default, Vector3.One);
        (m_goUIObject, m_nowAssetBundleName) = (made, screen.Bundle);
        (LastLayerType, m_layerType) = (m_layerType, layerType);
        if (layerType == LAYER_TYPE.LAYER_CHANGE_HELPER_USE) currentLayerChangeHelper!.SetInfo(made, data);
        else if (made.Get<CommonLayer>() is var layer && layer != null)
        {
            currentLayer = layer;
            layer.SetCurrLayerType(layerType);
            layer.SetActive(true);
            layer.SetInfo(data!);
        }
        if (m_goUIObject == made) SetCurrLayer(made);           // unless it has led on to another
    }

    void DestroyPrevLayer()
    {
        for (int i = 0; i < listPrevLayer.Count; i++)
        {
            if (listPrevLayer[i] is var screen && screen != null) screen.Destroy();
            ReleaseMemory(listPrevAssetBundleName[i]);
        }
        listPrevLayer.Clear();
        listPrevAssetBundleName.Clear();
        if (m_goUIObject != null && m_goUIObject.LocalPosition != default) m_goUIObject.LocalPosition = default;
    }

    void SayClosed(LAYER_TYPE layerType)
    {
        var name = layerType == LAYER_TYPE.LAYER_CHANGE_HELPER_USE ? currentLayerChangeHelper?.GetPrefabName() : GetUIPrefabName(layerType);
        Stage.Log($"closed: {name} ({layerType})");
        LayerBackHelper.Instance.SetGoingBack(false);
        if (!LayerTypeUtils.IsTitleScene(layerType)) ToastPopupManager.Instance.create(Texts.Of("Screen_Closed"));
    }

    // While a game loads, the bar can't be touched; a later screen turns it on again.
    static bool IsGameLoading(LAYER_TYPE layerType) => layerType is LAYER_TYPE.LEAGUE_GAME_LOADING or LAYER_TYPE.CLASSIC_GAME_LOADING
        or LAYER_TYPE.LADDER_GAME_LOADING or LAYER_TYPE.TOURNAMENT_GAME_LOADING or LAYER_TYPE.GAME_LOADING;

    static void EnableStatusBar(bool enabled)
    {
        if (StatusBar.Instance != null) StatusBar.Instance.setEnabled(enabled);
    }
}
