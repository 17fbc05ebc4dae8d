namespace Game;

/// <summary>A thing in one of the club's lists, and whether it is the one that is shown up close.</summary>
public sealed class ClubChoice<T>(T item) : IReuseCellData
{
    public readonly T item = item;
    public bool isSelected;

    public int Index { get; set; }

    /// <summary>Fills a list with the first one chosen, and tells which that is.</summary>
    public static T? Fill(KivFastGrid grid, IEnumerable<T> items)
    {
        var all = items.Select(i => new ClubChoice<T>(i)).ToList();
        if (all.Count > 0) all[0].isSelected = true;
        grid.SetItems(all);
        grid.scrollView!.ResetPosition();
        return all.Count > 0 ? all[0].item : default;
    }

    /// <summary>Moves the mark to this one.</summary>
    public void Select(KivFastGrid grid)
    {
        foreach (var data in grid.m_listData.Cast<ClubChoice<T>>()) data.isSelected = data == this;
        grid.UpdateAllCellData();
    }
}
