using Engine;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>
/// Plays clips through SDL, which mixes them and follows the player to other headphones. Devices are opened and clips decoded in
/// the background; while there is no device nothing is heard, and nobody waits.
/// </summary>
public sealed unsafe class Speaker : IDisposable
{
    readonly Lock gate = new();
    readonly List<SdlVoice> voices = [];
    SDL_AudioDeviceID device;
    bool hasTried, isOpening;

    /// <summary>All sounds at once, while the game is out of sight.</summary>
    public bool IsMuted
    {
        get;
        set
        {
            field = value;
            if (device != 0) SDL_SetAudioDeviceGain(device, value ? 0 : 1);
        }
    }

    public Voice Play(AudioClip clip, bool loop, float volume, float pitch)
    {
        if (!hasTried) Open();
        var voice = new SdlVoice(clip, loop);
        voice.Set(volume, pitch);
        SDL_AudioDeviceID open;
        lock (gate)
        {
            foreach (var old in voices) if (old.IsOver) old.Stop();
            voices.RemoveAll(v => v.IsStopped);
            voices.Add(voice);
            open = device;
        }
        if (open != 0) Task.Run(() => voice.Begin(open)).Forget();
        return voice;
    }

    /// <summary>Call it again when a device turns up: what still plays is then heard.</summary>
    public void Open()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512"u8);           // half of the usual: a press is heard at once
        if (!hasTried && !SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) Stage.Log($"no sound: {SDL_GetError()}");
        hasTried = true;
        if (isOpening || device != 0 || (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) & SDL_InitFlags.SDL_INIT_AUDIO) == 0) return;
        isOpening = true;
        Task.Run(() =>
        {
            var found = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
            SdlVoice[] waiting;
            lock (gate)
            {
                (device, isOpening) = (found, false);
                waiting = [.. voices.Where(v => !v.IsOver)];
            }
            if (found == 0) return;
            if (IsMuted) SDL_SetAudioDeviceGain(found, 0);
            foreach (var voice in waiting) voice.Begin(found);
        }).Forget();
    }

    public void StopAll()
    {
        lock (gate)
        {
            foreach (var voice in voices) voice.Stop();
            voices.Clear();
        }
    }

    public void Dispose()
    {
        StopAll();
        lock (gate)
        {
            if (device != 0) SDL_CloseAudioDevice(device);
            device = 0;
        }
    }
}
