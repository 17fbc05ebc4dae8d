namespace Engine;

/// <summary>
/// Plays one clip at a time. It keeps time by the game's clock, unscaled, whether or not anything is to be heard; it falls silent
/// when its node goes off.
/// </summary>
public sealed class AudioSource : Component
{
    AudioClip? clip;
    Voice? voice;
    Routine? waiting;
    double since;                               // when it was at the position below
    float position, volume = 1, pitch = 1;
    bool plays;

    /// <summary>Another clip ends the one that plays.</summary>
    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (value == clip) return;
            Stop();
            clip = value;
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            voice?.Set(volume, pitch);
        }
    }

    /// <summary>1 is normal; 2 is twice as fast and an octave higher.</summary>
    public float Pitch
    {
        get => pitch;
        set
        {
            (position, since) = (Position, Stage.Current.RealTime);
            pitch = Math.Clamp(value, .05f, 10);
            voice?.Set(volume, pitch);
        }
    }

    /// <summary>From the next start on.</summary>
    public bool Loop { get; set; }

    /// <summary>Seconds from the clip's beginning.</summary>
    public float Position
    {
        get
        {
            if (!plays || clip is null) return 0;
            float now = position + (float)(Stage.Current.RealTime - since) * pitch;
            return Loop ? now % clip.Length : Math.Min(now, clip.Length);
        }
    }

    /// <summary>Also while it waits for a delayed start.</summary>
    public bool IsPlaying => waiting is { IsRunning: true } || plays && clip is not null && (Loop || Position < clip.Length);

    public void Play()
    {
        Stop();
        if (clip is null || !IsOn) return;
        (plays, position, since) = (true, 0, Stage.Current.RealTime);
        voice = Stage.Current.Device.Play(clip, Loop, volume, pitch);
    }

    public void PlayDelayed(float seconds)
    {
        Stop();
        waiting = Begin(async () =>
        {
            await RealSeconds(seconds);
            waiting = null;
            Play();
        });
    }

    public void Stop()
    {
        waiting?.Stop();
        voice?.Stop();
        (waiting, voice, plays) = (null, null, false);
    }

    protected override void OnDisable() => Stop();

    // A copy starts silent.
    protected override void OnCreate() => (waiting, voice, plays) = (null, null, false);
}
