namespace Game;

/// <summary>Draws the picture of its node in a colour of its own.</summary>
public sealed class KivExtSprite : Component
{
    public Colour color = new(1, 1, 1);

    protected override void OnStart()
    {
        var picture = Node.Get<TextureWidget>();
        if (picture == null)
        {
            LegacyLog.Log("get texture failed", 10);
            return;
        }
        LegacyLog.Log(PrimitiveUtils.Format("Color : {0}, {1}, {2}, {3}", color.Red, color.Green, color.Blue, color.Alpha), 10);
        var material = new Material("Kiv/ExtSprite");
        material.SetTexture("_MainTex", picture.Texture);
        material.SetColour("_Color", color);
        picture.Material = material;
    }
}
