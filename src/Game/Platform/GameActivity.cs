namespace Game;

/// <summary>The game as the platform knows it: with the link that opened it, which is kept until it has served, and its achievements.</summary>
public sealed class GameActivity
{
    const string Module = "link";
    /// <summary>What links to the game begin with.</summary>
    public const string Scheme = "floodlight-league";
    const string Address = Scheme + "://open", Coupon = "coupon", Token = "uatoken";

    /// <summary>Tells the game that it opens who invited the player.</summary>
    public static string LinkWith(string token) => token == "" ? Address : $"{Address}?{Token}={Uri.EscapeDataString(token)}";

    /// <summary>Whoever starts the game leaves the link here. It has a file of its own, as the first start empties the game's settings. What earlier links have brought goes on waiting.</summary>
    public static void Open(Device device, string link)
    {
        var kept = device.SettingsOf(Module);
        if (Value(link, Token) is { Length: > 0 } token) kept.Set(Token, token);
        if (Value(link, Coupon) is { Length: > 0 } coupon) kept.Set(Coupon, string.Join('\n', Coupons(kept).Append(coupon).Distinct()));
    }

    public string getDeepLinkCoupon() => Coupons(Kept).FirstOrDefault("");
    public string getDeepLinkUAToken() => Kept.GetText(Token);

    /// <summary>The first coupon has served, and so has the invitation. Other coupons follow.</summary>
    public void resetDeepLink()
    {
        Kept.Delete(Token);
        Kept.Set(Coupon, string.Join('\n', Coupons(Kept).Skip(1)));
    }

    // This machine has one player, who is always signed in.
    public void signInClicked() { }
    public void signOutclicked() { }
    public void ShowAchievementsUI() => AchievementPopup.Create();

    public void IncrementAchievement(string id, int steps)
    {
        if (Achievements.Instance.Advance(id, steps) is not { } won) return;
        NoticeBell.Instance.Show(new(LocalNotice.Honour, Texts.Of("Main_Honours"), Texts.Of("Honour_Won", Texts.Of("Honour_" + won.Series), won.Step), 0));
    }

    static Settings Kept => Stage.Current.Device.SettingsOf(Module);

    static string[] Coupons(Settings kept) => kept.GetText(Coupon).Split('\n', StringSplitOptions.RemoveEmptyEntries);

    static string Value(string address, string name)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var link)) return "";
        var pair = link.Query.TrimStart('?').Split('&').FirstOrDefault(p => p.StartsWith(name + "=", StringComparison.Ordinal));
        return pair is null ? "" : Uri.UnescapeDataString(pair[(name.Length + 1)..]);
    }
}
