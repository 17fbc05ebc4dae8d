namespace Game;

/// <summary>Shakes the picture for a moment when something rare happens, unless the player has switched that off.</summary>
public sealed class VibrationPlayer : SingletonBehaviour<VibrationPlayer>
{
    const string Disabled = "vibrationDisabled";
    const float Duration = .35f, Distance = 2.5f;

    public static new VibrationPlayer Instance => GetOrCreateInstance();

    static bool IsDisabled => KivUserDefault.Instance.GetBoolForKey(Disabled);

    /// <summary>After a time in seconds, whatever is switched meanwhile.</summary>
    public void PlayVibration(float delayTime)
    {
        if (IsDisabled) return;
        if (delayTime == 0) Move(Duration, Distance);
        else Begin(() => ShakeAfter(delayTime));
    }

    /// <summary>So many seconds long and units far.</summary>
    public void Shake(float duration, float distance)
    {
        if (!IsDisabled) Move(duration, distance);
    }

    /// <summary>As its camera was built to shake.</summary>
    public void Shake(CameraShake shake)
    {
        if (!IsDisabled) shake.ShakeCamera();
    }

    // What lies on top shakes: the popups, or else the screen, also while an invisible popup keeps touches away from it.
    static void Move(float duration, float distance)
    {
        var top = Popup.Instance.GetTopMost();
        if (top != null && top.Get<EmptyPopup>() != null) top = Popup.Instance.GetSecondTopMost();
        var screen = UILobby.Exists && top == null ? UILobby.Instance.GetCurrentLayer() : null;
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
        Move(Duration, Distance);
    }
}
