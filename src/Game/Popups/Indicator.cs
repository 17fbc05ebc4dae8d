namespace Game;

/// <summary>Covers the screen and says that the game is busy, while anybody who called show hasn't called hide.</summary>
public sealed class Indicator : SingletonBehaviour<Indicator>
{
    int showStack;

    public static new Indicator Instance => GetOrCreateInstance();

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Active = showStack > 0;
    }

    public void show()
    {
        showStack++;
        Node.Active = true;
    }

    /// <summary>More of these than of the others do no harm.</summary>
    public void hide()
    {
        showStack = Math.Max(0, showStack - 1);
        Node.Active = showStack > 0;
    }

    public bool isVisible() => Node.Active;

    public void ShowSample(JsonNode data) => show();
}
