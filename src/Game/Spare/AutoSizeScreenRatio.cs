namespace Game;

/// <summary>Widens a picture once as far as the screen is wider than usual, then calls back.</summary>
public sealed class AutoSizeScreenRatio : Component
{
    const float aspectRatio = 1.7777778f, Wider = 1.2f;

    /// <summary>That of its node, unless the template names another one.</summary>
    public Widget? _sprite;
    Action? callbackResizeAfter;

    protected override void OnAuthor()
    {
        if (_sprite == null) _sprite = Node.Get<Widget>();
    }

    protected override void OnStart()
    {
        if (_sprite != null)
        {
            var screen = GameData.Instance;
            int width = (int)(screen.Width / screen.Height * (_sprite.Width / aspectRatio * Wider));
            _sprite.SetSize(Math.Max(width, (int)Stage.LeastWidth), _sprite.Height);
        }
        callbackResizeAfter?.Invoke();
    }

    /// <summary>To be set before the first frame.</summary>
    public void SetCallback(Action callback) => callbackResizeAfter = callback;
}
