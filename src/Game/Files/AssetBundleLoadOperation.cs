using System.Collections;

namespace Game.AssetBundles;

/// <summary>A load under way; advancing it tells whether it still runs.</summary>
public abstract class AssetBundleLoadOperation : IEnumerator
{
    public object? Current => null;
    public bool MoveNext() => !IsDone();
    public void Reset() { }

    /// <summary>Whether the manager must go on driving it.</summary>
    public abstract bool Update();
    public abstract bool IsDone();
}
