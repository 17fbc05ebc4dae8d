using SkiaSharp;

namespace Engine;

/// <summary>What the return key does.</summary>
public enum ReturnKey
{
    /// <summary>A new line where the label shows several, else it submits.</summary>
    Default,
    Submit,
    NewLine,
}

/// <summary>
/// Lets the player type into a label below it. The label's text is the field's: what code writes there is edited from then on.
/// A label with MaxLines 1 makes a field of one line.
/// </summary>
public sealed class InputField : Component, ITextInput
{
    const char Dot = '•';
    const float BlinkTime = .53f;
    [Node("text")] Label label = null!;
    [Node("placeholder", Optional = true)] Label? placeholder;
    [Node("focus", Optional = true)] Node? focus;                     // shown while it is being typed into
    [Node("full", Optional = true)] Label? full;                      // tells the limit once something had no room
    TextEditor editor = null!;
    InputMarks marks = null!;
    Vector3 finger;
    bool hasFocus, isUsed;

    /// <summary>The most characters, counted as the server counts them; 0 is no limit.</summary>
    public int Limit { get; set; }
    /// <summary>Shows a dot for each character.</summary>
    public bool IsPassword { get; set; }
    public ReturnKey ReturnKey { get; set; }
    /// <summary>Run after each change by the player. They may change the label's text.</summary>
    public Handlers Change { get; } = new();
    public Handlers Submit { get; } = new();

    public Label Label => label;
    public string Text { get => label.Text; set => label.Text = value; }

    /// <summary>Shown while the field is empty.</summary>
    public string Placeholder
    {
        get => placeholder == null ? "" : placeholder.Text;
        set
        {
            if (placeholder != null) placeholder.Text = value;
        }
    }

    public SKRect CaretArea
    {
        get
        {
            var caret = marks.Caret;
            Vector3 top = ToNode(caret.Left, caret.Top), bottom = ToNode(caret.Left, caret.Bottom);
            return new(top.X, -top.Y, top.X + 1, -bottom.Y);
        }
    }

    /// <summary>A popup that opens with the caret in its field closes at once, until the player has done something there.</summary>
    public bool IsLeftByEscape => isUsed;

    bool IsOneLine => label.MaxLines == 1;

    protected override void OnCreate()
    {
        editor = new();
        editor.Follow(label.Text);
        label.HasMarks = false;
        label.IsTyped = true;
        marks = label.Node.GetOrAdd<InputMarks>();
        marks.Label = label;
        Show();
    }

    // Follows what code wrote into the label; the prompt written there means an empty field.
    protected internal override void OnLateUpdate()
    {
        if (hasFocus) marks.IsLit = (int)((Stage.Current.RealTime - marks.Since) / BlinkTime) % 2 == 0;
        if (label.Text == editor.Text) return;
        if (label.Text != "" && label.Text == Placeholder) label.Text = "";
        editor.Follow(label.Text);
        ShowFull(false);
        Show();
    }

    // ---- input

    // What is pasted may hold tabs and other signs that nobody can see.
    public void OnText(string text) =>
        Insert(string.Concat(text.ReplaceLineEndings(IsOneLine ? " " : "\n").Replace('\t', ' ').Where(c => c == '\n' || !char.IsControl(c))));

    public void OnCompose(string text, int start, int length)
    {
        isUsed |= text != "";
        editor.Compose(text, start + length);
        Show();
    }

    void OnSelect(bool isSelected)
    {
        hasFocus = isSelected;
        if (focus != null) focus.Active = isSelected;
        if (!isSelected && editor.Composed != "") Insert(editor.Composed);
        if (!isSelected) ShowFull(false);
        if (!isSelected) editor.MoveTo(editor.Caret, false);
        Show();
    }

    void OnPress(bool isDown)
    {
        if (!isDown) return;
        isUsed = true;
        finger = Stage.Current.Touch.Now.HitPoint;
        Move(IndexAt(finger), false);
    }

    void OnDrag(Vector2 delta)
    {
        finger += new Vector3(delta, 0);
        Move(IndexAt(finger), true);
    }

    void OnDoubleClick()
    {
        var (from, to) = label.Fitted.WordAt(editor.Caret);
        editor.Select(IsPassword ? 0 : from, IsPassword ? editor.Text.Length : to);
        Show();
    }

