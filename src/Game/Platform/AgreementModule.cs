namespace Game;

/// <summary>
/// The agreement module of this machine. It asks the player once, before the first game, and answers each start once.
/// </summary>
public sealed class AgreementModule
{
    const string Agreed = "agreed";

    readonly Settings store = Stage.Current.Device.SettingsOf("agreement");
    (string Target, string Method) agreement, device;

    public void setUserAgreeCallback(string target, string method) => agreement = (target, method);
    public void setActiveUserCallback(string target, string method) => device = (target, method);

    public void start() => start("LIVE_SERVER");
    public void start(string serverState, bool showNotice) => start(serverState);

    public void start(string serverState)
    {
        Answer(device, QmxActiveUserPluginInterface.ACTIVE_USER_GETDID_SUCCESS);
        if (store.Has(Agreed)) Answer(agreement, QmxActiveUserPluginInterface.USER_AGREE_SUCCESS);
        else AgreementPopup.Create(isAccepted =>
        {
            if (!isAccepted) return;
            store.Set(Agreed, 1);
            Answer(agreement, QmxActiveUserPluginInterface.USER_AGREE_SUCCESS);
        });
    }

    public void showUserAgreeTerms(string? url)
    {
        // A page beside the game is never closed in it.
        if (string.IsNullOrEmpty(url)) AgreementPopup.Read(() => Answer(agreement, QmxActiveUserPluginInterface.USER_AGREE_TERMS_CLOSE));
        else Stage.Current.Device.Open(url);
    }

    public void resetUserAgree() => store.Delete(Agreed);
    public string getVersion() => "1";
    public string getDID() => GameContext.Instance.getDid() ?? "";

    // Nothing to show, to count or to permit.
    public void useTestServer() { }
    public void setLogged(bool isLogged) { }
    public void setEnableUserAgreeUI() { }
    public void setEnableUserAgreeUI(int colorType) { }
    public void onActivityStarted() { }
    public void onActivityStopped() { }
    public void setEnableRequestStoragePermission() { }
    public void showNotice(string target, string method) => PlatformModules.Answer(target, method, "0");
    public void getNoticePopupInfo(string target, string method) => PlatformModules.Answer(target, method, "");
    public void setServerId(string serverId) { }
    public void setGameLanguage(string language) { }
    public void setNetworkTimeoutSeconds(int seconds) { }
    public void requestPermissionViewData(string target, string method) => PlatformModules.Answer(target, method, "");
    public void setIsShowPermissionView(bool isShown) { }
    public void sendFunnelsLogs(string track, string tag) { }
    public void requestUserPermissions(string requests, string target, string method) => PlatformModules.Answer(target, method, "0");

    static void Answer((string Target, string Method) receiver, int code)
    {
        if (receiver.Target is not null) PlatformModules.Answer(receiver.Target, receiver.Method, code.ToString());
    }
}
