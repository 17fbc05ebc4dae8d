namespace Game;

/// <summary>Short lists: copies of a template, one for each entry.</summary>
static class Rows
{
    const int Most = 1000;      // the server may tell how many there are, and a number without sense must not fill the memory

    /// <summary>One more copy, which is seen at once; beside the template unless it belongs elsewhere.</summary>
    public static Node Add(Node template, Node? parent = null)
    {
        var copy = template.Copy(parent == null ? template.Parent! : parent);
        copy.Active = true;
        return copy;
    }

    public static TRow Add<TRow>(Node template, Node? parent = null) where TRow : Component => Add(template, parent).Get<TRow>()!;

    /// <summary>New rows for new entries. The template hides.</summary>
    public static void Fill<TRow, TEntry>(List<TRow> rows, TRow template, IEnumerable<TEntry> entries, Action<TRow, TEntry> show) where TRow : Component =>
        Fill(rows, template.Node, entries, show);

    public static void Fill<TRow, TEntry>(List<TRow> rows, Node template, IEnumerable<TEntry> entries, Action<TRow, TEntry> show) where TRow : Component
    {
        template.Active = false;
        Fill(rows, template, template.Parent!, entries, show);
    }

    public static void Fill<TRow, TEntry>(List<TRow> rows, Node template, Node parent, IEnumerable<TEntry> entries, Action<TRow, TEntry> show) where TRow : Component
    {
        int before = rows.Count;
        foreach (var row in rows) row.Node.DestroyNow();
        rows.Clear();
        foreach (var entry in entries.Take(Most))
        {
            var row = Add<TRow>(template, parent);
            rows.Add(row);
            show(row, entry);
        }
        if (rows.Count < before) MoveUp();
    }

    public static void Remove<TRow>(List<TRow> rows, TRow row) where TRow : Component
    {
        rows.Remove(row);
        row.Node.DestroyNow();
        MoveUp();
    }

    /// <summary>A double click on one that goes isn't meant for the next one, too.</summary>
    public static void MoveUp() => Stage.Current.Touch.Renew();
}
