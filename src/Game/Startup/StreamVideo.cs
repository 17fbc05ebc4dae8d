namespace Game;

/// <summary>Plays a film until it ends or somebody touches the screen. The films of this game are clips of their templates.</summary>
public sealed class StreamVideo : Component
{
    public delegate void Callback();

    public enum SOURCE_TYPE { URL, CLIP }

    Callback? _callback;
    string _clientVideoPath = "";
    Camera? _camera;
    SOURCE_TYPE _currentSourceType;
    bool _bSkip;

    ClipPlayer? _videoPlayer => Node.Get<ClipPlayer>();

    public void PlayMovie(string clientVideoPath, Camera camera, Callback callback, SOURCE_TYPE sourceType)
    {
        (_clientVideoPath, _camera, _callback, _currentSourceType, _bSkip) = (clientVideoPath, camera, callback, sourceType, false);
        Play().Forget(this);
    }

    async Task Play()
    {
        var context = AppContext.Instance;
        // A film that isn't there is over at once; so is one that only a file has, as nothing here plays files.
        bool plays = _currentSourceType == SOURCE_TYPE.CLIP || File.Exists(context.GetResourcePath($"{context.ResDirName}/{_clientVideoPath}"));
        if (plays && _camera != null && _videoPlayer is var film && film != null)
        {
            film.Play();
            await Until(() => _bSkip || !film.IsPlaying);
            film.Stop();
        }
        _callback?.Invoke();
    }

    protected override void OnUpdate() => _bSkip |= Stage.Current.Touch.IsHeld;
}
