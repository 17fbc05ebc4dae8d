namespace Game;

/// <summary>Somebody on the field, drawn in layers that take the colours of his club.</summary>
public sealed class FieldFigure : Component
{
    const float Darker = .62f;
    static readonly Colour white = new(.95f, .92f, .86f);
    static readonly Colour[] skins = [new(.85f, .63f, .47f), new(.66f, .42f, .28f), new(.92f, .75f, .57f), new(.45f, .29f, .19f)];

    [Node] Sprite m_sprShirt = null!, m_sprTrim = null!, m_sprSkin = null!;
    string photo = "";

    /// <summary>The home side plays in white with its colour on cap and socks.</summary>
    public void SetInfo(Colour club, bool isHome, int who)
    {
        m_sprShirt.Colour = isHome ? white : club;
        m_sprTrim.Colour = isHome ? club : new(club.Red * Darker, club.Green * Darker, club.Blue * Darker);
        m_sprSkin.Colour = skins[who % skins.Length];
        photo = "";
    }

    /// <summary>Whose card lies beside him has the skin of its photo, as soon as that is there.</summary>
    public void SetPhoto(string imgPath)
    {
        photo = imgPath;
        if (!TakeSkin()) Fetch(imgPath).Forget(this);
    }

    async Task Fetch(string imgPath)
    {
        await Own(KivUtils.FetchPortrait(imgPath));
        if (imgPath == photo) TakeSkin();
    }

    bool TakeSkin()
    {
        if (CardController.CreatePlayerTexture(photo) is not { } portrait) return false;
        m_sprSkin.Colour = portrait.Sample(.475f, .55f);           // his nose: neither cap nor beard reach it
        return true;
    }
}
