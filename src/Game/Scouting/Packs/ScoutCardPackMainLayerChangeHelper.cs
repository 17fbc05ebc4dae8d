namespace Game;

/// <summary>Opens the shop of card packs.</summary>
public sealed class ScoutCardPackMainLayerChangeHelper : LayerChangeHelper
{
    public override LAYER_TYPE Kind => LAYER_TYPE.SCOUT_MAIN;

    public override void ChangeLayer(DataContext? data)
    {
        Init("ScoutCardPackMainLayer", true, data);
        // What is free depends on the tokens, so they come first.
        GameContext.Instance.RefreshTokenInventory(() => KivNetAPI.GetScoutCardPackMain(null, ProcessSuccess)).Forget();
    }
}
