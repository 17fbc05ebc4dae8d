namespace Game;

/// <summary>A short message on a plate of its width. Its clip shows it, fades it out and ends it; a long one stays longer.</summary>
public sealed class ToastMessage : Component
{
    [Node] Label _lbToastMessage = null!;
    [Node] Table _tbMessage = null!;
    [Node] Sprite _sprBG = null!;
    ClipPlayer _animMessage = null!;
    public int _backgroundGap = 30, _minWidth = 360, _maxWidth = 1360;

    protected override void OnAuthor() => _animMessage = Node.Get<ClipPlayer>()!;

    public void SetInfo(string message)
    {
        _lbToastMessage.Text = message;
        _tbMessage.Reposition();
        ResizeBackground();
        _animMessage.Play();
    }

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetString(data, "message"));

    public void ResizeBackground()
    {
        var text = Bounds.Of(_tbMessage.Node).Size;
        _sprBG.Node.SetSize(Math.Clamp((int)text.X + _backgroundGap, _minWidth, _maxWidth), Math.Max(_sprBG.Node.Height, (int)text.Y + _backgroundGap));
    }

    // Who reads it takes so much longer than for one of the least width.
    [FromClip] void GiveTime() => _animMessage.Speed = _minWidth / Math.Clamp(Bounds.Of(_tbMessage.Node).Size.X, _minWidth, _maxWidth);
    [FromClip] void GoOn() => _animMessage.Speed = 1;
    [FromClip] void DestroyMessage() => Node.Destroy();
}
