namespace Game;

/// <summary>Walks the bundles that the start needs, between the patch and the tables.</summary>
public sealed class AssetBundleCachingManager : Component
{
    sealed class Registration
    {
        public AssetBundleCachingManager? One;
    }

    readonly List<string> bundles = [], objects = [];
    int m_currIdx, m_maxCnt;

    public static AssetBundleCachingManager instance => Stage.Current.One<Registration>().One!;

    public int GetCurrentIdx() => m_currIdx;
    public int GetMaxCnt() => m_maxCnt;

    protected override void OnCreate()
    {
        Stage.Current.One<Registration>().One = this;
        Node.IsKept = true;
        bundles.Add("prevload.prefab");
        objects.Add("PrevLoad");
    }

    /// <summary>Tells the progress for each bundle, whether it is there or not, and the end.</summary>
    public void StartAssetBundlesCaching(Action? end, Action? progress)
    {
        m_maxCnt = bundles.Count;
        for (int i = 0; i < m_maxCnt; i++)
        {
            m_currIdx = i + 1;
            progress?.Invoke();
            bool exists = Exists(bundles[i]);
            LegacyLog.Log(bundles[i] + (exists ? " file exists." : " file is missing."));
            if (exists) LegacyLog.Log($"@@@ preloading : {objects[i]}( {m_currIdx} / {m_maxCnt}) complete\n");
        }
        LegacyLog.Log("@@@ (preloading of all files complete) @@@\n");
        end?.Invoke();
    }

    /// <summary>Loads one object and parks it here.</summary>
    public void PrevLoading(string bundleName, string objectName)
    {
        LegacyLog.Log($"{bundleName} {objectName} {ConfigureManager.AssetBundlesLocalPath}/{bundleName}");
        if (!Exists(bundleName))
        {
            LegacyLog.LogError(bundleName + " file is missing, so it is not preloaded.");
            return;
        }
        var template = AssetLoader.Instance.LoadFromFile(bundleName, objectName);
        if (template == null) return;
        var parked = template.Copy(Node);
        parked.LocalPosition = Vector3.Zero;
        parked.LocalScale = Vector3.One;
        parked.Active = false;
    }

    static bool Exists(string bundleName) => Stage.Current.Content.Find(bundleName) is not null || File.Exists($"{ConfigureManager.AssetBundlesLocalPath}/{bundleName}");
}
