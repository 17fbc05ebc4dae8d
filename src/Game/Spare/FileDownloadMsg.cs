namespace Game;

/// <summary>A file has been fetched.</summary>
public class FileDownloadMsg(string filename) : Msg(MSG_TYPE.FILE_DOWNLOAD)
{
    public readonly string filename = filename;
}
