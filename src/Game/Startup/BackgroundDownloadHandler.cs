namespace Game.BackgroundDownload;

/// <summary>Brings files into a folder of its own, one after the other, while the game does something else.</summary>
public sealed class BackgroundDownloadHandler
{
    public delegate void DownloadingEventHandler(long written, long total);
    public delegate void DownloadSuccessEventHandler(string location, string fileName);
    public delegate void DownloadErrorEventHandler(int errorCode);
    public delegate void DownloadEndedEventHandler(bool isFinished);

    DownloadingEventHandler? _onDownloading;
    DownloadSuccessEventHandler? _onDownloadSuccess;
    DownloadErrorEventHandler? _onDownloadError;
    DownloadEndedEventHandler? _onDownloadEnded;
    StateFlag _currentFlag = StateFlag.None;
    int _downloadFileCount, runs;
    long _totalBytesWritten, _totalBytesExpectedToWrite;
    bool _isDownloadEnded = true;
    List<string> _fileURLs = [];
    string folder = "";

    public string GetDownloadPath() => folder;
    public void SetDownloadPath(string path) => folder = path;
    /// <summary>How many have arrived.</summary>
    public int GetFileCount() => _downloadFileCount;
    public int GetTotalFileCount() => _fileURLs.Count;

    public void DownloadStart(List<string> urls, DownloadingEventHandler downloading, DownloadSuccessEventHandler success, DownloadErrorEventHandler error, DownloadEndedEventHandler ended)
    {
        StopDownload();
        (_fileURLs, _onDownloading, _onDownloadSuccess, _onDownloadError, _onDownloadEnded) = (urls, downloading, success, error, ended);
        (_isDownloadEnded, _currentFlag) = (false, StateFlag.DownloadPrepare);
        Fetch(++runs).Forget();
    }

    public void StopDownload()
    {
        runs++;
        (_fileURLs, _onDownloading, _onDownloadSuccess, _onDownloadError, _onDownloadEnded) = ([], null, null, null, null);
        (_downloadFileCount, _totalBytesWritten, _totalBytesExpectedToWrite) = (0, 0, 0);
        (_isDownloadEnded, _currentFlag) = (true, StateFlag.Stop);
    }

    /// <summary>Tells the progress; call it in each frame.</summary>
    public void DownloadDataUpdate()
    {
        if (!_isDownloadEnded && _currentFlag == StateFlag.Downloading) _onDownloading?.Invoke(_totalBytesWritten, _totalBytesExpectedToWrite);
    }

    /// <summary>Forgets what a run before this one has left.</summary>
    public void RemoveTempFile()
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, true);
    }

    async Task Fetch(int run)
    {
        var lengths = await Stage.Current.Work(Task.WhenAll(_fileURLs.Select(Delivery.Measure)));
        if (run != runs) return;
        (_totalBytesExpectedToWrite, _currentFlag) = (lengths.Sum(), StateFlag.Downloading);
        foreach (var url in _fileURLs)
        {
            var name = url[(url.LastIndexOf('/') + 1)..];
            var (size, fault) = await Stage.Current.Work(Task.Run(() => Bring(url, name)));
            if (run != runs) return;
            if (fault is { } code)
            {
                (_isDownloadEnded, _currentFlag) = (true, StateFlag.Error);
                _onDownloadError?.Invoke((int)code);
                return;
            }
            _totalBytesWritten += size;
            _downloadFileCount++;
            _onDownloadSuccess?.Invoke(folder, name);
        }
        (_isDownloadEnded, _currentFlag) = (true, StateFlag.AllSessionComplete);
        _onDownloadEnded?.Invoke(true);
    }

    async Task<(long Size, ErrorCodeSymbol? Fault)> Bring(string url, string name)
    {
        try
        {
            var data = await Delivery.Fetch(url);
            WholeFile.Write(InnerPath.Of(folder, name) ?? throw new UnauthorizedAccessException(name), stream => stream.Write(data));
            return (data.Length, null);
        }
        catch (HttpRequestException e) when (e.StatusCode is not null)
        {
            return (0, ErrorCodeSymbol.ErrorByResource);
        }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException or HttpIOException)
        {
            return (0, ErrorCodeSymbol.ErrorByConnection);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return (0, ErrorCodeSymbol.ErrorBySystem);
        }
    }
}
