using SkiaSharp;

namespace Engine;

/// <summary>
/// The keys, and the node that has the focus: a press gives it, and that node gets OnSelect(bool), OnKey(KeyPress) and, through
/// `ITextInput`, what is typed. Without a window a test calls Down, Up, Type and Compose itself.
/// </summary>
public sealed class Keyboard(Stage stage)
{
    readonly bool[] held = new bool[Enum.GetValues<Key>().Length];
    readonly List<Key> wentUp = [];
    Node? focus;

    /// <summary>Null when nothing is selected, or what was has gone.</summary>
    public Node? Focus
    {
        get => focus == null || !focus.ActiveInTree ? null : focus;
        set
        {
            if (ReferenceEquals(focus, value)) return;
            var before = focus;
            focus = value;
            if (before != null) before.Send("OnSelect", false);
            if (value != null && focus == value) value.Send("OnSelect", true);
        }
    }

    /// <summary>What takes typed text now, if anything does.</summary>
    public ITextInput? TextInput => Focus is var node && node != null ? node.Get<ITextInput>() : null;

    /// <summary>Where the caret stands, in the stage's units from the top left.</summary>
    public SKRect CaretArea
    {
        get
        {
            if (TextInput is not { } input) return default;
            var node = Focus!;
            return Camera.PlaneOf(node.Matrix * stage.CameraOf(node).View(stage), true).MapRect(input.CaretArea);
        }
    }

    public bool IsHeld(Key key) => held[(int)key];
    /// <summary>Since the last frame.</summary>
    public bool WentUp(Key key) => wentUp.Contains(key);

    public void Down(KeyPress press)
    {
        stage.Enter();
        stage.LastInput = stage.RealTime;
        if (press.Key == Key.Escape && TextInput is { IsLeftByEscape: true })
        {
            Focus = null;                       // leaves the text field first, before it means "back"
            return;
        }
        held[(int)press.Key] = true;
        var node = Focus;
        if (node != null) node.Send("OnKey", press);
        if (TextInput is null && (node == null || !node.Components.Any(static c => Calls.Has(c, "OnKey", typeof(KeyPress))))) stage.Touch.Scroll(press.Key);
    }

    public void Up(Key key)
    {
        if (!IsHeld(key)) return;
        held[(int)key] = false;
        wentUp.Add(key);
    }

    /// <summary>A whole key stroke, for tests.</summary>
    public void Press(Key key, bool shift = false, bool command = false)
    {
        Down(new(key, shift, command));
        Up(key);
    }

    public void Type(string text)
    {
        stage.Enter();
        Stage.Run(null, _ => TextInput?.OnText(text));
    }

    public void Compose(string text, int start = 0, int length = 0)
    {
        stage.Enter();
        Stage.Run(null, _ => TextInput?.OnCompose(text, start, length));
    }

    /// <summary>The window has lost the keyboard: nothing is held any more, and nothing was released on purpose.</summary>
    public void Release() => Array.Clear(held);

    // What has gone out of sight loses the focus; what went up is news for one frame only.
    internal void EndFrame()
    {
        wentUp.Clear();
        if (focus is not null && Focus == null) Focus = null;
    }
}
