namespace Game;

// Trades.
public static partial class KivNetAPI
{
    public static void GetTradeInfo(Component? handler, SuccessCallback? success) => Get("/trade", handler, success);

    /// <summary>0 stands for no card.</summary>
    public static void Trade(Component? handler, int playerId1, int playerId2, int playerId3, int playerId4, TradeOption option,
        bool usePreserveItem, bool usePreserveFranchiseItem, bool usePreserveClassicItem, bool usePreserveUltimateItem,
        SuccessCallback? success, ErrorCallback? error = null)
    {
        var teams = option.tradeTeamOption.GetSelectTeamCodes();
        LegacyLog.LogWarning("trade: teams " + teams);
        Post("/trade", new()
        {
            { "playerId1", playerId1 }, { "playerId2", playerId2 }, { "playerId3", playerId3 }, { "playerId4", playerId4 },
            { "useAp", option.useAp }, { "useCash", option.useCash },
            { "usePreserveItem", usePreserveItem }, { "usePreserveAceItem", usePreserveFranchiseItem },
            { "usePreserveClassicItem", usePreserveClassicItem }, { "usePreserveUltimateItem", usePreserveUltimateItem },
            { "teamOption", teams },
        }, handler, success, error);
    }

    public static void TradeMigration(Component? handler, SuccessCallback? success, ErrorCallback? error, int dstPlayerId, int srcPlayerId) =>
        Post("/trade/migration", new() { { "dstPlayerId", dstPlayerId }, { "srcPlayerId", srcPlayerId } }, handler, success, error);
}
