using System.Globalization;

namespace Game;

/// <summary>The daily pick's first page: both picks, the points and the place of the season.</summary>
public sealed class DailyPickMainLayer : CommonLayer
{
    const string HelpTab = "CL_HelpDailyPickTap_001", HelpShown = "PostSeasonHelpPopupFloated";

    [Node] DailyPickHeader header = null!;
    [Node] KivSwitch switchStateGamePrediction = null!, switchStateStars = null!, switchGameAbsoluteRank = null!;
    [Node] Label lbGameRankAbsolute = null!, lbGameRankPercent = null!, lbGameRankShare = null!, lbDP = null!;
    [Node("Label_event")] Label labelEvent = null!;
    [Node] KivRemainTimer remainTimerShop = null!;
    [Node] Node goNoticeRankReward = null!, goNoMatch = null!, goEventNoti = null!;
    [Node] KivSpriteChanger sprChangerBanners = null!;

    static UILobby Lobby => UILobby.Instance;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        var info = new DailyPickLobbyInfo(data);
        header.SetInfo(info.date, info.lastScheduleTime, ShowStates);
        ShowStates();
        switchGameAbsoluteRank.SetCase(info.wtpRank.GetRankType());
        lbGameRankAbsolute.Fill(info.wtpRank.rank);
        lbGameRankPercent.Fill(info.wtpRank.rankPer);
        lbGameRankShare.Fill(info.wtpRank.rankPer);             // rewards go by it
        lbDP.Text = KivUtils.ConvertComma(info.lp);
        remainTimerShop.SetInfo(info.shopResetDate, true);
        goNoMatch.Active = info.wtpStatus.IsEmpty && info.prpStatus.IsEmpty;
        goNoticeRankReward.Active = info.existReward;
        goEventNoti.Active = info.events.ClubRatio > 0;
        labelEvent.Fill((info.events.ClubRatio / 100).ToString("0.0", CultureInfo.InvariantCulture));
        bool isPostSeason = MainRightTopBannerSlot.IsPostSeason();
        sprChangerBanners.SetSprite(isPostSeason ? "PS" : "W");
        if (isPostSeason) HelpOnce();
        AskAfter(info.refreshDate, () => KivNetAPI.GetDailyPickLobby(this, SetInfo));

        // With the last game the evening is closed.
        void ShowStates()
        {
            switchStateGamePrediction.SetCase(StateOf(info.wtpStatus));
            switchStateStars.SetCase(StateOf(info.prpStatus));
        }
    }

    static string StateOf(DailyPickPredictStatusInfo pick) => pick.IsAvailable ? "Possible" : pick.IsResult ? "Reward" : pick.status == "PICKED" ? "Picked" : "None";

    // The post-season has rules of its own: each club hears of them once.
    static void HelpOnce()
    {
        var (store, key) = (KivUserDefault.Instance, HelpShown + GameContext.Instance.GetRoster().teamId);
        if (store.GetBoolForKey(key)) return;
        store.SetBoolForKey(key, true);
        HelpPopup.create(HelpTab, false);
    }

    void OnClickDailyPickW() => KivNetAPI.GetDailyPickWMain(this, Lobby.ProcessDailyPickW, Lobby.ProcessErrorDailyPick);
    void OnClickDailyPickP() => KivNetAPI.GetDailyPickPMain(this, Lobby.ProcessDailyPickP, Lobby.ProcessErrorDailyPick);
    void OnClickDailyPickDPShop() => KivNetAPI.GetDailyPickDPShop(this, Lobby.ProcessDailyPickShopLayer);
    void OnClickRanking() => KivNetAPI.GetDailyPickLeaderboard(this, Lobby.ProcessDailyPickRankLayer, Lobby.ProcessErrorDailyPick);
    void OnClickHelp() => HelpPopup.create(HelpTab, false);
}
