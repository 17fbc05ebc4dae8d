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
    public void The_speaker_plays_at_the_asked_volume() => Record(heard =>
    {
        var clip = Clip("EF_001");
        using var speaker = new Speaker();
        speaker.Play(clip, loop: true, .5f, 1);
        Assert.True(Patience.Until(() => Holds(heard(), clip, .5f)));
    });

    [Fact]
    public void When_the_game_begins_anew_its_old_music_ends() => Record(heard =>
    {
        using var machine = new DesktopDevice(TemporaryFolders.Make("sound") + "/files");
        machine.Speaker.Play(Clip("BGM_003"), loop: true, 1, 1);
        Assert.True(Patience.Until(() => heard().Any(s => s != 0)));
        machine.FinishRestart();
        int after = heard().Length + 44100;
        Assert.True(Patience.Until(() => heard().Length > after + 44100));
        Assert.All(heard()[after..], sample => Assert.Equal(0, sample));
    });

    [Fact]
    public void A_pressed_button_is_in_what_the_player_hears() => Record(heard =>
    {
        var machine = new DesktopDevice(TemporaryFolders.Make("sound") + "/files");
        _ = new Stage(Content) { Device = machine, Output = log.Add };
        try
        {
            var effect = Clip("EF_009");
            // Each press sounds anew; while the device is still opening, one may go unheard.
            Assert.True(Patience.Until(() =>
            {
                CommonOKPopup.create("Play ball!", null, false);
                Run(.5f);
                Tap(Popup.Instance.GetTopMost()!.All<KivButton>(false).Last().Node);
                Assert.Equal(0, Popup.Instance.GetCntPopupList());
                int before = heard().Length;
                Patience.Until(() => heard().Length > before + 2 * effect.Frames);
                return Holds(heard(), effect, 1);
            }));
        }
        finally
        {
            machine.Dispose();
            Directory.Delete(Path.GetDirectoryName(machine.DataFolder)!, true);
        }
    });

    /// <summary>Lets SDL write what would be heard into a file, which the test may read at any time: the left channel.</summary>
    void Record(Action<Func<float[]>> test)
    {
        stage.Step(0);                          // what goes on in the background reports to it
        var file = Path.GetTempFileName();
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "disk");
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DISK_TIMESCALE, "0.05");
        try
        {
            test(() => Left(file));
        }
        finally
        {
            File.Delete(file);
        }
    }

    /// <summary>Whether the clip's first part is in there as a whole, wherever it begins.</summary>
    static bool Holds(float[] heard, AudioClip clip, float volume)
    {
        const float tolerance = .0001f;
        var all = Read(clip, Math.Min(30000, (int)clip.Frames) * clip.Channels);
        var wanted = all.Where((_, i) => i % clip.Channels == 0).Select(x => x * volume).ToArray();
        int loudest = wanted.Index().MaxBy(s => Math.Abs(s.Item)).Index;
        for (int at = 0; at + wanted.Length <= heard.Length; at++)
        {
            if (Math.Abs(heard[at + loudest] - wanted[loudest]) > tolerance) continue;
            int i = 0;
            while (i < wanted.Length && Math.Abs(heard[at + i] - wanted[i]) <= tolerance) i++;
            if (i == wanted.Length) return true;
        }
        return false;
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
