namespace Game;

/// <summary>Asks for the player's agreement before anything is downloaded, and shows the terms later. The module answers to its name.</summary>
public sealed class ActiveUser : SingletonBehaviour<ActiveUser>
{
    public delegate void UserAgreeCallback();

    QmxActiveUserPlugin? activeUser;
    UserAgreeCallback? userAgreeCB;

    public static new ActiveUser Instance => GetOrCreateInstance();

    protected override void OnCreate()
    {
        if (IsSecond)
        {
            Node.Destroy();
            return;
        }
        base.OnCreate();
        Node.Name = nameof(ActiveUser);
        activeUser = new();
        activeUser.setLogged(false);
    }

    protected override void OnPause(bool paused)
    {
        if (paused) activeUser?.onApplicationPaused(); else activeUser?.onApplicationResumed();
    }

    public void initActiveUser(UserAgreeCallback callback)
    {
        userAgreeCB = callback;
        showUserAgreeUI();
    }

    public void registerUserAgreeCallback(UserAgreeCallback callback) => userAgreeCB = callback;

    public void showUserAgreeUI()
    {
        activeUser!.setUserAgreeCallback(nameof(ActiveUser), nameof(userAgreeCallBack));
        activeUser.setActiveUserCallback(nameof(ActiveUser), nameof(activeUserCallBack));
        activeUser.startEx(QmxActiveUserPluginInterface.LIVE_SERVER);
    }

    public void requestStoragePermission() => activeUser!.setEnableRequestStoragePermission();
    public void showReturnPolicyTermsUI(string policyUrl) => activeUser!.showUserAgreeTerms(policyUrl);
    public void showUserAgreeTermsUI() => activeUser!.showUserAgreeTerms(null);
    public void resetUserAgree() => activeUser!.resetUserAgree();
    public void ResetUserAgree() => resetUserAgree();

    // ---- answers

    public void userAgreeCallBack(string msg) => ModuleAnswer.Read(msg, answer =>
    {
        switch (answer.Number(0))
        {
            case QmxActiveUserPluginInterface.USER_AGREE_TERMS_CLOSE: Indicator.Instance.hide(); break;
            case QmxActiveUserPluginInterface.USER_AGREE_SUCCESS: userAgreeCB?.Invoke(); break;
        }
    });

    public void activeUserCallBack(string msg) => ModuleAnswer.Read(msg, answer =>
    {
        if (answer.Number(0) == QmxActiveUserPluginInterface.ACTIVE_USER_GETDID_FAIL) Indicator.Instance.hide();
    });
}
