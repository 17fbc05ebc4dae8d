namespace Game;

/// <summary>With which step of the frame a tween moves.</summary>
public enum SwoopUpdate { Update, LateUpdate, FixedUpdate, RealTime }
