namespace Game;

/// <summary>Stands for a shared template, such as a card, which takes the place of its children when it is created.</summary>
public sealed class KivRefPrefab : Component
{
    /// <summary>Tells what was created; a listener counts once, however often it is added.</summary>
    public sealed class OnCreateEvent
    {
        readonly List<Action<Node>> listeners = [];

        public void AddListener(Action<Node> listener)
        {
            RemoveListener(listener);
            listeners.Add(listener);
        }

        public void RemoveListener(Action<Node> listener) => listeners.Remove(listener);

        public void Invoke(Node created)
        {
            foreach (var listener in listeners.ToArray()) listener(created);
        }

        public static OnCreateEvent operator +(OnCreateEvent all, Action<Node> listener)
        {
            all.AddListener(listener);
            return all;
        }
    }

    public string PrefabName = "";
    public new OnCreateEvent OnCreate = new();
    public float PrefabScale = 1;
    public Node? m_goCreated;
    public Pivot childPivot;

    // The created step; its usual name belongs to the event.
    protected override Task OnCreateAsync()
    {
        foreach (var child in Node.Children) child.Destroy();
        var template = Template();
        if (template == null) return Task.CompletedTask;
        m_goCreated = template.Copy(Node);
        m_goCreated.Active = true;
        (m_goCreated.LocalScale, m_goCreated.LocalPosition) = (Vector3.One, Vector3.Zero);
        var collider = Colliders().FirstOrDefault();
        if (collider != null) m_goCreated.LocalPosition = GetChildPosition(collider);
        OnCreate.Invoke(m_goCreated);
        return Task.CompletedTask;
    }

    Node? Template()
    {
        var pool = SceneObjectPool.Instance;
        var parked = pool == null ? null : pool.getObject(PrefabName);
        return parked != null ? parked : Templates.Current.Has(PrefabName) ? Templates.Current.Prototype(PrefabName) : null;
    }

    // Also those of the children that are on their way out.
    IEnumerable<BoxCollider> Colliders() => Node.Children.SelectMany(c => c.All<BoxCollider>());

    public Vector3 GetChildPosition(BoxCollider boxCollider)
    {
        var size = boxCollider.Size == default ? new Vector2(boxCollider.Node.Width, boxCollider.Node.Height) : boxCollider.Size;
        var share = childPivot.Share();
        return new(-size.X * share.X * PrefabScale, size.Y * share.Y * PrefabScale, 0);
    }

    /// <summary>For those who write templates: shows the place that a created node would get.</summary>
    public void TestPosition()
    {
        var collider = Colliders().FirstOrDefault();
        if (collider != null) collider.Node.Parent!.LocalPosition = GetChildPosition(collider);
    }
}
