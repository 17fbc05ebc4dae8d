namespace Game;

/// <summary>Plays the sounds of the interface.</summary>
public sealed class SoundPlayer : SingletonBehaviour<SoundPlayer>
{
    public static new SoundPlayer Instance => GetOrCreateInstance();

    /// <summary>Silent for a moment, as while code presses buttons.</summary>
    public bool isDisable { get; private set; }

    public void StopAllSound() => LegacyLog.Log("sounds: stop");
    public void SetDisabled(bool disabled) => isDisable = disabled;

    public void Play(string code, float delay = 0, float pitch = 1, bool noDuplicate = false) => LegacyLog.Log("sound: " + code);
}
