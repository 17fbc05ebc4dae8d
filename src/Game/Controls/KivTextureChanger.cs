namespace Game;

/// <summary>Shows the picture whose name is the prefix and a changing rest, on a texture or on a sprite.</summary>
public sealed class KivTextureChanger : Component
{
    public string Prefix = "";
    readonly Dictionary<string, string> paths = [];
    TextureWidget? m_texture;

    public void SetTexture(string textureName)
    {
        if (!paths.TryGetValue(textureName, out var path)) paths[textureName] = path = Prefix + textureName;
        if (m_texture == null) m_texture = Node.Get<TextureWidget>();
        if (m_texture != null) m_texture.Texture = VResources.Load(path) as Texture;
        else if (Node.Get<Sprite>() is var sprite && sprite != null) sprite.SpriteName = path;
    }
}
