namespace Game;

/// <summary>Opens a round of the arena with the opponent's team.</summary>
public sealed class ArenaMatchLayerChangeHelper : LayerChangeHelper
{
    ArenaMainLayerData Arena => (ArenaMainLayerData)_data!["ArenaMainLayerData"]!;

    public override void ChangeLayer(DataContext? data)
    {
        Init("ArenaMatchLayer", true, data);
        KivNetAPI.GetArenaRoster(null, $"{ArenaManager.Instance.CurrentArenaId}", $"{Arena.otherTeamNameCard!.teamId}", ProcessSuccess, ArenaManager.ProcessErrorInArena);
    }

    public override void SetInfo(Node gameObject, JsonNode? data) => gameObject.Get<ArenaMatchLayer>()!.SetInfo(Arena, new(data), _data!);
}
