namespace Game;

/// <summary>Redeems the coupon of the link that opened the game, and keeps who sent the player here.</summary>
public sealed class DeepLinkManager : SingletonBehaviour<DeepLinkManager>
{
    public const string DeepLinkSuccessCode = "100";

    CommonOKPopup.Callback? _callback;
    string _coupon = "", _uatoken = "";

    /// <summary>None where links can't open the game.</summary>
    public IDeepLinkPlugin? _deepLinkPlugin = new DeepLinkPlugin();

    public static new DeepLinkManager Instance => GetOrCreateInstance();

    // ---- coupon

    public bool IsReceiveGift()
    {
        _coupon = _deepLinkPlugin?.getCoupon() ?? "";
        return _coupon != "";
    }

    /// <summary>Calls back once the player has read how it went, with each coupon that waits. Without an answer the coupon is kept, and sent again.</summary>
    public void requestDeepLink(CommonOKPopup.Callback? callback)
    {
        _callback = () =>
        {
            if (IsReceiveGift()) requestDeepLink(callback); else callback?.Invoke();
        };
        KivNetAPI.RequestDeepLinkGift(this, _coupon, processDeepLink, processErrorDeepLink);
    }

    /// <summary>A link came while the game runs. Before the club is signed in, and in its guided first hour, it waits for the main screen.</summary>
    public void Follow(string link)
    {
        GameActivity.Open(Stage.Current.Device, link);
        if (!GameContext.Instance.IsStatusBarRefresh() || TutorialManager.IsRunning || !IsReceiveGift()) return;
        requestDeepLink(() =>
        {
            var main = Stage.Current.Root.GetBelow<MainLayer>();
            if (main != null) main.setPostBoxStatus();
            var box = Stage.Current.Root.GetBelow<PostBoxPopup>();
            if (box != null) box.requestRefresh();
        });
    }

    void processDeepLink(JsonNode data)
    {
        if (GameContext.Instance.getMainInfo() is { } info) info.giftBadgeNum = Math.Max(1, info.giftBadgeNum);
        CommonOKPopup.create(Texts.Of(LOCALIZINGID.Pop_PreRegister_Msg_006), _callback, true);
        ResetPlugin();
    }

    bool processErrorDeepLink(string errorCode, JsonNode? errorParams)
    {
        if (errorCode != DeepLinkSuccessCode)
        {
            var text = Texts.Of(errorCode switch
            {
                "304" => LOCALIZINGID.Pop_PreRegister_Msg_001,
                "306" => LOCALIZINGID.Pop_PreRegister_Msg_002,
                "202" => LOCALIZINGID.Pop_PreRegister_Msg_003,
                "301" => LOCALIZINGID.Pop_PreRegister_Msg_004,
                "501" => LOCALIZINGID.Pop_PreRegister_Msg_005,
                _ => LOCALIZINGID.Pop_PreRegister_Msg_007,
            });
            CommonOKPopup.create($"{text}\nErrorCode : {errorCode}", _callback, true);
        }
        ResetPlugin();
        return true;
    }

    // ---- who sent the player

    public bool IsReceiveUAToken() => GetUAToken() != "";

    public string GetUAToken() => _uatoken = _deepLinkPlugin?.getUAToken() ?? _uatoken;

    /// <summary>The token goes with the founding of the club, not with a request of its own.</summary>
    public void requestUAToken(CommonOKPopup.Callback? callback) { }

    public void ResetPlugin() => _deepLinkPlugin?.reset();
}
