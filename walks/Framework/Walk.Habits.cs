namespace Walks;

// What many walks do on their way.
public abstract partial class Walk
{
    /// <summary>Skips the game whose broadcast comes now, and goes on after its result.</summary>
    protected void WatchGame()
    {
        Until("the broadcast", () => IsShown(LAYER_TYPE.LIVE_TOTAL));
        Until("play ball", () => Shown("lbMent") != null);
        Tap("btnSkip");
        Until("the result", () => IsShown(LAYER_TYPE.RESULT));
        Tap("btnOk");
    }

    /// <summary>Takes every reward and every card that is shown, until nothing lies over the screen that is wanted.</summary>
    protected void TakeRewards(string what, Func<bool> isWanted) => Until(what, () =>
    {
        if (!Popup.Instance.IsPopupActivating() && isWanted()) return true;
        foreach (var name in new[] { "goConfirmBtn", "btnAccept" }) if (Shown(name) is var button && button != null) button.Send("OnClick");
        Pass(.2f);
        return false;
    });

    /// <summary>The node of that name in a list's first entry, or in one after it.</summary>
    protected Node? First(string name, int skipped = 0) => Stage.Root.Tree(false).Where(n => n.IsCalled(name)).Skip(skipped).FirstOrDefault();

    protected void TapFirst(string name, int skipped = 0) => Tap("the first " + name, () => First(name, skipped));

    /// <summary>A touch within a step.</summary>
    protected void Touch(Node node)
    {
        var at = Middle(node);
        Stage.Touch.Tap(at.X, at.Y);
    }

    /// <summary>Says yes to the question on top.</summary>
    protected void Agree() => Do("agree", () => Popup.Instance.GetTopMost()!.GetBelow<CommonYesNoPopup>()!.onClickedYes());
}
