namespace Game;

/// <summary>A label on an axis of a graph; the text that the template wrote is the format.</summary>
public sealed class KivGraphSlot : Component
{
    public int _value { get; private set; }
    [Node] Label _label = null!;
    string? format;

    public void SetInfo(string label) => Show(label);

    public void SetInfo(int value)
    {
        _value = value;
        Show(value);
    }

    void Show(object shown) => _label.Text = TextFormat.Fill(format ??= _label.Text, shown);
}
