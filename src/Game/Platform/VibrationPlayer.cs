namespace Game;

/// <summary>Shakes the picture for a moment when something rare happens, unless the player has switched that off.</summary>
public sealed class VibrationPlayer : SingletonBehaviour<VibrationPlayer>
{
    const string Disabled = "vibrationDisabled";
    const float Duration = .35f, Distance = 2.5f;

    public static new VibrationPlayer Instance => GetOrCreateInstance();

    /// <summary>After a time in seconds.</summary>
    public void PlayVibration(float delayTime)
    {
        if (delayTime == 0) Shake(Duration, Distance);
        else Begin(() => ShakeAfter(delayTime));
    }

    /// <summary>So many seconds long and units far. What lies on top shakes: the popups, or else the screen.</summary>
    public void Shake(float duration, float distance)
    {
        if (KivUserDefault.Instance.GetBoolForKey(Disabled)) return;
        var screen = UILobby.Exists && Popup.Instance.GetTopMost() == null ? UILobby.Instance.GetCurrentLayer() : null;
        var camera = screen == null ? Popup.Instance.GetPopupCamera : Stage.Current.CameraOf(screen.Node);
        var shake = camera.Node.GetOrAdd<CameraShake>();
        shake.SetShakeDuration(duration);
        shake.SetShakeAmount(distance);
        shake.ShakeCamera(() => LegacyLog.Log("Shake Finished"));
    }

    public void SetDisable(bool disable) => KivUserDefault.Instance.SetBoolForKey(Disabled, disable);

    async Task ShakeAfter(float delay)
    {
        await Seconds(delay);
        Shake(Duration, Distance);
    }
}
