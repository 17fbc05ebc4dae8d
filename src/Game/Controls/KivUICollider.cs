namespace Game;

/// <summary>Takes all touches while something runs that they would disturb.</summary>
public sealed class KivUICollider : SingletonBehaviour<KivUICollider>
{
    public static new KivUICollider Instance => GetOrCreateInstance();

    public void show() => Node.Active = true;
    public void hide() => Node.Active = false;
}
