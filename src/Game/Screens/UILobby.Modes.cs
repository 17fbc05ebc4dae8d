using System.Diagnostics.CodeAnalysis;
using static Game.LAYER_TYPE;

namespace Game;

// Ways to the ladder, the tournament and daily picks.
public sealed partial class UILobby
{
    // ---- ladder

    public void processLadder(JsonNode data)
    {
        GameData.Instance.CurrentLadderData = data;
        ChangeLadderView();
    }

    /// <summary>Shows the ladder as its last answer left it, and first a reward that has just been reached.</summary>
    public void ChangeLadderView()
    {
        GuideMissionManager.Instance.BannerShow();
        if (GameData.Instance.CurrentLadderData is not { } data)
        {
            gotoMain(null);
            return;
        }
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.LADDER;
        var info = new LadderMainInfo(JsonUtils.GetNode(data, "ladderInfo"));
        if (info.mode == "JOIN") SetLayerType(LADDER_JOIN, data);
        else if (info.mode is not ("READY" or "REWARD")) return;
        else if (HasNewReward(info)) OpenWith<LadderRewardLayerMainChangeHelper>();
        else SetLayerType(LadderMain, data);
    }

    static LAYER_TYPE LadderMain => GameContext.Instance.IsLadderVersion3DateOver() ? LADDER_MAIN : LADDER_MAIN_VER2;

    /// <summary>Back from the rewards is the ladder, and behind it the main screen.</summary>
    public void LeaveLadderRewards()
    {
        var back = LayerBackHelper.Instance;
        back.Clear();
        back.Add(MAIN);
        back.Add(LadderMain);
        back.Add(LAYER_CHANGE_HELPER_USE, LayerChangeHelper.Create<LadderRewardLayerMainChangeHelper>());
        gotoBack();
    }

    /// <summary>True once for each rise of the club's points over a reward. The settings keep how far the season has been looked at.</summary>
    public bool HasNewReward(LadderMainInfo info)
    {
        var store = KivUserDefault.Instance;
        var key = $"ladderRewardMaxPoint_{GameContext.Instance.GetTeam().teamName}{info.year}{info.no}";
        int point = info.team.point, maxPoint = info.pointRewardInfo.maxPoint;
        int seen = store.HasKey(key) ? store.GetIntForKey(key) : maxPoint;
        if (store.HasKey(key) && seen >= point) return false;
        store.SetIntForKey(key, maxPoint);
        return CanTakeNewReward(info, point, seen) && maxPoint >= point;
    }

    /// <summary>Only the first reward above the points seen before counts.</summary>
    public bool CanTakeNewReward(LadderMainInfo info, int point, int maxPrevPoint) =>
        info.pointRewardInfo.rewards.Find(r => r.point > maxPrevPoint) is { } next && CanTakeReward(point, next);

    public bool CanTakeReward(int point, PointRewardReceiveInfo reward) => !reward.isReceived && point >= reward.point;

    public void processLadderMainRank(JsonNode data) => SetLayerType(LADDER_LEADERBOARD, data);
    public void processLadderTeamInfo(JsonNode data) => OpenTwice(OTHER_TEAMINFO_LADDER, data);

    // ---- tournament

