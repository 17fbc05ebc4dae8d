namespace Game;

/// <summary>Shakes the device when an event of the interface says so.</summary>
public sealed class VibrationDirectPlayer : Component
{
    public void Vibrate() => VibrationPlayer.Instance.PlayVibration(0);
}
