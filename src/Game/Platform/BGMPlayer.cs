namespace Game;

/// <summary>Plays the music: one track at a time, by where the player is.</summary>
public sealed class BGMPlayer : SingletonBehaviour<BGMPlayer>
{
    /// <summary>The lobby and most screens, scouting, the live game, clans.</summary>
    public const string MUSIC_BGM_001 = "BGM_001", MUSIC_BGM_002 = "BGM_002", MUSIC_BGM_003 = "BGM_003", MUSIC_BGM_004 = "BGM_004";

    const int Slots = 2;                        // the old track fades while the new one plays
    const float FadeTime = 2.5f;
    const string Disabled = "bgmDisabled", Volume = "BGM_VOL";

    public float BGMVolume = .35f;
    public List<AudioSourceSlot> m_listAudioSlot = [];
    public int m_idxList;
    public string m_lastMusicName = "", m_lastMusic = "";

    public static new BGMPlayer Instance => GetOrCreateInstance();

    AudioSourceSlot Current => m_listAudioSlot[m_idxList];
    static bool IsOff => KivUserDefault.Instance.GetBoolForKey(Disabled);

    protected override void OnCreate()
    {
        base.OnCreate();
        AudioSourceSlot.Fill(m_listAudioSlot, Node, Slots, loop: true);
        Stage.Current.Device.Settings.Set(Volume, BGMVolume);
        SetMusicVolume(BGMVolume);
    }

    // ---- where the player is

    public static void EnterScout() => Instance.SetFadeOut(MUSIC_BGM_002);
    public static void EnterClan() => Instance.SetFadeOut(MUSIC_BGM_004);

    /// <summary>The scouts' music goes on while the way back leads to their first screen, unless the player left by the status bar.</summary>
    public static void ExitScout(bool isClickStatusBar)
    {
        if (!isClickStatusBar && LayerBackHelper.Instance.GetToKind() == LAYER_TYPE.SCOUT_MAIN) return;
        if (Instance.m_lastMusicName != MUSIC_BGM_001) Instance.SetBGM(MUSIC_BGM_001, 0, true);
    }

    // ---- the settings

    public void SetDisable(bool disable)
    {
        if (IsOff == disable) return;
        KivUserDefault.Instance.SetBoolForKey(Disabled, disable);
        if (disable) StopBGM(); else SetBGM(MUSIC_BGM_001, 0, true);
    }

    public void SetMusicVolume(float volume)
    {
        foreach (var slot in m_listAudioSlot) slot.SetInfo(volume);
    }

    // ---- tracks

    /// <summary>Whether it would start now: music is on, and it isn't the one that plays.</summary>
    public bool IsAvailableBGM(string? fileName) =>
        !string.IsNullOrEmpty(fileName) && !(fileName == m_lastMusicName && Current.audioSource.IsPlaying) && !IsOff;

    public void SetBGM(string fileName, float WaitTime, bool stopPreBGM)
    {
        if (!IsAvailableBGM(fileName)) return;
        m_lastMusicName = fileName;
        if (VResources.Load(fileName) is AudioClip clip) Start(clip, WaitTime, stopPreBGM);
        else if (KivUtils.GetDownloadedSound(fileName + ".mp3") is { } address)
        {
            m_lastMusic = address;
            PlayBGM(WaitTime, stopPreBGM).Forget(this);
        }
        else Stage.Log($"there is no music {fileName}");
    }

    /// <summary>Loads the track from its file first. One that was asked for meanwhile comes before it.</summary>
    public async Task PlayBGM(float WaitTime, bool stopPreBGM)
    {
        var asked = m_lastMusicName;
        await KivUtils.GetSoundFromWWW(m_lastMusic, clip =>
        {
            if (asked == m_lastMusicName && !IsOff) Start(clip, WaitTime, stopPreBGM);
        }, this);
    }

    /// <summary>The track that plays fades away under the new one.</summary>
    public void SetFadeOut(string musicName)
    {
        if (musicName == m_lastMusicName || !IsAvailableBGM(musicName)) return;
        PlayFadeOut(0, FadeTime, musicName, 0, 1);
        SetBGM(musicName, 0, false);
    }

    public void PlayFadeOut(float fadeStartTime, float fadeApplyTime, string fileName, float WaitTime, float pitch)
    {
        var slot = Current;
        slot.adFade.FadeOut(slot.audioSource, fadeStartTime, fadeApplyTime).Forget(this);
    }

    public void StopBGM()
    {
        foreach (var slot in m_listAudioSlot) slot.audioSource.Stop();
    }

    void Start(AudioClip clip, float wait, bool stopsPrevious)
    {
        var previous = Current;
        m_idxList = (m_idxList + 1) % m_listAudioSlot.Count;
        Current.Play(clip, wait, 1);
        if (stopsPrevious && previous != Current) previous.audioSource.Stop();
    }
}
