namespace Game.AssetBundles;

/// <summary>Keeps the local bundles in step with the server's: finds out which are missing, old or damaged, and in the end takes over the server's manifest.</summary>
public sealed class AssetBundleUpdateManager : SingletonBehaviour<AssetBundleUpdateManager>
{
    const int Archives = 10;
    const string Manifest = ConfigureManager.CurrentPlatformName, Sizes = "filedatas.txt", AllBundles = "iphonehd/assetBundle", OldFolder = "AOS";

    /// <summary>The bundles to fetch, and for each its hash, or its name when it is missing here.</summary>
    public readonly List<string> m_NeedDownloadAssetBundleNamesList = [], m_NeedDownloadAssetBundleHashList = [];
    /// <summary>The length of each bundle as it is served.</summary>
    public Dictionary<string, long> AssetFilesLength = [];
    public ResourceUpdateController.OnMsgCallback? m_onMsg;
    BundleManifest? m_serverAssetBundleManifest;
    byte[]? serverManifestFile;
    bool m_LocalAssetBundlesIsNotEqualServerAssetBundles;
    int m_NeedDownLoadAssetBundlesTotalNum, m_CurrentDownLoadedAssetBundlesTotalNum;

    /// <summary>A manifest request has failed in this run.</summary>
    public bool m_HasError { get; private set; }

    // ---- before the download

    /// <summary>Fills the list of bundles to fetch. False when there are neither bundles here nor a server that tells them.</summary>
    public async Task<bool> PrepareUpdateAssetBundle(string serverPath, string localPath, bool isCiphered)
    {
        LegacyLog.Log("PrepareUpdateAssetBundle Called");
        m_NeedDownloadAssetBundleNamesList.Clear();
        m_NeedDownloadAssetBundleHashList.Clear();
        m_HasError = false;
        var all = $"{ConfigureManager.AssetBundleLocalURL}/{AllBundles}";
        if (FileIOManager.CheckFolderExists(all, OldFolder)) FileIOManager.DeleteDirectory(all, true);
        if (ResUpdateList.Instance.IsFirst)
        {
            var names = Enumerable.Range(1, Archives).Select(i => $"archive{i}.zip").ToList();
            var lengths = await Own(Stage.Current.Work(Task.WhenAll(names.Select(n => Delivery.Measure($"{serverPath}/{n}")))));
            for (int i = 0; i < Archives; i++)
            {
                AssetFilesLength[names[i]] = lengths[i];
                AddNeedDownloadAssetBundleList(names[i], names[i]);
            }
            Mark();
            return true;
        }
        await DownloadFileLengthData(serverPath, localPath);
        var (localManifest, serverManifest) = ($"{localPath}/{Manifest}", $"{serverPath}/{Manifest}");
        LegacyLog.Log("local:" + localManifest);
        LegacyLog.Log("server:" + serverManifest);
        bool isHere = File.Exists(localManifest);
        LegacyLog.Log(isHere ? "GetAssetBundleManifest :" + localManifest : "CheckFileIsExist is False");
        var local = isHere ? GetAssetBundleManifest(localManifest, isCiphered, out _) : null;
        if (await FetchManifest(serverPath) is not { } server)
        {
            if (!isHere) LegacyLog.Log("Manifest file download Failed from Server !!");
            if (local is not null) AssetBundleManager.m_AssetBundleManifest = local;
            return local is not null;
        }
        if (local is null) ConfigureManager.ReStartApp = true;
        await Compare(server, local, localPath);
        DeleteOthers(server, local, localPath);
        m_NeedDownLoadAssetBundlesTotalNum += m_NeedDownloadAssetBundleNamesList.Count;
        AssetBundleManager.m_AssetBundleManifest = server;
        return true;
    }

    // Each bundle's own file tells whether it has to be fetched, so that nothing comes twice and damage is mended.
    async Task Compare(BundleManifest server, BundleManifest? local, string localPath)
    {
        LegacyLog.Log("2 file check begin :" + server.Names.Count);
        var sizes = AssetFilesLength;
        var whole = await Own(Stage.Current.Work(Task.Run(() => server.Names.AsParallel().Where(name => IsWhole(name, server.Find(name)!.Hash)).ToHashSet())));
        foreach (var name in server.Names)
        {
            var hash = server.Find(name)!.Hash;
            if (local?.Find(name)?.Hash != hash) Mark();
            if (whole.Contains(name)) continue;
            Mark();
            bool isKnown = local?.Find(name) is not null;
            if (!isKnown) LegacyLog.Log("File Missing : " + name);
            AddNeedDownloadAssetBundleList(name, isKnown ? hash : name);
        }
        LegacyLog.Log("3 dependencies check begin");
        if (server.Names.Any(n => !server.Find(n)!.Needs.SequenceEqual(local?.Find(n)?.Needs ?? []))) Mark();

        // One that is still as it was served is unpacked later.
        bool IsWhole(string name, string hash)
        {
            if (InnerPath.Of(localPath, name) is not { } path || !File.Exists(path)) return false;
            var file = File.ReadAllBytes(path);
            return BundleFile.IsWhole(file, hash) || !FileIOManager.CheckBundleTag(file) && local?.Find(name)?.Hash == hash && sizes.GetValueOrDefault(name) == file.Length;
        }
    }

