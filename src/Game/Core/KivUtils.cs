namespace Game;

/// <summary>The helpers that every screen uses, and the object on which their waits run.</summary>
public sealed partial class KivUtils : SingletonBehaviour<KivUtils>
{
    public static new KivUtils Instance => GetOrCreateInstance();
}
