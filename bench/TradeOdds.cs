namespace Bench;

/// <summary>What four cards may bring in a trade.</summary>
[MemoryDiagnoser]
public class TradeOdds
{
    readonly List<TeamPlayer> cards = [.. new[] { 5, 6, 7, 8 }.Select(cost => new TeamPlayer { playerType = cost > 6 ? PlayerType.SPECIAL : PlayerType.NORMAL, cost = cost })];

    [GlobalSetup]
    public void Start() => _ = new Stage(GameContent.Load());

    [Benchmark]
    public int Forecast() => TradeScriptEngine.Instance.getProb(cards, true, true, false).Count;
}
