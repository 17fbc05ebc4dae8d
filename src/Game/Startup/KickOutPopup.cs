namespace Game;

/// <summary>Tells why the server ended the session. The game ends with it.</summary>
public sealed class KickOutPopup : UIPopup
{
    [Node] Label _lbDescrs = null!;

    public static void create(KickOutInfo info, bool isAccumulate) => Open<KickOutPopup>("KickOutPopup", isAccumulate).SetInfo(info);

    public void SetInfo(KickOutInfo info) => _lbDescrs.Text = string.Join('\n', KivUtils.getLines(info.descr));

    public void onOkBtnClick() => KivUtils.quit();

    public override void onBackBtnClick() => onOkBtnClick();
}
