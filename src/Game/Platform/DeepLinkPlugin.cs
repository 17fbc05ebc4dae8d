namespace Game;

/// <summary>No link opens a desktop game: it has neither.</summary>
public sealed class DeepLinkPlugin : IDeepLinkPlugin
{
    public string getUAToken() => "";
    public string getCoupon() => "";
    public void reset() { }
}
