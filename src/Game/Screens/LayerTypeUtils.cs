namespace Game;

/// <summary>Kinds of screens.</summary>
public static class LayerTypeUtils
{
    static readonly LAYER_TYPE[][] states =
    [
        [LAYER_TYPE.LEAGUE_MAIN, LAYER_TYPE.LEAGUE_MAIN_POSTSEASON, LAYER_TYPE.TITLE_HOLDER, LAYER_TYPE.LEAGUE_RESULT, LAYER_TYPE.LEAGUE_START, LAYER_TYPE.POSTSEASON, LAYER_TYPE.CHAMPION],
        [LAYER_TYPE.LADDER_JOIN, LAYER_TYPE.LADDER_MAIN, LAYER_TYPE.LADDER_MAIN_VER2],
        [LAYER_TYPE.TOURNAMENT_ROUND, LAYER_TYPE.TOURNAMENT_FINAL, LAYER_TYPE.TOURNAMENT_RESULT],
        [LAYER_TYPE.CLAN_INITIAL_LAYER, LAYER_TYPE.CLAN_MAIN_LAYER],
        [LAYER_TYPE.CLAN_IMPOSSIBLE_MATCH_LAYER, LAYER_TYPE.CLAN_MATCH_CLOSED_LAYER, LAYER_TYPE.CLAN_MATCH_READY_LAYER, LAYER_TYPE.CLAN_MATCH_LAYER],
    ];

    /// <summary>Whether both show states of one thing, such as a season. Asked for either, the server brings the one that holds now.</summary>
    public static bool AreStatesOfOne(LAYER_TYPE one, LAYER_TYPE other) => one == other || Array.Exists(states, s => s.Contains(one) && s.Contains(other));

    /// <summary>Built in, since they come before the first download.</summary>
    public static bool IsTitleScene(LAYER_TYPE type) => type is >= LAYER_TYPE.CI and <= LAYER_TYPE.TESTLOGIN;

    public static bool IsScoutLayer(LAYER_TYPE type) =>
        type is >= LAYER_TYPE.SCOUT_MAIN and <= LAYER_TYPE.SCOUT_CLASSIC or LAYER_TYPE.PREMIUMDRAFT_PACK_SELECT_LAYER or LAYER_TYPE.PREMIUMDRAFT_CARD_SELECT_LAYER;

    public static bool IsClanLayer(LAYER_TYPE type) => type is >= LAYER_TYPE.CLAN_INFO_MAIN and <= LAYER_TYPE.CLAN_CVC_ROSTER_LAYER;
}
