using SkiaSharp;

namespace Game;

/// <summary>Covers the screen with a texture that has a hole over each of its widgets.</summary>
public sealed class KivUIMaskMaker : Component
{
    static readonly SKColor grey = new(128, 128, 128), hole = new(255, 255, 255, 0);
    public TextureWidget? uITexture;
    public List<Widget> MaskSources = [];
    public Camera? uICamera;
    public Panel? uIPanel;                      // follows by itself
    public int ScreenWidth = 1136, ScreenHeight = 640;
    public byte BaseAlpha = 255;
    public bool MakeOnce = true;

    protected override void OnStart() => MakeTexture();

    public void MakeTexture()
    {
        if (uITexture == null) return;
        if (uICamera == null) uICamera = Stage.Current.AllCameras.FirstOrDefault(c => c.Node.Name == "CameraDepth40");
        if (uICamera == null) uICamera = Stage.Current.CameraOf(Node);
        (ScreenWidth, ScreenHeight) = ((int)Stage.Current.Width, (int)Stage.Height);
        uITexture.SetSize(ScreenWidth, ScreenHeight);
        var mask = new Texture(ScreenWidth, ScreenHeight);
        mask.Fill(0, 0, ScreenWidth, ScreenHeight, grey.WithAlpha(BaseAlpha));
        foreach (var widget in MaskSources)
        {
            var point = uICamera.ToScreen(widget.Node.Position);
            LegacyLog.LogWarning($"Position  before : {widget.Node.Position} / after : {point}", 10);
            mask.Fill((int)point.X, (int)point.Y, widget.Width, widget.Height, hole);
        }
        uITexture.Material ??= new("Kiv/Mask");
        uITexture.Material.SetTexture("_Mask", mask);
    }
}
