/*
 * Passes calls to a platform object and its answers to callbacks. createPlugin comes first,
 * because the other outgoing calls use the object it makes; then one of the two initialisers
 * stores the callbacks and hands over this node's name. The bridge methods take answers as text,
 * read the fields by position and call the stored callback.
 */
namespace Game;

/// <summary>Hands every call on to the module of advertisers' offers. The game has none now, and nobody makes this.</summary>
public sealed class QmxOfferwallPlugin : Component
{
    internal const string ModuleClass = "com.dortek.module.offerwall.plugin.OfferwallPlugin";
    /// <summary>
    /// These are negative and the reward results below positive, so the two groups share no value.
    /// </summary>
    public const int OFFERWALL_OPEN = -11, OFFERWALL_CLOSE = -12, OFFERWALL_ACTIVATION = -14, OFFERWALL_DEACTIVATION = -15;
    public const int OFFERWALL_REWARD_CANCEL = 1, OFFERWALL_REWARD_FINISH = 2, OFFERWALL_REWARD_IN_PROGRESS = 3, OFFERWALL_REWARD_SUCCESS = 4;

    QmxOfferwallCallback? offercallbackCB;
    QmxOfferwallRewardCallback? offerwallRewardCallbackCB;
    PlatformObject offerwallPlugin = null!;

    public void createPlugin() => offerwallPlugin = PlatformModules.Instance.Construct(ModuleClass, PlatformModules.CurrentActivity);

    public void initialize(string uid, bool isUsingStaging, QmxOfferwallCallback offerwallCallback)
    {
        // Stored before the call, so an answer that comes during it already finds its listener.
        offercallbackCB = offerwallCallback;
        offerwallPlugin.Call("initializeBridge", uid, isUsingStaging, Node.Name);
    }

    public void initializeEx(string uid, bool isUsingStaging, QmxOfferwallCallback offerwallCallback, QmxOfferwallRewardCallback offerwallRewardCallback)
    {
        (offercallbackCB, offerwallRewardCallbackCB) = (offerwallCallback, offerwallRewardCallback);
        // Only this way of initialising sets the reward callback, without which reward answers are
        // dropped.
        offerwallPlugin.Call("initializeBridgeEx", uid, isUsingStaging, Node.Name);
    }

    public void show() => offerwallPlugin.Call("show");
    public void showEx(string additionalInfo) => offerwallPlugin.Call("showEx", additionalInfo);
    public int getOfferwallState() => offerwallPlugin.Call<int>("getOfferwallState");
    public void setLogged(bool b) => offerwallPlugin.Call("setLogged", b);
    public string getVersion() => offerwallPlugin.Call<string>("getVersion");
    public void onActivityResumed() => offerwallPlugin.Call("onActivityResumed");
    public void onActivityPaused() => offerwallPlugin.Call("onActivityPaused");
    public void destroy() => offerwallPlugin.Call("destroy");
    public void rewardFinish() => offerwallPlugin.Call("rewardFinish");

    // ---- answers

    public void offerwallCallbackBridge(string text) => ModuleAnswer.Read(text, answer =>
    {
        int result = answer.Number(0);
        offercallbackCB?.onOfferwallCallback(result);
    });

    public void offerwallRewardCallbackBridge(string text) => ModuleAnswer.Read(text, answer =>
    {
        // The order is fixed by the text: fields 0, 2 and 5 are read as numbers, the rest as text.
        var (error, message, result, eventId, asset, amount) = (answer.Number(0), answer.Text(1), answer.Number(2), answer.Text(3), answer.Text(4), answer.Number(5));
        offerwallRewardCallbackCB?.onOfferwallRewardCallback(error, message, result, eventId, asset, amount);
    });
}
