namespace Game;

/// <summary>Particles that play where the screen is touched.</summary>
public sealed class KivTouchEffect : Component
{
    /// <summary>Sees the particles; without one they lie where the stage has the touch.</summary>
    public Camera? mainCamera;
    [Node("particles", Below = true)] Particles particleSystemComponent = null!;
    /// <summary>They follow the finger while it moves.</summary>
    public bool dragPlayMode;
    bool isOver;

    public Vector3 particlePosition { get; private set; }

    // A tap may begin and end within one frame, and still has its sparks.
    protected override void OnUpdate()
    {
        var touch = Stage.Current.Touch;
        if (isOver) particleSystemComponent.Stop();
        isOver = touch.WentUp;
        if (touch.WentDown)
        {
            MoveParticlePosition();
            particleSystemComponent.Play();
        }
        else if (dragPlayMode && touch.IsHeld) MoveParticlePosition();
    }

    public void MoveParticlePosition()
    {
        var touch = Stage.Current.Touch;
        var at = touch.Fingers.Count > 0 ? touch.Fingers[0].Position : touch.Position;
        if (mainCamera == null) particlePosition = new(at, 0);
        else particlePosition = mainCamera.ToWorld(new(at.X + Stage.Current.Width / 2, at.Y + Stage.Height / 2, 0)) with { Z = 0 };
        particleSystemComponent.Node.LocalPosition = particlePosition;
    }
}
