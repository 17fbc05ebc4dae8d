namespace Game;

/// <summary>Opens either team, with its starting pitcher of the round.</summary>
public sealed class ArenaAfterRosterLayerChangeHelper : LayerChangeHelper
{
    public override void ChangeLayer(DataContext? data)
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.ARENA;
        Init("ArenaAfterRosterLayer", true, data);
        KivNetAPI.GetArenaRoster(null, $"{ArenaManager.Instance.CurrentArenaId}", $"{((TeamNameCard)_data!["TeamNameCard"]!).teamId}", ProcessSuccess, ArenaManager.ProcessErrorInArena);
    }

    public override void SetInfo(Node gameObject, JsonNode? data) =>
        gameObject.Get<ArenaAfterRosterLayer>()!.SetInfo(new(data) { nextSpNo = _data!["spNo"] is int no ? no : 0 }, (TeamNameCard)_data["TeamNameCard"]!);
}
