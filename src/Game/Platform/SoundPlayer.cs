namespace Game;

/// <summary>Plays the sounds of the interface by their codes, each in the next of a few slots.</summary>
public sealed partial class SoundPlayer : SingletonBehaviour<SoundPlayer>
{
    const int Slots = 16;
    const string Disabled = "effSoundDisabled", Volume = "EFFECT_VOL";

    readonly HashSet<string> silent = [];       // codes without a sound, told of once
    public List<AudioSourceSlot> m_listAudioSlot = [];
    public int m_idxList = -1;
    public float DefaultVolume = 1;

    public static new SoundPlayer Instance => GetOrCreateInstance();

    /// <summary>Silent for a moment, as while code presses buttons.</summary>
    public bool isDisable { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        AudioSourceSlot.Fill(m_listAudioSlot, Node, Slots, loop: false);
        var settings = Stage.Current.Device.Settings;
        if (!settings.Has(Volume)) settings.Set(Volume, DefaultVolume);
        SetVolume(settings.GetFloat(Volume));
    }

    public void SetDisabled(bool disabled) => isDisable = disabled;

    public void SetVolume(float volume)
    {
        foreach (var slot in m_listAudioSlot) slot.SetInfo(volume);
    }

    public void StopAllSound()
    {
        foreach (var slot in m_listAudioSlot) slot.audioSource.Stop();
    }

    /// <summary>Whether a slot still plays it.</summary>
    public bool IsPlayingSameEff(string fileName)
    {
        foreach (var slot in m_listAudioSlot) if (slot.audioSource.Clip?.Name == fileName && slot.audioSource.IsPlaying) return true;
        return false;
    }

    /// <summary>The press of a button, whatever it leads to; one that is switched off makes none.</summary>
    public static void PlayPress(EventTrigger button)
    {
        if (button.Node.Get<KivToggleButton>() is var toggle && toggle != null && (toggle.Disabled || toggle.IsSelected && toggle.KivRadio is var radio && radio != null && radio.QuietAgain)) return;
        if (button.Node.GetAbove<StatusBar>() is var bar && bar != null && !bar.IsUsable) return;
        Instance.Play(button.Sound switch
        {
            PressSound.Slot or PressSound.Close => SOUND_CLOSE,
            PressSound.Tab => SOUND_TAB,
            PressSound.Back => SOUND_BACK,
            _ => SOUND_TAP,
        });
    }

    /// <summary>After a time in seconds; with the last, not while the same sounds already.</summary>
    public void Play(string fileName, float WaitTime = 0, float pitch = 1, bool noDupli = false)
    {
        if (isDisable || KivUserDefault.Instance.GetBoolForKey(Disabled) || noDupli && IsPlayingSameEff(fileName) || silent.Contains(fileName)) return;
        if (VResources.Load(fileName) is AudioClip clip) Play(clip, WaitTime, pitch);
        else PlayDownloaded(fileName, WaitTime, pitch).Forget(this);
    }

    /// <summary>Loads the sound from an address first.</summary>
    public async Task PlaySound(string path, float WaitTime, float pitch) =>
        await KivUtils.GetSoundFromWWW(path, clip => Play(clip, WaitTime, pitch), this);

    async Task PlayDownloaded(string code, float wait, float pitch)
    {
        if (KivUtils.GetDownloadedSound(code + ".wav") is { } address) await PlaySound(address, wait, pitch);
        else if (silent.Add(code)) Stage.Log($"there is no sound {code}");
    }

    void Play(AudioClip clip, float wait, float pitch)
    {
        m_idxList = (m_idxList + 1) % m_listAudioSlot.Count;
        m_listAudioSlot[m_idxList].Play(clip, wait, pitch);
    }
}
