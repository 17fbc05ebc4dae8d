namespace Game;

/// <summary>Nothing to see, but all touches and the back key end here: for animations and chains of requests that none may disturb.</summary>
public sealed class EmptyPopup : UIPopup
{
    public static void create() => Open<EmptyPopup>("emptyPopup", isAccumulate: true);

    public override void onBackBtnClick() { }
}
