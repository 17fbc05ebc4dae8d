/*
 * Forwards purchases and other store requests to a platform object by method name, and turns the
 * answers into calls on IInAppCallback. An answer arrives as a series of set calls that fill the
 * shared State, then sendCallback, whose state name picks the callback method and the form of its
 * value. Target selection is apart from this: its two answers go straight to
 * ISelectTargetCallback. createPlugin has to run before requests are made, and setCallback before
 * an answer is due, or nobody hears of it.
 */
namespace Game;

/// <summary>Hands every call on to the store's module, and puts its answers together: they come in parts, the name of the state last.</summary>
public sealed class QmxInAppPlugin : QmxInAppPluginInterface
{
    /// <summary>
    /// Held by the stage rather than the component, so the static properties reach the same values
    /// as the answers do. The first two fields and the last results outlive an answer; the parts
    /// from pid to quantity belong to one answer only.
    /// </summary>
    sealed class State
    {
        public IInAppCallback? Icb;
        public ISelectTargetCallback? Itargetcb;
        public List<ItemList> itemList = [];
        public ErrorStateValue? errorStateValue;
        public string? pid, uid, additionalInfo, stateValue;
        public int quantity;
    }

    /// <summary>
    /// The common shape of the callback's methods, which lets Tell treat them alike. The value is
    /// an object because it can be a product list, an array of texts, a plain text or an error.
    /// </summary>
    delegate void Answer(string? pid, int quantity, string? uid, string? additionalInfo, object? stateValue);

    internal const string ModuleClass = "com.dortek.module.inapp.plugin.InAppPlugin";
    /// <summary>
    /// Receivers get this word, not a null reference, when the module sends null for uid,
    /// additional info or state value. A null pid stays null.
    /// </summary>
    const string Absent = "null";
    const int FieldsOfProduct = 6;

    /// <summary>
    /// Null until createPlugin has run; a request made earlier fails with a NullReferenceException.
    /// </summary>
    PlatformObject exClass = null!;

    static State Now => Stage.Current.One<State>();

    /// <summary>The last price list.</summary>
    public static List<ItemList> itemList => Now.itemList;
    public static ErrorStateValue? errorStateValue => Now.errorStateValue;

    public override void createPlugin() => exClass = PlatformModules.Instance.Construct(ModuleClass, PlatformModules.CurrentActivity, Node.Name);
    public override void setCallback(IInAppCallback IinAppCallback) => Now.Icb = IinAppCallback;
    public override int iapInitialize(int billingTarget, string[] pids, string appid, bool autoVerify) => exClass.Call<int>("iapInitialize", billingTarget, pids, appid, autoVerify);
    public override void iapUninitialize() => exClass.Call("iapUninitialize");
    public override void iapStoreStart() => exClass.Call("iapStoreStart");
    public override void iapStoreEnd() => exClass.Call("iapStoreEnd");
    public override void iapRestoreItem(string uid) => exClass.Call("iapRestoreItem", uid);
    public override void iapBuyItem(string pid, int quantity, string uid, string additionalInfo) => exClass.Call("iapBuyItem", pid, quantity, uid, additionalInfo);
    public override void iapUseTestServer() => exClass.Call("iapUseTestServer");
    public override void iapBuyFinish() => exClass.Call("iapBuyFinish");
    public override int iapRequestBalance(string uid) => exClass.Call<int>("iapRequestBalance", uid);

    public override void iapSelectTarget(ISelectTargetCallback selectTargetCallback)
    {
        // Stored before the call, so that an answer given during it already finds its receiver.
        Now.Itargetcb = selectTargetCallback;
        exClass.Call("iapSelectTarget");
    }

    public override void setLogged(bool b) => exClass.Call("setLogged", b);
    public override void onActivityResumed() => exClass.Call("onActivityResumed");
    public override void onActivityPaused() => exClass.Call("onActivityPaused");
    public override string getVersion() => exClass.Call<string>("getVersion");
    public override void iapCheckPromotePurchase() { }
    public override void setUseGoogleAccountId(bool b) => exClass.Call("setUseGoogleAccountId", b);

    // ---- answers

