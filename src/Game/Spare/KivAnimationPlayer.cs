namespace Game;

/// <summary>Plays the clips of its node so that a slow frame slows them down instead of skipping some of them.</summary>
public sealed class KivAnimationPlayer : Component
{
    ClipPlayer? _animation;
    /// <summary>The longest step in seconds.</summary>
    public float _fixedTime = .033f;
    float _oldTime;
    bool _isPlay;
    string? clip;

    protected override void OnAuthor() => Take();
    protected override void OnCreate() => Take();

    // It starts what would have started by itself.
    void Take()
    {
        if (_animation == null) _animation = Node.Get<ClipPlayer>();
        if (_animation == null || _animation.TakeAuto() is not { } auto) return;
        (clip, _isPlay) = (auto.Name, true);
    }

    protected override void OnUpdate()
    {
        if (_animation == null) return;
        if (_isPlay)
        {
            (_isPlay, _oldTime) = (false, 0);
            _animation.Play(clip);
        }
        if (!_animation.IsPlaying) return;
        _oldTime = _animation.Time = Math.Min(_animation.Time, _oldTime + _fixedTime);
    }

    /// <summary>From the beginning, in the next frame.</summary>
    public void Play() => _isPlay = true;
    public void Play(string strClipName) => (clip, _isPlay) = (strClipName, true);
}
