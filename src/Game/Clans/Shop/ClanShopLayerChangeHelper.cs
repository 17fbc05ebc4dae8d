namespace Game;

/// <summary>Opens the clan's shop as it was before its renewal.</summary>
public sealed class ClanShopLayerChangeHelper : LayerChangeHelper
{
    public override LAYER_TYPE Kind => LAYER_TYPE.CLAN_SHOP;

    public override void ChangeLayer(DataContext? data)
    {
        Init("ClanShopLayer", true, data);
        Popup.Instance.HideAll();
        KivNetAPI.GetClanZone(null, ProcessSuccess);
    }
}
