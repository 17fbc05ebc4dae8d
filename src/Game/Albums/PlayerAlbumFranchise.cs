namespace Game;

/// <summary>A club's franchise players, position by position.</summary>
public sealed class PlayerAlbumFranchise : Component
{
    static readonly string[] positions = ["SP", "RP", "C", "B1", "B2", "B3", "SS", "OF"];

    [Node] Node m_goInfoSlot = null!;
    readonly List<Node> groups = [];

    public void SetInfo(List<PlayerAlbumItem> players, AlbumLayer layer)
    {
        foreach (var group in groups) group.Destroy();
        groups.Clear();
        foreach (var (i, position) in positions.Index())
        {
            var here = players.FindAll(p => (p.GetPosStr() is "CP" ? "RP" : p.GetPosStr()) == position);
            if (here.Count == 0) continue;
            var copy = Rows.Add(m_goInfoSlot);
            copy.GetBelow<KivLabelChangerParser>()!.SetLabel(i);
            var pocket = copy.GetBelow<PlayerAlbumItemInfo>()!.Node;
            foreach (var player in here.Skip(1)) pocket.Copy(pocket.Parent!).Get<PlayerAlbumItemInfo>()!.SetInfo(player, layer);
            pocket.Get<PlayerAlbumItemInfo>()!.SetInfo(here[0], layer);
            groups.Add(copy);
        }
    }
}
