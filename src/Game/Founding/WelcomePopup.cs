namespace Game;

/// <summary>A word of the club's staff to its new owner.</summary>
public sealed class WelcomePopup : UIAlertPopup
{
    [Node] KivSpriteChanger sprPhoto = null!;
    [Node] KivLogoChanger logoTeam = null!;

    /// <summary>The photo is named by the club's code and who speaks: "bal_01".</summary>
    public static void create(string popupName, string photoPrefix, Callback? selector, bool isAutoClose, bool isAccumulate)
    {
        var popup = Open<WelcomePopup>(popupName, isAccumulate);
        popup.SetInfo(selector, "DEFAULT");
        popup.Show(photoPrefix);
    }

    // All clubs have the same staff; the crest tells whose.
    void Show(string photoPrefix)
    {
        if (photoPrefix.Split('_') is not [var club, var person]) return;
        sprPhoto.SetSprite(person);
        logoTeam.SetInfo(club.ToUpperInvariant());
    }
}
