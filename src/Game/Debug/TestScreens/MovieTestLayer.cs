namespace Game;

/// <summary>Prepares a film and plays it in a frame: the lamps of the ballpark go on.</summary>
public sealed class MovieTestLayer : Component
{
    [Node] Node _rawImage = null!;
    [Node] ClipPlayer _videoPlayer = null!;
    [Node] Sprite _bar = null!;
    [Node] Label _lbState = null!;
    Routine? film;

    protected override void OnStart() => PlayMovie();

    public void PlayMovie()
    {
        film?.Stop();
        film = Begin(Play);
    }

    async Task Play()
    {
        (_rawImage.Active, _bar.Fill) = (false, 0);
        Tell("The film is being prepared.");
        await Own(Templates.Current.Prepare(_rawImage));
        Tell("The film is ready.");
        _rawImage.Active = true;
        _videoPlayer.Play();
        Tell("The film plays.");
        for (int second = 0; _videoPlayer.Now is { } now; await NextFrame())
        {
            _bar.Fill = _videoPlayer.Time / now.Length;
            if ((int)_videoPlayer.Time > second) Tell($"Time of the film : {second = (int)_videoPlayer.Time}");
        }
        _bar.Fill = 1;
        Tell("The film has ended.");
    }

    void Tell(string state) => LegacyLog.Log(_lbState.Text = state);

    void OnClickPlayMovie() => PlayMovie();
}
