namespace Game;

/// <summary>
/// Opens a screen that loads its data in its own way: it knows the template, asks the server and fills the screen. The way back
/// keeps it and opens the screen through it again.
/// </summary>
public abstract class LayerChangeHelper
{
    protected DataContext? _data;
    protected string _id = "", _prefabName = "", _bundleName = "";
    protected bool _isAddLayerToBackSystem;
    Node? template;

    public static T Create<T>() where T : LayerChangeHelper, new() => new();

    /// <summary>What kind of screen it opens, for the music.</summary>
    public virtual LAYER_TYPE Kind => LAYER_TYPE.LAYER_CHANGE_HELPER_USE;

    /// <summary>Fills the screen that was made for it.</summary>
    public virtual void SetInfo(Node gameObject, JsonNode? data) => gameObject.Get<CommonLayer>()!.SetInfo(data!);

    /// <summary>Begins to open the screen: calls Init and sends the request, whose answer goes to ProcessSuccess.</summary>
    public abstract void ChangeLayer(DataContext? data);

    public virtual void ProcessSuccess(JsonNode? data) => UILobby.Instance.SetLayerTypeByLayerChangeHelper(this, data);

    /// <summary>False: the request's own popups tell of it.</summary>
    public virtual bool ProcessError(string errorCode, JsonNode? errorParams) => false;

    /// <summary>On the way back the new arguments add to the old ones.</summary>
    public void Init(string prefabName, bool isAddLayerToBackSystem, DataContext? data)
    {
        _isAddLayerToBackSystem = isAddLayerToBackSystem;
        _id = _prefabName = prefabName;
        if (data is not null && _data is not null) foreach (var (key, value) in data) _data[key] = value;
        else _data = data ?? _data;
        AssetLoader.Instance.CacheFromFile(prefabName);
    }

    /// <summary>Uses the bundle, which whoever replaces the screen releases; false when there is no such screen.</summary>
    internal bool Load()
    {
        _bundleName = ContentLayout.BundleFor(_prefabName);
        template = AssetLoader.Instance.LoadFromFile(_bundleName, _prefabName);
        return template != null;
    }

    public Node GenerateGameObject()
    {
        if (template == null && !Load()) throw new FileNotFoundException($"no screen \"{_prefabName}\"");
        var made = LayerChangeHelperUtils.Instance.InstantiateGameObject(template!);
        template = null;
        return made;
    }

    public string GetPrefabName() => _prefabName;
    public string GetBundleName() => _bundleName;
    public string GetId() => _id;
    public DataContext? GetDataContext() => _data;
    public void SetDataContext(DataContext? dataContext) => _data = dataContext;
    public bool IsAddLayerToBackSystem() => _isAddLayerToBackSystem;
    public void SetAddLayerToBackSystem(bool isAddLayerToBackSystem) => _isAddLayerToBackSystem = isAddLayerToBackSystem;
    public bool IsEqualLayerChangeHelper(LayerChangeHelper? dstHelper) => dstHelper?.GetType() == GetType();
}
