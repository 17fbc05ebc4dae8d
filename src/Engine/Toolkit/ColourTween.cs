/*
 * Blends the widget's colour part by part, alpha included, adding a widget if the node has none.
 */
namespace Engine;

public sealed class ColourTween : Tween<Colour>
{
    public ColourTween() => From = To = new(1, 1, 1);

    protected override Colour Value { get => Node.GetOrAdd<Widget>().Colour; set => Node.GetOrAdd<Widget>().Colour = value; }

    protected override Colour Mix(Colour from, Colour to, float factor)
    {
        // From .2 to .6 at factor .25 gives .15 + .15 = .3.
        float Part(float a, float b) => a * (1 - factor) + b * factor;
        return new(Part(from.Red, to.Red), Part(from.Green, to.Green), Part(from.Blue, to.Blue), Part(from.Alpha, to.Alpha));
    }
}
