namespace Game;

/// <summary>The sounds of one node, for handlers and clips of its template.</summary>
public sealed class SoundDirectPlayer : Component
{
    public bool AutoPlay = true;
    public List<string> PlayList = [];
    public string firstNameSound = "EF_";

    protected override void OnEnable()
    {
        if (AutoPlay) foreach (var sound in PlayList) SoundPlayer.Instance.Play(firstNameSound + sound);
    }

    /// <summary>By its code, or by what follows the common beginning.</summary>
    public void PlaySound(string key) => SoundPlayer.Instance.Play(key.StartsWith('E') ? key : firstNameSound + key);

    public void PlaySoundSelect(int idx)
    {
        if (idx >= 0 && idx < PlayList.Count) SoundPlayer.Instance.Play(firstNameSound + PlayList[idx]);
    }
}
