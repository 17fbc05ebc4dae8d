namespace Game;

/// <summary>Pictures of rewards: downloaded ones by their path, and where there is none that of the look.</summary>
static class RewardPicture
{
    /// <summary>The node has a texture widget, and a sprite below it that stands in for it.</summary>
    public static void Show(Node picture, string imgPath)
    {
        var texture = picture.Get<TextureWidget>()!;
        if (imgPath.EndsWith(".png")) KivUtils.SetTexture(imgPath, texture); else texture.Texture = null;
        var sprite = picture.Children[0].Get<Sprite>()!;
        sprite.Node.Active = texture.Texture is null;
        if (texture.Texture is null && Stage.Current.Content.Look.Has(imgPath, null)) sprite.SpriteName = imgPath;
    }
}
