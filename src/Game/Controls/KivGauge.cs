namespace Game;

/// <summary>A bar with milestones that are unevenly spaced: between two of them it fills evenly.</summary>
public sealed class KivGauge : Component
{
    [Node] PictureWidget _sprGauge = null!;
    /// <summary>The milestones from left to right.</summary>
    [Node] List<Node> _listGoPosSpot = [];
    /// <summary>The last milestone stands at the bar's right end.</summary>
    public bool IsRepositionGoMaxSpot = true;
    /// <summary>At the bar's left end.</summary>
    public int _startValue;

    protected override void OnCreate()
    {
        if (_listGoPosSpot.Count < 2) Node.Active = false;
    }

    protected override void OnStart() => PlaceLast();

    public void SetInfo(List<int> listPoint, int currPoint, int maxPoint)
    {
        LegacyLog.Log($"gauge: {currPoint} of {maxPoint}");
        PlaceLast();
        float fill = 0, width = _sprGauge.Node.Width, left = PlaceOf(0).X, before = left;
        int valueBefore = _startValue;
        for (int i = 0; i < Math.Min(listPoint.Count, _listGoPosSpot.Count); i++)
        {
            float at = Node.ToLocal(_listGoPosSpot[i].Position).X, segment = (at - before) / width;
            if (listPoint[i] >= currPoint && listPoint[i] > valueBefore)
            {
                fill += segment * (currPoint - valueBefore) / (listPoint[i] - valueBefore);
                break;
            }
            fill += segment;
            (valueBefore, before) = (listPoint[i], at);
        }
        FillAmount(Math.Clamp(fill, 0, 1));
    }

    public void FillAmount(float fillAmount) => _sprGauge.Fill = fillAmount;

    void PlaceLast()
    {
        if (IsRepositionGoMaxSpot && _listGoPosSpot.Count > 0) _listGoPosSpot[^1].Position = Node.ToWorld(PlaceOf(1));
    }

    // On the bar, from its left to its right end.
    Vector3 PlaceOf(float share)
    {
        var bar = _sprGauge.Node;
        return Node.ToLocal(bar.ToWorld(new((share - bar.Box.Pivot.X) * bar.Width, (bar.Box.Pivot.Y - .5f) * bar.Height, 0)));
    }
}
