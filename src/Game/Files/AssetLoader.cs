namespace Game;

/// <summary>Brings what lies in bundles. A screen or popup named N is the asset N in the bundle lower(N) + ".prefab".</summary>
public sealed class AssetLoader : SingletonBehaviour<AssetLoader>
{
    const string PreloadInfoPrefix = "asset_of_this_api_is_";
    readonly Dictionary<string, AssetBundleLoadAssetOperation> cacheDictionary = [];       // loads begun ahead, by asset
    readonly LoadRecord loads = new(PreloadInfoPrefix);

    public static new AssetLoader Instance => GetOrCreateInstance();

    public void Initialize() => AssetBundleManager.Initialize();

    /// <summary>Begins a load in the background. Call it when the request is sent whose answer the screen shows.</summary>
    public void CacheFromFile(string assetName) => CacheFromFile(ContentLayout.BundleFor(assetName), assetName);

    public void CacheFromFile(string assetBundleName, string assetName)
    {
        // Where the answer didn't come, the load before is still there and uses the bundle.
        if (!IsCached(assetName)) cacheDictionary[assetName] = AssetBundleManager.LoadAssetAsync(assetBundleName, assetName, typeof(Node));
    }

    /// <summary>Whether a load has begun that nobody has asked for yet.</summary>
    public bool IsCached(string assetName) => cacheDictionary.ContainsKey(assetName);

    public Node? LoadFromFile(string assetName) => LoadFromFile(ContentLayout.BundleFor(assetName), assetName);

    /// <summary>
    /// The template to copy, or none. It uses the bundle until UnloadAssetBundle is called. A class whose template is still
    /// missing gets a plain one.
    /// </summary>
    public Node? LoadFromFile(string assetBundleName, string assetName)
    {
        loads.Add(assetName, $"{assetBundleName}/{assetName}");
        if (!cacheDictionary.Remove(assetName, out var operation)) operation = AssetBundleManager.LoadAsset(assetBundleName, assetName, typeof(Node));
        var template = operation.GetAsset<Node>();
        if (template != null) return template;
        LegacyLog.LogError($"assetbundle : {assetBundleName} / assetName : {assetName}");
        return Templates.Current.FindClass(assetName) is null ? null : Templates.Current.Prototype(assetName);
    }

    public Texture? LoadFromFileTexture(string assetBundleName, string assetName) =>
        AssetBundleManager.LoadAsset(assetBundleName, assetName, typeof(Texture)).GetAsset<Texture>();

    public void UnloadAssetBundle(string assetBundleName) => AssetBundleManager.UnloadAssetBundle(assetBundleName);

    /// <summary>Begins to load what the answers to this command have opened most often.</summary>
    public void LoadAPICallbackResources(string command)
    {
        if (loads.MostFrequent(command)?.Split('/') is [var bundle, var asset]) CacheFromFile(bundle, asset);
    }
}
