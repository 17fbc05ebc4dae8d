namespace Game;

/// <summary>Opens the pick of several games, in place of that of one.</summary>
public sealed class DailyPickWTeamChoiceLayerChangeHelper : LayerChangeHelper
{
    public override void ChangeLayer(DataContext? data)
    {
        Init("DailyPickWTeamChoiceLayerMultiple", true, data);
        KivNetAPI.GetDailyPickWMain(null, answer =>
        {
            if (JsonUtils.IsArray(JsonUtils.GetNode(answer, "schedules"))) ProcessSuccess(answer);
            else UILobby.Instance.ProcessDailyPickW(answer);            // a day without games has begun
        }, UILobby.Instance.ProcessErrorDailyPick);
    }

    public override void SetInfo(Node gameObject, JsonNode? data)
    {
        LayerBackHelper.Instance.RemoveAllAnyCase(LAYER_TYPE.DAILY_PICK_W_TEAM_CHOICE);
        gameObject.Get<DailyPickWTeamChoiceLayerMultiple>()!.SetInfo(data!);
    }
}
