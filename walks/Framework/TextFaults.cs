using System.Text.RegularExpressions;
using SkiaSharp;

namespace Walks;

/// <summary>What is wrong with the texts that a player sees: cut, too small, or one over another. A copy that only lights the same line up is none.</summary>
public static partial class TextFaults
{
    const float Least = 12, LeastOnCards = 10, Rounding = .05f;     // in the stage's units
    const float Faint = .3f, Solid = .6f;                           // alphas: nobody reads what is fainter, nothing shows through what is more solid
    const float Touching = 2;
    const float Spare = .22f;                                       // of a line's height is free above and below its letters

    static readonly string[] icons = ["icon/", "crest/"];

    public static List<string> Find(Stage stage)
    {
        var seen = stage.Canvas.See(stage);
        var faults = new List<string>();
        var lines = new List<(int Order, SKRect Own, SKRect Box)>();
        for (int i = 0; i < seen.Count; i++)
        {
            if (seen[i] is not { Widget: Label label, Alpha: > Faint } text || label.Text.Trim() == "" || IsFarOff(label.Node)) continue;
            var boxes = BoxesOf(label, text).Where(b => IsLarge(b.Box) && !IsCovered(seen, i, seen.Count, b.Box)).ToList();
            if (boxes.Count == 0) continue;
            if (label.Fitted.IsCut) faults.Add($"{Name(label)} is cut: {label.Text}");
            float size = label.FinalSize * text.Scale;
            if (size < (label.Node.GetAbove<PlayerCard>() == null ? Least : LeastOnCards) - Rounding) faults.Add($"{Name(label)} is only {size:0.0} high");
            foreach (var (own, box) in boxes)
            {
                foreach (var (order, otherOwn, below) in lines)
                    if (seen[order].Widget is Label other && other != label && (other.Text != label.Text || below != box) && IsLarge(SKRect.Intersect(box, below)) && !IsCovered(seen, order, i, SKRect.Intersect(box, below)) && Meet(text, own, seen[order], otherOwn))
                        faults.Add($"{Name(label)} lies over {Name(other)}");
                lines.Add((i, own, box));
                if (Hidden(seen, i, box) is { } icon) faults.Add($"{icon.SpriteName} lies over {Name(label)}");
            }
        }
        return faults;
    }

    // Only icons fill the whole of their box.
    static Sprite? Hidden(List<SeenWidget> seen, int text, SKRect box)
    {
        var screen = Screen(seen[text].Widget);
        for (int i = text + 1; i < seen.Count; i++)
            if (seen[i] is { Widget: Sprite icon, Alpha: > Solid } picture && icons.Any(icon.SpriteName.StartsWith) && Screen(icon) == screen
                && IsLarge(SKRect.Intersect(SKRect.Intersect(SKRect.Inflate(picture.Box, -Touching, -Touching), picture.Window), box))) return icon;
        return null;
    }

    static bool IsLarge(SKRect r) => r.Width > Touching && r.Height > Touching;

    // Seen from the first, since both may stand askew.
    static bool Meet(SeenWidget text, SKRect own, SeenWidget other, SKRect otherOwn) =>
        text.Matrix.TryInvert(out var back) && IsLarge(SKRect.Intersect(own, back.PreConcat(other.Matrix).MapRect(otherOwn)));

    // Each line's letters, in the label's own space and where they are seen.
    static IEnumerable<(SKRect Own, SKRect Box)> BoxesOf(Label label, SeenWidget text)
    {
        foreach (var line in label.Fitted.Areas(0, label.Fitted.Plain.Length, label.Rect, label.TextAlign))
        {
            var letters = SKRect.Inflate(line, 0, -line.Height * Spare);
            yield return (letters, SKRect.Intersect(text.Matrix.MapRect(letters), text.Window));
        }
    }

    // The outer pages of a wheel stand further back, and developers have good eyes.
    static bool IsFarOff(Node node) => node.GetAbove<KivCoverPageScroll>() != null || node.GetAbove<DeveloperTools>() != null;

    // By a picture that is drawn between the two.
    static bool IsCovered(List<SeenWidget> seen, int after, int before, SKRect box)
    {
        for (int i = after + 1; i < before; i++)
            if (seen[i] is { Widget: PictureWidget { Additive: false }, Alpha: > Solid } picture && SKRect.Intersect(picture.Box, picture.Window).Contains(box)) return true;
        return false;
    }

    // The screen or popup, and the label in it; copies are alike.
    static string Name(Label label) => $"{Screen(label)} … {string.Join('/', PathOf(label).Skip(1).TakeLast(3))} \"{string.Join(' ', label.Fitted.Lines)}\"";

    static string Screen(Widget widget) => PathOf(widget)[0];

    static string[] PathOf(Widget widget) => Copies().Replace(widget.Node.ToString(), "").Replace("LobbyScene/UIRoot/UILobby/", "").Replace("Popup/", "").Split('/');

    [GeneratedRegex(@" \(\d+\)")]
    private static partial Regex Copies();
}
