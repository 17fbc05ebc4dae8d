namespace Game;

/// <summary>Opens the scouting department with its latest state.</summary>
public sealed class ScoutMainLayerChangeHelper : LayerChangeHelper
{
    public override LAYER_TYPE Kind => LAYER_TYPE.SCOUT_MAIN;

    public override void ChangeLayer(DataContext? data)
    {
        Init("ScoutMainLayer", true, data);
        KivNetAPI.GetScoutInfo(null, ProcessSuccess);
    }
}
