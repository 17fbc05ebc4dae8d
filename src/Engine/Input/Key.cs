namespace Engine;

/// <summary>The keys that the game and its text fields know; everything else that is typed arrives as text.</summary>
public enum Key { Escape, Enter, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown, Space, A, C, V, X, Y, Z }

/// <summary>A key that went down, with what was held beside it. Command is Ctrl, on a Mac ⌘.</summary>
public readonly record struct KeyPress(Key Key, bool Shift = false, bool Command = false);
