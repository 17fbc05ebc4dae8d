namespace Game;

/// <summary>Asks before the game ends.</summary>
public sealed class QuitConfirm : UIPopup
{
    public static void create(bool isAccumulate) => Open<QuitConfirm>("quitConfirm", isAccumulate);

    public void onOkBtnClick()
    {
        SoundPlayer.Instance.Play("EF_009");
        if (PushManager.Instance != null) PushManager.Instance.registerRefillablePushes();
        KivUtils.quit();
    }

    public void onMoreBtnClick()
    {
        SoundPlayer.Instance.Play("EF_009");
        NexoManager.Instance.showDialog("game");
    }

    public override void onBackBtnClick() => onCloseClick();
}
