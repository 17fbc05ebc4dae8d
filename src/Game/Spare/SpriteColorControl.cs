/*
 * Tweens the sprite to a colour and sets it to white once the tween has finished; isRunning drops
 * any trigger that comes in between.
 */
namespace Game;

/// <summary>Flashes its sprite in a colour.</summary>
public sealed class SpriteColorControl : Component
{
    public float changeTime = .125f;
    bool isRunning;

    public void ColorChangeTrigger(Colour color)
    {
        if (isRunning) return;
        isRunning = true;
        var tween = Tween.Begin<ColourTween>(Node, changeTime);
        tween.To = color;
        tween.Finished.SafeAddListener(End);
    }

    void End()
    {
        isRunning = false;
        Node.Get<Sprite>()!.Colour = new(1, 1, 1);
    }
}
