namespace Game;

/// <summary>The game's fixed tables, each in the player's language and none before it is loaded.</summary>
public sealed partial class MetaInfoManager : SingletonBehaviour<MetaInfoManager>
{
    public const string METAINFO_KEY_ITEM = "ITEM", METAINFO_KEY_TRAIT = "TRAIT", METAINFO_KEY_SKILL = "SKILL", METAINFO_KEY_PLAYER = "PLAYER",
        METAINFO_KEY_TACTIC = "TACTIC", METAINFO_KEY_RETIRED_FRANCHISE_PLAYER = "RETIRED_ACE_PLAYER",
        METAINFO_KEY_NORMAL_ADVANCE_PLAYER = "ADVANCE_AVAILABLE_NORMAL_PLAYER", METAINFO_KEY_SPECIAL_ADVANCE_PLAYER = "ADVANCE_AVAILABLE_SPECIAL_PLAYER",
        METAINFO_KEY_MONSTER_ADVANCE_PLAYER = "ADVANCE_AVAILABLE_MONSTER_PLAYER", METAINFO_KEY_FA_ADVANCE_PLAYER = "ADVANCE_AVAILABLE_FA_PLAYER",
        METAINFO_TRAIT_EXCHANGE_PROB = "TRAIT_EXCHANGE_PROB", METAINFO_KEY_GUIDE_MISSION = "GUIDE_MISSION",
        METAINFO_KEY_PLAYER_POPULARITY = "PLAYER_POPULARITY", METAINFO_KEY_INVENTORY = "INVENTORY";

    readonly Dictionary<string, MetaInfo> tables = [];

    public static new MetaInfoManager Instance => GetOrCreateInstance();

    public MetaInfoItem? GetMetaInfoItem() => Table<MetaInfoItem>(METAINFO_KEY_ITEM);
    public MetaInfoTrait? GetMetaInfoTrait() => Table<MetaInfoTrait>(METAINFO_KEY_TRAIT);
    public MetaInfoSkill? GetMetaInfoSkill() => Table<MetaInfoSkill>(METAINFO_KEY_SKILL);
    public MetaInfoPlayer? GetMetaInfoPlayer() => Table<MetaInfoPlayer>(METAINFO_KEY_PLAYER);
    public MetaInfoTacTic? GetMetaInfoTacTic() => Table<MetaInfoTacTic>(METAINFO_KEY_TACTIC);
    public MetaInfoRetiredFranchisePlayer? GetMetaInfoRetiredFranchisePlayer() => Table<MetaInfoRetiredFranchisePlayer>(METAINFO_KEY_RETIRED_FRANCHISE_PLAYER);
    public MetaInfoAvailableAdvancePlayer? GetMetaInfoAvailableAdvancePlayerNormal() => Table<MetaInfoAvailableAdvancePlayer>(METAINFO_KEY_NORMAL_ADVANCE_PLAYER);
    public MetaInfoAvailableAdvancePlayer? GetMetaInfoAvailableAdvancePlayerSpecial() => Table<MetaInfoAvailableAdvancePlayer>(METAINFO_KEY_SPECIAL_ADVANCE_PLAYER);
    public MetaInfoAvailableAdvancePlayer? GetMetaInfoAvailableAdvancePlayerMonster() => Table<MetaInfoAvailableAdvancePlayer>(METAINFO_KEY_MONSTER_ADVANCE_PLAYER);
    public MetaInfoAvailableAdvancePlayer? GetMetaInfoAvailableAdvancePlayerFA() => Table<MetaInfoAvailableAdvancePlayer>(METAINFO_KEY_FA_ADVANCE_PLAYER);
    public MetaInfoTraitExchange? GetMetaInfoTraitExchange() => Table<MetaInfoTraitExchange>(METAINFO_TRAIT_EXCHANGE_PROB);
    public MetaInfoGuideMission? GetMetaInfoGuideMission() => Table<MetaInfoGuideMission>(METAINFO_KEY_GUIDE_MISSION);
    public MetaInfoPlayerPopularity? GetMetaInfoPlayerPopularity() => Table<MetaInfoPlayerPopularity>(METAINFO_KEY_PLAYER_POPULARITY);
    public MetaInfoInventory? GetMetaInfoInventory() => Table<MetaInfoInventory>(METAINFO_KEY_INVENTORY);

    T? Table<T>(string key) where T : MetaInfo => (T?)tables.GetValueOrDefault(key);

    static MetaInfo? Build(string key, JsonNode data) => key switch
    {
        METAINFO_KEY_ITEM => new MetaInfoItem(data),
        METAINFO_KEY_TRAIT => new MetaInfoTrait(data),
        METAINFO_KEY_SKILL => new MetaInfoSkill(data),
        METAINFO_KEY_PLAYER => new MetaInfoPlayer(data),
        METAINFO_KEY_TACTIC => new MetaInfoTacTic(data),
        METAINFO_KEY_RETIRED_FRANCHISE_PLAYER => new MetaInfoRetiredFranchisePlayer(data),
        METAINFO_KEY_NORMAL_ADVANCE_PLAYER or METAINFO_KEY_SPECIAL_ADVANCE_PLAYER or METAINFO_KEY_MONSTER_ADVANCE_PLAYER or METAINFO_KEY_FA_ADVANCE_PLAYER
            => new MetaInfoAvailableAdvancePlayer(data),
        METAINFO_TRAIT_EXCHANGE_PROB => new MetaInfoTraitExchange(data),
        METAINFO_KEY_GUIDE_MISSION => new MetaInfoGuideMission(data),
        METAINFO_KEY_PLAYER_POPULARITY => new MetaInfoPlayerPopularity(data),
        METAINFO_KEY_INVENTORY => new MetaInfoInventory(data),
        _ => null
    };
}
