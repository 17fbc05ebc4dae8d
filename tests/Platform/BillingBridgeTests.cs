namespace Tests;

/// <summary>How the parts of a store's answer are put together.</summary>
public sealed class BillingBridgeTests : SceneTest, IInAppCallback
{
    const string Product = "cash_1\t$1\tCash\tSome cash\tUSD\t1000000";
    readonly QmxInAppPlugin bridge;
    string heard = "";

    public BillingBridgeTests()
    {
        bridge = new Node("store").Add<QmxInAppPlugin>();
        bridge.setCallback(this);
    }

    [Theory]
    [InlineData("GET_ITEM_LIST", Product + "\t" + Product, "list p 2 u null cash_1=1000000 cash_1=1000000")]
    [InlineData("GET_ITEM_LIST", Product + "\t", "")]
    [InlineData("GET_ITEM_LIST", Product + "0.5", "")]
    [InlineData("GET_ITEM_LIST", null, "")]
    [InlineData("BUY_SUCCESS", "15\t\tx", "bought p 1 u null 15||x")]
    [InlineData("BUY_SUCCESS", null, "")]
    [InlineData("RESTORE_SUCCESS", "15", "restored p 1 u null 15")]
    [InlineData("BUY_FAILED", "4\t7", "failed p 1 u null 4,7,")]
    [InlineData("RESTORE_FAILED", "4\t7\tno\tmore", "failed p 1 u null 4,7,no")]
    [InlineData("BUY_FAILED", null, "failed p 1 u null stateValue null")]
    [InlineData("BUY_CANCELED", "free", "canceled p 1 u null free")]
    [InlineData("buy_canceled", "free", "")]
    public void An_answer_comes_in_parts_and_leaves_nothing_behind(string state, string? value, string expected)
    {
        bridge.setPid("p");
        bridge.setQuantity("1");
        bridge.setQuantity("many");
        bridge.setUid("u");
        bridge.setAdditionalInfo(null);
        if (value is not null) bridge.setStateValue(value);
        bridge.sendCallback(state);
        Assert.Equal(expected, heard);
        bridge.sendCallback("BUY_CANCELED");
        Assert.Equal("canceled  0   ", heard);
    }

    void Hear(string what, string? pid, int quantity, string? uid, string? info, object? value) => heard = $"{what} {pid} {quantity} {uid} {info} {value switch
    {
        List<ItemList> list => string.Join(' ', list.Select(i => $"{i.productID}={i.amountMicros}")),
        string[] fields => string.Join('|', fields),
        ErrorStateValue error => $"{error.errorCode},{error.errorValue},{error.errorMsg}",
        _ => value,
    }}";

    void IInAppCallback.GET_ITEM_LIST(string? pid, int quantity, string? uid, string? info, object? value) => Hear("list", pid, quantity, uid, info, value);
    void IInAppCallback.BUY_SUCCESS(string? pid, int quantity, string? uid, string? info, object? value) => Hear("bought", pid, quantity, uid, info, value);
    void IInAppCallback.BUY_FAILED(string? pid, int quantity, string? uid, string? info, object? value) => Hear("failed", pid, quantity, uid, info, value);
    void IInAppCallback.BUY_CANCELED(string? pid, int quantity, string? uid, string? info, object? value) => Hear("canceled", pid, quantity, uid, info, value);
    void IInAppCallback.RESTORE_SUCCESS(string? pid, int quantity, string? uid, string? info, object? value) => Hear("restored", pid, quantity, uid, info, value);
    void IInAppCallback.PURCHASE_UPDATED(string? pid, int quantity, string? uid, string? info, object? value) => Hear("updated", pid, quantity, uid, info, value);
    void IInAppCallback.PROMOTE_PURCHASE(string? pid, int quantity, string? uid, string? info, object? value) => Hear("promoted", pid, quantity, uid, info, value);
    void IInAppCallback.RESTORE_FAILED(string? pid, int quantity, string? uid, string? info, object? value) => Hear("failed", pid, quantity, uid, info, value);
    void IInAppCallback.NOT_OWNED(string? pid, int quantity, string? uid, string? info, object? value) => Hear("not owned", pid, quantity, uid, info, value);
}
