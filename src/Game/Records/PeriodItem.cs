namespace Game;

/// <summary>An item that works for some time each day. What is left of an earlier day counts for nothing.</summary>
public sealed class PeriodItem
{
    public readonly string itemAttrCode;
    public readonly ulong startDate;
    /// <summary>Counted from the start while it runs.</summary>
    public readonly int remainSecond;
    public readonly ulong expireDate;
    public readonly bool active;
    /// <summary>When it was paused, by the server's clock.</summary>
    public long pauseServerTime;

    public PeriodItem(JsonNode? data)
    {
        (itemAttrCode, startDate) = (JsonUtils.GetString(data, "itemAttrCode"), JsonUtils.GetULong(data, "startDate"));
        (remainSecond, expireDate, active) = (JsonUtils.GetInt(data, "remainSecond"), JsonUtils.GetULong(data, "expireDate"), JsonUtils.GetBool(data, "active"));
        if (!KivUtils.IsTodayEvent(startDate))
        {
            (remainSecond, active) = (GameConstant.feverSeconds, false);
            LegacyLog.LogWarning("The item started on an earlier day, so its time begins anew; the server leaves that to the client.");
        }
        pauseServerTime = PeriodItems.KeptPauseTime;
    }

    public bool isCurrentEnergyTimeActive() => active;
    public bool isPossibleEnergyTime() => remainSecond >= 1 && !active;

    /// <summary>What is left in milliseconds.</summary>
    public int GetRealRemainSecond() => (int)(active ? (long)startDate + remainSecond * 1000L - (long)GameData.Instance.ServerTime : remainSecond * 1000L);

    public ulong GetEnergyExpansionExpireDate() => expireDate;

    public override string ToString() =>
        $"[PeriodItem] :  itemAttrCode : {itemAttrCode} /  startDate : {startDate} /  remainSecond : {remainSecond} /  expireDate : {expireDate} /  active : {active} / ";
}
