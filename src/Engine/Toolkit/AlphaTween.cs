/*
 * Blends a float linearly and writes it to the widget's alpha, adding a widget where the node has
 * none.
 */
namespace Engine;

/// <summary>Fades its widget and all below it.</summary>
public sealed class AlphaTween : Tween<float>
{
    public AlphaTween() => From = To = 1;

    protected override float Value { get => Node.GetOrAdd<Widget>().Alpha; set => Node.GetOrAdd<Widget>().Alpha = value; }
    protected override float Mix(float from, float to, float factor) => from * (1 - factor) + to * factor;
}
