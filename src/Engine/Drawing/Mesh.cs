using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A sprite of any shape: triangles that code sets, or quads that a derived class fills in whenever it is to be drawn anew. Without
/// a picture the shape has plain colours.
/// </summary>
public class Mesh : Sprite
{
    readonly List<Vector3> vertices = [];
    readonly List<Vector2> places = [];         // in the picture, from 0 to 1, from the lower left
    readonly List<Colour> colours = [];
    int[]? triangles;
    ushort[] corners = [];                      // of all triangles, by their vertices
    SKRect area;                                // that they cover
    bool isOneColour;
    int filledState;
    bool isOrdinary;                            // the derived class left it to the sprite

    /// <summary>The picture of each quad, for a shape of several; each at its own size. Otherwise all show the sprite's.</summary>
    protected IReadOnlyList<string>? Pieces { get; set; }

    /// <summary>The widget's colour; its alpha is applied to the whole shape.</summary>
    protected Colour DrawingColour => (Tint ?? Colour).WithAlpha(1);

    /// <summary>Three numbers of vertices for each triangle. Colours and places in the picture may be left out.</summary>
    public void SetTriangles(IEnumerable<Vector3> vertices, IEnumerable<int> triangles, IEnumerable<Vector2>? places = null, IEnumerable<Colour>? colours = null)
    {
        Clear();
        this.vertices.AddRange(vertices);
        this.triangles = [.. triangles];
        this.places.AddRange(places ?? []);
        this.colours.AddRange(colours ?? []);
        Survey();
        MarkChanged();
    }

    /// <summary>Gives all triangles that were set one colour.</summary>
    public void SetColour(Colour colour)
    {
        if (triangles is null) return;
        CollectionsMarshal.SetCount(colours, vertices.Count);
        CollectionsMarshal.AsSpan(colours).Fill(colour);
        isOneColour = true;
        MarkChanged();
    }

    void Clear()
    {
        vertices.Clear();
        places.Clear();
        colours.Clear();
    }

    /// <summary>
    /// Adds four entries to each list for a quad: lower left, upper left, upper right, lower right. The base class draws the ordinary
    /// picture instead.
    /// </summary>
    protected virtual void OnFill(List<Vector3> verts, List<Vector2> uvs, List<Colour> cols) => isOrdinary = true;

    private protected override bool IsPlain => false;

    protected internal override SKRect Bounds
    {
        get
        {
            Refill();
            return isOrdinary || vertices.Count == 0 ? base.Bounds : area;
        }
    }

    void Refill()
    {
        if (triangles is not null || filledState == State) return;
        filledState = State;
        isOrdinary = false;
        Clear();
        Stage.Run(this, static c => ((Mesh)c).OnFill(((Mesh)c).vertices, ((Mesh)c).places, ((Mesh)c).colours));
        Survey();
    }

    // What every frame asks for.
    void Survey()
    {
        area = Around([.. vertices.Select(v => new Vector2(v.X, v.Y))]);
        isOneColour = colours.TrueForAll(c => c == colours[0]);
        if (triangles is not null) corners = [.. triangles.Select(i => (ushort)i)];
        else if (corners.Length != vertices.Count / 4 * 6) corners = [.. Enumerable.Range(0, vertices.Count / 4).SelectMany(q => (int[])[0, 1, 2, 0, 2, 3], (q, i) => (ushort)(q * 4 + i))];
    }

    protected internal override void Draw(SKCanvas canvas, float alpha, float scale)
    {
        Refill();
        if (isOrdinary)
        {
            base.Draw(canvas, alpha, scale);
            return;
        }
        if (Pieces is not null)
        {
            for (int i = 0; i * 4 < vertices.Count; i++) if (PieceSource(i, scale) is { } piece) DrawVertices(canvas, piece, BlendedPaint(alpha), i * 4, 4);
            return;
        }
        var source = SpriteName == "" ? null : Source(scale);
        if (vertices.Count < 3 || source is null && SpriteName != "") return;
        var paint = BlendedPaint(alpha);
        if (source is null && isOneColour) DrawSmooth(canvas, paint, colours.Count > 0 ? colours[0] : DrawingColour);
        else DrawVertices(canvas, source, paint, 0, vertices.Count);
    }

    SKPaint BlendedPaint(float alpha)
    {
        var paint = Stage.Current.Content.Look.Paint(alpha);
        if (Blend != Blend.Normal) Blend.Apply(paint);
        return paint;
    }

    PictureSource? PieceSource(int quad, float scale)
    {
        var look = Stage.Current.Content.Look;
        var name = Pieces![quad];
        var size = look.NaturalSize(name, Bundle);
        scale *= (vertices[quad * 4 + 2] - vertices[quad * 4]).Length() / size.Length();
        if (look.Picture(new(name, (int)size.X, (int)size.Y, look.Scale * Enlargement(scale / look.Scale), null), Bundle) is not { } piece) return null;
        piece.LastFrame = look.Frame;
        return piece.Source;
    }

    // One colour: as a path, whose edges are smooth.
    void DrawSmooth(SKCanvas canvas, SKPaint paint, Colour colour)
    {
        using var builder = new SKPathBuilder();
        foreach (var triangle in corners.Chunk(3))
        {
            var (a, b, c) = (vertices[triangle[0]], vertices[triangle[1]], vertices[triangle[2]]);
            if (Vector3.Cross(b - a, c - a).Z < 0) (b, c) = (c, b);         // all the same way round, or they would cut holes
            builder.MoveTo(a.X, -a.Y);
            builder.LineTo(b.X, -b.Y);
            builder.LineTo(c.X, -c.Y);
            builder.Close();
        }
        using var path = builder.Detach();
        (paint.Color, paint.IsAntialias) = (((SKColor)colour).WithAlpha((byte)(paint.Color.Alpha * colour.Alpha)), true);
        canvas.DrawPath(path, paint);
        paint.IsAntialias = false;
    }

    void DrawVertices(SKCanvas canvas, PictureSource? source, SKPaint paint, int first, int count)
    {
        var area = source?.Area ?? default;
        SKPoint PlaceOf(int i) => i < places.Count ? new(area.Left + places[i].X * area.Width, area.Bottom - places[i].Y * area.Height) : new(area.MidX, area.MidY);
        var (points, tints, inPicture) = (new SKPoint[count], new SKColor[count], source is null ? null : new SKPoint[count]);
        for (int i = 0; i < count; i++)
        {
            points[i] = new(vertices[first + i].X, -vertices[first + i].Y);
            tints[i] = (SKColor)(first + i < colours.Count ? colours[first + i] : DrawingColour);
            if (inPicture is not null) inPicture[i] = PlaceOf(first + i);
        }
        using var shader = source?.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        paint.Shader = shader;
        canvas.DrawVertices(SKVertexMode.Triangles, points, inPicture, tints, SKBlendMode.Modulate, count < vertices.Count ? [0, 1, 2, 0, 2, 3] : corners, paint);
        paint.Shader = null;
    }
}
