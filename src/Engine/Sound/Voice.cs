namespace Engine;

/// <summary>A clip that sounds. A device without sound has none, and the game doesn't notice.</summary>
public abstract class Voice
{
    public abstract void Set(float volume, float pitch);
    public abstract void Stop();
}
