namespace Game;

/// <summary>Shows a picture of the atlas, a downloaded file or one out of a bundle; the widget is added when it is first needed.</summary>
public sealed class ImageChanger : Component
{
    Sprite? uiSprite;
    TextureWidget? uiTexture;
    ImageTypes imageType;
    bool loadFromAssetBundle;
    string assetBundleName = "", shown = "";

    public Sprite UiSprite => uiSprite == null ? uiSprite = Node.GetOrAdd<Sprite>() : uiSprite;
    public TextureWidget UiTexture => uiTexture == null ? uiTexture = Node.GetOrAdd<TextureWidget>() : uiTexture;
    public ImageTypes ImageType { get => imageType; set => imageType = value; }
    public bool IsSpriteDraw => imageType == ImageTypes.Sprite;

    public void SetType(ImageTypes imageType) => this.imageType = imageType;

    public void Change(string pathOrName, string assetBundleName = "")
    {
        if (imageType == ImageTypes.Texture) TextureChange(pathOrName, assetBundleName);
        else if (imageType == ImageTypes.Sprite) SpiteChange(pathOrName);
    }

    public void SpiteChange(string spritename) => UiSprite.SpriteName = spritename;

    /// <summary>A missing file changes nothing. What is shown already isn't loaded again.</summary>
    public void TextureChange(string pathOrName, string assetBundleName = "")
    {
        bool isSame = loadFromAssetBundle && this.assetBundleName == assetBundleName && shown == pathOrName;
        AssetBundleCheck(assetBundleName);
        if (!loadFromAssetBundle)
        {
            var path = AppContext.Instance.GetResourcePath($"{AppContext.Instance.ResDirName}/{pathOrName}");
            if (KivUtils.GetImageFromDocument(path, null, false) is not { } picture) return;
            UiTexture.Texture = picture;
        }
        else if (!isSame) UiTexture.Texture = KivUtils.GetTexture2DFromAssetbundle(assetBundleName, pathOrName);
        shown = pathOrName;
    }

    public void AssetBundleCheck(string assetBundleName)
    {
        loadFromAssetBundle = assetBundleName != "";
        if (loadFromAssetBundle) this.assetBundleName = assetBundleName;
    }
}
