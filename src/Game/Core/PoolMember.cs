namespace Game;

/// <summary>Tells where its node came from and goes back to.</summary>
public sealed class PoolMember : Component
{
    public Pool? myPool;
}
