namespace Engine;

/// <summary>What a click sounds like: the usual tap, a choice in a list, another tab, something that closes, the way back, or silence.</summary>
public enum PressSound { Tap, Slot, Tab, Close, Back, None }
