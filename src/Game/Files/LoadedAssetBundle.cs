namespace Game.AssetBundles;

/// <summary>An open bundle and the number of its uses.</summary>
public sealed class LoadedAssetBundle(Bundle assetBundle)
{
    public readonly Bundle m_AssetBundle = assetBundle;
    public int m_ReferencedCount = 1;
}
