namespace Game;

/// <summary>A dot for each pack: where the wheel stands, and which pack is dealt.</summary>
public sealed class PremiumDraftPackSelectSlotNavi : Component
{
    [Node] Node _goNavi = null!;
    readonly List<KivSpriteChanger> dots = [];
    int opened;

    public void SetInfo(int packs, int opened)
    {
        this.opened = opened;
        Rows.Fill(dots, _goNavi, Enumerable.Range(0, packs), (_, _) => { });
    }

    public void SetCursor(int index)
    {
        for (int i = 0; i < dots.Count; i++) dots[i].SetSprite((i == index, i == opened) switch { (true, true) => "4", (false, true) => "3", (true, false) => "2", _ => "1" });
    }
}
