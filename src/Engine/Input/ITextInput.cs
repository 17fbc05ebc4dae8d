using SkiaSharp;

namespace Engine;

/// <summary>
/// A component that takes typed text while its node has the focus (`Stage.Current.Keyboard.Focus`).
/// By name it also gets OnSelect(bool), when the focus comes and goes, and OnKey(KeyPress).
/// </summary>
public interface ITextInput
{
    /// <summary>Text that was typed, or that the input method has finished.</summary>
    void OnText(string text);

    /// <summary>What the input method is still composing; empty when it ends. The part from start on, of that length, is being chosen.</summary>
    void OnCompose(string text, int start, int length);

    /// <summary>Where the caret stands, in the node's own space with y down, so that the input method shows its candidates there.</summary>
    SKRect CaretArea { get; }

    /// <summary>Whether the player leaves it with Escape before that key means "back".</summary>
    bool IsLeftByEscape => true;
}
