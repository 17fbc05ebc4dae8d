namespace Game;

/// <summary>Asks for the missions of a club's first weeks and opens their screen.</summary>
public sealed class GuideMissionLayerChangeHelper : LayerChangeHelper
{
    public override void ChangeLayer(DataContext? data)
    {
        Init("GuideMissionLayer", true, data);
        KivNetAPI.GetMissionsNu(null, ProcessSuccess).Forget();
    }
}
