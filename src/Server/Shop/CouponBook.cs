namespace Server;

/// <summary>The coupons that a club has redeemed.</summary>
public sealed class CouponBook
{
    public HashSet<string> Used = [];
}
