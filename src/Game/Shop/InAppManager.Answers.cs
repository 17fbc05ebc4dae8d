using System.Text.Json;

namespace Game;

// What the store answers.
public sealed partial class InAppManager
{
    /// <summary>What one of the stores sends in place of a receipt.</summary>
    public sealed record OneStoreTransactionInfo(string purchase_data, string signature);

    public sealed class InAppCB(InAppManager manager) : IInAppCallback, ISelectTargetCallback
    {
        public void GET_ITEM_LIST(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue) => manager.KeepPrices((List<ItemList>)stateValue!);
        public void BUY_SUCCESS(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue) => manager.KeepPurchase(pid ?? "", (string[])stateValue!);
        public void RESTORE_SUCCESS(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue) => manager.KeepPurchase(pid ?? "", (string[])stateValue!);
        public void BUY_FAILED(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue) => manager.TellFailure(stateValue as ErrorStateValue ?? new());
        public void RESTORE_FAILED(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue) => manager.TellFailure(stateValue as ErrorStateValue ?? new());
        public void BUY_CANCELED(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue) => Indicator.Instance.hide();
        public void PURCHASE_UPDATED(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue) => Indicator.Instance.hide();
        public void PROMOTE_PURCHASE(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue) { }
        public void NOT_OWNED(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue) { }
        public void TARGETING_SUCCESS(int target) => Indicator.Instance.hide();
        public void TARGETING_FAILED(int error) => Indicator.Instance.hide();
    }

    // The first currency and the first price of each product stay.
    void KeepPrices(List<ItemList> products)
    {
        bool isInclusive = _bTaxInclusive;
        foreach (var product in products)
        {
            if (_currencyCode == "") _currencyCode = product.currencyCode;
            _authenticProductList.TryAdd(product.productID, isInclusive ? product.formattedString : getPriceCalcVAT(product.formattedString, product.amountMicros));
            _authenticProductAmountMicros.TryAdd(product.productID, product.amountMicros);
        }
    }

    void KeepPurchase(string productId, string[] values)
    {
        Indicator.Instance.hide();
        if (!successInitalizeInapp) return;
        string Value(int place) => values.ElementAtOrDefault(place) ?? "";
        switch (Value(QmxInAppPluginInterface.MARKET_NUMBER))
        {
            case "2":
                var transaction = JsonSerializer.Deserialize<OneStoreTransactionInfo>(Value(QmxInAppPluginInterface.TSTORE_TRANSACTION))!;
                setBuyProductInfo(productId, transaction.purchase_data, transaction.signature);
                break;
            case "15":
                setBuyProductInfo(productId, Value(QmxInAppPluginInterface.GOOGLEPLAY_RECEIPT), Value(QmxInAppPluginInterface.GOOGLEPLAY_SIGNATURE));
                break;
        }
        if (_successBuyCallabck is null || Handlers.IsOrphan(_successBuyCallabck)) return;
        SuccessBuyProduct = true;
        _successBuyCallabck();
    }

    void TellFailure(ErrorStateValue error)
    {
        Indicator.Instance.hide();
        if (_failBuyCallback is not null && !Handlers.IsOrphan(_failBuyCallback)) _failBuyCallback(error.errorCode, error.errorValue);
    }
}
