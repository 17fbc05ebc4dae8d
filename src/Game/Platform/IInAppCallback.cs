namespace Game;

/// <summary>Hears what became of purchases. What the state value is depends on the method.</summary>
public interface IInAppCallback
{
    void GET_ITEM_LIST(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue);
    void BUY_SUCCESS(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue);
    void BUY_FAILED(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue);
    void BUY_CANCELED(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue);
    void RESTORE_SUCCESS(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue);
    void PURCHASE_UPDATED(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue);
    void PROMOTE_PURCHASE(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue);
    void RESTORE_FAILED(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue);
    void NOT_OWNED(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue);
}
