namespace Game;

/// <summary>Prepares the program for the game, then shows the title.</summary>
public sealed class InitSceneManager : Component
{
    const string ScreenMayDim = "screenOff";
    const int TitleScene = 1;

    protected override void OnStart()
    {
        if (Stage.Current.Scene == "") return;          // in a preview
        KivUtils.setKeepScreenOn(!KivUserDefault.Instance.GetBoolForKey(ScreenMayDim));
        GameContext.Instance.setClientVer(Build.CLIENT_VER);
        GameData.Instance.bCacheAssetBundle = true;
        ChangeLevel();
    }

    public void ChangeLevel()
    {
        if (File.Exists($"{ConfigureManager.AssetBundlesLocalPath}/{ConfigureManager.CurrentPlatformName}")) AssetLoader.Instance.Initialize();
        KivUtils.startLoadLevel(TitleScene).Forget();
    }
}
