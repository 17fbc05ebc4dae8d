namespace Server;

/// <summary>The coupon service: what a link brings waits in the post box. Its answers are a code alone, and 100 is good.</summary>
static class Coupons
{
    /// <summary>An address beside the game's commands.</summary>
    public const string Path = "/coupon/submit";
    public const string Accepted = "100";
    const string used = "304", unknown = "202";

    [Post(Path)]
    public static object? Submit(Club club, string coupon)
    {
        var code = coupon.Trim().ToUpperInvariant();
        if (!club.Tables.File("coupons").TryGetProperty(code, out var entry)) throw new Refusal(unknown);
        var gift = entry.Deserialize<Gift>(Json.Kept)!;
        if (club.Part<CouponBook>().Used.Add(code)) PostBox.Send(club, gift);
        else if (!club.Part<Post>().Gifts.Exists(g => g.Title == gift.Title)) throw new Refusal(used);         // who asks again, as the answer was lost, hears that it waits
        return null;
    }
}
