namespace Game;

/// <summary>Tells who is playing that the game must start anew with what was downloaded, and lets it.</summary>
public sealed class RestartInfoPopup : UIPopup
{
    public static void create(bool isAccumulate, bool isQuit) => Open<RestartInfoPopup>("restartInfoPopup", isAccumulate);

    public void onOkBtnClick() => Stage.Current.Device.Restart();

    public override void onBackBtnClick() => onOkBtnClick();
}
