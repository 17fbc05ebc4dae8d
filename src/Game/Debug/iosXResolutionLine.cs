namespace Game;

/// <summary>Outlines the frame of a tall phone, as large as the stage can hold it.</summary>
public sealed class iosXResolutionLine : Component
{
    /// <summary>The corners, from the top left on, around the point where the stage has its middle.</summary>
    readonly Vector3[] positionList = [new(-2, 1, 0), new(2, 1, 0), new(2, -1.17f, 0), new(-2, -1.17f, 0)];
    float width;

    public Vector3[] GetPositionList() => positionList;

    protected override void OnUpdate()
    {
        if (width == Stage.Current.Width) return;
        width = Stage.Current.Width;
        float scale = Math.Min(width / (positionList[1].X - positionList[0].X), Stage.Height / 2 / -positionList[2].Y);
        Node.Get<LineRenderer>()!.Points = [.. positionList.Append(positionList[0]).Select(p => new Vector2(p.X, p.Y) * scale)];
    }
}
