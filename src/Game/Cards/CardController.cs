namespace Game;

/// <summary>What the elements of cards share.</summary>
public static class CardController
{
    /// <summary>The player's photo; none when it isn't there.</summary>
    public static Texture? CreatePlayerTexture(Player player) =>
        GetPlayerTexture(AppContext.Instance.GetResourcePath($"{AppContext.Instance.ResDirName}/{player.imgPath}"))
        ?? Stage.Current.Content.Load(Stage.Current.Content.Common, "photo/" + player.imgPath, typeof(Texture)) as Texture;

    public static Texture? GetPlayerTexture(string filePath) => KivUtils.GetImageFromDocument(filePath, bUseDic: false);

    public static int GetCardState(Player player) => player.IsNew() ? (int)CARD_STATE.NEW : player.GetState();

    public static void ClearPlayerTextureCash() => LegacyLog.Log("photos of players: forgotten");

    /// <summary>The label of a position code on small, large and album cards; -1 for others.</summary>
    public static int GetPositionLabelChangerIndex(string? pos) => Enum.TryParse<POSITION_LABELCHANGER_INDEX>(pos, out var index) ? (int)index : -1;

    /// <summary>The same on big cards.</summary>
    public static int GetPositionLabelChangerIndexBigCard(string? pos) => Enum.TryParse<POSITION_LABELCHANGER_INDEX_BIGCARD>(pos, out var index) ? (int)index : -1;
}
