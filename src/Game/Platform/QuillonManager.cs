using System.Text.Json;

namespace Game;

/// <summary>Opens the publisher's boards of notices and events, tells when they close, and shares the player's invitation.</summary>
public sealed class QuillonManager : SingletonBehaviour<QuillonManager>
{
    public delegate void CloseCallback(bool isSuccess);

    /// <summary>What the boards want to know of the player.</summary>
    public sealed record AdditionalInfo(string server = "GLOBAL", string character = "0")
    {
        public string GetJson() => JsonSerializer.Serialize(this);
    }

    const int CustomBoard = 6;

    QmxZUNDPromotionPlugin quillonPlugin = null!;
    QuillonCallBack quillonCallBack = new();
    ZUNDPromotionAppInvitationDataCB? promotionAppInvitationDataCB;
    CloseCallback? closeCB;

    public static new QuillonManager Instance => GetOrCreateInstance();

    static string UserId => GameContext.Instance.getUserId();

    protected override void OnCreate()
    {
        if (IsSecond)
        {
            Destroy();
            return;
        }
        base.OnCreate();
        quillonPlugin = Node.Add<QmxZUNDPromotionPlugin>();
    }

    /// <summary>After each login.</summary>
    public void initialize()
    {
        quillonCallBack = new();
        promotionAppInvitationDataCB ??= new();
        quillonPlugin.PromotionInitialize();
        quillonPlugin.UpdatePromotionData();
    }

    // ---- boards

    public void ShowQuillonForNotice(CloseCallback? closeCallback) => Show(QmxZUNDPromotionInterface.QMX_PROMOTION_BANNER, 0, closeCallback);
    public void ShowQuillonForEvent(CloseCallback? closeCallback) => Show(QmxZUNDPromotionInterface.QMX_PROMOTION_NEWS, 1, closeCallback);

    void Show(int type, int isForced, CloseCallback? closeCallback)
    {
        closeCB = closeCallback;
        quillonPlugin.SetAdditionalInfo(new AdditionalInfo().GetJson());
        quillonPlugin.PromotionShow(type, isForced, UserId, quillonCallBack);
    }

    public void showCustomBoard() => quillonPlugin.PromotionShowCustom(CustomBoard, CsConfig.CustomBoardID, UserId, quillonCallBack);

    public sealed class QuillonCallBack : IZUNDPromotionViewCallback
    {
        public void onZUNDPromotionViewResult(int result, int resultType)
        {
            if (resultType is QmxZUNDPromotionInterface.QMX_PROMOTION_RESULT_NEWS_CLOSE or QmxZUNDPromotionInterface.QMX_PROMOTION_RESULT_NOTICE_CLOSE
                or QmxZUNDPromotionInterface.QMX_PROMOTION_RESULT_BANNER_CLOSE) Instance.closeCB?.Invoke(true);
        }
    }

    // ---- invitations

    /// <summary>Asks for the player's invitation, which is then offered for sharing.</summary>
    public void requestUAInfo(string uid, string token) =>
        quillonPlugin.PromotionGetAppInvitationData(uid, new JsonObject { ["uatoken"] = token }.ToJsonString(), promotionAppInvitationDataCB ??= new());

    public void requestUALinkShare(string urlLink, string shareMessage) => quillonPlugin.PromotionShowUAShare(shareMessage, urlLink, null);

    public sealed class ZUNDPromotionAppInvitationDataCB : IZUNDPromotionAppInvitationDataCallback
    {
        public void onZUNDPromotionAppInvitationDataResult(int result, string jsonData)
        {
            var data = JsonUtils.Parse(jsonData);
            if (result != QmxZUNDPromotionInterface.QMX_PROMOTION_SUCCESS || !JsonUtils.IsNotNull(data, "inviteCommonLink") || !JsonUtils.IsNotNull(data, "inviteMessage")) return;
            Instance.requestUALinkShare(JsonUtils.GetString(data, "inviteCommonLink"), JsonUtils.GetString(data, "inviteMessage"));
        }
    }
}
