namespace Game;

/// <summary>What this build is, as the server wants to know it.</summary>
public static class Build
{
    public const string CLIENT_MARKET_CODE = "GOOGLE", CLIENT_VER = "5.0.0";
}
