namespace Game;

/// <summary>Opens the clan's shop with its goods.</summary>
public sealed class NewClanShopLayerChangeHelper : LayerChangeHelper
{
    public override LAYER_TYPE Kind => LAYER_TYPE.CLAN_SHOP;

    public override void ChangeLayer(DataContext? data)
    {
        Init("NewClanShopLayer", true, data);
        Popup.Instance.HideAll();
        KivNetAPI.GetClanZone(null, ProcessSuccess);
    }
}
