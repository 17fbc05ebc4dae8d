namespace Game;

/// <summary>Nothing to see, but until it is disposed, all touches and the back key end here: for animations and chains of requests that none may disturb.</summary>
public sealed class EmptyPopup : UIPopup, IDisposable
{
    public static EmptyPopup create() => Open<EmptyPopup>("emptyPopup", isAccumulate: true);

    public void Dispose() => Popup.Instance.Hide(Node);

    public override void onBackBtnClick() { }
}
