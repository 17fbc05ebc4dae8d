namespace Game.BackgroundDownload;

public enum StateFlag { None = -1, DownloadPrepare, Downloading, DownloadSuccess, AllSessionComplete, Error, Stop }
