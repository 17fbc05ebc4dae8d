namespace Game;

/// <summary>The records of one level.</summary>
public sealed class RecordExchangeLvSlot : Component
{
    [Node] Label lbLevel = null!;
    [Node] Node _grid = null!;
    [Node] RecordTitleSlot _recordSlot = null!;

    internal void SetInfo(int level, IEnumerable<(TraitItem Item, int Count)> items, Action<TraitItem> selected)
    {
        (Node.Active, lbLevel.Node.Active) = (true, level > 0);
        lbLevel.Fill(level);
        foreach (var (item, count) in items)
        {
            var slot = Rows.Add<RecordTitleSlot>(_recordSlot.Node, _grid);
            slot.SetInfo(item, count, selected);
        }
        _recordSlot.Node.Active = false;
    }
}
