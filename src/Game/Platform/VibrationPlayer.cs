namespace Game;

/// <summary>Lets the device shake when something rare happens, unless the player has switched that off.</summary>
public sealed class VibrationPlayer : SingletonBehaviour<VibrationPlayer>
{
    const string Disabled = "vibrationDisabled";

    public static new VibrationPlayer Instance => GetOrCreateInstance();

    /// <summary>After a time in seconds.</summary>
    public void PlayVibration(float delayTime)
    {
        if (KivUserDefault.Instance.GetBoolForKey(Disabled)) return;
        if (delayTime == 0) Stage.Current.Device.Vibrate();
        else Begin(() => Vibrate(delayTime));
    }

    public void SetDisable(bool disable) => KivUserDefault.Instance.SetBoolForKey(Disabled, disable);

    async Task Vibrate(float delay)
    {
        await Seconds(delay);
        Stage.Current.Device.Vibrate();
    }
}
