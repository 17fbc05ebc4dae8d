namespace Game;

/// <summary>Opens an arena, named by "arenaId", as it is now.</summary>
public sealed class ArenaMainLayerChangeHelper : LayerChangeHelper
{
    ArenaMainLayerData arena = null!;

    public override void ChangeLayer(DataContext? data)
    {
        Init("ArenaMainLayer", true, data);
        if (_data?["arenaId"] is not int id) return;
        KivNetAPI.GetArenaMain(null, $"{id}", answer =>
        {
            var manager = ArenaManager.Instance;
            (manager.CurrentArenaId, manager.ArenaMainLayerData) = (id, arena = new(answer));
            manager.MyRoster = new(arena.myTeamRosterData, GameContext.Instance.GetRoster());
            LayerBackHelper.Instance.RemoveHelpers<ArenaMainLayerChangeHelper>();
            ProcessSuccess(null);
        }, ArenaManager.ProcessErrorInArena);
    }

    public override void SetInfo(Node gameObject, JsonNode? data) => gameObject.Get<ArenaMainLayer>()!.SetInfo(arena);
}
