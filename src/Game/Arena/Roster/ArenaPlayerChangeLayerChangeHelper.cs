namespace Game;

/// <summary>Opens the change of players with the arena's rules.</summary>
public sealed class ArenaPlayerChangeLayerChangeHelper : LayerChangeHelper
{
    public override void ChangeLayer(DataContext? data)
    {
        ArenaManager.Instance.Enter();
        Init("ArenaPlayerChangeLayer", true, data);
        ProcessSuccess(null);
    }

    public override void SetInfo(Node gameObject, JsonNode? data) => gameObject.Get<ArenaPlayerChangeLayer>()!.SetInfo(
        (PlayerCategory)_data!["PlayerCategory"]!, ArenaManager.Instance.MyRoster!, (List<DeckChangeCondition>)_data["DeckChangeCondition"]!);
}
