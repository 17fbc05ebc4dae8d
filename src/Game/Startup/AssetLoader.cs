namespace Game;

/// <summary>Brings what lies in bundles.</summary>
public sealed class AssetLoader : SingletonBehaviour<AssetLoader>
{
    public Node? LoadFromFile(string assetName) => Templates.Current.Has(assetName) ? Templates.Current.Prototype(assetName) : null;
}
