using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>One sounding clip: SDL's own thread fetches its samples when it needs them, so a slow frame makes no gap.</summary>
sealed unsafe class SdlVoice(AudioClip clip, bool loop) : Voice
{
    const int LatestStart = 1000;               // milliseconds; an effect that had to wait longer isn't wanted any more
    readonly Lock gate = new();
    readonly long asked = Environment.TickCount64;
    readonly float[] buffer = new float[2048];
    SampleReader? reader;
    SDL_AudioStream* stream;
    GCHandle self;
    float volume = 1, pitch = 1;
    volatile bool isRead;

    public bool IsStopped { get; private set; }

    public bool IsOver
    {
        get
        {
            lock (gate) return IsStopped || (stream == null ? !loop && Environment.TickCount64 - asked > LatestStart : isRead && SDL_GetAudioStreamAvailable(stream) == 0);
        }
    }

    public void Begin(SDL_AudioDeviceID device)
    {
        var samples = new SampleReader(clip, loop);
        lock (gate)
        {
            if (IsStopped || stream != null)
            {
                samples.Dispose();
                return;
            }
            reader = samples;
            var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = clip.Channels, freq = clip.Rate };
            stream = SDL_CreateAudioStream(&format, null);
            self = GCHandle.Alloc(this);
            SDL_SetAudioStreamGetCallback(stream, &Fill, GCHandle.ToIntPtr(self));
            Set(volume, pitch);
            SDL_BindAudioStream(device, stream);
        }
    }

    public override void Set(float volume, float pitch)
    {
        lock (gate)
        {
            (this.volume, this.pitch) = (volume, pitch);
            if (stream == null) return;
            SDL_SetAudioStreamGain(stream, volume);
            SDL_SetAudioStreamFrequencyRatio(stream, pitch);
        }
    }

    public override void Stop()
    {
        lock (gate)
        {
            IsStopped = true;
            if (stream == null) return;
            SDL_DestroyAudioStream(stream);     // waits for a call of Fill to end
            stream = null;
            self.Free();
            reader!.Dispose();
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint voice, SDL_AudioStream* stream, int wanted, int total) => ((SdlVoice)GCHandle.FromIntPtr(voice).Target!).Fill(stream, wanted);

    // On SDL's thread, which holds the stream: it must not wait for the gate.
    void Fill(SDL_AudioStream* stream, int wanted)
    {
        if (isRead) return;
        try
        {
            while (wanted > 0 && !isRead)
            {
                int got = reader!.Read(buffer);
                fixed (float* samples = buffer) SDL_PutAudioStreamData(stream, (nint)samples, got * sizeof(float));
                wanted -= got * sizeof(float);
                isRead = got < buffer.Length;
            }
        }
        catch (Exception e)
        {
            isRead = true;
            Stage.Log($"{clip.Name} broke off: {e.Message}");
        }
        if (isRead) SDL_FlushAudioStream(stream);
    }
}
