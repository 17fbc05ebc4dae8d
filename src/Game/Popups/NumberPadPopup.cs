using SkiaSharp;

namespace Game;

/// <summary>A number pad, which can be typed on as well whenever nothing lies over it.</summary>
public abstract class NumberPadPopup : UIPopup, ITextInput
{
    /// <summary>A digit, or the name of another key.</summary>
    protected abstract void Enter(string key);

    bool IsOnTop => Popup.Instance.GetTopMost() == Node;

    // Also after a press beside the keys, which takes the focus away.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsOnTop) Stage.Current.Keyboard.Focus = Node;
    }

    /// <summary>The key is what follows the underscore in the button's name.</summary>
    public void OnClickNumpad(Node button)
    {
        if (button.Name.Split('_', 2) is [_, var key and not ""]) Enter(key);
    }

    // Typing presses the buttons, so that it also sounds like them. A disabled one tells why it is.
    void Press(string name)
    {
        var button = Node.Find(name)!;
        var reason = button.GetBelow<WhyNot>(inactive: false);
        Touch.Click(reason == null ? button : reason.Node);
    }

    public SKRect CaretArea => default;
    public bool IsLeftByEscape => false;
    public void OnCompose(string text, int start, int length) { }

    public void OnText(string text)
    {
        if (IsOnTop) foreach (char digit in text.Where(char.IsAsciiDigit)) Press($"key_{digit}");
    }

    void OnKey(KeyPress press)
    {
        if (!IsOnTop) return;
        if (press.Key == Key.Backspace) Press("key_back");
        else if (press.Key == Key.Enter) Press("btnOk");
    }
}