    public void setPid(string? text) => Now.pid = text;
    /// <summary>
    /// A missing quantity is read as the text -1, so the receiver sees -1 and not 0.
    /// </summary>
    public void setQuantity(string? text) => ModuleAnswer.Read(text ?? "-1", answer => Now.quantity = answer.Number(0));
    public void setUid(string? text) => Now.uid = text ?? Absent;
    public void setAdditionalInfo(string? text) => Now.additionalInfo = text ?? Absent;
    public void setStateValue(string? text) => Now.stateValue = text ?? Absent;
    public void setTARGETING_SUCCESS(string text) => ModuleAnswer.Read(text, answer => Now.Itargetcb?.TARGETING_SUCCESS(answer.Number(0)));
    public void setTARGETING_FAILED(string text) => ModuleAnswer.Read(text, answer => Now.Itargetcb?.TARGETING_FAILED(answer.Number(0)));

    /// <summary>The last part of an answer. Nothing of it stays for the next one, even if it can't be read.</summary>
    public void sendCallback(string state)
    {
        // Taken once, so that the parts cleared at the end are those of the state that was read,
        // whatever the callback does in between. Clearing happens after the callback and also when
        // it throws.
        var now = Now;
        try
        {
            ModuleAnswer.Read(now.stateValue, answer => Dispatch(now, state, answer));
        }
        finally
        {
            (now.pid, now.quantity, now.uid, now.additionalInfo, now.stateValue) = (null, 0, null, null, null);
        }
    }

    /// <summary>
    /// A state name without a case is passed over silently.
    /// </summary>
    static void Dispatch(State now, string state, ModuleAnswer answer)
    {
        switch (state)
        {
            // Products runs before Tell, as its argument, so the list and the quantity are up to
            // date when the receiver is called, and are updated even without a receiver.
            case "GET_ITEM_LIST": Tell(static r => r.GET_ITEM_LIST, Products(now, answer)); break;
            // The places in this array are those named by the constants in
            // QmxInAppPluginInterface.
            case "BUY_SUCCESS": Tell(static r => r.BUY_SUCCESS, answer.Texts()); break;
            case "BUY_FAILED": Tell(static r => r.BUY_FAILED, Error(now, answer)); break;
            case "BUY_CANCELED": Tell(static r => r.BUY_CANCELED, now.stateValue); break;
            case "RESTORE_SUCCESS": Tell(static r => r.RESTORE_SUCCESS, answer.Texts()); break;
            case "RESTORE_FAILED": Tell(static r => r.RESTORE_FAILED, Error(now, answer)); break;
            case "PURCHASE_UPDATED": Tell(static r => r.PURCHASE_UPDATED, now.stateValue); break;
            case "PROMOTE_PURCHASE": Tell(static r => r.PROMOTE_PURCHASE, now.stateValue); break;
            case "NOT_OWNED": Tell(static r => r.NOT_OWNED, now.stateValue); break;
        }

        void Tell(Func<IInAppCallback, Answer> method, object? value)
        {
            if (now.Icb is { } receiver) method(receiver)(now.pid, now.quantity, now.uid, now.additionalInfo, value);
        }
    }

    /// <summary>
    /// Cuts the flat answer into groups of six fields, five texts and a number: 12 fields give
    /// products starting at 0 and 6, and a rest shorter than six is dropped by the integer
    /// division.
    /// </summary>
    static List<ItemList> Products(State now, ModuleAnswer answer)
    {
        var fields = answer.Texts(FieldsOfProduct);
        now.itemList = [.. Enumerable.Range(0, fields.Length / FieldsOfProduct).Select(n => n * FieldsOfProduct)
            .Select(i => new ItemList(fields[i], fields[i + 1], fields[i + 2], fields[i + 3], fields[i + 4], answer.Long(i + 5)))];
        // Replaces what setQuantity left, so the receiver hears the number of products.
        now.quantity = now.itemList.Count;
        return now.itemList;
    }

    /// <summary>
    /// Yields a plain text when the answer is empty and an ErrorStateValue otherwise, so receivers
    /// must check the type. Only the second case replaces the remembered error.
    /// </summary>
    static object Error(State now, ModuleAnswer answer)
    {
        if (answer.Count == 0) return "stateValue null";
        // Fills up short answers: with two fields, the third becomes an empty text.
        string Field(int n) => n < answer.Count ? answer.Text(n) : "";
        return now.errorStateValue = new(Field(0), Field(1), Field(2));
    }
}
