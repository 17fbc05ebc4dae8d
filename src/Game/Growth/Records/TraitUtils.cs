namespace Game;

/// <summary>Where record traits stand, and what a roster's all-star records add.</summary>
public static partial class TraitUtils
{
    /// <summary>Which record traits a card shows.</summary>
    public enum RecordActiveType { None, OwnedOnly, ShowAll, NoShow }

    const int FirstAward = 8;                   // its place

    /// <summary>The trait's key in its table; none for an index that the category lacks.</summary>
    public static string? GetTraitKey(int traitIndex, PlayerCategory playerCategory, int lv, int upgradeLv) =>
        Codes(playerCategory).ElementAtOrDefault(traitIndex) is { } code ? Key(code, lv, upgradeLv) : null;

    public static string GetTraitKey(MetaTrait trait) => Key(trait.traitCode, trait.lv, trait.upgradeLv);

    /// <summary>-1 for a code that the category lacks.</summary>
    public static int GetTraitIndex(PlayerCategory playerCategory, string traitCode) => Array.IndexOf(Codes(playerCategory), traitCode);

    /// <summary>The rows of the traits that a card carries, or only those at the wanted places; none before the table is loaded.</summary>
    public static List<MetaTrait> RecordsOf(Player player, Func<int, bool>? isWanted = null)
    {
        var rows = new List<MetaTrait>();
        if (player.traitFlag == 0 || MetaInfoManager.Instance.GetMetaInfoTrait() is not { } table) return rows;
        var (levels, upgrades) = (player.GetTraitLevel(), player.GetTraitUpgradeLevel());
        for (int i = 0; i < levels.Count; i++)
        {
            if (levels[i] == 0 || isWanted is not null && !isWanted(i)) continue;
            if (GetTraitKey(i, player.playerCategory, levels[i], upgrades[i]) is { } key && table.dictTrait.TryGetValue(key, out var row)) rows.Add(row);
        }
        return rows;
    }

    public static bool IsAllstarPlayer(Player player) => RecordsOf(player).Exists(t => t.IsAllStar());

    public static bool IsAwardPlayer(Player player) => RecordsOf(player, place => place >= FirstAward).Exists(t => t.IsAward());

    public static Stats GetStatsAllStarEffectFromRoster(TeamRoster roster) => roster.GetCountAllStarRecordUpgraded() switch
    {
        >= 14 => new(2, 2, 2, 2, 2, 2, 2, 2, 2, 2),
        >= 12 => new(1, 1, 1, 1, 1, 1, 1, 1, 1, 1),
        >= 10 => new() { df = 1, movement = 1, stamina = 1, oslg = 1, contact = 1, power = 1 },
        >= 1 => new() { movement = 1, stamina = 1, contact = 1, df = 1 },
        _ => new()
    };

    static string[] Codes(PlayerCategory playerCategory) =>
        playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER ? GameConstant.traitFielder : GameConstant.traitPitcher;

    static string Key(string code, int lv, int upgradeLv) => $"{code}_{lv}_{upgradeLv}";
}
