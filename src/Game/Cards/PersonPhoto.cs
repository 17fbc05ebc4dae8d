namespace Game;

/// <summary>Shows a person's picture.</summary>
public sealed class PersonPhoto : Component
{
    [Node] TextureWidget _texturePlayer = null!;
    [Node] Sprite _unknown = null!;

    public void SetInfo(string imgPath)
    {
        KivUtils.SetTexture(imgPath, _texturePlayer);
        _unknown.Node.Active = _texturePlayer.Texture is null;
    }
}
