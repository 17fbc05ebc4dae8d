namespace Tests;

public class SoundPlayerTests : SceneTest
{
    static SoundPlayer Effects => SoundPlayer.Instance;
    static BGMPlayer Music => BGMPlayer.Instance;

    /// <summary>What sounds, with its volume.</summary>
    static string Heard(List<AudioSourceSlot> slots) => string.Join(", ", slots.Select(s => s.audioSource).Where(a => a.IsPlaying).Select(a => $"{a.Clip!.Name} {MathF.Round(a.Volume, 2)}"));
    static string Effect => Heard(Effects.m_listAudioSlot);
    static string Track => Heard(Music.m_listAudioSlot);

    static string Downloaded(string file)
    {
        var path = AppContext.Instance.GetResourcePath("assetBundle/" + file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return path;
    }

    [Fact]
    public void Effects_take_turns_and_the_oldest_gives_way()
    {
        Effects.SetVolume(.5f);
        Effects.Play("EF_014");
        Effects.Play("EF_035", 1);
        Assert.Equal("EF_014 1, EF_035 0.5", Effect);
        for (int i = 2; i < Effects.m_listAudioSlot.Count; i++) Effects.Play("EF_001");
        Effects.Play("EF_002", pitch: 1.1f);
        Assert.Equal(("EF_002", 1.1f), (Effects.m_listAudioSlot[0].audioSource.Clip!.Name, Effects.m_listAudioSlot[0].audioSource.Pitch));
        Assert.False(Effects.IsPlayingSameEff("EF_014"));
        Effects.StopAllSound();
        Assert.Equal("", Effect);
    }

    [Fact]
    public void An_effect_is_left_out_when_it_sounds_already_or_effects_are_off()
    {
        Effects.Play("EF_013", noDupli: true);
        Effects.Play("EF_013", noDupli: true);
        Assert.Equal("EF_013 1", Effect);
        Run(1.5f);
        Effects.Play("EF_013", noDupli: true);
        Assert.Equal("EF_013 1", Effect);
        Effects.StopAllSound();
        Effects.SetDisabled(true);
        Effects.Play("EF_009");
        Effects.SetDisabled(false);
        KivUserDefault.Instance.SetBoolForKey("effSoundDisabled", true);
        Effects.Play("EF_009");
        Assert.Equal("", Effect);
    }

    [Fact]
    public void A_code_without_a_sound_is_told_of_once_and_one_that_was_downloaded_plays()
    {
        Effects.Play("EF_016_new");
        Effects.Play("EF_016_new");
        Effects.Play("../../secret");
        Assert.Equal(["there is no sound EF_016_new", "there is no sound ../../secret"], log);
        File.WriteAllBytes(Downloaded("EF_900.wav"), Content.Common.Read("sound/EF_009.ogg")!);
        var direct = stage.Root.Add<SoundDirectPlayer>();
        direct.NextFrame(() => direct.PlaySound("900"));
        Until(() => Effect == "EF_900 1");
    }

    [Fact]
    public void The_music_follows_the_player_and_fades_from_track_to_track()
    {
        Music.SetBGM("BGM_001", 0, true);
        Run(.1f);
        stage.Root.Add<Caller>().NextFrame(BGMPlayer.EnterClan);
        Run(1.25f);
        Assert.Matches(@"^BGM_004 1, BGM_001 0\.1[78]$", Track);
        Run(1.4f);
        Assert.Equal("BGM_004 1", Track);
        BGMPlayer.EnterClan();
        Assert.Equal("BGM_004 1", Track);
        BGMPlayer.ExitScout(true);
        Assert.Equal("BGM_001 0.35", Track);
    }

    [Fact]
    public void A_track_that_takes_the_place_of_a_fading_one_keeps_its_own_volume()
    {
        Music.SetBGM("BGM_003", 0, true);
        var caller = stage.Root.Add<Caller>();
        caller.NextFrame(BGMPlayer.EnterScout);
        Run(1);
        caller.NextFrame(() => BGMPlayer.ExitScout(false));
        Run(3);
        Assert.Equal("BGM_001 0.35", Track);
    }

    [Fact]
    public void Music_that_is_off_stays_off_and_begins_with_the_main_track()
    {
        Music.SetBGM("BGM_004", 0, true);
        Music.SetDisable(true);
        Assert.Equal("", Track);
        Music.SetBGM("BGM_003", 0, true);
        BGMPlayer.EnterScout();
        Assert.Equal("", Track);
        Music.SetDisable(false);
        Assert.Equal("BGM_001 0.35", Track);
    }

    sealed class Caller : Component;
}
