namespace Game.AssetBundles;

/// <summary>How far the patch at the start has come.</summary>
public enum PATCH_STATE { IDLE, PREPARE, MERGE, DOWNLOADING, UNCOMPRESS, CHECK, DONE, MAX }
