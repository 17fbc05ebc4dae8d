namespace Game;

/// <summary>The base of managers, of which a game has one each: it stands beside the screens and outlives them. One that shows something has a built-in template of its name.</summary>
public abstract class SingletonBehaviour<T> : Component where T : SingletonBehaviour<T>, new()
{
    sealed class Registration
    {
        public T? One;
    }

    /// <summary>The manager created last; none before that, so who may run earlier compares it with null.</summary>
    public static T Instance => Stage.Current.One<Registration>().One!;

    /// <summary>Whether there is another one already, for managers of which the first stays.</summary>
    protected bool IsSecond => Instance is var first && first != null && first != this;

    public static T GetOrCreateInstance()
    {
        var registered = Stage.Current.One<Registration>();
        if (registered.One == null) registered.One = Stage.Current.Root.GetBelow<T>();
        if (registered.One != null) return registered.One;
        var name = typeof(T).Name;
        return registered.One = Templates.Current.IsBuiltIn(name) ? Templates.Current.Create(name).Get<T>()! : new Node(name) { Index = 0 }.Add<T>();
    }

    protected override void OnCreate()
    {
        Stage.Current.One<Registration>().One = (T)this;
        Node.IsKept = true;
    }
}
