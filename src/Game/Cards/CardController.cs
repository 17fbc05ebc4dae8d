namespace Game;

/// <summary>What the elements of cards share.</summary>
public static class CardController
{
    sealed class Photos
    {
        public readonly Dictionary<string, Texture> _dictPlayerTextureCash = [];
        public readonly Dictionary<string, WeakReference<Texture>> Held = [];         // by cards
    }

    /// <summary>The player's photo; none when it isn't there.</summary>
    public static Texture? CreatePlayerTexture(Player player) => CreatePlayerTexture(player.imgPath);
    public static Texture? CreatePlayerTexture(string imgPath) => GetPlayerTexture(AppContext.Instance.GetResourcePath($"{AppContext.Instance.ResDirName}/{imgPath}"));

    /// <summary>All cards of a player share one.</summary>
    public static Texture? GetPlayerTexture(string filePath)
    {
        var photos = Stage.Current.One<Photos>();
        if (photos._dictPlayerTextureCash.TryGetValue(filePath, out var texture)) return texture;
        if (!photos.Held.TryGetValue(filePath, out var held) || !held.TryGetTarget(out texture))
        {
            if (KivUtils.GetImageFromDocument(filePath, bUseDic: false) is not { } read) return null;
            photos.Held[filePath] = new(texture = read);
        }
        return photos._dictPlayerTextureCash[filePath] = texture;
    }

    public static int GetCardState(Player player) => player.IsNew() ? (int)CARD_STATE.NEW : player.GetState();

    /// <summary>Cards in view keep theirs, also when they are filled anew: another one would be missing until it is decoded.</summary>
    public static void ClearPlayerTextureCash()
    {
        var photos = Stage.Current.One<Photos>();
        photos._dictPlayerTextureCash.Clear();
        foreach (var (path, held) in photos.Held) if (!held.TryGetTarget(out _)) photos.Held.Remove(path);
    }

    /// <summary>The label of a position code on small, large and album cards; -1 for others.</summary>
    public static int GetPositionLabelChangerIndex(string? pos) => Enum.TryParse<POSITION_LABELCHANGER_INDEX>(pos, out var index) ? (int)index : -1;

    /// <summary>The same on big cards.</summary>
    public static int GetPositionLabelChangerIndexBigCard(string? pos) => Enum.TryParse<POSITION_LABELCHANGER_INDEX_BIGCARD>(pos, out var index) ? (int)index : -1;
}
