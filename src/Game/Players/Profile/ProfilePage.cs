namespace Game;

/// <summary>A page of a player's profile.</summary>
public abstract class ProfilePage : Component
{
    protected PlayerProfileLayer Layer { get; private set; } = null!;
    protected TeamPlayer Card => Layer.CurrentPlayer;

    public void Show(PlayerProfileLayer layer)
    {
        Layer = layer;
        Draw();
    }

    protected abstract void Draw();
}
