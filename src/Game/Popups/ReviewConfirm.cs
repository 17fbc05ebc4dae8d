namespace Game;

/// <summary>Asks the player to rate the game.</summary>
public sealed class ReviewConfirm : UIPopup
{
    public delegate void CancelCallback();

    ReviewConfirm_Union _reviewConfirmUnion = null!;
    CancelCallback? cancelCallback;

    public static void create(CancelCallback? cancelCallback, bool isAccumulate) => Open<ReviewConfirm>("reviewConfirm", isAccumulate).cancelCallback = cancelCallback;

    protected override void OnAuthor()
    {
        base.OnAuthor();
        _reviewConfirmUnion = Node.Get<ReviewConfirm_Union>()!;
    }

    public void onOkBtnClick() => _reviewConfirmUnion.RequestReview();

    public override void onCloseClick()
    {
        Hide();
        cancelCallback?.Invoke();
    }

    public override void onBackBtnClick() => onCloseClick();
}
