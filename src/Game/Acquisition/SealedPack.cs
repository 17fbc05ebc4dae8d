namespace Game;

/// <summary>A closed pack in two halves, which clips tear apart.</summary>
public sealed class SealedPack : Component
{
    [Node] Sprite packTop = null!, packBody = null!;
    [Node] List<PackPicture> dressedPacks = [];

    /// <summary>Shows the pack of this code, or picture. Before, it is the usual one of the template.</summary>
    public void Show(string pack)
    {
        if (ScoutCardPackUtils.IsDressed(pack))
        {
            packTop.SpriteName = packBody.SpriteName = "";
            foreach (var half in dressedPacks) half.ShowHalf(pack, half.Node.GetAbove<Sprite>()!);
        }
        else packTop.SpriteName = packBody.SpriteName = Stage.Current.Content.Look.Has(pack) ? pack : ScoutCardPackUtils.GetSpriteName(pack);
    }
}
