namespace Game;

/// <summary>The wall of offers, of which there never is one.</summary>
public sealed class Offerwall
{
    public static Offerwall? Instance => null;

    public void showOfferwall() { }
}
