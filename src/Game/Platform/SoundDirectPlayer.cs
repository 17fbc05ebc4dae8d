namespace Game;

/// <summary>The sounds of one node, for handlers and clips of its template.</summary>
public sealed class SoundDirectPlayer : Component
{
    public bool AutoPlay = true;
    /// <summary>What follows the common beginning of the codes; a template writes the sounds' names.</summary>
    public List<string> PlayList = [];
    public string firstNameSound = "EF_";

    protected override void OnAuthor() => PlayList = [.. PlayList.Select(name => SoundPlayer.CodeOf(name)[firstNameSound.Length..])];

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
