namespace Game;

/// <summary>The base of managers, of which a game has one each: it stands beside the screens and outlives them.</summary>
public abstract class SingletonBehaviour<T> : Component where T : SingletonBehaviour<T>, new()
{
    sealed class Registration
    {
        public T? One;
    }

    /// <summary>The manager created last; none before that, so who may run earlier compares it with null.</summary>
    public static T Instance => Stage.Current.One<Registration>().One!;

    public static T GetOrCreateInstance()
    {
        var registered = Stage.Current.One<Registration>();
        if (registered.One == null) registered.One = Stage.Current.Root.GetBelow<T>();
        if (registered.One != null) return registered.One;
        var node = new Node(typeof(T).Name) { Index = 0 };
        return registered.One = node.Add<T>();
    }

    protected override void OnCreate()
    {
        Stage.Current.One<Registration>().One = (T)this;
        Node.IsKept = true;
    }
}
