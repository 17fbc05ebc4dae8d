namespace Game;

/// <summary>Plays the sounds of the interface.</summary>
public sealed class SoundPlayer : SingletonBehaviour<SoundPlayer>
{
    public static new SoundPlayer Instance => GetOrCreateInstance();

    public void Play(string code, float delay = 0, float pitch = 1, bool noDuplicate = false) => LegacyLog.Log("sound: " + code);
}
