namespace Game;

/// <summary>The boards of this machine: the game server tells what stands on them. Each tells once that it opened and once that it closed.</summary>
public sealed class PromotionModule
{
    const int LastCustomKind = QmxZUNDPromotionInterface.QMX_PROMOTION_DIRECT;

    public void showPromotion(int type, int isForced, string uid, string target)
    {
        switch (type)
        {
            case QmxZUNDPromotionInterface.QMX_PROMOTION_NEWS: Show("events", "EventBoard", QmxZUNDPromotionInterface.QMX_PROMOTION_RESULT_NEWS_OPEN, target, isForced == 1); break;
            case QmxZUNDPromotionInterface.QMX_PROMOTION_NOTICE: Show("notices", "NoticeBoard", QmxZUNDPromotionInterface.QMX_PROMOTION_RESULT_NOTICE_OPEN, target); break;
            default: Show("notices", "NoticeBoard", QmxZUNDPromotionInterface.QMX_PROMOTION_RESULT_BANNER_OPEN, target); break;
        }
    }

    public void showCustomContents(int type, string contents, string uid, string target)
    {
        int kind = type is >= 0 and <= LastCustomKind ? type : QmxZUNDPromotionInterface.QMX_PROMOTION_BOARD;
        Show("almanac", "AlmanacBoard", QmxZUNDPromotionInterface.QMX_PROMOTION_RESULT_CUSTOM_VIEW_OPEN + 2 * kind, target, isAsked: true);
    }

    /// <summary>The link leads a friend's game to this player.</summary>
    public void getAppInvitationData(string uid, string additionalInfo, string target)
    {
        var token = JsonUtils.GetText(JsonUtils.Parse(additionalInfo), "uatoken");
        var invitation = new JsonObject { ["inviteCommonLink"] = GameActivity.LinkWith(token), ["inviteMessage"] = Texts.Of("Share_Message") };
        PlatformModules.Answer(target, "setPromotionAppInvitationDataHandler", $"{QmxZUNDPromotionInterface.QMX_PROMOTION_SUCCESS}\t{invitation.ToJsonString()}");
    }

    public void showUAShare(string message, string link, string target) => SharePopup.Create(message, link, isShared => PlatformModules.Answer(target, "setPromotionShareHandler",
        $"{(isShared ? QmxZUNDPromotionInterface.QMX_PROMOTION_SUCCESS : QmxZUNDPromotionInterface.QMX_PROMOTION_CANCELED)}"));

    // There are neither offers nor other games here, and nobody to rate this one.
    public int getOfferwallState() => QmxZUNDPromotionInterface.QMX_OFFERWALL_STATE_DISABLED;
    public void showOfferwall(string uid, string target) => Pass(QmxZUNDPromotionInterface.QMX_PROMOTION_RESULT_OFFERWALL_OPEN, target);
    public void showReview(string uid, string target) => Pass(QmxZUNDPromotionInterface.QMX_PROMOTION_RESULT_REVIEW_OPEN, target);
    public void showExit(string uid, string target) => Pass(QmxZUNDPromotionInterface.QMX_PROMOTION_RESULT_MORE_GAMES_OPEN, target);
    public void showNativeReview(string uid) { }
    public void getViewInfo(int type, string contents, string uid, string target) => PlatformModules.Answer(target, "setPromotionInfoHandler", "0\t{}");
    public void getBadgeInfo(string uid, string target) => PlatformModules.Answer(target, "setPromotionBadgeHandler", "0\t{}");
    public void getBannerInfo(string campaignType, string bannerType, string uid, string target) => PlatformModules.Answer(target, "setPromotionBannerHandler", "0\t{}");
    public void init() { }
    public void setAdditionalInfo(string additionalInfo) { }
    public void updatePromotionData() { }

    static void Show(string board, string popup, int opened, string target, bool isAsked = false) => ShowAsync(board, popup, opened, target, isAsked).Forget();

    // Who asked for the board hears why it doesn't come.
    static async Task ShowAsync(string board, string popup, int opened, string target, bool isAsked)
    {
        var data = await Read("/boards/" + board);
        if (data?["entries"]!.AsArray().Count > 0)
        {
            Tell(opened, target);
            BoardPopup.Create(popup, data, _ => Tell(opened + 1, target));
            return;
        }
        if (isAsked) ToastPopupManager.Instance.create(Texts.Of(data is null ? "E_INVALID_REQUEST" : "Post_NoNews"));
        Pass(opened, target);
    }

    // With the entries that can be shown.
    static async Task<JsonNode?> Read(string command)
    {
        var text = await KivNet.Query(command, null, KivNet.HttpMethod.HttpMethodGet);
        try
        {
            if (text == KivNet.NoAnswer || KivNet.Response.Read(command, text).data is not JsonObject data || data["entries"] is not JsonArray entries) return null;
            for (int i = entries.Count - 1; i >= 0; i--) if (entries[i] is not JsonObject) entries.RemoveAt(i);
            return data;
        }
        catch (RequestFailedException e)
        {
            Stage.Log(e.Message);
            return null;
        }
    }

    // Whoever waits for the end of an empty board gets it.
    static void Pass(int opened, string target)
    {
        Tell(opened, target);
        Tell(opened + 1, target);
    }

    static void Tell(int resultType, string target) => PlatformModules.Answer(target, "setPromotionViewHandler", $"{QmxZUNDPromotionInterface.QMX_PROMOTION_SUCCESS}\t{resultType}");
}
