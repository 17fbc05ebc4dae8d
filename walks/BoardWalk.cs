namespace Walks;

/// <summary>Reads the boards of events, notices and records, and closes them by button and key.</summary>
public sealed class BoardWalk : Walk
{
    protected override void Go()
    {
        Enter();
        Tap("btnEvent");
        Until("the events are there", () => Popup.Instance.Contains("EventBoard"));
        Tap("slot");
        Tap("btnCancel");
        Until("the main screen is back", () => Popup.Instance.GetCntPopupList() == 0 && !Indicator.Instance.isVisible());
        Tap("goNotice");
        Until("the notices can be read again", () => Popup.Instance.Contains("NoticeBoard"));
        Back();
        Until("the main screen is back once more", () => Popup.Instance.GetCntPopupList() == 0 && !Indicator.Instance.isVisible());
        Tap("btnSideOpenClose");
        Tap("btnCustomBoard");
        Until("the almanac is there", () => Popup.Instance.Contains("AlmanacBoard"));
        Back();
        Check("nothing is open", Popup.Instance.GetCntPopupList() == 0);
    }
}
