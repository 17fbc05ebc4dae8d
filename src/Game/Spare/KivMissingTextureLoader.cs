namespace Game;

/// <summary>Fetches a large picture from its own bundle when its widget comes without one.</summary>
public sealed class KivMissingTextureLoader : Component
{
    public string texturePath = "";
    [Node(Optional = true)] TextureWidget? texture;

    protected override void OnStart()
    {
        if (texture == null) texture = Node.Get<TextureWidget>();
        if (texture != null) texture.Texture ??= KivUtils.GetTexture2DFromAssetbundle(texturePath + ".texture", texturePath);
    }
}
