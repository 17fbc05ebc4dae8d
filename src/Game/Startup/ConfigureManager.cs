namespace Game.AssetBundles;

/// <summary>Where bundles lie here and on the server, and the state of the patch.</summary>
public static class ConfigureManager
{
    sealed class State
    {
        public string AssetBundlesResURL = "", BuildNumberString = "";
        public bool OnBackgroundDownloadModule, ReStartApp;
        public PATCH_STATE CurrentPatchState;
    }

    public const string BuildEncryptAssetBundlesOutputPathFolderName = "iphonehd/assetBundle", BuildUnEncryptAssetBundlesOutputPathFolderName = "iphonehd/assetBundle";
    public const bool AssetBundlesUseCipher = false;
    public const EncryptType AssetBundleEncryptType = EncryptType.AES;
    public const string CurrentVersionCategory = "dist", CurrentPlatformName = "aos";
    public const string EncryptAssetBundlesFolderName = CurrentPlatformName, UnEncryptAssetBundlesFolderName = CurrentPlatformName;

    static State Now => Stage.Current.One<State>();

    /// <summary>For enciphered bundles and product pictures. Who serves such files puts both texts into the settings of the clients.</summary>
    public static string AssetBundleEncryptKey => Stage.Current.Device.Settings.GetText("assetKey");
    public static string AssetBundleIV => Stage.Current.Device.Settings.GetText("assetIV");

    /// <summary>The address of the bundle server, from the resource list.</summary>
    public static string AssetBundlesResURL
    {
        get => Now.AssetBundlesResURL;
        set => Now.AssetBundlesResURL = value;
    }

    /// <summary>The folder of the present build there.</summary>
    public static string BuildNumberString
    {
        get => Now.BuildNumberString;
        set => Now.BuildNumberString = value;
    }

    /// <summary>Nothing turns it on.</summary>
    public static bool OnBackgroundDownloadModule
    {
        get => Now.OnBackgroundDownloadModule;
        set => Now.OnBackgroundDownloadModule = value;
    }

    /// <summary>The game must start anew when the patch ends.</summary>
    public static bool ReStartApp
    {
        get => Now.ReStartApp;
        set => Now.ReStartApp = value;
    }

    public static PATCH_STATE CurrentPatchState
    {
        get => Now.CurrentPatchState;
        set => Now.CurrentPatchState = value;
    }

    /// <summary>Bundles arrive compressed.</summary>
    public static bool UseAssetBundleCustomCompress => true;
    public static bool UseTotalBuild => false;

    public static string AssetBundleLocalURL => AppContext.Instance.GetPathForDocuments()[..^1];
    public static string AssetBundlesLocalPath => $"{AssetBundleLocalURL}/{BuildUnEncryptAssetBundlesOutputPathFolderName}/{CurrentPlatformName}";
    public static string AssetBundleServerPath =>
        $"{AssetBundlesResURL}/neokaz/{CurrentVersionCategory}/{GameContext.Instance.getClientVer()}/{CurrentPlatformName}/{BuildNumberString}";
    public static string StreamingAssetPathForAssetBundle => $"{AppContext.Instance.GetPathForStreamingAssets()}assetBundle/{CurrentPlatformName}";
    public static string ProductAttrLocalPath => $"{AssetBundleLocalURL}/iphonehd/iphonehd/productAttr";
}
