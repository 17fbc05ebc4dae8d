namespace Game;

/// <summary>Opens the talks with free agents.</summary>
public sealed class FANegotiationMainLayerChangeHelper : LayerChangeHelper
{
    public override LAYER_TYPE Kind => LAYER_TYPE.SCOUT_MAIN;

    public override void ChangeLayer(DataContext? data)
    {
        Init("FANegotiationMainLayer", true, data);
        KivNetAPI.GetFaNegotiationLobby(null, ProcessSuccess, UILobby.Instance.ProcessErrorFaNegotiation, UILobby.Instance.OnMsgFaNegotiation);
    }
}
