namespace Game;

/// <summary>Tells builds of one version apart.</summary>
public static class BuildNumber
{
    public const string BUILD_NUMBER = "#209";
}
