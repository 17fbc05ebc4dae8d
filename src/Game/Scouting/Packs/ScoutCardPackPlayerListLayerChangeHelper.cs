namespace Game;

/// <summary>Opens the page of a pack.</summary>
public sealed class ScoutCardPackPlayerListLayerChangeHelper : LayerChangeHelper
{
    public override LAYER_TYPE Kind => LAYER_TYPE.SCOUT_MAIN;

    public override void ChangeLayer(DataContext? data)
    {
        Init("ScoutCardPackPlayerListLayer", true, data);
        if (_data?["scoutCardPackInfoPack"] is ScoutCardPackInfoPack pack) KivNetAPI.GetScoutCardPackPlayerList(null, pack.itemAttrCode, ProcessSuccess);
    }

    public override void SetInfo(Node gameObject, JsonNode? data) => gameObject.Get<ScoutCardPackPlayerListLayer>()!.SetInfo(data!, _data!);
}
