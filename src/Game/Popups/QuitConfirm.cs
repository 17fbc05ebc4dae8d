namespace Game;

/// <summary>Asks before the game ends.</summary>
public sealed class QuitConfirm : UIPopup
{
    [Node] Label m_lbText = null!;

    public static void create(bool isAccumulate)
    {
        var popup = Open<QuitConfirm>("quitConfirm", isAccumulate);
        if (GameData.Instance.CurrentFoundData is not null) popup.m_lbText.Id = "Popup_QuitFounding";
        else if (LayerTypeUtils.IsTitleScene(KivUtils.GetCurrLayerType())) popup.m_lbText.Id = "Popup_QuitLogin";           // there may be no club yet
    }

    public void onOkBtnClick()
    {
        if (PushManager.Instance != null) PushManager.Instance.registerRefillablePushes();
        KivUtils.quit();
    }

    public void onMoreBtnClick() => NexoManager.Instance.showDialog("game");
}
