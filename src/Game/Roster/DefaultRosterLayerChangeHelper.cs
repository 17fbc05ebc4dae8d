namespace Game;

/// <summary>Opens the club's line-up with what the server has of it.</summary>
public sealed class DefaultRosterLayerChangeHelper : LayerChangeHelper
{
    public override void ChangeLayer(DataContext? data)
    {
        Init("DefaultRosterLayer", true, data);
        KivNetAPI.GetRoster(null, ProcessSuccess);
    }

    public override void SetInfo(Node gameObject, JsonNode? data)
    {
        UILobby.SetRoster(data);
        GameData.Instance.LeaveArena();
        bool opensEquipment = _data?["isAutoEquipPopup"] is true;
        _data?.Remove("isAutoEquipPopup");                  // not again on the way back
        gameObject.Get<DefaultRosterLayer>()!.SetInfo(GameContext.Instance.GetRoster(), _data?["PlayerCategory"] is PlayerCategory category ? category : PlayerCategory.PLAYER_CATEGORY_FIELDER,
            opensEquipment, this);
    }
}
