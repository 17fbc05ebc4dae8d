namespace Game;

/// <summary>Remembers how far a view was scrolled while its content is made anew.</summary>
public sealed class ScrollViewPositionData
{
    public Vector3 localPosition;
    public Vector2 clipOffset;

    public void Save(ScrollView view) => (localPosition, clipOffset) = (view.Node.LocalPosition, view.panel.ClipOffset);

    public void Load(ScrollView view)
    {
        if (localPosition != default && clipOffset != default) (view.Node.LocalPosition, view.panel.ClipOffset) = (localPosition, clipOffset);
    }
}
