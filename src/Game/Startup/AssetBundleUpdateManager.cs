namespace Game.AssetBundles;

/// <summary>Keeps the local bundles in step with the server's.</summary>
public sealed class AssetBundleUpdateManager : SingletonBehaviour<AssetBundleUpdateManager>
{
    /// <summary>The length of each bundle as it is served.</summary>
    public Dictionary<string, long> AssetFilesLength = [];

    public static BundleManifest? GetAssetBundleManifest(string path, bool isCiphered, out byte[]? bytes)
    {
        bytes = File.Exists(path) ? FileIOManager.FileConvertToBytes(path) : null;
        if (isCiphered) bytes = CipherManager.Decrypt(bytes, ConfigureManager.AssetBundleEncryptKey, ConfigureManager.AssetBundleIV, EncryptType.AES);
        if (bytes is null) LegacyLog.LogError("File Load Fail:" + path);
        var manifest = bytes is null ? null : BundleManifest.From(Bundle.Open(Path.GetFileName(path), bytes));
        if (manifest is null) LegacyLog.LogError("_localAssetBundleManifest is null. please retry login");
        return manifest;
    }
}