    public void processTournament(JsonNode data)
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.TOURNAMENT;
        ChangeTournamentView(data);
    }

    public void ChangeTournamentView(JsonNode? data)
    {
        GuideMissionManager.Instance.BannerShow();
        if (IsMissing(data)) return;
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.TOURNAMENT;
        var info = JsonUtils.GetNode(data, "info");
        switch (JsonUtils.GetString(info, "type"))
        {
            case "APPLY": SetLayerType(TOURNAMENT_APPLY, data); break;
            case "ROUND": SetLayerType(new TmRoundInfo(info).IsFinalRound() ? TOURNAMENT_FINAL : TOURNAMENT_ROUND, data); break;
            case "RESULT": SetLayerType(TOURNAMENT_RESULT, data); break;
        }
    }

    public void ProcessVisitTour(JsonNode data) => Open<OtherTeamInfoLayer>(OTHER_TEAMINFO_TOURNAMENT, null, screen => screen.SetInfo(data));

    // ---- daily picks

    public void ProcessDailyPick(JsonNode data) => SetLayerType(DAILY_PICK_MAIN, data);
    public void GetDailyPickWMain() => KivNetAPI.GetDailyPickWMain(this, ProcessDailyPickW, ProcessErrorDailyPick);
    public void GetDailyPickPMain() => KivNetAPI.GetDailyPickPMain(this, ProcessDailyPickP, ProcessErrorDailyPick);
    public void ProcessDailyPickW(JsonNode data) => ChangeDailyPickWView(data);
    public void ProcessDailyPickP(JsonNode data) => ChangeDailyPickPView(data);
    public void ProcessDailyPickShopLayer(JsonNode data) => SetLayerType(DAILY_PICK_DP_SHOP, data);
    public void ProcessDailyPickRankLayer(JsonNode data) => SetLayerType(DAILY_PICK_RANK, data);

    public void ChangeDailyPickWView(JsonNode? data)
    {
        if (IsMissing(data)) return;
        var info = new DailyPickWTeamSelectInfo(data);
        if (info.schedules.Count == 0) OpenNoPick(DailyPickImpossibleLayer.DAILYPICK_IMPOSSIBLE_TYPE_NOGAME, info.date, data);
        else if (info.scheduleStatus == "NOT_PARTICIPATE") OpenNoPick(DailyPickImpossibleLayer.DAILYPICK_IMPOSSIBLE_TYPE_NOPREDICT_W, info.date, data);
        else if (info.schedules.Count(s => s.IsBetted) > 1) OpenWith<DailyPickWTeamChoiceLayerChangeHelper>();
        else SetLayerType(DAILY_PICK_W_TEAM_CHOICE, data);
    }

    public void ChangeDailyPickPView(JsonNode? data)
    {
        if (IsMissing(data)) return;
        var info = new DailyPickPTeamSelectInfo(data);
        switch (JsonUtils.GetString(data, "type"))
        {
            case "SCHEDULE" when info.schedules.Count == 0: OpenNoPick(DailyPickImpossibleLayer.DAILYPICK_IMPOSSIBLE_TYPE_NOGAME, info.date, data); break;
            case "SCHEDULE" when JsonUtils.GetBool(data, "notParticipate"):
                OpenNoPick(DailyPickImpossibleLayer.DAILYPICK_IMPOSSIBLE_TYPE_NOPREDICT_P, info.date, data);
                break;
            case "SCHEDULE": SetLayerType(DAILY_PICK_P_TEAM_CHOICE, data); break;
            case "BETTING" or "PLAY": SetLayerType(DAILY_PICK_P_PLAYER_CHOICE, data); break;
            case "RESULT": Open<DailyPickPPlayerChoiceLayer>(DAILY_PICK_P_PLAYER_CHOICE, data, screen => screen.SetResult(new(data))); break;
        }
    }

    void OpenNoPick(string why, DailyPickLobbyDateInfo date, JsonNode? data)
    {
        (DailyPickImpossibleLayer.infoType, DailyPickImpossibleLayer.date) = (why, date);
        SetLayerType(DAILY_PICK_IMPOSSIBLE, data);
    }

    // Without an answer there is nothing to show but the main screen.
    bool IsMissing([NotNullWhen(false)] JsonNode? data)
    {
        if (data is not null) return false;
        LegacyLog.LogError("data == null");
        gotoMain(null);
        return true;
    }

    // These screens read the answer again when everything else about them is known.
    void OpenTwice(LAYER_TYPE layerType, JsonNode data) => Open<CommonLayer>(layerType, data, screen => screen.SetInfo(data));
}
