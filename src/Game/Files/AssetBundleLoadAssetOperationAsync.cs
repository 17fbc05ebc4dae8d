/*
 * Starts preparing an asset as soon as it is constructed, provided its bundle and the dependencies
 * are open. Begin reads the bundles' faults on a worker, then shows their templates and prepares a
 * Node's template. GetAsset, inherited, still fetches the asset itself.
 */
namespace Game.AssetBundles;

/// <summary>A load that other threads begin at once.</summary>
public sealed class AssetBundleLoadAssetOperationAsync : AssetBundleLoadAssetOperation
{
    readonly Task? m_Request;

    public AssetBundleLoadAssetOperationAsync(string bundleName, string assetName, Type type) : base(bundleName, assetName, type)
    {
        if (AssetBundleManager.GetLoadedAssetBundle(bundleName, out m_DownloadingError) is null) return;
        m_Request = Begin();
        m_Request.Forget();
    }

    public override bool Update() => m_Request is { IsCompleted: false };

    /// <summary>Without an open bundle there is nothing to wait for.</summary>
    public override bool IsDone() => m_Request?.IsCompleted ?? (HasFailed() || true);

    async Task Begin()
    {
        // Listed before the worker starts, so that it doesn't walk the manager's dictionaries.
        var bundles = AssetBundleManager.WithDependencies(m_AssetBundleName).ToList();
        await Stage.Current.Work(Task.Run(() => bundles.Count(b => b.Fault is null)));
        AssetBundleManager.ShowTemplates(m_AssetBundleName);
        if (m_Type == typeof(Node) && Templates.Current.Has(m_AssetName)) await Templates.Current.Prepare(m_AssetName);
    }
}
