namespace Game;

/// <summary>Says that the game is busy, while anybody who called show hasn't called hide.</summary>
public sealed class Indicator : SingletonBehaviour<Indicator>
{
    int showStack;

    public static new Indicator Instance => GetOrCreateInstance();

    public void show() => showStack++;
    public void hide() => showStack = Math.Max(0, showStack - 1);
    public bool isVisible() => showStack > 0;
}
