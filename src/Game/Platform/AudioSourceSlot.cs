namespace Game;

/// <summary>One of the few places of a player in which a sound can play.</summary>
public sealed class AudioSourceSlot : Component
{
    public float defaultVolume = 1;

    public AudioSource audioSource { get; private set; } = null!;
    public AudioFade adFade { get; private set; } = null!;

    /// <summary>Takes the slots below a player; one that brings none gets new ones.</summary>
    internal static void Fill(List<AudioSourceSlot> slots, Node player, int count, bool loop)
    {
        if (slots.Count == 0) slots.AddRange(player.All<AudioSourceSlot>());
        if (slots.Count == 0) for (int i = 0; i < count; i++)
        {
            var node = new Node("slot" + i, player);
            node.Add<AudioSource>().Loop = loop;
            slots.Add(node.Add<AudioSourceSlot>());
        }
    }

    protected override void OnCreate()
    {
        audioSource = Node.Get<AudioSource>()!;
        adFade = new();
    }

    public void SetInfo(float defaultVolume) => this.defaultVolume = defaultVolume;

    internal void Play(AudioClip clip, float wait, float pitch)
    {
        (audioSource.Clip, audioSource.Pitch, audioSource.Volume) = (clip, pitch, 1);
        if (wait == 0) Play(); else PlayDelayed(wait);
    }

    /// <summary>The lobby's and the scouts' music play at the slot's volume, everything else in full.</summary>
    public void Play()
    {
        SetPlay();
        audioSource.Volume = audioSource.Clip?.Name is BGMPlayer.MUSIC_BGM_001 or BGMPlayer.MUSIC_BGM_002 ? defaultVolume : 1;
        audioSource.Play();
    }

    public void PlayDelayed(float waitTime)
    {
        SetPlay();
        audioSource.PlayDelayed(waitTime);
    }

    public void SetPlay()
    {
        adFade.isChangedAd = true;
        audioSource.Stop();
        audioSource.Volume = defaultVolume;
    }
}
