namespace Game;

/// <summary>What a tween changes of an object.</summary>
public enum SwoopControl { position, localPosition, rotation, localRotation, localScale, eulerAngles, localEulerAngles, forward, right, up }
