using SkiaSharp;

namespace Engine;

/// <summary>Draws the caret, the selection and the line under what is being composed over the label of an input field.</summary>
sealed class InputMarks : Widget
{
    const float CaretWidth = 1.5f;
    static readonly SKColor selectionColour = new(0xFF, 0xD9, 0x78, 0x55);
    int caret, from, to;
    bool isComposing;

    public Label Label { get; set; } = null!;
    public bool IsLit { get; set => Set(ref field, value); }
    /// <summary>When the caret last moved: it then begins to blink anew.</summary>
    public double Since { get; private set; }

    public SKRect Caret => Label.Fitted.CaretAt(caret, Label.Rect, Label.TextAlign);

    public void Show(TextEditor editor, bool hasFocus)
    {
        isComposing = editor.Composed != "";
        (caret, from, to) = (editor.ShownCaret, isComposing ? editor.Caret : editor.From, isComposing ? editor.Caret + editor.Composed.Length : editor.To);
        (IsLit, Since) = (hasFocus, Stage.Current.RealTime);
        MarkChanged();
    }

    protected internal override void Draw(SKCanvas canvas, float alpha, float scale)
    {
        var paint = Stage.Current.Content.Look.TextPaint;
        (paint.Style, paint.Shader) = (SKPaintStyle.Fill, null);
        paint.Color = isComposing ? (SKColor)Label.Colour : selectionColour;
        foreach (var r in Label.Fitted.Areas(from, to, Label.Rect, Label.TextAlign))
            canvas.DrawRect(isComposing ? SKRect.Create(r.Left, r.Bottom - 2, r.Width, 1) : r, paint);
        if (!IsLit) return;
        paint.Color = (SKColor)Label.Colour;
        var place = Caret;
        canvas.DrawRect(SKRect.Create(place.Left - CaretWidth / 2, place.Top, CaretWidth, place.Height), paint);
    }
}
