namespace Game;

/// <summary>Opens live scouting.</summary>
public sealed class ScoutLiveMainLayerChangeHelper : LayerChangeHelper
{
    public override LAYER_TYPE Kind => LAYER_TYPE.SCOUT_MAIN;

    public override void ChangeLayer(DataContext? data)
    {
        Init("ScoutLiveMainLayer", true, data);
        KivNetAPI.PreviewScout(null, ProcessSuccess, UILobby.Instance.ProcessErrorPreview);
    }
}
