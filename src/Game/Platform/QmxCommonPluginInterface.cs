namespace Game;

/// <summary>What some bridges to platform modules have in common: nothing yet.</summary>
public abstract class QmxCommonPluginInterface;
