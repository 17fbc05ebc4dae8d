namespace Game;

// The last steps, before the account login takes over.
public sealed partial class StartupController
{
    public void requestStartup() => KivNetAPI.GetZundLoginState(this, processCheckZundState, onMsg);

    public void processCheckZundState(JsonNode data)
    {
        GameContext.Instance.TakeLoginState(data);
        KivNetAPI.GetStartupInfo(this, processStartup, onMsg);
    }

    public void processStartup(JsonNode data)
    {
        var context = GameContext.Instance;
        if (JsonUtils.IsNotNull(data, "nexoAuthCash")) context.setNexoAuthCash(JsonUtils.GetInt(data, "nexoAuthCash"));
        if (JsonUtils.GetText(data, "moreGamesUrl") is { Length: > 0 } url) context.setMoreGamesUrl(url);
        if (JsonUtils.GetArray(data, "productIds") is { Count: > 0 } ids) InAppManager.Instance.setProductIds(ids);
        if (JsonUtils.IsNotNull(data, "advertiseVisible")) context.AdvertiseVisible = JsonUtils.GetBool(data, "advertiseVisible");
        if (JsonUtils.IsNotNull(data, "reviewVisible")) context.ReviewVisible = JsonUtils.GetBool(data, "reviewVisible");
        if (context.AdvertiseVisible) AdManager.Initialize();
        initAndLogin();
    }

    void initAndLogin()
    {
        var (context, account) = (GameContext.Instance, NexoManager.Instance);
        Indicator.Instance.hide();
        if (!context.ZundEmergencyEnable || context.ZundLoginEnable) NexoLogin();
        else if (context.HasZundLoginInfo && account.RestoreZundLoginInfo())
            account.RequestAuthenticate(context.getNexoUid() ?? "", context.getDid() ?? "", context.getSessionKey() ?? "");
        else ServerErrorPopup.create(true, ServerError, null, false, false);
    }

    void NexoLogin()
    {
        int code = NexoManager.Instance.initNexo();
        if (code == 0) NexoManager.Instance.checkDeviceRegistered();
        else DefaultErrorPopup.create($"ZUND initialisation error : Code {code}", true, onMsg, null, false);
    }

    void ServerError(Msg msg) => requestStartup();
}
