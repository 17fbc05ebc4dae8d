namespace Game;

/// <summary>An offer on the wheel; its date is when it is free again.</summary>
public sealed record ScoutSlotInfo(string type, bool isOpen, bool isFree, ulong date)
{
    public const string Draft = "draft", Classic = "classic", Live = "live";

    public bool isSystem, isSale, isDealt;
    public int ratio;
    /// <summary>Its place on the wheel.</summary>
    public int myCur;
}
