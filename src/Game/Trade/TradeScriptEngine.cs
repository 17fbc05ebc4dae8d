using Trades;

namespace Game;

/// <summary>Works out what a trade may bring. Its script has no part in that yet.</summary>
public sealed class TradeScriptEngine : CommonScriptEngine
{
    sealed class Shared
    {
        public TradeScriptEngine? Instance;
    }

    TradeProbType _apBtnStatus = TradeProbType.NONE, _cashBtnStatus = TradeProbType.NONE;

    public static TradeScriptEngine Instance
    {
        get
        {
            var shared = Stage.Current.One<Shared>();
            if (shared.Instance == null) shared.Instance = new Node(nameof(TradeScriptEngine)).Add<TradeScriptEngine>();
            return shared.Instance;
        }
    }

    protected override void OnCreate() => Node.IsKept = true;

    /// <summary>What more points, or cash, would raise for the cards that were asked about last.</summary>
    public TradeProbType GetApBtnStatus() => _apBtnStatus;
    public TradeProbType GetCashBtnStatus() => _cashBtnStatus;

    /// <summary>Nothing for cards that can't go together. With debugging the chances are fractions that nothing has rounded.</summary>
    public List<TradeProb> getProb(List<TeamPlayer> cards, bool useAp, bool useCash, bool debugging)
    {
        var forecast = TradeForecast.Of([.. cards.Select(c => ((int)c.playerType, c.cost))], useAp, useCash, debugging);
        (_apBtnStatus, _cashBtnStatus) = (TypeOf(forecast.ByPoints), TypeOf(forecast.ByCash));
        return [.. forecast.Rows.Select(r => new TradeProb
        {
            type = (PlayerType)r.Kind, minOverall = r.Least, maxOverall = r.Most, prob = r.Chance, verifierTestTradePlayerType = (TradePlayerType)r.Outcome,
        })];
    }

    static TradeProbType TypeOf(TradeForecast.Boost boost) => TradeProbType.NONE + (int)boost;
}
