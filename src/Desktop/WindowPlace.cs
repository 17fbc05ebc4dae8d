namespace Desktop;

/// <summary>Where a window stands when it doesn't fill the screen, in the units of the desktop, and whether it does.</summary>
public readonly record struct WindowPlace(int X, int Y, int Width, int Height, bool IsFullScreen = false, bool IsMaximized = false)
{
    const int LeastSide = 200;

    /// <summary>None for anything that isn't the place of a window.</summary>
    public static WindowPlace? Read(string text)
    {
        if (text.Split(' ') is not [var x, var y, var w, var h, var state] || !int.TryParse(x, out int left) || !int.TryParse(y, out int top)) return null;
        return int.TryParse(w, out int width) && int.TryParse(h, out int height) && width >= LeastSide && height >= LeastSide ? new(left, top, width, height, state == "1", state == "2") : null;
    }

    public string Write() => $"{X} {Y} {Width} {Height} {(IsFullScreen ? 1 : IsMaximized ? 2 : 0)}";
}
