namespace Game;

/// <summary>Downloads the files of a patch.</summary>
public sealed class FileDownloadController : SingletonBehaviour<FileDownloadController>;
