/*
 * Wraps the timed items of an answer and answers questions about energy time from the first of
 * them, with 0 or false when the list is empty. The pause time lives both in the items and in the
 * user defaults, under a key that ends in the team's id. Each item reads that key while it is
 * built, so the team should be known before the answer is parsed.
 */
namespace Game;

/// <summary>The club's timed items; the first one gives the energy time.</summary>
public sealed class PeriodItems(JsonNode? data)
{
    public const string PAUSE_SERVER_TIME_FOR_ENERGYTIME = "PAUSE_SERVER_TIME_FOR_ENERGYTIME";

    public readonly List<PeriodItem> items = JsonUtils.GetList(data, "items", i => new PeriodItem(i));

    public bool IsNullOrEmpty() => items.Count == 0;

    // The status bar asks in every frame.
    public bool IsNowEnergyFeverActive()
    {
        foreach (var item in items) if (item.active && GetRemainSecondEnergyTime() > 0 && KivUtils.IsTodayEvent(item.startDate)) return true;
        return false;
    }

    /// <summary>
    /// Whole seconds, and below zero once an active item has run out: 1800 seconds started 60500 ms
    /// ago leave 1740. A paused item keeps its full remainSecond.
    /// </summary>
    public int GetRemainSecondEnergyTime() =>
        items is [var first, ..] ? (int)(first.remainSecond - (first.active ? ((long)GameData.Instance.ServerTime - (long)first.startDate) / 1000 : 0)) : 0;

    public ulong GetEnergyExpansionExpireDate() => items is [var first, ..] ? first.expireDate : 0;
    public ulong GetStartTimeEnergyTime() => items is [var first, ..] ? first.startDate : 0;
    public bool IsPossibleEnergyTime() => items is [var first, ..] && first.isPossibleEnergyTime();

    /// <summary>Notes when the club paused its energy time; that outlives the game.</summary>
    public void SetPauseServerTime(long serverTime)
    {
        foreach (var item in items)
        {
            item.pauseServerTime = serverTime;
            // Written inside the loop, so an empty list stores nothing.
            KivUserDefault.Instance.SetULongForKey(Key, (ulong)serverTime);
        }
    }

    /// <summary>
    /// A pause time of 0 on the first item counts as unset and falls back to the stored one.
    /// </summary>
    public long GetPauseServerTime() => items is [var first, ..] ? first.pauseServerTime != 0 ? first.pauseServerTime : KeptPauseTime : 0;

    public override string ToString() => "[PeriodItems] : " + string.Concat(items);

    internal static long KeptPauseTime => (long)KivUserDefault.Instance.GetULongForKey(Key);

    static string Key => PAUSE_SERVER_TIME_FOR_ENERGYTIME + GameContext.Instance.GetTeam()?.teamId;
}
