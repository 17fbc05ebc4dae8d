namespace Game;

/// <summary>Some of the club's equipment, as cells to tap.</summary>
public abstract class EquipItemSlots : Component
{
    readonly List<Node> _listGoItems = [];
    protected Inventory _inventory = null!;
    Action<InventorySlotDummy> _callbackSlotClick = null!;
    Node template = null!;

    internal void SetInfo(Inventory inventory, Node template, Action<InventorySlotDummy> clicked) => (_inventory, this.template, _callbackSlotClick) = (inventory, template, clicked);

    public void Refresh()
    {
        foreach (var item in _listGoItems) item.DestroyNow();
        _listGoItems.Clear();
        GenerateSlots();
    }

    protected abstract void GenerateSlots();

    protected void Add(TeamItem item, Node parent)
    {
        var cell = Rows.Add(template, parent);
        cell.Get<InventorySlotDummy>()!.SetInfo(item, _callbackSlotClick);
        _listGoItems.Add(cell);
    }
}

/// <summary>What is worn, each in its place.</summary>
public sealed class EquipUseItemSlots : EquipItemSlots
{
    [Node] List<Node> _listGoUseItemParents = [];

    protected override void GenerateSlots()
    {
        foreach (var (place, category) in _listGoUseItemParents.Zip(Inventory.g_invenCategories))
            if (_inventory.getUseItem(category) is { } item) Add(item, place);
    }
}

/// <summary>What could be worn.</summary>
public sealed class EquipHasItemSlots : EquipItemSlots
{
    [Node] Node _gridItemSlot = null!;
    [Node] ScrollView _scrollView = null!;
    bool isShown;

    // Whoever puts on several pieces finds the list where he left it.
    protected override void GenerateSlots()
    {
        _inventory.Sorting();
        foreach (var item in _inventory.Items) Add(item, _gridItemSlot);
        if (!isShown) _scrollView.ResetPosition();
        else _scrollView.RestrictWithinBounds(true);
        isShown = true;
    }
}
