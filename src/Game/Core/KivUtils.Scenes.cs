namespace Game;

// Scenes by their number, and where cards have their pictures from.
public sealed partial class KivUtils
{
    const string NewCardAtlas = "00_card_s2_2";
    static readonly string[] scenes = ["FirstScene", "LobbyScene"];

    public static Task startLoadLevel(int index) => Stage.Current.LoadScene(scenes[index]);

    // ---- the later kinds of cards have their own pictures

    public static bool IsNewAtlasPlayerCard(PlayerType type) => type is PlayerType.FA or PlayerType.CLASSIC or PlayerType.ULTIMATE or PlayerType.ULTIMATE_FA;

    /// <summary>None when its bundle is missing.</summary>
    public static Bundle? GetNewAtlasPlayerCard()
    {
        var template = AssetLoader.Instance.LoadFromFile(NewCardAtlas);
        var sprite = template == null ? null : template.GetBelow<Sprite>();
        return sprite == null ? null : sprite.Bundle;
    }

    /// <summary>Lets the sprites of a card take their pictures from where its kind has them. The caller keeps both places.</summary>
    public static void SetPlayerCardAtlas(PlayerType playerType, ref Bundle? atlasOrigin, ref Bundle? atlasNew, List<Sprite> sprs)
    {
        if (!IsNewAtlasPlayerCard(playerType))
        {
            if (atlasOrigin is not null) foreach (var sprite in sprs) sprite.Bundle = atlasOrigin;
            return;
        }
        if (sprs.Count > 0) atlasOrigin ??= sprs[0].Bundle ?? Stage.Current.Content.Common;
        atlasNew ??= GetNewAtlasPlayerCard();
        if (atlasNew is not null) foreach (var sprite in sprs) sprite.Bundle = atlasNew;
    }
}
