namespace Game;

/// <summary>The pictures of notices.</summary>
public sealed class Cache : TextureCache
{
    public static Cache Instance => Stage.Current.One<Cache>();
}
