namespace Game;

/// <summary>A thing in one of the club's lists, and whether it is the one that is shown up close.</summary>
public sealed class ClubChoice<T>(T item) : IReuseCellData
{
    public readonly T item = item;
    public bool isSelected;

    public int Index { get; set; }

    /// <summary>Fills a list and tells which one is chosen: the one that was, with the list where it stands, else the first.</summary>
    public static T? Fill(KivFastGrid grid, IEnumerable<T> items, Predicate<T>? wasChosen = null)
    {
        var all = items.Select(i => new ClubChoice<T>(i)).ToList();
        var kept = wasChosen is null ? null : all.Find(c => wasChosen(c.item));
        var chosen = kept ?? all.FirstOrDefault();
        chosen?.isSelected = true;
        grid.SetItems(all);
        if (kept is null) grid.scrollView!.ResetPosition();
        return chosen is null ? default : chosen.item;
    }

    /// <summary>Moves the mark to this one, or takes it away.</summary>
    public static void Select(KivFastGrid grid, ClubChoice<T>? chosen)
    {
        foreach (var data in grid.m_listData.Cast<ClubChoice<T>>()) data.isSelected = data == chosen;
        grid.UpdateAllCellData();
    }
}
