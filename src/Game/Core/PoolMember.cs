namespace Game;

/// <summary>Tells where its node came from and goes back to.</summary>
public sealed class PoolMember : Component
{
    public Pool? myPool;

    // each copy uses the bundle of its template
    protected override void OnDestroy() => AssetLoader.Instance.UnloadAssetBundle(ContentLayout.BundleFor(myPool!.GetTemplateName()));
}
