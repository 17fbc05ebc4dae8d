using static Game.LAYER_TYPE;

namespace Game;

// Ways to the daily picks.
public sealed partial class UILobby
{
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
            case "SCHEDULE":
                PickErrors.BeginAnew();
                SetLayerType(DAILY_PICK_P_TEAM_CHOICE, data);
                break;
            case "BETTING" or "PLAY": SetLayerType(DAILY_PICK_P_PLAYER_CHOICE, data); break;
            case "RESULT": Open<DailyPickPPlayerChoiceLayer>(DAILY_PICK_P_PLAYER_CHOICE, data, screen => screen.SetResult(new(data))); break;
        }
    }

    void OpenNoPick(string why, DailyPickLobbyDateInfo date, JsonNode? data)
    {
        // It stands in place of the games, which the way back would only find closed again.
        if (!LayerBackHelper.Instance.IsGoingBack()) PickErrors.BackToPicks();
        (DailyPickImpossibleLayer.infoType, DailyPickImpossibleLayer.date) = (why, date);
        SetLayerType(DAILY_PICK_IMPOSSIBLE, data);
    }
}
