namespace Game;

/// <summary>The tokens that advancing a card takes, by its kind. A kind that the server didn't name costs nothing.</summary>
public sealed class PlayerAdvanceRequireInfo
{
    public PlayerAdvanceRequireItems SpecialPlayerAdvanceRequirements = new(), NormalPlayerAdvanceRequirements = new(),
        MonsterPlayerAdvanceRequirements = new(), FAPlayerAdvanceRequirements = new();

    public PlayerAdvanceRequireInfo() { }

    public PlayerAdvanceRequireInfo(JsonNode? data)
    {
        foreach (var rules in JsonUtils.GetList(data, "requireItems", r => new PlayerAdvanceRequireItems(r)))
            switch (rules.srcPlayerType)
            {
                case Player.PLAYER_TYPE_STR_NORMAL: NormalPlayerAdvanceRequirements = rules; break;
                case Player.PLAYER_TYPE_STR_SPECIAL: SpecialPlayerAdvanceRequirements = rules; break;
                case Player.PLAYER_TYPE_STR_MONSTER: MonsterPlayerAdvanceRequirements = rules; break;
                case Player.PLAYER_TYPE_STR_FA: FAPlayerAdvanceRequirements = rules; break;
                default: LegacyLog.LogWarning("tokens for an unknown kind: " + rules.srcPlayerType); break;
            }
    }

    public PlayerAdvanceRequireItems? Of(PlayerType kind) => kind switch
    {
        PlayerType.NORMAL => NormalPlayerAdvanceRequirements,
        PlayerType.SPECIAL => SpecialPlayerAdvanceRequirements,
        PlayerType.MONSTER => MonsterPlayerAdvanceRequirements,
        PlayerType.FA => FAPlayerAdvanceRequirements,
        _ => null,
    };
}
