namespace Game;

/// <summary>Reads the link that opened the game.</summary>
public sealed class DeepLinkPlugin : IDeepLinkPlugin
{
    public string getUAToken() => PlatformModules.CurrentActivity.Call<string>("getDeepLinkUAToken");
    public string getCoupon() => PlatformModules.CurrentActivity.Call<string>("getDeepLinkCoupon");
    public void reset() => PlatformModules.CurrentActivity.Call("resetDeepLink");
}
