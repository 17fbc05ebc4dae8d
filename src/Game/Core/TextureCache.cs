namespace Game;

/// <summary>Textures by the address they came from.</summary>
public abstract class TextureCache
{
    readonly Dictionary<string, Texture> listTexture2D = [];

    /// <summary>The first one stays when two were loading at once.</summary>
    public void addTexture(string key, Texture texture) => listTexture2D.TryAdd(key, texture);
    public Texture? getTexture(string key) => listTexture2D.GetValueOrDefault(key);
    public bool isContains(string key) => listTexture2D.ContainsKey(key);
}
