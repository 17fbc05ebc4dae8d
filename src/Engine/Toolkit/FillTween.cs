namespace Engine;

/// <summary>Fills its picture, as in a gauge.</summary>
public sealed class FillTween : Tween<float>
{
    protected override float Value { get => Node.Get<PictureWidget>()!.Fill; set => Node.Get<PictureWidget>()!.Fill = value; }
    protected override float Mix(float from, float to, float factor) => from * (1 - factor) + to * factor;
}
