namespace Game;

/// <summary>The tokens that advancing a card takes, by its kind.</summary>
public sealed class PlayerAdvanceRequireInfo
{
    public PlayerAdvanceRequireItems SpecialPlayerAdvanceRequirements = new(), NormalPlayerAdvanceRequirements = new(),
        MonsterPlayerAdvanceRequirements = new(), FAPlayerAdvanceRequirements = new();
}
