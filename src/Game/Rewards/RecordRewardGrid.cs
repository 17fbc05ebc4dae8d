namespace Game;

/// <summary>Sends its children from its middle to their places in centred rows.</summary>
public sealed class RecordRewardGrid : Component
{
    /// <summary>How many stand in a row; 0 for all.</summary>
    public int _column;
    /// <summary>From one place to the next.</summary>
    public float _width, _height;
    PositionTween _tweenPosition = null!;       // gives the children's tweens their time and curve

    protected override void OnCreate() => _tweenPosition = Node.Get<PositionTween>()!;

    protected override void OnStart()
    {
        foreach (var child in Node.Children) child.LocalPosition = default;
    }

    public void AddChild(Node child)
    {
        child.SetParent(Node);
        (child.LocalPosition, child.LocalScale) = (default, Vector3.One);
    }

    public void PlayTweenPosition()
    {
        for (int i = 0; i < Node.Children.Count; i++)
        {
            var tween = Node.Children[i].GetOrAdd<PositionTween>();
            tween.CopyFrom(_tweenPosition);
            (tween.From, tween.To) = (default, PlaceOf(i));
            tween.PlayForward();
            tween.ResetToBeginning();
        }
    }

    public void Reposition()
    {
        for (int i = 0; i < Node.Children.Count; i++) Node.Children[i].LocalPosition = PlaceOf(i);
    }

    Vector3 PlaceOf(int i)
    {
        int count = Node.Children.Count, row = _column == 0 ? count : _column;
        int length = Math.Min(row, count);
        float top = row < count ? _height * ((count - 1) / row) * .5f : 0;
        return new(-_width * (length - 1) * .5f + _width * (i % row), top - _height * (i / row), 0);
    }
}
