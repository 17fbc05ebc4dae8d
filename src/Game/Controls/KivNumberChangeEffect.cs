namespace Game;

/// <summary>Counts in single steps from one number to another.</summary>
public sealed class KivNumberChangeEffect : Component
{
    const float LeastAlpha = .8f;

    [Node(Optional = true)] Label? label;
    string labelFormat = "";
    int startValue, goalValue = 10;
    double lastChangeTime;
    float changeDelay = .1f;
    bool isOn, isIncrease = true, useCommaString;
    Popup.Callback? finishCallback;
    KivColorWrapper? _colorWrapper;
    Vector3 originalLocalScale;
    ScaleTween? tweenScale;

    public string text { get => Label.Text; set => Label.Text = value; }

    Label Label => label == null ? label = Node.GetBelow<Label>()! : label;

    /// <summary>Ignored while it counts. At the end the callback gets this node.</summary>
    public void SetInfo(string format, int start, int goal, float delay, bool useComma, Popup.Callback? callback)
    {
        if (isOn) return;
        (labelFormat, startValue, goalValue, changeDelay, useCommaString, finishCallback) = (format, start, goal, delay, useComma, callback);
        (lastChangeTime, isOn, isIncrease) = (Stage.Current.Time, true, goal >= start);
        SetString();
        if (_colorWrapper == null) _colorWrapper = Node.Get<KivColorWrapper>();
        if (tweenScale == null) tweenScale = Node.Get<ScaleTween>();
        originalLocalScale = Node.LocalScale;
        if (tweenScale != null) tweenScale.Enabled = true;
    }

    public void SetString() => text = TextFormat.Fill(labelFormat, useCommaString ? KivUtils.ConvertComma(startValue) : startValue.ToString());

    protected override void OnUpdate()
    {
        if (!isOn) return;
        double now = Stage.Current.Time;
        if (_colorWrapper != null && _colorWrapper.color.Alpha <= LeastAlpha) lastChangeTime = now;         // not before it has faded in
        if (now <= lastChangeTime + changeDelay) return;
        lastChangeTime = now;
        if (startValue == goalValue)
        {
            Finish();
            return;
        }
        startValue += isIncrease ? 1 : -1;
        SetString();
    }

    void Finish()
    {
        if (tweenScale != null)
        {
            tweenScale.Enabled = false;
            Node.LocalScale = originalLocalScale;
        }
        isOn = false;
        finishCallback?.Invoke(Node);
    }
}
