using System.Security.Cryptography;
using Game.AssetBundles;

namespace Game;

// Pictures that were downloaded into the resource folder. They are kept until memory is to be freed: who holds one just forgets it.
public sealed partial class KivUtils
{
    const string ProductImages = "productAttr";

    readonly Dictionary<string, Texture?> m_dictTextureCache = [];

    static string DocumentPath(string relativePath) => AppContext.Instance.GetResourcePath($"{AppContext.Instance.ResDirName}/{relativePath}");

    /// <summary>None when there is no such picture. Kept ones are read once; only they may be enciphered.</summary>
    public static Texture? GetImageFromDocument(string filePath, TextureWidget? texture = null, bool bUseDic = true)
    {
        if (!bUseDic) return ReadDocument(filePath) is { } plain ? Texture.From(plain) : null;
        var kept = Instance.m_dictTextureCache;
        if (kept.TryGetValue(filePath, out var known)) return known;
        if (ReadDocument(filePath) is not { } bytes) return null;
        if (filePath.Contains(ProductImages) && bytes is [FileIOManager.EncipheredImage, ..]) bytes = Decipher(bytes);
        return kept[filePath] = Texture.From(bytes);
    }

    public static Texture? GetImageFromDocumentAndResize(string filePath, int width, int height)
    {
        var kept = Instance.m_dictTextureCache;
        string key = filePath + width + height;
        if (kept.TryGetValue(key, out var known)) return known;
        return GetImageFromDocument(filePath, null, false) is { } whole ? kept[key] = ScaleTexture(whole, width, height) : null;
    }

    public static Texture ScaleTexture(Texture source, int width, int height)
    {
        var scaled = new Texture(width, height);
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++) scaled[x, y] = (SkiaSharp.SKColor)source.Sample((x + .5f) / width, (y + .5f) / height);
        return scaled;
    }

    public static void SetTexture(string imgPath, TextureWidget texture, TEXTURE_TYPE type = TEXTURE_TYPE.NONE) => texture.Texture = type switch
    {
        TEXTURE_TYPE.NONE => GetImageFromDocument(DocumentPath(imgPath), texture),
        TEXTURE_TYPE.HELP => GetImageFromDocument(DocumentPath($"helpImage/{imgPath}.png"), texture),
        _ => null,
    };

    /// <summary>By a code such as a club's.</summary>
    public static Texture? GetTexture2D(string folder, string code)
    {
        var path = DocumentPath($"{folder}/{code.ToUpperInvariant()}.png");
        var texture = GetImageFromDocument(path);
        if (texture is null) LegacyLog.LogWarning("<<--- KivLogoChanger texture is NULL !! : " + path);
        return texture;
    }

    public static Texture? GetTexture2DFromAssetbundle(string assetBundleName, string assetName) => AssetLoader.Instance.LoadFromFileTexture(assetBundleName, assetName);

    /// <summary>Writes into the resource folder.</summary>
    public static void WriteFile(string fileName, byte[] bytes) =>
        WholeFile.Write(AppContext.Instance.GetInnerPath(AppContext.Instance.ResDirName + fileName), stream => stream.Write(bytes));

    // Names come from the server: none may lead out of the documents.
    static byte[]? ReadDocument(string filePath) =>
        InnerPath.Of(AppContext.Instance.GetPathForDocuments(), filePath) is not { } path ? null : File.Exists(path) ? File.ReadAllBytes(path) : ReadDrawing(filePath);

    // Previews have no downloads, but the drawings that those are made from.
    static byte[]? ReadDrawing(string filePath)
    {
        const string items = "itemAttr/", skills = "skill/", badges = "badge/";
        var folder = DocumentPath("");
        if (!filePath.StartsWith(folder)) return null;
        var name = Path.ChangeExtension(filePath[folder.Length..], null);
        if (name.StartsWith(skills) && char.IsDigit(name[^1])) name = name[..^2];             // all levels of a skill look alike
        return Stage.Current.Content.Common.Read($"pictures/{name}.svg")
            ?? (name.StartsWith(items) ? ReadItemDrawing(name[items.Length..]) : name.StartsWith(badges) ? ReadBadgeDrawing(name[badges.Length..]) : null);
    }

    // A club wears its crest or a badge that it has won.
    static byte[]? ReadBadgeDrawing(string code) =>
        Stage.Current.Content.Common.Read($"sprites/crest/{(code.StartsWith("LOGO_") ? code[5..] : code)}.svg") ?? Stage.Current.Content.Common.Read($"sprites/item/{code.ToLowerInvariant()}.svg");

    static byte[]? ReadItemDrawing(string code)
    {
        static JsonArray Rows(string file) => Stage.Current.Content.Common.Read(file) is { } table ? JsonNode.Parse(table)!.AsArray() : [];
        bool IsFor(string codes) => codes.EndsWith('*') ? code.StartsWith(codes[..^1]) : code == codes;
        var key = Rows("tables/items.json").FirstOrDefault(i => $"{i!["itemAttrCode"]}" == code)?["picture"]
            ?? Rows("world/items.json").FirstOrDefault(i => JsonUtils.GetList(i, "codes", c => $"{c}").Exists(IsFor))?["key"];
        return Stage.Current.Content.Common.Read($"sprites/item/{key ?? "mystery"}.svg");
    }

    static byte[] Decipher(byte[] bytes)
    {
        try
        {
            return CipherManager.Decrypt(bytes, ConfigureManager.AssetBundleEncryptKey, ConfigureManager.AssetBundleIV, ConfigureManager.AssetBundleEncryptType) ?? [];
        }
        catch (Exception e) when (e is CryptographicException or ArgumentException)
        {
            Stage.Log("a product picture can't be deciphered: " + e.Message);
            return [];
        }
    }

    // ---- memory

    /// <summary>Forgets what was kept, when a popup closes or the switcher frees memory.</summary>
    public static void UnusedAssets()
    {
        // What is in sight stays, or it would be missing for a moment where it is shown anew.
        foreach (var (path, texture) in Instance.m_dictTextureCache) if (texture is not { IsInSight: true }) Instance.m_dictTextureCache.Remove(path);
        CardController.ClearPlayerTextureCash();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);          // beside the game, which must not stop
    }

    public static async Task UnloadUnusedAssets()
    {
        await Instance.EndOfFrame();
        UnusedAssets();
    }

    public static void UnloadUnusedAssetBundle(string assetBundleName)
    {
        Indicator.Instance.show();
        try
        {
            AssetLoader.Instance.UnloadAssetBundle(assetBundleName);
        }
        finally
        {
            Indicator.Instance.hide();
        }
    }
}
