namespace Game;

/// <summary>Hands every call on to the module of the boards, and its answers to whoever asked last for that kind.</summary>
public sealed class QmxZUNDPromotionPlugin : QmxZUNDPromotionInterface
{
    sealed class State
    {
        public IZUNDPromotionViewCallback? promotionViewCB;
        public IZUNDPromotionInfoCallback? promotionInfoCB;
        public IZUNDPromotionBadgeCallback? promotionBadgeCB;
        public IZUNDPromotionBannerCallback? promotionBannerCB;
        public IZUNDPromotionAppInvitationDataCallback? promotionAppInvitationDataCB;
        public IZUNDPromotionShareCallback? promotionShareCB;
    }

    internal const string ModuleClass = "com.dortek.module.zundpromotion.plugin.PromotionPlugin";

    PlatformObject exClass = null!;

    static State Now => Stage.Current.One<State>();

    public override void PromotionInitialize()
    {
        exClass = PlatformModules.Instance.Construct(ModuleClass, PlatformModules.CurrentActivity);
        exClass.Call("init");
    }

    public override void PromotionShow(int type, int isForced, string uid, IZUNDPromotionViewCallback handler)
    {
        Now.promotionViewCB = handler;
        exClass.Call("showPromotion", type, isForced, uid, Node.Name);
    }

    public override void PromotionShowCustom(int type, string contents, string uid, IZUNDPromotionViewCallback handler)
    {
        Now.promotionViewCB = handler;
        exClass.Call("showCustomContents", type, contents, uid, Node.Name);
    }

    public override int GetOfferwallState() => exClass.Call<int>("getOfferwallState");

    public override void ShowOfferwall(string uid, IZUNDPromotionViewCallback handler)
    {
        Now.promotionViewCB = handler;
        exClass.Call("showOfferwall", uid, Node.Name);
    }

    public override void ShowReview(string uid, IZUNDPromotionViewCallback handler)
    {
        Now.promotionViewCB = handler;
        exClass.Call("showReview", uid, Node.Name);
    }

    public override void ShowNativeReview(string uid) => exClass.Call("showNativeReview", uid);

    public override void ShowExit(string uid, IZUNDPromotionViewCallback handler)
    {
        Now.promotionViewCB = handler;
        exClass.Call("showExit", uid, Node.Name);
    }

    public override void GetViewInfo(int type, string contents, string uid, IZUNDPromotionInfoCallback handler)
    {
        Now.promotionInfoCB = handler;
        exClass.Call("getViewInfo", type, contents, uid, Node.Name);
    }

    public override void GetBadgeInfo(string uid, IZUNDPromotionBadgeCallback handler)
    {
        Now.promotionBadgeCB = handler;
        exClass.Call("getBadgeInfo", uid, Node.Name);
    }

    public override void PromotionGetBannerInfo(string campaignType, string bannerType, string uid, IZUNDPromotionBannerCallback handler)
    {
        Now.promotionBannerCB = handler;
        exClass.Call("getBannerInfo", campaignType, bannerType, uid, Node.Name);
    }

    public override void PromotionGetAppInvitationData(string uid, string additionalInfo, IZUNDPromotionAppInvitationDataCallback handler)
    {
        Now.promotionAppInvitationDataCB = handler;
        exClass.Call("getAppInvitationData", uid, additionalInfo, Node.Name);
    }

    public override void PromotionShowUAShare(string inviteMessage, string inviteLink, IZUNDPromotionShareCallback? handler)
    {
        Now.promotionShareCB = handler;
        exClass.Call("showUAShare", inviteMessage, inviteLink, Node.Name);
    }

    public override void SetAdditionalInfo(string additionalInfo) => exClass.Call("setAdditionalInfo", additionalInfo);
    public override void UpdatePromotionData() => exClass.Call("updatePromotionData");

    // ---- answers

    public void setPromotionViewHandler(string text) => ModuleAnswer.Read(text, answer =>
    {
        var (result, resultType) = (answer.Number(0), answer.Number(1));
        Now.promotionViewCB?.onZUNDPromotionViewResult(result, resultType);
    });

    public void setPromotionInfoHandler(string text) => Read(text, (result, json) => Now.promotionInfoCB?.onZUNDPromotionInfoResult(result, json));
    public void setPromotionBadgeHandler(string text) => Read(text, (result, json) => Now.promotionBadgeCB?.onZUNDPromotionBadgeResult(result, json));
    public void setPromotionBannerHandler(string text) => Read(text, (result, json) => Now.promotionBannerCB?.onZUNDPromotionBannerResult(result, json));
    public void setPromotionAppInvitationDataHandler(string text) => Read(text, (result, json) => Now.promotionAppInvitationDataCB?.onZUNDPromotionAppInvitationDataResult(result, json));

    public void setPromotionShareHandler(string text) => ModuleAnswer.Read(text, answer =>
    {
        int result = answer.Number(0);
        Now.promotionShareCB?.onZUNDPromotionShareResult(result);
    });

    // The JSON may have tabs of its own.
    static void Read(string text, Action<int, string> tell) => ModuleAnswer.Read(text, answer => tell(answer.Number(0), answer.Rest(1)));
}
