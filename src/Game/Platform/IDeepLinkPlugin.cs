namespace Game;

/// <summary>What the link that opened the game carries, until it is reset.</summary>
public interface IDeepLinkPlugin
{
    string getUAToken();
    string getCoupon();
    void reset();
}
