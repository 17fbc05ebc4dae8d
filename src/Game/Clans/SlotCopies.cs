namespace Game;

/// <summary>Copies of a slot of the template, one for each entry; the next list replaces them.</summary>
public sealed class SlotCopies<T> where T : Component
{
    readonly List<T> all = [];

    public IReadOnlyList<T> All => all;

    public void Show<TEntry>(Node template, Node parent, IEnumerable<TEntry> entries, Action<T, TEntry> fill)
    {
        foreach (var old in all) old.Node.DestroyNow();
        all.Clear();
        foreach (var entry in entries)
        {
            var copy = template.Copy(parent);
            copy.Active = true;
            all.Add(copy.Get<T>()!);
            fill(all[^1], entry);
        }
    }

    public void Remove(T slot)
    {
        all.Remove(slot);
        slot.Node.DestroyNow();
    }
}
