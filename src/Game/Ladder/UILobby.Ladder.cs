using static Game.LAYER_TYPE;

namespace Game;

// Ways to the ladder, and which of its rewards are new.
public sealed partial class UILobby
{
    public void processLadder(JsonNode data)
    {
        GameData.Instance.CurrentLadderData = data;
        GameContext.Instance.TakeTeam(data, isDelayed: JsonUtils.GetNode(data, "gameResult") is not null);
        if (JsonUtils.GetNode(data, "gameResult") is null) ChangeLadderView(); else GoOnWithGame(data, GameData.MATCH_TYPE.LADDER);
        if (LadderMainInfo.Current.isGameOff) ToastPopupManager.Instance.create(Texts.Of("Contest_GameOff"));
    }

    /// <summary>Shows the ladder as its last answer left it, and first a reward that has just been reached.</summary>
    public void ChangeLadderView()
    {
        GuideMissionManager.Instance.BannerShow();
        GameContext.Instance.setPreventAuthRefresh(false);          // there may have been no game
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
        var remember = StackContext2.Instance.Remember();
        back.Clear();
        remember();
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
        if (!store.HasKey(key)) store.SetIntForKey(key, maxPoint);
        int seen = store.GetIntForKey(key);
        if (point > maxPoint || seen >= point) return false;
        store.SetIntForKey(key, maxPoint);
        return CanTakeNewReward(info, point, seen);
    }

    /// <summary>Only the first reward above the points seen before counts.</summary>
    public bool CanTakeNewReward(LadderMainInfo info, int point, int maxPrevPoint) =>
        info.pointRewardInfo.rewards.Find(r => r.point > maxPrevPoint) is { } next && CanTakeReward(point, next);

    public bool CanTakeReward(int point, PointRewardReceiveInfo reward) => !reward.isReceived && point >= reward.point;

    public void processLadderMainRank(JsonNode data) => SetLayerType(LADDER_LEADERBOARD, data);
    public void processLadderTeamInfo(JsonNode data) => OpenTwice(OTHER_TEAMINFO_LADDER, data);
}
