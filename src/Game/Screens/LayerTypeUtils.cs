namespace Game;

/// <summary>Kinds of screens.</summary>
public static class LayerTypeUtils
{
    /// <summary>Built in, since they come before the first download.</summary>
    public static bool IsTitleScene(LAYER_TYPE type) => type is >= LAYER_TYPE.CI and <= LAYER_TYPE.TESTLOGIN;

    public static bool IsScoutLayer(LAYER_TYPE type) =>
        type is >= LAYER_TYPE.SCOUT_MAIN and <= LAYER_TYPE.SCOUT_CLASSIC or LAYER_TYPE.PREMIUMDRAFT_PACK_SELECT_LAYER or LAYER_TYPE.PREMIUMDRAFT_CARD_SELECT_LAYER;

    public static bool IsClanLayer(LAYER_TYPE type) => type is >= LAYER_TYPE.CLAN_INFO_MAIN and <= LAYER_TYPE.CLAN_CVC_ROSTER_LAYER;
}
