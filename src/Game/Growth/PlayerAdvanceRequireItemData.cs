namespace Game;

/// <summary>How the amount of one token grows with the card.</summary>
public sealed class PlayerAdvanceRequireItemData
{
    /// <summary>"COST" or "MAX_LV".</summary>
    public string calcRefType = "";
}
