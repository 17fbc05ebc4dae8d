namespace Game;

/// <summary>A sprite between four handles: lower left, upper left, upper right, lower right. The deeper one lies, the nearer to the centre it is drawn.</summary>
public sealed class KivSprite3D : KivSpriteEx
{
    /// <summary>Its own node, unless the template names another one.</summary>
    public Node? mTrnCenter;

    protected override void OnFill(List<Vector3> verts, List<Vector2> uvs, List<Colour> cols)
    {
        if (!HasCorners)
        {
            base.OnFill(verts, uvs, cols);
            return;
        }
        if (SpriteName == "") return;
        var centre = (mTrnCenter == null ? Node : mTrnCenter).Position;
        for (int i = 0; i < 4; i++)
        {
            var place = Handle(i)!.Node.Position;
            verts.Add(Node.ToLocal(centre + (place - centre) * (1 - place.Z)));
        }
        var (min, max) = Inner();
        uvs.AddRange([min, new(min.X, max.Y), max, new(max.X, min.Y)]);
        cols.AddRange([DrawingColour, DrawingColour, DrawingColour, DrawingColour]);
    }
}
