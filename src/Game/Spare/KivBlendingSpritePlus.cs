using SkiaSharp;

namespace Game;

/// <summary>Draws the picture of its node with factors that may change; a texture widget becomes a plain rectangle in its colour.</summary>
public sealed class KivBlendingSpritePlus : Component
{
    PictureWidget? picture;

    public BlendFactor SrcMode { get; set => Set(ref field, value); } = BlendFactor.SrcAlpha;
    public BlendFactor DstMode { get; set => Set(ref field, value); } = BlendFactor.OneMinusSrcAlpha;

    protected override void OnCreate()
    {
        picture = Node.Get<PictureWidget>();
        if (picture is TextureWidget plain)
        {
            plain.Texture = new(1, 1) { [0, 0] = SKColors.White };
            plain.Type = PictureType.Sliced;
        }
        Apply();
    }

    void Set(ref BlendFactor field, BlendFactor value)
    {
        if (field == value) return;
        field = value;
        Apply();
    }

    void Apply()
    {
        if (picture != null) picture.Blend = new(SrcMode, DstMode);
    }
}
