namespace Game;

// Ways to the main screen and to games that are shown.
public sealed partial class UILobby
{
    public void gotoMain(JsonNode? data)
    {
        if (m_goCommonController != null) m_goCommonController.SetAuthRefreshEnable(true);
        SetLayerType(LAYER_TYPE.MAIN, data);
    }
}
