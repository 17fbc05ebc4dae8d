namespace Game;

/// <summary>Nothing to see, but all touches end here: for animations and chains of requests that none may disturb.</summary>
public sealed class EmptyPopup : UIPopup
{
    public static void create() => Open<EmptyPopup>("emptyPopup", isAccumulate: true);
}
