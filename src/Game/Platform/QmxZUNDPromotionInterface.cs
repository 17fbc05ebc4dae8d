namespace Game;

/// <summary>What the game asks of the publisher's boards, with the numbers that both sides know.</summary>
public abstract class QmxZUNDPromotionInterface : Component
{
    public const int QMX_PROMOTION_BANNERLEGACY = -1, QMX_PROMOTION_BANNER = 0, QMX_PROMOTION_NEWS = 1, QMX_PROMOTION_NOTICE = 2;
    public const int QMX_PROMOTION_VIEW = 0, QMX_PROMOTION_BOARD = 1, QMX_PROMOTION_SPOT = 2, QMX_PROMOTION_DIRECT = 3;

    // ---- what happened to a view
    public const int QMX_PROMOTION_RESULT_NEWS_OPEN = 0, QMX_PROMOTION_RESULT_NEWS_CLOSE = 1, QMX_PROMOTION_RESULT_NOTICE_OPEN = 2, QMX_PROMOTION_RESULT_NOTICE_CLOSE = 3,
        QMX_PROMOTION_RESULT_BANNER_OPEN = 4, QMX_PROMOTION_RESULT_BANNER_CLOSE = 5, QMX_PROMOTION_RESULT_CUSTOM_VIEW_OPEN = 6, QMX_PROMOTION_RESULT_CUSTOM_VIEW_CLOSE = 7,
        QMX_PROMOTION_RESULT_CUSTOM_BOARD_OPEN = 8, QMX_PROMOTION_RESULT_CUSTOM_BOARD_CLOSE = 9, QMX_PROMOTION_RESULT_SPOT_OPEN = 10, QMX_PROMOTION_RESULT_SPOT_CLOSE = 11,
        QMX_PROMOTION_RESULT_DIRECT_OPEN = 12, QMX_PROMOTION_RESULT_DIRECT_CLOSE = 13, QMX_PROMOTION_RESULT_OFFERWALL_OPEN = 14, QMX_PROMOTION_RESULT_OFFERWALL_CLOSE = 15,
        QMX_PROMOTION_RESULT_REVIEW_OPEN = 16, QMX_PROMOTION_RESULT_REVIEW_CLOSE = 17, QMX_PROMOTION_RESULT_MORE_GAMES_OPEN = 18, QMX_PROMOTION_RESULT_MORE_GAMES_CLOSE = 19,
        QMX_PROMOTION_RESULT_MORE_GAMES_EXIT = 20, QMX_PROMOTION_RESULT_START_PLAYBACK = 21, QMX_PROMOTION_RESULT_FINISH_PLAYBACK = 22, QMX_PROMOTION_RESULT_NEWS_GOBACK = 23,
        QMX_PROMOTION_RESULT_NOTICE_GOBACK = 24, QMX_PROMOTION_RESULT_CUSTOM_VIEW_GOBACK = 25, QMX_PROMOTION_RESULT_CUSTOM_BOARD_GOBACK = 26, QMX_PROMOTION_RESULT_SPOT_GOBACK = 27,
        QMX_PROMOTION_RESULT_DIRECT_GOBACK = 28, QMX_PROMOTION_RESULT_OFFERWALL_GOBACK = 29;

    public const int QMX_OFFERWALL_STATE_ENABLED = 0, QMX_OFFERWALL_STATE_DISABLED = 1, QMX_OFFERWALL_STATE_UNKNOWN = 2;

    public const int QMX_PROMOTION_SUCCESS = 0, QMX_PROMOTION_INVALID_PARAM = -1, QMX_PROMOTION_NOT_SUPPORTED = -2, QMX_PROMOTION_IN_PROGRESS = -3, QMX_PROMOTION_TIMEOUT = -4,
        QMX_PROMOTION_NETWORK = -5, QMX_PROMOTION_CANCELED = -6, QMX_PROMOTION_NEED_INITIALIZE = -7, QMX_PROMOTION_RESPONSE_FAIL = -8, QMX_PROMOTION_INVALID_SESSION = -9,
        QMX_PROMOTION_NEED_RESTORE = -10, QMX_PROMOTION_RESTORE_NOT_OWNED = 10, QMX_PROMOTION_UNKNOWN = -99;

    public abstract void PromotionInitialize();
    public abstract void PromotionShow(int type, int isForced, string uid, IZUNDPromotionViewCallback handler);
    public abstract void PromotionShowCustom(int type, string contents, string uid, IZUNDPromotionViewCallback handler);
    public abstract int GetOfferwallState();
    public abstract void ShowOfferwall(string uid, IZUNDPromotionViewCallback handler);
    public abstract void ShowReview(string uid, IZUNDPromotionViewCallback handler);
    public abstract void ShowNativeReview(string uid);
    public abstract void ShowExit(string uid, IZUNDPromotionViewCallback handler);
    public abstract void GetViewInfo(int type, string contents, string uid, IZUNDPromotionInfoCallback handler);
    public abstract void GetBadgeInfo(string uid, IZUNDPromotionBadgeCallback handler);
    public abstract void PromotionGetBannerInfo(string campaignType, string bannerType, string uid, IZUNDPromotionBannerCallback handler);
    public abstract void PromotionGetAppInvitationData(string uid, string additionalInfo, IZUNDPromotionAppInvitationDataCallback handler);
    public abstract void PromotionShowUAShare(string inviteMessage, string inviteLink, IZUNDPromotionShareCallback? handler);
    public abstract void SetAdditionalInfo(string additionalInfo);
    public abstract void UpdatePromotionData();
}
