namespace Game;

// The way back. A screen is never kept: it is opened anew, mostly with a new answer of the server.
public sealed partial class UILobby
{
    public void gotoBack(DataContext? data = null) => LayerBackHelper.Instance.GotoBack(data);

    /// <summary>Notes the screen that opens; some begin the way back anew.</summary>
    public void addStack(LAYER_TYPE layerType)
    {
        var back = LayerBackHelper.Instance;
        switch (layerType)
        {
            case LAYER_TYPE.MAIN: back.Clear(); break;
            case LAYER_TYPE.LEAGUE_MAIN_POSTSEASON when back.GetFromLayer() != LAYER_TYPE.MISSION_TOTAL:
            case LAYER_TYPE.LEAGUE_RESULT or LAYER_TYPE.SHOP_MAIN or LAYER_TYPE.CLAN_MAIN_LAYER:
                back.Clear();
                back.Add(LAYER_TYPE.MAIN);
                break;
            case LAYER_TYPE.NEWS when back.GetLayer(1) is LAYER_TYPE.LEAGUE_START or LAYER_TYPE.TITLE_HOLDER:
                back.Clear();
                back.Add(LAYER_TYPE.MAIN);
                back.Add(LAYER_TYPE.LEAGUE_MAIN);
                break;
            case LAYER_TYPE.LEAGUE_START when back.GetFromLayer() == LAYER_TYPE.LEAGUE_RESULT: back.RemoveLast(LayerBackHelper.REMOVE_TYPE.LAYER_TYPE, false); break;
            case LAYER_TYPE.TOURNAMENT_ROUND or LAYER_TYPE.TOURNAMENT_FINAL when back.IsContains(layerType): return;
        }
        back.Add(layerType, currentLayerChangeHelper);
    }

    // The bar asks for what the main screen shows; where none is, as before the lobby, it opens as it is.
    void GoToMain()
    {
        if (StatusBar.Instance != null) StatusBar.Instance.onMsg(new BtnClickMsg("mbMainBtn")); else gotoMain(null);
    }

    /// <summary>Opens a screen again on the way back; false when it can't be, so that the one before it is tried.</summary>
    public bool moveBackScene(LAYER_TYPE layerType, DataContext? data)
    {
        switch (layerType)
        {
            case LAYER_TYPE.LAYER_CHANGE_HELPER_USE: currentLayerChangeHelper!.ChangeLayer(data); return true;
            case LAYER_TYPE.MAIN: GoToMain(); return true;
            case LAYER_TYPE.PLAYER_LIST: SetLayerType(layerType); return true;
            default: return false;
        }
    }
}
