namespace Game;

/// <summary>Stretches a screen's background over a wide screen, and can blur it.</summary>
public sealed class BGController : Component
{
    const string Radius = "_Radius";
    const float FullBlur = 10, SizingSpeed = 1.5f;

    /// <summary>That of its node, unless the template names another one.</summary>
    public PictureWidget? textureBG;
    Sprite? blurEffect;
    Material? blurMaterial;

    public float blurSize { get; private set; }

    protected override void OnAuthor()
    {
        if (textureBG == null) textureBG = Node.Get<PictureWidget>();
    }

    protected override void OnStart()
    {
        var screen = GameData.Instance;
        if (textureBG != null && screen.IsWide) textureBG.SetSize((int)screen.Width, (int)screen.Height);
    }

    /// <summary>Lays a copy right above the background, which isn't blurred yet.</summary>
    public void CreateBlurEffect()
    {
        DestroyBlurEffect();
        if (textureBG == null) return;
        var overlay = Templates.Current.Create("KivBlur", Node.Parent);
        blurEffect = overlay.Get<Sprite>()!;
        blurMaterial = blurEffect.Material!;
        if (textureBG is Sprite sprite) (blurEffect.SpriteName, blurEffect.Bundle) = (sprite.SpriteName, sprite.Bundle);
        else blurMaterial.SetTexture("_MainTex", ((TextureWidget)textureBG).Texture);
        (blurEffect.Pivot, blurEffect.Depth) = (textureBG.Pivot, textureBG.Depth);
        overlay.SetSize(textureBG.Width, textureBG.Height);
        overlay.Position = textureBG.Node.Position;
        overlay.Index = Node.Index + 1;
        SetBlurRadius(0);
    }

    public void DestroyBlurEffect()
    {
        if (blurEffect != null) blurEffect.Node.Destroy();
        (blurEffect, blurMaterial, blurSize) = (null, null, 0);
    }

    public void SetBlurRadius(float size)
    {
        blurSize = size;
        blurMaterial?.SetFloat(Radius, size);
    }

    public void ApplyBlurEffect() => SetBlurRadius(FullBlur);

    /// <summary>Blurs it more and more.</summary>
    public async Task ChangeBlurSize()
    {
        blurMaterial?.SetFloat(Radius, 0);
        while (blurSize < FullBlur)
        {
            SetBlurRadius(blurSize + Stage.Current.Delta * SizingSpeed);
            await NextFrame();
        }
        await NextFrame();
    }
}
