namespace Game;

/// <summary>Shows a person's portrait as soon as it is there, and until then what the template has for strangers.</summary>
public sealed class PersonPhoto : Component
{
    [Node] TextureWidget _texturePlayer = null!;
    [Node(Optional = true)] Node? _unknown;
    string shown = "";

    public void SetInfo(string imgPath)
    {
        if (imgPath == shown && _texturePlayer.Texture is not null) return;
        shown = imgPath;
        if (!Show()) Fetch(imgPath).Forget(this);
    }

    async Task Fetch(string imgPath)
    {
        await Own(KivUtils.FetchPortrait(imgPath));
        if (imgPath == shown) Show();
    }

    bool Show()
    {
        _texturePlayer.Texture = CardController.CreatePlayerTexture(shown);
        if (_unknown != null) _unknown.Active = _texturePlayer.Texture is null;
        return _texturePlayer.Texture is not null;
    }
}
