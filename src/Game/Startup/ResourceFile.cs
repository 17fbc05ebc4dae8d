namespace Game;

/// <summary>A file to download: a resource, or a bundle. The priority is its kind.</summary>
public sealed class ResourceFile
{
    public const int Interface = 1, InterfaceToo = 5, Script = 4, Other = 6, Bundle = 8, Unpacking = 9;

    public int priority;
    public string filename = "";
    public int filesize;
    public string ver = "", hash = "", URL = "";
    public bool IsDownloaded;

    public ResourceFile() { }

    public ResourceFile(int priority, string filename, int filesize, string ver, string hash, string URL) =>
        (this.priority, this.filename, this.filesize, this.ver, this.hash, this.URL) = (priority, filename, filesize, ver, hash, URL);

    /// <summary>What the status line says while such a file is on its way.</summary>
    public static LoadType GetMsg(int priority) => priority switch
    {
        Interface or InterfaceToo => LoadType.UI_RESOURCE_DOWNLOAD,
        2 => LoadType.PLAYER_PHOTO_DOWNLOAD,
        3 => LoadType.IMAGE_DOWNLOAD,
        Script => LoadType.SCRIPT_DOWNLOAD,
        7 => LoadType.CONFIRM_UPDATE_RESOURCE,
        Unpacking => LoadType.ASSET_BUNDLE_DOWNLOAD,
        _ => LoadType.RESOURCE_DOWNLOAD,
    };
}
