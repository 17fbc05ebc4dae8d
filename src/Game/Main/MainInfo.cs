namespace Game;

/// <summary>The server's summary for the main screen: what goes on, what waits and what is open.</summary>
public sealed class MainInfo
{
    public MainLeagueInfo? leagueInfo;
    public MainLadderInfo? ladderInfo;
    public ulong nextSrRefreshTime, nextFreePlayerPackDate, nextFreePreviewScout;
    public bool isFreeTicketExist, postingEnabled, postingMonsterExist, ladderEnabled, classicEnabled, isFreePlayerPack, isEzoneAvailable, isInstructEvent;
    public int friendReqBadgeNum, champBadgeNum, friendInviteRewardableNum, giftBadgeNum, feedBadgeNum, instructFinishedCnt;
    public string notice = "", shopStatus = "", clImgPath = "", liveStatus = "", divisionName = "";
    public List<string> notices = [], srEvents = [];
    public Tournament? tm;
    public bool isFriendLeagueAvailable, isFriendLeagueWaiting, existSpecialProducts, specialProductEnabled, clanEnabled, isNewMission, taxInclusive, isNuMissionFinished, isNewLimitProductExist;
    public int missionAchvRewardCnt, classicRemainCnt, nuMissionRewardCnt, nuGrowthMissionRewardCnt;
    public bool isLiveAvailableReward, isLivePickEvent, previewFreeTicketExist, freeDraftAvailable, clanRewardExist, albumRewardExist, isFirstJoinRewardAvailable, cardPackSale, cardPackMonsterEvent;
    public DailyPickPredictStatusInfo? wtpStatus, prpStatus;
    public LivePostSeason? livePostSeason;

    public MainInfo() { }

    public MainInfo(JsonNode? data) => SetData(data);

    public int friendBadgeNum => friendReqBadgeNum + champBadgeNum + friendInviteRewardableNum;
    public bool isOpenNoobEvent => GameContext.Instance.IsNoobUserEventEnable();
    public bool isPostSeason => IsPostSeason();             // it may end while a screen stays open
    public bool IsPostSeason() => livePostSeason?.IsPostSeason() ?? false;
    /// <summary>The team pick is made, or the player pick alone when it is too late for the other.</summary>
    public bool IsPicked => wtpStatus is { status: "PICKED" } || wtpStatus is { IsAvailable: false } && prpStatus is { status: "PICKED" };

    public void SetData(JsonNode? data)
    {
        bool Flag(string key) => data.GetOrDefault(key, false);
        int Number(string key) => data.GetOrDefault(key, 0);
        string Text(string key) => data.GetOrDefault(key, "") is var text && text == "null" ? "" : text;

        cardPackSale = Flag("cardPackSale");
        if (JsonUtils.GetNode(data, "leagueInfo") is { } league) leagueInfo = new(league);
        if (JsonUtils.GetNode(data, "ladderInfo") is { } ladder) ladderInfo = new(ladder);
        (nextSrRefreshTime, nextFreePlayerPackDate) = (JsonUtils.GetULong(data, "nextSrRefreshTime"), JsonUtils.GetULong(data, "nextFreePlayerPackDate"));
        (isFreeTicketExist, postingEnabled, postingMonsterExist) = (Flag("freeTicketExist"), Flag("postingEnabled"), Flag("postingMonsterExist"));
        (ladderEnabled, classicEnabled, isFreePlayerPack) = (Flag("ladderEnabled"), Flag("classicEnabled"), Flag("freePlayerPack"));
        (friendReqBadgeNum, champBadgeNum, giftBadgeNum, feedBadgeNum) = (Number("friendReqBadgeNum"), Number("champBadgeNum"), Number("giftBadgeNum"), Number("feedBadgeNum"));
        (previewFreeTicketExist, nextFreePreviewScout) = (Flag("previewFreeTicketExist"), JsonUtils.GetULong(data, "nextFreePreviewScout"));
        notice = Text("notice");
        notices = KivUtils.getLines(notice);
        if (JsonUtils.GetNode(data, "tm") is { } tournament) tm = new(tournament);
        shopStatus = Text("shopStatus");
        (isEzoneAvailable, instructFinishedCnt, isInstructEvent) = (Flag("ezoneAvailable"), Number("instructFinishedCnt"), Flag("instructEvent"));
        (isFriendLeagueAvailable, existSpecialProducts, specialProductEnabled) = (Flag("friendLeagueAvailable"), Flag("existSpecialProducts"), Flag("specialProductEnabled"));
        isFriendLeagueWaiting = data.GetOrDefault("friendLeagueWaits", isFriendLeagueAvailable);         // some servers only tell that it is open
        (clImgPath, clanEnabled) = (Text("clImgPath"), Flag("clanEnabled"));
        TutorialManager.Instance.IsTutorial = Flag("tutorial");
        (missionAchvRewardCnt, isNewMission, classicRemainCnt, taxInclusive) = (Number("missionAchvRewardCnt"), Flag("newMission"), Number("classicRemainCnt"), Flag("taxInclusive"));
        (isNuMissionFinished, nuMissionRewardCnt, nuGrowthMissionRewardCnt) = (Flag("nuMissionFinished"), Number("nuMissionRewardCnt"), Number("nuGrowthMissionRewardCnt"));
        InAppManager.Instance.SetTaxInclusive(taxInclusive);
        (isNewLimitProductExist, liveStatus) = (Flag("newLimitProductExist"), Text("liveStatus"));
        if (JsonUtils.GetNode(data, "wtpInfo") is { } prediction) wtpStatus = new(prediction);
        if (JsonUtils.GetNode(data, "prpInfo") is { } players) prpStatus = new(players);
        if (JsonUtils.GetNode(data, "livePostSeason") is { } season) livePostSeason = new(season);
        srEvents = [.. JsonUtils.GetList(data, "srEvents", e => e?.ToString()).Where(e => e is not (null or "null")).Select(e => e!)];
        (isLiveAvailableReward, isLivePickEvent, freeDraftAvailable) = (Flag("liveAvailableReward"), Flag("livePickEvent"), Flag("freeDraftAvailable"));
        albumRewardExist = Flag("albumRewardExist");
        (clanRewardExist, isFirstJoinRewardAvailable, cardPackMonsterEvent) = (Flag("clanRewardExist"), Flag("firstJoinRewardAvailable"), Flag("cardPackMonsterProb"));
        divisionName = TeamData.GetDivisionName(GameContext.Instance.GetTeam()?.teamCode);
    }
}
