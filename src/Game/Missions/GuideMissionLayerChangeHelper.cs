namespace Game;

/// <summary>Asks for the missions of a club's first weeks and opens their screen.</summary>
public sealed class GuideMissionLayerChangeHelper : LayerChangeHelper
{
    /// <summary>Opens it anew, at that tab or at the first; only the way back leads to where the player was.</summary>
    public static void Open(string tab = "")
    {
        DataParameter.PushParam(GuideMissionLayer.TAB_PARAM_KEY, tab);
        DataParameter.RemoveKey(GuideMissionDays.TAB_PARAM_KEY);
        Create<GuideMissionLayerChangeHelper>().ChangeLayer(null);
    }

    public override void ChangeLayer(DataContext? data)
    {
        Init("GuideMissionLayer", true, data);
        KivNetAPI.GetMissionsNu(null, ProcessSuccess).Forget();
    }
}
