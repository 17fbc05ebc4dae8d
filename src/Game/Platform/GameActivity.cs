namespace Game;

/// <summary>The game as the platform knows it, with the link that opened it. That one is kept until it has served.</summary>
public sealed class GameActivity
{
    /// <summary>The setting that who starts the game leaves the link in.</summary>
    public const string LinkSetting = "openingLink";
    const string Address = "floodlight-league://open", Coupon = "coupon", Token = "uatoken";

    /// <summary>Tells the game that it opens who invited the player.</summary>
    public static string LinkWith(string token) => $"{Address}?{Token}={Uri.EscapeDataString(token)}";

    public string getDeepLinkCoupon() => Value(Coupon);
    public string getDeepLinkUAToken() => Value(Token);
    public void resetDeepLink() => Stage.Current.Device.Settings.Delete(LinkSetting);

    static string Value(string name)
    {
        if (!Uri.TryCreate(Stage.Current.Device.Settings.GetText(LinkSetting), UriKind.Absolute, out var link)) return "";
        var pair = link.Query.TrimStart('?').Split('&').FirstOrDefault(p => p.StartsWith(name + "=", StringComparison.Ordinal));
        return pair is null ? "" : Uri.UnescapeDataString(pair[(name.Length + 1)..]);
    }
}
