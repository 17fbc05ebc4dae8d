namespace Game;

public sealed class PlayerAdvanceLobbyLayerChangeHelper : LayerChangeHelper
{
    public override void ChangeLayer(DataContext? data)
    {
        Init("PlayerPromotionLobbyLayer", true, data);
        ProcessSuccess(null);
    }

    public override void SetInfo(Node gameObject, JsonNode? data) { }
}
