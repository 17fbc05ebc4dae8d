namespace Game;

public sealed class PlayerMaxLvUpUpgradeLayerChangeHelper : LayerChangeHelper
{
    public override void ChangeLayer(DataContext? data)
    {
        Init("PlayerMaxLvUpgradeLayer", true, data);
        KivNetAPI.GetPlayerMaxLvUpLobby(null, ProcessSuccess, UILobby.Instance.ProcessErrorPreview);
    }
}
