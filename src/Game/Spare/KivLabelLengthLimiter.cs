namespace Game;

/// <summary>Keeps a label from growing wider than a limit.</summary>
public sealed class KivLabelLengthLimiter : Component
{
    static readonly Colour red = new(1, 0, 0);
    public float _limitLengthSize;
    public Overflow _limitOverflow = Overflow.ResizeFreely;
    public bool _isAutoSetting = true;
    Label? _label;
    string? _originalText;

    /// <summary>What the label showed at first.</summary>
    public string? originalText { get => _originalText; set => _originalText = value; }

    protected override void OnCreate()
    {
        _label = Node.Get<Label>();
        if (_label != null) _originalText = _label.Text;
        if (_isAutoSetting) SetLimiter();
    }

    public void SetLimiter()
    {
        if (_label == null || _limitLengthSize <= 0)
        {
            LegacyLog.Log("****** Not SetLimiter ! ", 13, red);
            LegacyLog.Log($" _label : {_label}, _limitLengthSize : {_limitLengthSize}");
            return;
        }
        if (_label.Width <= _limitLengthSize) return;
        int height = _label.Height;
        _label.Overflow = _limitOverflow;
        _label.SetSize((int)_limitLengthSize, height);
    }
}
