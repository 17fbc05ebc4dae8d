namespace Game;

/// <summary>Stays where another node is.</summary>
public sealed class ObjectFollowing : Component
{
    public Node? target;

    protected override void OnUpdate()
    {
        if (target != null) Node.Position = target.Position;
    }
}
