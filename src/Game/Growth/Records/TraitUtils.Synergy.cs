namespace Game;

// How far a team's records have come, as tiers from 0 to 4, and the steps of a record.
public static partial class TraitUtils
{
    public const string AllStarTrait2 = "TRAIT_AS_2", AllStarTrait3 = "TRAIT_AS_3", AllStarTrait4 = "TRAIT_AS_4", AllStarTrait5 = "TRAIT_AS_5", AllStarTrait6 = "TRAIT_AS_6";

    public static int GetRecordSlotTypeFormAllStarCount(int count) => count switch { <= 0 => 0, < 10 => 1, < 12 => 2, < 14 => 3, _ => 4 };
    public static int GetRecordSlotTypeFormGoldCount(int count) => Math.Clamp(count, 0, 4);
    public static int GetRecordSlotTypeFormSilverCount(int count) => Math.Clamp(count, 0, 4);

    /// <summary>The item whose picture stands for the tier.</summary>
    public static string GetTraitNameFromAllStarCount(int count) => GetRecordSlotTypeFormAllStarCount(count) switch
    {
        0 => AllStarTrait2, 1 => AllStarTrait3, 2 => AllStarTrait4, 3 => AllStarTrait5, _ => AllStarTrait6,
    };

    /// <summary>Of the next upgrade, whether there is one or not.</summary>
    public static string GetNextLevelTraitKey(MetaTrait trait) => Key(trait.traitCode, trait.lv, trait.upgradeLv + 1);
}
