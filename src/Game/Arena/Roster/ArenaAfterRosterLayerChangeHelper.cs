namespace Game;

/// <summary>Opens either team, with its starting pitcher of the round: for the own one the server knows him.</summary>
public sealed class ArenaAfterRosterLayerChangeHelper : LayerChangeHelper
{
    public override void ChangeLayer(DataContext? data)
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.ARENA;
        Init("ArenaAfterRosterLayer", true, data);
        KivNetAPI.GetArenaRoster(null, $"{ArenaManager.Instance.CurrentArenaId}", $"{((TeamNameCard)_data!["TeamNameCard"]!).teamId}", ProcessSuccess, ArenaManager.ProcessErrorInArena);
    }

    public override void SetInfo(Node gameObject, JsonNode? data)
    {
        var roster = new TeamRoster(data);
        if (_data!["spNo"] is int no) roster.nextSpNo = no;
        gameObject.Get<ArenaAfterRosterLayer>()!.SetInfo(roster, (TeamNameCard)_data["TeamNameCard"]!);
    }
}
