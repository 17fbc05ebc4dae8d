namespace Game;

/// <summary>Shows the picture whose name is the prefix and a changing rest.</summary>
public sealed class KivTextureChanger : Component
{
    public string Prefix = "";

    public void SetTexture(string name)
    {
        var sprite = Node.Get<Sprite>();
        if (sprite != null) sprite.SpriteName = Prefix + name;
    }
}
