namespace Game;

/// <summary>An item's downloaded picture with a text.</summary>
public sealed class ItemImageWithCount : Component
{
    [Node(Optional = true)] TextureWidget? texture;
    [Node(Optional = true)] Label? label;

    public void SetInfo(string imgPath, string format, string msg)
    {
        if (texture != null && imgPath != "") KivUtils.SetTexture(imgPath, texture);
        if (label != null) label.Text = format == "" ? msg : TextFormat.Fill(format, msg);
    }
}
