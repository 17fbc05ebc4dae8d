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

    protected override void OnDestroy() => Clear();

    void Clear()
    {
        if (picture != null) picture.Destroy();
        if (bundle != "") AssetLoader.Instance.UnloadAssetBundle(bundle);
        (picture, bundle) = (null, "");
    }
}
