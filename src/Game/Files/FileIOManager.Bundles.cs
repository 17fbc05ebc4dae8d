namespace Game.AssetBundles;

// Bundles arrive as ZIP files with one entry, the bundle itself.
public static partial class FileIOManager
{
    const int TagLength = 6;

    /// <summary>A file that begins with it is a bundle ready to be opened.</summary>
    public static ReadOnlySpan<byte> BUNDLE_TAG => BundleFile.Tag;
    public static ReadOnlySpan<byte> LZMA_TAG => "Kiv100"u8;

    public static bool CheckBundleTag(byte[] bytes) => bytes.AsSpan().StartsWith(BUNDLE_TAG);
    public static bool CheckLZMATag(byte[] bytes) => bytes.AsSpan().StartsWith(LZMA_TAG);

    public static void PutLZMATag(byte[] bytes)
    {
        if (bytes.Length >= TagLength) LZMA_TAG.CopyTo(bytes);
    }

    public static bool isManifestFile(string path) => path[(path.LastIndexOf('/') + 1)..] == ConfigureManager.CurrentPlatformName;

    /// <summary>Puts the plain bundle in the place of the compressed one. It is extracted into the back folder first.</summary>
    public static void DeCompressLZMAfromFileInfo(FileInfo file, string back)
    {
        var path = PathOf(file);
        if (path.Contains(".manifest")) LegacyLog.Log("fullName.Contains(\".manifest\") :" + path);
        else if (isManifestFile(path)) LegacyLog.Log("isManifestFile(fullName :" + path);
        else if (!IsBundleName(path)) LegacyLog.Log("Unknown Type :" + path);
        else
        {
            try
            {
                if (!Decompress(path, back)) LegacyLog.Log($"File Not Found Exception : {back} + {file.Name}");
            }
            catch (InvalidDataException e)
            {
                LegacyLog.LogError($"{path} is damaged: {e.Message}");      // the others go on
            }
        }
    }

    public static void DecompressLZMA(string folder, string back)
    {
        if (!IsFolder(folder)) return;
        Directory.CreateDirectory(Inner(back));
        foreach (var path in Candidates(folder)) if (!Decompress(path, back)) throw new FileNotFoundException($"{path} holds no bundle of its own name");
        DeleteDirectory(back, true);
    }

    public static void CompressLZMA(string folder)
    {
        if (!IsFolder(folder)) return;
        foreach (var path in Candidates(folder).Where(IsPlain))
        {
            ZipUtil.Zip(Inner(path + ".zip"), path);
            File.Move(path + ".zip", path, overwrite: true);
        }
    }

    /// <summary>
    /// Finds the bundles that a patch has left compressed, each with the folder to extract it through. On the first run there
    /// is nothing to check.
    /// </summary>
    public static Dictionary<FileInfo, string>? CheckResoruces()
    {
        if (ResUpdateList.Instance.IsFirst) return null;
        ConfigureManager.CurrentPatchState = PATCH_STATE.CHECK;
        string folder = ConfigureManager.AssetBundlesLocalPath, manifestPath = $"{folder}/{ConfigureManager.CurrentPlatformName}";
        var names = AssetBundleUpdateManager.GetAssetBundleManifest(manifestPath, false, out _)?.Names ?? [];
        LegacyLog.Log("Manifest:" + manifestPath);
        LegacyLog.Log($"Manifest Bundle Total : {names.Count} / Bundle Folder File Total : {(Directory.Exists(folder) ? Files(folder).Length : 0)}");
        var sizes = AssetBundleUpdateManager.Instance == null ? [] : AssetBundleUpdateManager.Instance.AssetFilesLength;
        var jobs = new Dictionary<FileInfo, string>();
        bool hasFailed = false;
        foreach (var name in names)
        {
            var file = new FileInfo($"{folder}/{name}");
            string? fault = !file.Exists ? "File Missing:" + name
                : !sizes.TryGetValue(name, out long size) ? "Not checked File size :" + name
                : file.Length == size ? $"File Not Decompressed : {name} : {file.Length} / {size}"
                : null;
            if (fault is null) continue;
            LegacyLog.Log(fault);
            hasFailed = true;
            if (file.Exists && sizes.ContainsKey(name)) jobs.Add(file, folder + "/back");
        }
        LegacyLog.Log(hasFailed ? "File Patch Failed!!" : "File Patch Successfully Updated");
        LegacyLog.Log("Check Resource Completed :" + jobs.Count);
        return jobs;
    }

    // False when the ZIP file holds no file of the bundle's name. A bundle that is plain already stays.
    static bool Decompress(string path, string back)
    {
        if (new FileInfo(path).Length <= TagLength || IsPlain(path)) return true;
        ZipUtil.Unzip(path, Inner(back));
        var extracted = $"{back}/{Path.GetFileName(path)}";
        if (!File.Exists(extracted)) return false;
        File.Move(extracted, Inner(path), overwrite: true);
        return true;
    }

    /// <summary>Whether it is a bundle ready to be opened.</summary>
    internal static bool IsPlain(string path)
    {
        var start = new byte[TagLength];
        using var file = File.OpenRead(path);
        file.ReadAtLeast(start, TagLength, throwOnEndOfStream: false);
        return file.Length > TagLength && CheckBundleTag(start);
    }

    static bool IsFolder(string folder)
    {
        if (Directory.Exists(folder)) return true;
        LegacyLog.Log("LZMA- compress : Con not read directory !!" + folder);
        return false;
    }

    static IEnumerable<string> Candidates(string folder) =>
        Files(folder).Select(PathOf).Where(p => !p.Contains(".manifest") && !isManifestFile(p) && IsBundleName(p));

    static bool IsBundleName(string path) =>
        path.Contains(".prefab", StringComparison.OrdinalIgnoreCase) || path.Contains(".texture", StringComparison.OrdinalIgnoreCase) || Path.GetExtension(path) == "";

    static string PathOf(FileInfo file) => file.FullName.Replace('\\', '/');
}
