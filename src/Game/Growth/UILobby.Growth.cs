using static Game.LAYER_TYPE;

namespace Game;

// Ways to training and to missions.
public sealed partial class UILobby
{
    public void processTraining(JsonNode data)
    {
        SetRoster(JsonUtils.GetNode(data, "roster"));
        SetLayerType(TRAINING, data);
    }

    public void ProcessPlayerAdvanceMain(JsonNode data) => SetLayerType(ADVANCE_MAIN_LAYER, data);
    public void processRecordExchange(JsonNode data) => SetLayerType(RECORDEXCHAGE_MAIN_LAYER, data);
    public void ProcessRecordExchangeNegotiation(JsonNode data) => SetLayerType(RECORDEXCHAGE_MAIN_LAYER, data);
    public void ProcessMissionTotal(JsonNode data) => SetLayerType(MISSION_TOTAL, data);
    public void ProcessMissionAttendance(JsonNode data) => SetLayerType(MISSION_ATTENDANCE, data);
    public void ProcessMissionAchievement(JsonNode data) => SetLayerType(MISSION_ACHIEVEMENT, data);
    public void processMission(JsonNode data) => ChangeClanView(data, false);
}
