namespace Game;

/// <summary>An event in which collected items bring a reward at each of three steps.</summary>
public sealed class LiveEventExchange
{
    public readonly List<LiveEventExchangeInfo> listExchangeInfo = [new(1), new(2), new(3)];
    public float remainTime;

    public LiveEventExchange(JsonNode? data) { }
}

/// <summary>A step of it, as the settings keep it.</summary>
public sealed class LiveEventExchangeInfo(int step)
{
    public readonly int cnt = KivUserDefault.Instance.GetIntForKey("LiveEventExchangeItemCnt"), maxCnt = step;
    public string? eventType, description;
    public NEOKAZ.Reward? Reward;

    public bool isClear => cnt >= maxCnt;
    public bool isReward => isClear && KivUserDefault.Instance.GetBoolForKey($"LiveEventExchangeReward_{maxCnt}");
}
