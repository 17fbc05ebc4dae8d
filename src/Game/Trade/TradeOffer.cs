using Trades;

namespace Game;

/// <summary>The cards that the player would give, and the rules for what may go together.</summary>
public sealed class TradeOffer(List<TeamPlayer> players, TradeInfo info)
{
    /// <summary>An index into the texts of the screen's warning line.</summary>
    public enum WarningLabel { SeasonWarning, MonsterWarning, PreviewWarning, FranchiseWarning, FranchiseItemWarning, AnotherFranchiseWarning }

    const int All = 4;

    public List<TeamPlayer> Players => players;
    public bool IsEnough => players.Count > 1;

    int Count(PlayerType type) => players.Count(p => p.playerType == type);
    int Special => Count(PlayerType.ULTIMATE) + Count(PlayerType.SEASON) + Count(PlayerType.PREVIEW);
    int Franchise => Count(PlayerType.CLASSIC) + Count(PlayerType.FRANCHISE);
    static bool IsSome(int count) => count is > 0 and < All;

    // The kinds that an item can keep, with what the club has of it, in the order in which they are offered.
    IEnumerable<(PlayerType Type, TRADE_PRESERVE_USETYPE Use, int Items)> Keepers =>
    [
        (PlayerType.ULTIMATE, TRADE_PRESERVE_USETYPE.ULTIMATE_PRESERVE, info.preserveUltimateItemCnt), (PlayerType.MONSTER, TRADE_PRESERVE_USETYPE.MONSTER_PRESERVE, info.preserveMonsterItemCnt),
        (PlayerType.CLASSIC, TRADE_PRESERVE_USETYPE.CLASSIC_PRESERVE, info.preserveClassicItemCnt), (PlayerType.FRANCHISE, TRADE_PRESERVE_USETYPE.FRANCHISE_PRESERVE, info.preserveFranchiseItemCnt),
    ];

    public bool IsAvailablePreserveItem => Keepers.Any(k => k.Items > 0 && Count(k.Type) > 0);
    public bool IsPossibleUseApORUseCash => Count(PlayerType.MONSTER) <= 1 && Special + Franchise == 0;

    /// <summary>Without an item there must be something that the odds can tell.</summary>
    public bool IsPossibleTradeWithoutPreserveItem => Count(PlayerType.MONSTER) > 0 && !IsMonsterWarning && Special + Franchise == 0 || Franchise == All || Count(PlayerType.ULTIMATE) == All;

    bool IsPreserveItemWarning => Franchise != All && Count(PlayerType.ULTIMATE) != All
        && !(IsEnough && Count(PlayerType.SPECIAL) + Count(PlayerType.MONSTER) + Count(PlayerType.NORMAL) == players.Count)
        && Keepers.Any(k => k.Items > 0 && IsSome(Count(k.Type)));

    bool IsSpecialTypeWarning => IsSome(Count(PlayerType.SEASON)) || IsSome(Count(PlayerType.PREVIEW)) || IsSome(Count(PlayerType.ULTIMATE)) && info.preserveUltimateItemCnt == 0;
    bool IsMonsterWarning => Count(PlayerType.MONSTER) > 2;

    public WarningLabel? Warning => IsPreserveItemWarning ? WarningLabel.FranchiseItemWarning : IsSpecialTypeWarning ? WarningLabel.FranchiseWarning
        : IsSome(Franchise) ? WarningLabel.AnotherFranchiseWarning : !IsMonsterWarning ? null
        : info.preserveMonsterItemCnt > 0 ? WarningLabel.FranchiseItemWarning : WarningLabel.MonsterWarning;

    /// <summary>Whether the odds can be told.</summary>
    public bool HasForecast => IsEnough && !IsPreserveItemWarning && !IsSpecialTypeWarning && !IsMonsterWarning;
    public bool CanTrade => IsEnough && (IsAvailablePreserveItem || Warning is null);
    public string WhyNot => IsEnough ? $"Trade_Warn{(int?)Warning}" : "Trade_TooFew";
    /// <summary>Why the odds can't be raised.</summary>
    public string WhyNoBoost => !IsEnough ? "Trade_TooFew" : IsPossibleUseApORUseCash ? "Trade_BoostNoUse" : "Trade_BoostOnly";

    /// <summary>What the player may choose from before the trade is sent. An item for a kind that comes anyway would be spent for nothing.</summary>
    public List<PreserveUseItem> GetCurrentPreserveItems()
    {
        var items = Keepers.Where(k => k.Items > 0 && Count(k.Type) > 0 && !IsSure(k.Type)).Select(k => new PreserveUseItem(k.Use, k.Items)).ToList();
        if (IsPossibleTradeWithoutPreserveItem) items.Insert(0, new(TRADE_PRESERVE_USETYPE.NOT_USE, 1));
        return items;
    }

    bool IsSure(PlayerType type) => IsPossibleTradeWithoutPreserveItem && TradeForecast.Of([.. players.Select(p => ((int)p.playerType, p.cost))]).Rows is [var only] && only.Kind == (int)type;
}
