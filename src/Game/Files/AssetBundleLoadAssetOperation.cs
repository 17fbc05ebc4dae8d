namespace Game.AssetBundles;

/// <summary>The load of one thing out of a bundle: a template, a texture or the manifest.</summary>
public abstract class AssetBundleLoadAssetOperation(string bundleName, string assetName, Type type) : AssetBundleLoadOperation
{
    protected readonly string m_AssetBundleName = bundleName, m_AssetName = assetName;
    protected readonly Type m_Type = type;
    protected string? m_DownloadingError;

    /// <summary>None when the bundle isn't open or has no T of that name. Whatever isn't read yet is read now.</summary>
    public T? GetAsset<T>() where T : class
    {
        var open = AssetBundleManager.GetLoadedAssetBundle(m_AssetBundleName, out m_DownloadingError);
        if (open is null || !m_Type.IsAssignableTo(typeof(T))) return null;
        AssetBundleManager.ShowTemplates(m_AssetBundleName);
        return Stage.Current.Content.Load(open.m_AssetBundle, m_AssetName, m_Type) as T;
    }

    protected bool HasFailed()
    {
        if (m_DownloadingError is not null) LegacyLog.LogError(m_DownloadingError);
        return m_DownloadingError is not null;
    }
}
