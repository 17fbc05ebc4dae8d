namespace Game;

/// <summary>Shows a downloaded picture, such as a portrait, as soon as it is there.</summary>
public sealed class PlayerImageChanger : Component
{
    const int Pieces = 3;                       // folder, person and file

    ImageChanger? imageChanger;
    string imagePath = "";

    ImageChanger ImageChanger => imageChanger == null ? imageChanger = Node.GetOrAdd<ImageChanger>() : imageChanger;

    /// <summary>The last three pieces of what is written. Only the start loads it, and `SetTexture`.</summary>
    public string ImagePath { get => imagePath; set => imagePath = string.Join('/', value.Split('/').TakeLast(Pieces)); }

    protected override void OnStart() => SetTexture();

    public void SetTexture()
    {
        if (PrimitiveUtils.IsNullOrEmpty(imagePath)) return;
        ImageChanger.UiTexture.Texture = KivUtils.GetImageFromDocument(AppContext.Instance.GetResourcePath($"{AppContext.Instance.ResDirName}/{imagePath}"), null, false);
    }
}
