/*
 * Holds a season's raw counts, which Statistics fills in, and works out averages from them at each
 * reading; with nothing to divide by they are 0.
 */
namespace Server;

/// <summary>What a player did in a real season.</summary>
public sealed class RealRecord
{
    public int batG, batAb, batHit, batHr, batRbi, batSb, batBb, batSo;
    /// <summary>
    /// pitHit is hits allowed; pitH is another count, given to relievers only.
    /// </summary>
    public int pitG, pitIp, pitW, pitL, pitH, pitS, pitK, pitBb, pitHit, pitEr;

    public double batAvg => batAb == 0 ? 0 : Math.Round((double)batHit / batAb, 3);
    public double batObp => batAb + batBb == 0 ? 0 : Math.Round((double)(batHit + batBb) / (batAb + batBb), 3);
    public double pitEra => pitIp == 0 ? 0 : Math.Round(9.0 * pitEr / pitIp, 2);
    public double pitWhip => pitIp == 0 ? 0 : Math.Round((double)(pitBb + pitHit) / pitIp, 3);
}
