namespace Game.AssetBundles;

/// <summary>
/// Opens bundles and counts their uses: each load adds one to the bundle and to whatever it depends on, each unload takes one
/// away, and at none the bundle is closed. What was taken from it lives on.
/// </summary>
public sealed class AssetBundleManager : Component
{
    sealed class State
    {
        public BundleManifest? m_AssetBundleManifest;
        public readonly Dictionary<string, LoadedAssetBundle> m_LoadedAssetBundles = [];
        public readonly Dictionary<string, string[]> m_Dependencies = [];
        public readonly Dictionary<string, string> m_DownloadingErrors = [];
        public readonly List<AssetBundleLoadOperation> m_InProgressOperations = [];
        public readonly List<string> m_ActiveVariants = [];
        public bool ms_IsAssetBundleUseCipher;
    }

    static State Now => Stage.Current.One<State>();

    /// <summary>Names what each bundle depends on. Until the patch sets it, it is the one that lies here already.</summary>
    public static BundleManifest? m_AssetBundleManifest
    {
        get => Now.m_AssetBundleManifest ??= LocalManifest();
        set => Now.m_AssetBundleManifest = value;
    }

    public static void Initialize() => Initialize(ConfigureManager.CurrentPlatformName);

    /// <summary>From now on, templates that lie in a bundle of their own name are found too.</summary>
    public static void Initialize(string manifestAssetBundleName)
    {
        new Node(nameof(AssetBundleManager)) { IsKept = true }.Add<AssetBundleManager>();
        Now.ms_IsAssetBundleUseCipher = ConfigureManager.AssetBundlesUseCipher;
        Stage.Current.Content.FindElsewhere = name => File.Exists(PathOf(name)) ? LoadAssetBundle(name, isNeededNow: true) : null;
    }

    protected override void OnUpdate() => Now.m_InProgressOperations.RemoveAll(static o => !o.Update());

    // ---- loads

    public static AssetBundleLoadAssetOperation LoadAsset(string assetBundleName, string assetName, Type type)
    {
        LoadAssetBundle(assetBundleName, isNeededNow: true);
        return Drive(new AssetBundleLoadAssetOperationFull(RemapVariantName(assetBundleName), assetName, type));
    }

    public static AssetBundleLoadAssetOperation LoadAssetAsync(string assetBundleName, string assetName, Type type)
    {
        LoadAssetBundle(assetBundleName, isNeededNow: false);
        return Drive(new AssetBundleLoadAssetOperationAsync(RemapVariantName(assetBundleName), assetName, type));
    }

    public static void UnloadAssetBundle(string assetBundleName)
    {
        assetBundleName = RemapVariantName(assetBundleName);
        Release(assetBundleName);
        foreach (var name in DependenciesOf(assetBundleName)) Release(name);
    }

    /// <summary>None unless the bundle and whatever it depends on are open.</summary>
    public static LoadedAssetBundle? GetLoadedAssetBundle(string assetBundleName, out string? error)
    {
        if (Now.m_DownloadingErrors.TryGetValue(assetBundleName, out error)) return null;
        var open = Now.m_LoadedAssetBundles.GetValueOrDefault(assetBundleName);
        return DependenciesOf(assetBundleName).All(Now.m_LoadedAssetBundles.ContainsKey) ? open : null;
    }

    internal static IEnumerable<Bundle> WithDependencies(string name) =>
        DependenciesOf(name).Prepend(name).Select(n => Now.m_LoadedAssetBundles.GetValueOrDefault(n)?.m_AssetBundle).OfType<Bundle>();

    /// <summary>Lets templates refer to those in the bundle and in what it depends on.</summary>
    internal static void ShowTemplates(string name)
    {
        foreach (var bundle in WithDependencies(name)) Templates.Current.Open(bundle);
    }

    // ---- uses

    static AssetBundleLoadAssetOperation Drive(AssetBundleLoadAssetOperation operation)
    {
        Now.m_InProgressOperations.Add(operation);
        return operation;
    }

    static string[] DependenciesOf(string name) => Now.m_Dependencies.GetValueOrDefault(name) ?? [];

    static Bundle? LoadAssetBundle(string name, bool isNeededNow)
    {
        name = RemapVariantName(name);
        var bundle = Use(name, isNeededNow);
        if (bundle is null || bundle == Stage.Current.Content.Find(name)) return bundle;         // in the content folder all lie side by side
        if (m_AssetBundleManifest is not { } manifest)
        {
            LegacyLog.LogError("Please initialize AssetBundleManifest by calling AssetBundleManager.Initialize()");
            return bundle;
        }
        var needs = manifest.AllNeeds(name).Select(RemapVariantName).ToArray();
        Now.m_Dependencies.TryAdd(name, needs);
        foreach (var need in needs) Use(need, isNeededNow);
        return bundle;
    }

    static Bundle? Use(string name, bool isNeededNow)
    {
        if (Now.m_LoadedAssetBundles.TryGetValue(name, out var open))
        {
            open.m_ReferencedCount++;
            return open.m_AssetBundle;
        }
        var bundle = Stage.Current.Content.Find(name) ?? Open(name);
        if (isNeededNow && bundle?.Fault is { } fault)
        {
            Stage.Log($"{name}: {fault}");
            return null;
        }
        if (bundle is not null) Now.m_LoadedAssetBundles[name] = new(bundle);
        return bundle;
    }

    static void Release(string name)
    {
        if (GetLoadedAssetBundle(name, out _) is not { } open || --open.m_ReferencedCount > 0) return;
        Templates.Current.Close(open.m_AssetBundle);
        Now.m_LoadedAssetBundles.Remove(name);
    }

    // ---- files

    static Bundle? Open(string name)
    {
        var path = PathOf(name);
        LegacyLog.Log("URL:" + path);
        if (!Now.ms_IsAssetBundleUseCipher || !File.Exists(path)) return path is null ? null : Bundle.Open(path);
        var plain = CipherManager.Decrypt(FileIOManager.FileConvertToBytes(path), ConfigureManager.AssetBundleEncryptKey, ConfigureManager.AssetBundleIV, ConfigureManager.AssetBundleEncryptType);
        return plain is null ? null : Bundle.Open(name, plain);
    }

    // Some names come from the server.
    static string? PathOf(string name) => InnerPath.Of(ConfigureManager.AssetBundlesLocalPath, name);

    static BundleManifest? LocalManifest() =>
        PathOf(ConfigureManager.CurrentPlatformName) is { } path && File.Exists(path) ? AssetBundleUpdateManager.GetAssetBundleManifest(path, false, out _) : null;

    /// <summary>Of several variants of a bundle, the one that stands first among the active ones.</summary>
    static string RemapVariantName(string name)
    {
        static string Base(string name) => name.Split('.')[0];
        int Rank(BundleManifest.Entry bundle) => Now.m_ActiveVariants.IndexOf(bundle.Variant) is >= 0 and var i ? i : int.MaxValue;
        if (m_AssetBundleManifest?.WithVariant.Where(b => Base(b.Name) == Base(name)).MinBy(Rank) is not { } best) return name;
        if (Rank(best) == int.MaxValue) LegacyLog.LogWarning("Ambigious asset bundle variant chosen because there was no matching active variant: " + best.Name);
        return best.Name;
    }
}
