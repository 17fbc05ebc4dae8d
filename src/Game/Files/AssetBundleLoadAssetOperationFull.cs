namespace Game.AssetBundles;

/// <summary>A load that happens when the thing is taken.</summary>
public sealed class AssetBundleLoadAssetOperationFull(string bundleName, string assetName, Type type) : AssetBundleLoadAssetOperation(bundleName, assetName, type)
{
    public override bool Update() => false;
    public override bool IsDone() => HasFailed();
}
