namespace Game;

/// <summary>Shows the pack that belongs to a code, each out of its own bundle.</summary>
public sealed class PackPicture : Component
{
    string shown = "", bundle = "";
    Node? picture;

    public string Code
    {
        get => shown;
        set
        {
            if (value == shown) return;
            Clear();
            shown = value;
            var name = ScoutCardPackUtils.GetPictureName(value);
            var template = AssetLoader.Instance.LoadFromFile(bundle = ContentLayout.BundleFor(name), name);
            if (template == null) return;
            picture = template.Copy(Node);
            picture.Active = true;
            picture.Get<CardPack>()!.SetInfo(value);
        }
    }

    /// <summary>Only that half of a torn pack which a plain picture shows. What lies on the pack stays with the lower one.</summary>
    public void ShowHalf(string pack, Sprite half)
    {
        Code = ScoutCardPackUtils.GetCardPackCode(pack);
        if (picture == null) return;
        foreach (var sprite in picture.All<Sprite>())
            (sprite.Fill, sprite.FillDirection, sprite.FillInverted) = (sprite.Node.Width == picture.Width ? half.Fill : half.FillInverted ? 0 : 1, half.FillDirection, half.FillInverted);
    }

    protected override void OnDestroy() => Clear();

    void Clear()
    {
        if (picture != null) picture.Destroy();
        if (bundle != "") AssetLoader.Instance.UnloadAssetBundle(bundle);
        (picture, bundle) = (null, "");
    }
}
