namespace Game;

/// <summary>Asks before a large download. Without it the game ends.</summary>
public sealed class ResDownloadConfirm : UIPopup
{
    public delegate void Callback();

    const string labelID = "resDownloadConfirm_001";

    [Node] List<Label> _listMsg = [];
    [Node(Optional = true)] KivSwitch? _switchOsType;
    Callback? selector;

    public static void create(Callback? selector, bool isAccumulate, string totalMegaBytes) =>
        Open<ResDownloadConfirm>("resDownloadConfirm", isAccumulate).SetInfo(selector, totalMegaBytes);

    public void SetInfo(Callback? selector, string totalMegaBytes)
    {
        this.selector = selector;
        if (_switchOsType != null) _switchOsType.SetCase(CommonLayer.OS_AOS);
        if (DataParser.Instance.GetStringData(labelID) is not null) foreach (var label in _listMsg) label.Fill(totalMegaBytes);
    }

    public void onOkBtnClick()
    {
        Popup.Instance.Hide();
        selector?.Invoke();
    }

    public void onCancelBtnClick() => KivUtils.quit();

    public override void onBackBtnClick() => onCancelBtnClick();
}
