namespace Walks;

/// <summary>A card of the main screen is looked at up close and turned over.</summary>
public sealed class BigCardWalk : Walk
{
    protected override void Go()
    {
        Enter();
        Tap("listCoreCard");
        Until("the card up close", () => Popup.Instance.Contains("bigPlayerCardPopup"));
        Tap("goCollider");
        Until("the back", () => Shown("listMainStat") != null);
        Do("its records", () => Pass(.5f));
        Tap("goCollider");
        Until("the front again", () => Shown("listMainStat") == null);
        Do("at rest", () => Pass(.5f));
        Back();
        Until("the card is put away", () => !Popup.Instance.IsPopupActivating());
    }
}
