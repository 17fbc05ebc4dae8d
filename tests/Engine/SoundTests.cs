using System.Runtime.InteropServices;
using Desktop;
using SDL;

namespace Tests;

public class SoundTests : SceneTest
{
    AudioClip Clip(string name) => Content.Sound(name)!;

    static float[] Read(AudioClip clip, int count, bool loop = false)
    {
        using var reader = new SampleReader(clip, loop);
        var samples = new float[count];
        return samples[..reader.Read(samples)];
    }

    [Theory]
    [InlineData("EF_041")]
    [InlineData("BGM_003")]
    public void A_loop_has_neither_a_gap_nor_an_overlap(string name)
    {
        var clip = Clip(name);
        int length = (int)clip.Frames * clip.Channels;
        var once = Read(clip, length + 1);
        Assert.Equal(length, once.Length);
        var twice = Read(clip, length + 5000, loop: true);
        Assert.Equal(once[..5000], twice[length..]);
    }

    [Fact]
    public void A_source_keeps_time_without_any_sound()
    {
        var source = new Node("source").Add<AudioSource>();
        source.Play();
        Assert.False(source.IsPlaying);
        (source.Clip, source.Pitch) = (Clip("EF_001"), 2);      // .8 seconds
        source.PlayDelayed(1);
        stage.TimeScale = 4;
        stage.Step(.9f);
        Assert.Equal((true, 0), (source.IsPlaying, source.Position));
        stage.Step(.2f);
        stage.Step(.2f);
        Assert.Equal((true, .4f), (source.IsPlaying, MathF.Round(source.Position, 3)));
        stage.Step(.3f);
        Assert.False(source.IsPlaying);
        (source.Loop, source.Pitch) = (true, 1);
        source.Play();
        stage.Step(1.2f);
        Assert.Equal((true, .4f), (source.IsPlaying, MathF.Round(source.Position, 3)));
        source.Node.Active = false;
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void What_is_no_sound_is_logged_and_silent()
    {
        Assert.Null(Content.Sound("EF_999"));
        Assert.Throws<InvalidDataException>(() => new AudioClip("song", "MP3 or whatever"u8.ToArray()));
        Assert.Throws<InvalidDataException>(() => new AudioClip("song", File.ReadAllBytes(Content.Folder + "/sound/EF_001.ogg")[..50]));
    }

    [Fact]
    public void The_speaker_plays_at_the_asked_volume()
    {
        stage.Step(0);                          // what goes on in the background reports to it
        var file = Path.GetTempFileName();
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "disk");
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DISK_TIMESCALE, "0.05");
        try
        {
            // A loop, as an effect that starts too late isn't played at all. When it starts depends on how busy the machine is.
            float[] wanted = Read(Clip("EF_001"), 30000), heard = [];
            int start = -1;
            using (var speaker = new Speaker())
            {
                speaker.Play(Clip("EF_001"), loop: true, .5f, 1);
                Assert.True(SpinWait.SpinUntil(() => (start = Array.FindIndex(heard = Left(file), x => x != 0)) >= 0 && heard.Length > start + 2 * wanted.Length, 60_000));
            }
            int Loudest(float[] samples) => samples.Index().MaxBy(s => Math.Abs(s.Item)).Index;
            int shift = Loudest(heard[..(start + wanted.Length)]) - Loudest(wanted);
            for (int i = Math.Max(0, -shift); i < wanted.Length; i++) Assert.Equal(wanted[i] / 2, heard[i + shift], .0001f);
        }
        finally
        {
            File.Delete(file);
        }
    }

    // 16 bits, two channels, 44100 frames a second.
    static float[] Left(string file)
    {
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var bytes = new byte[stream.Length / 4 * 4];
        stream.ReadExactly(bytes);
        var both = MemoryMarshal.Cast<byte, short>(bytes);
        var left = new float[both.Length / 2];
        for (int i = 0; i < left.Length; i++) left[i] = both[i * 2] / 32768f;
        return left;
    }
}
