namespace Game;

/// <summary>Plays a film until it ends or somebody touches the screen: the clip of its own node, or that of a template which the server names.</summary>
public sealed class StreamVideo : Component
{
    public delegate void Callback();

    public enum SOURCE_TYPE { URL, CLIP }

    Callback? _callback;
    string _clientVideoPath = "";
    Camera? _camera;
    SOURCE_TYPE _currentSourceType;
    bool _bSkip;

    public void PlayMovie(string clientVideoPath, Camera camera, Callback callback, SOURCE_TYPE sourceType)
    {
        (_clientVideoPath, _camera, _callback, _currentSourceType, _bSkip) = (clientVideoPath, camera, callback, sourceType, false);
        Play().Forget(this);
    }

    async Task Play()
    {
        if (_camera != null && Film() is var film && film != null)
        {
            film.Play();
            await Until(() => _bSkip || !film.IsPlaying);
            film.Stop();
        }
        _callback?.Invoke();
    }

    // One that isn't there is over at once.
    ClipPlayer? Film()
    {
        if (_currentSourceType == SOURCE_TYPE.CLIP) return Node.Get<ClipPlayer>();
        var name = Path.GetFileNameWithoutExtension(_clientVideoPath);
        return name != "" && Templates.Current.Has(name) ? Templates.Current.Create(name, Node).Get<ClipPlayer>() : null;
    }

    protected override void OnUpdate() => _bSkip |= Stage.Current.Touch.WentDown;
}
