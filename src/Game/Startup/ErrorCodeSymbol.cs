namespace Game.BackgroundDownload;

public enum ErrorCodeSymbol { ErrorBySystem = -1, ErrorByResource = 2, StopByUser = 3, ErrorByConnection = -1002 }
