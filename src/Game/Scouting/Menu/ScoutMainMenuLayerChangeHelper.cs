namespace Game;

/// <summary>Opens the offers of the scouting department.</summary>
public sealed class ScoutMainMenuLayerChangeHelper : LayerChangeHelper
{
    public override LAYER_TYPE Kind => LAYER_TYPE.SCOUT_MAIN;

    public override void ChangeLayer(DataContext? data)
    {
        Init("ScoutMainMenuLayer", true, data);
        KivNetAPI.GetScoutInfo(null, ProcessSuccess);
    }
}
