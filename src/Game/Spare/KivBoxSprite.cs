namespace Game;

/// <summary>A frame of eight pictures, all scaled alike to the widget; the sprite's own is the upper left corner. If one is missing, there is no frame.</summary>
public sealed class KivBoxSprite : Mesh
{
    public string mSpriteName_t = "", mSpriteName_tr = "", mSpriteName_l = "", mSpriteName_r = "", mSpriteName_bl = "", mSpriteName_b = "", mSpriteName_br = "";

    // A rectangle from its lower left to its upper right, as widgets have it: y points up.
    readonly record struct Area(float X0, float Y0, float X1, float Y1);

    protected override void OnFill(List<Vector3> verts, List<Vector2> uvs, List<Colour> cols)
    {
        string[] names = [SpriteName, mSpriteName_t, mSpriteName_tr, mSpriteName_l, mSpriteName_r, mSpriteName_bl, mSpriteName_b, mSpriteName_br];
        var sizes = Array.ConvertAll(names, n => n == "" ? default : Stage.Current.Content.Look.NaturalSize(n, Bundle));
        if (sizes.Any(s => s.X <= 0)) return;
        var (m, t, tr, l, r, bl, b, br) = (sizes[0], sizes[1], sizes[2], sizes[3], sizes[4], sizes[5], sizes[6], sizes[7]);
        float sx = Width / (m.X + t.X + tr.X - 4), sy = Height / (m.Y + l.Y + bl.Y - 4);
        float left = -PivotOffset.X * Width, top = Height - PivotOffset.Y * Height;

        // Where two pieces meet, each leaves out a pixel.
        Area M = new(left, top - sy * (m.Y - 1), left + sx * (m.X - 1), top);
        Area T = new(M.X1, top - sy * t.Y, M.X1 + sx * (t.X - 2), top);
        Area TR = new(T.X1, top - sy * (tr.Y - 1), T.X1 + sx * (tr.X - 1), top);
        Area L = new(left, M.Y0 - sy * (l.Y - 2), left + sx * l.X, M.Y0);
        Area R = new(TR.X1 - sx * r.X, TR.Y0 - sy * (r.Y - 2), TR.X1, TR.Y0);
        Area BL = new(left, L.Y0 - sy * (bl.Y - 1), left + sx * (bl.X - 1), L.Y0);
        Area B = new(BL.X1, BL.Y0, BL.X1 + sx * (b.X - 2), BL.Y0 + sy * b.Y);
        Area BR = new(TR.X1 - sx * (br.X - 1), B.Y0, TR.X1, B.Y0 + sy * (br.Y - 1));

        void Add(int piece, Area to, float cutLeft, float cutTop, float cutRight, float cutBottom)
        {
            var size = sizes[piece];
            AddVertsAndCols(verts, uvs, cols, to, new(cutLeft / size.X, cutBottom / size.Y, 1 - cutRight / size.X, 1 - cutTop / size.Y));
        }
        Add(0, M, 0, 0, 1, 1);
        Add(1, T, 1, 0, 1, 0);
        Add(2, TR, 1, 0, 0, 1);
        Add(3, L, 0, 1, 0, 1);
        Add(4, R, 0, 1, 0, 1);
        Add(5, BL, 0, 1, 1, 0);
        Add(6, B, 1, 0, 1, 0);
        Add(7, BR, 1, 1, 0, 0);
        Pieces = names;
    }

    void AddVertsAndCols(List<Vector3> verts, List<Vector2> uvs, List<Colour> cols, Area v, Area u)
    {
        verts.AddRange([new(v.X0, v.Y0, 0), new(v.X0, v.Y1, 0), new(v.X1, v.Y1, 0), new(v.X1, v.Y0, 0)]);
        uvs.AddRange([new(u.X0, u.Y0), new(u.X0, u.Y1), new(u.X1, u.Y1), new(u.X1, u.Y0)]);
        Colour lower = Times(DrawingColour, LowerColour), upper = Times(DrawingColour, UpperColour);
        cols.AddRange([lower, upper, upper, lower]);
    }

    static Colour Times(Colour a, Colour b) => new(a.Red * b.Red, a.Green * b.Green, a.Blue * b.Blue, a.Alpha * b.Alpha);
}