    void DeleteOthers(BundleManifest server, BundleManifest? local, string localPath)
    {
        LegacyLog.Log("4 local file check begin");
        foreach (var name in local?.Names.Where(n => server.Find(n) is null) ?? [])
        {
            Mark();
            if (InnerPath.Of(localPath, name) is null) continue;
            FileIOManager.DeleteFile($"{localPath}/{name}");
            FileIOManager.IfDeletedFileCurrentDirectoryIsEmptyDeleteRecursively($"{localPath}/{name}");
        }
    }

    void Mark()
    {
        if (!m_LocalAssetBundlesIsNotEqualServerAssetBundles) m_NeedDownLoadAssetBundlesTotalNum++;
        m_LocalAssetBundlesIsNotEqualServerAssetBundles = true;
    }

    public void AddNeedDownloadAssetBundleList(string name, string hash)
    {
        m_NeedDownloadAssetBundleNamesList.Add(name);
        m_NeedDownloadAssetBundleHashList.Add(hash);
    }

    public void ClearNeedDownloadAssetBundleList() => m_NeedDownloadAssetBundleNamesList.Clear();

    public long GetAssetBundleDownloadLength(List<string> names)
    {
        foreach (var name in names) if (!AssetFilesLength.ContainsKey(name)) LegacyLog.Log("Can not find Asset File Length :" + name);
        return names.Sum(n => AssetFilesLength.GetValueOrDefault(n));
    }

    /// <summary>The content that a bundle of the server has; none for an archive.</summary>
    public string? HashOf(string bundle) => m_serverAssetBundleManifest?.Find(bundle)?.Hash;

    // ---- from the server

    // An answer that is no list leaves the one before.
    async Task DownloadFileLengthData(string serverPath, string localPath)
    {
        var (list, address) = ($"{localPath}/{Sizes}", $"{serverPath}/{Sizes}");
        LegacyLog.Log("Download file length Data from:" + address);
        if (await Fetch(address) is { } bytes && System.Text.Encoding.UTF8.GetString(bytes) is var text && text.Split('\n').All(l => l == "" || l.Contains('%')))
            FileIOManager.FileSave(list, text);
        AssetFilesLength = FileIOManager.LoadFilesLength(list) ?? [];
        LegacyLog.Log("DownloadFileLengthData finish :" + AssetFilesLength.Count);
    }

    async Task<BundleManifest?> FetchManifest(string serverPath)
    {
        var address = $"{serverPath}/{Manifest}";
        if (await Fetch(address) is { } bytes && BundleManifest.From(Bundle.Open(Manifest, bytes)) is { } manifest)
        {
            (serverManifestFile, m_serverAssetBundleManifest) = (bytes, manifest);
            return manifest;
        }
        m_HasError = true;
        Stage.Log($"{address} brings no manifest");
        return null;
    }

    async Task<byte[]?> Fetch(string address)
    {
        try
        {
            return await Own(Stage.Current.Work(Task.Run(() => Delivery.Fetch(address))));
        }
        catch (Exception e) when (e is HttpRequestException or IOException or OperationCanceledException or InvalidOperationException or NotSupportedException)
        {
            Stage.Log($"{address}: {e.Message}");
            return null;
        }
    }

    // ---- after the download

    /// <summary>Takes over the server's manifest, now that all its bundles are here. False when it can't be had; the old one stays.</summary>
    public async Task<bool> OnUpdateLocalManifestFile()
    {
        var path = $"{ConfigureManager.AssetBundlesLocalPath}/{Manifest}";
        if (m_LocalAssetBundlesIsNotEqualServerAssetBundles)
        {
            if (serverManifestFile is null && await FetchManifest(ConfigureManager.AssetBundleServerPath) is null)
            {
                LegacyLog.LogError("!!! Manifest Update Failed~!! Error Occured!!");
                return false;
            }
            FileIOManager.BytesConvertToFile(serverManifestFile!, path);
            m_CurrentDownLoadedAssetBundlesTotalNum++;
            m_LocalAssetBundlesIsNotEqualServerAssetBundles = false;
            m_onMsg?.Invoke(new ResUpdateProgressMsg(m_CurrentDownLoadedAssetBundlesTotalNum, m_NeedDownLoadAssetBundlesTotalNum, ResourceFile.Bundle, path));
        }
        if (File.Exists(path)) AssetBundleManager.m_AssetBundleManifest = GetAssetBundleManifest(path, false, out _);
        LegacyLog.Log("OnUpdateLocalManifestFile Called");
        return true;
    }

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
