namespace Game;

/// <summary>The game as the platform knows it.</summary>
public sealed class GameActivity
{
}
