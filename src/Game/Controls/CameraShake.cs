namespace Game;

/// <summary>Shakes a node, usually a camera, around the place where it rests.</summary>
public sealed class CameraShake : Component
{
    public float shakeDuration;
    /// <summary>How far it goes, the whole time.</summary>
    public float shakeAmount;
    Action? shakeCallback;
    [Node(Optional = true)] Node? myTransform;
    Vector3 originalPosition;
    bool isShaking;
    float currentShakeDuration;                 // what is left

    protected override void OnCreate()
    {
        if (myTransform == null) myTransform = Node;
    }

    protected override void OnEnable() => ResetOriginLocalPostion();

    public void ResetOriginLocalPostion() => originalPosition = myTransform!.LocalPosition;

    /// <summary>Ignored while it shakes. Without a callback the one of the last shake is called.</summary>
    public void ShakeCamera(Action? callback = null)
    {
        if (isShaking) return;
        (isShaking, currentShakeDuration) = (true, shakeDuration);
        shakeCallback = callback ?? shakeCallback;
    }

    /// <summary>Leaves it where it is.</summary>
    public void StopShakeCamera() => isShaking = false;

    public void SetShakeDuration(float seconds) => shakeDuration = seconds;
    public void SetShakeAmount(float amount) => shakeAmount = amount;

    protected override void OnUpdate()
    {
        if (!isShaking) return;
        if (currentShakeDuration > 0)
        {
            float angle = Stage.Current.Random.NextSingle() * MathF.Tau, distance = MathF.Sqrt(Stage.Current.Random.NextSingle()) * shakeAmount;
            myTransform!.LocalPosition = originalPosition + new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * distance;
            currentShakeDuration -= Stage.Current.Delta;
            return;
        }
        currentShakeDuration = 0;
        myTransform!.LocalPosition = originalPosition;
        isShaking = false;
        shakeCallback?.Invoke();
    }
}
