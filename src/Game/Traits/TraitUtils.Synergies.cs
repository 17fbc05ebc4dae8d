namespace Game;

// What the records of a whole line-up add together.
public static partial class TraitUtils
{
    /// <summary>The badge of a line-up with so many all-star records.</summary>
    public static string GetTraitNameFromAllStarCount(int count) => "TRAIT_AS_" + (count switch { >= 14 => 6, >= 12 => 5, >= 10 => 4, >= 1 => 3, _ => 2 });
}
