namespace Game;

/// <summary>Counts from the number that it shows to a new one.</summary>
public sealed class KivExtNumberLabel : Tween
{
    public string prefix = "", postfix = "";
    public bool autoPlay;
    public int from, to;
    public bool isAddComma = true;
    int mNumber;
    readonly KivLabelCommon mLabel = new();
    Action<int>? _updateCallback;
    Action<float>? _updateFloatCallback;

    public int value
    {
        get => mNumber;
        set
        {
            mNumber = value;
            mLabel.GetComponent(Node);
            mLabel.text = prefix + (isAddComma ? KivUtils.ConvertComma(value) : value.ToString()) + postfix;
        }
    }

    /// <summary>The tween on this node, counting from its number to another one; without a duration it shows that at once.</summary>
    public static KivExtNumberLabel Begin(Node go, float duration, int number)
    {
        LegacyLog.Log("Begin");
        var tween = Begin<KivExtNumberLabel>(go, duration);
        (tween.from, tween.to) = (tween.value, number);
        if (duration > 0) return tween;
        tween.Sample(1, true);
        tween.Enabled = false;
        return tween;
    }

    protected override void OnCreate()
    {
        mLabel.GetComponent(Node);
        Auto |= autoPlay;
        base.OnCreate();
    }

    /// <summary>The number to count from; the label still shows the old one.</summary>
    public void SetNumber(int n) => mNumber = n;

    public void SetNewNumber(int n)
    {
        (from, to) = (mNumber, n);
        PlayForward();
        ResetToBeginning();
    }

    /// <summary>Counts up from nothing, as what has been gained does.</summary>
    public void CountUp(int n)
    {
        SetNumber(0);
        SetNewNumber(n);
    }

    public void SetUpdateCallback(Action<int>? callback) => _updateCallback = callback;
    public void SetFloatUpdateCallback(Action<float>? callback) => _updateFloatCallback = callback;

    public override void SetStartToCurrentValue() => from = mNumber;
    public override void SetEndToCurrentValue() => to = mNumber;

    protected override void OnUpdate(float factor, bool isFinished)
    {
        double now = (1.0 - factor) * from + (double)to * factor;
        value = (int)now;
        _updateCallback?.Invoke(mNumber);
        _updateFloatCallback?.Invoke((float)now);
    }
}