    void OnKey(KeyPress press)
    {
        if (editor.Composed != "") return;      // the input method has the keys
        var device = Stage.Current.Device;
        switch (press.Key)
        {
            case Key.Left: Move(editor.From < editor.To && !press.Shift ? editor.From : editor.Previous(press.Command), press.Shift); break;
            case Key.Right: Move(editor.From < editor.To && !press.Shift ? editor.To : editor.Next(press.Command), press.Shift); break;
            case Key.Up: Move(LineFrom(-1), press.Shift); break;
            case Key.Down: Move(LineFrom(1), press.Shift); break;
            case Key.Home: Move(press.Command || IsOneLine ? 0 : LineEnd(label.Rect.Left - 1), press.Shift); break;
            case Key.End: Move(press.Command || IsOneLine ? editor.Text.Length : LineEnd(label.Rect.Right + 1), press.Shift); break;
            case Key.Backspace: Delete(editor.Previous(press.Command)); break;
            case Key.Delete: Delete(editor.Next(press.Command)); break;
            case Key.Enter when ReturnKey == ReturnKey.NewLine || ReturnKey == ReturnKey.Default && !IsOneLine: Insert("\n"); break;
            case Key.Enter: Submit.Run(); break;
            case Key.A when press.Command: Select(0, editor.Text.Length); break;
            case Key.C or Key.X when press.Command && !IsPassword && editor.Selected != "":
                device.Clipboard = editor.Selected;
                if (press.Key == Key.X) Delete(editor.Caret);
                break;
            case Key.V when press.Command: OnText(device.Clipboard); break;
        }
    }

    // ---- changes

    public void Select(int from, int to)
    {
        editor.Select(from, to);
        Show();
    }

    void Move(int caret, bool selects)
    {
        if (editor.Composed != "") return;
        editor.MoveTo(caret, selects);
        Show();
    }

    // Counts once it is told, for whoever hears it may take signs out. What is too much goes from the end of the new text.
    void Insert(string text)
    {
        int kept = editor.Text.Length - (editor.To - editor.From);
        editor.Insert(text);
        Tell();
        int over = Limit > 0 ? editor.Text.Length - Math.Max(Limit, kept) : 0;
        if (over > 0)
        {
            int from = editor.Caret - over;
            editor.Delete(from > 0 && char.IsLowSurrogate(editor.Text[from]) ? from - 1 : from);
            Tell();
        }
        ShowFull(over > 0);
    }

    void Delete(int to)
    {
        editor.Delete(to);
        ShowFull(false);
        Tell();
    }

    void ShowFull(bool isFull)
    {
        if (full == null) return;
        full.Node.Parent!.Active = isFull;
        full.Text = $"{Limit} / {Limit}";
    }

    void Tell()
    {
        if (label.Text != editor.Text)
        {
            isUsed = true;
            label.Text = editor.Text;
            Change.Run();
            editor.Follow(label.Text);
        }
        Show();
    }

    // ---- places

    void Show()
    {
        var overflow = IsOneLine ? Overflow.ResizeFreely : Overflow.ResizeHeight;
        if (label.Overflow != overflow) label.Overflow = overflow;
        label.Shown = IsPassword ? new(Dot, editor.Shown.Length) : editor.Composed != "" ? editor.Shown : null;
        if (placeholder != null) placeholder.Node.Active = editor.Shown == "";
        marks.Show(editor, hasFocus);
        // While it is typed into, the caret stands in the window; else its beginning shows.
        SKRect caret = marks.Caret, text = label.Rect;
        var (window, shift) = (label.Node.Parent!, label.Node.Shift);
        if (!hasFocus) (caret, shift) = (SKRect.Create(text.Left, text.Top, 0, caret.Height), default);
        label.Node.Shift = new(Scrolled(caret.Left - text.Left, 1, text.Width, window.Width, shift.X), -Scrolled(caret.Top - text.Top, caret.Height, text.Height, window.Height, -shift.Y), 0);
    }

    static float Scrolled(float caret, float size, float text, float window, float shift)
    {
        if (text <= window) return 0;
        shift = Math.Clamp(shift, -caret, window - caret - size);
        return Math.Clamp(shift, window - text - size, 0);
    }

    Vector3 ToNode(float x, float y) => Node.ToLocal(label.Node.ToWorld(new(x, -y, 0)));

    int IndexAt(Vector3 scenePoint) => label.Node.ToLocal(scenePoint) is var at ? label.Fitted.CaretNear(new(at.X, -at.Y), label.Rect, label.TextAlign) : 0;

    int LineFrom(int lines) => label.Fitted.CaretNear(new(marks.Caret.Left, marks.Caret.MidY + lines * marks.Caret.Height), label.Rect, label.TextAlign);

    int LineEnd(float x) => label.Fitted.CaretNear(new(x, marks.Caret.MidY), label.Rect, label.TextAlign);
}
