namespace Game;

/// <summary>Shows the picture that belongs to the player's language.</summary>
public sealed class KivSpriteChangerByLang : Component
{
    public KivSpriteChanger? spriteChanger;

    protected override void OnStart()
    {
        if (spriteChanger != null) spriteChanger.SetSprite(LanguageManager.Instance.getCurrentLangType() switch
        {
            LanguageManager.LangKOStr => "kr", LanguageManager.LangTWStr => "tw", LanguageManager.LangJAStr => "jp", _ => "en"
        });
    }
}
