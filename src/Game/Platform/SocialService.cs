namespace Game.QmxNexo2Plugin;

/// <summary>The social networks by the names that the account platform has for them.</summary>
public static class SocialService
{
    public const string Facebook = "facebook", GooglePlus = "googleplus";
}
