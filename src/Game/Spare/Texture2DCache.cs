namespace Game;

/// <summary>A second cache of the same kind.</summary>
public sealed class Texture2DCache : TextureCache
{
    public static Texture2DCache Instance => Stage.Current.One<Texture2DCache>();

    /// <summary>None is ever unused.</summary>
    public void removeUnusedTextures() { }
}
