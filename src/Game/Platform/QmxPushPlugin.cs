/*
 * Forwards the game's notice settings and registrations by name to a platform object, and brings
 * its reports back as typed callbacks. createPlugin must run first, since it fetches that object.
 * PushModule has methods of the names used in the strings here, and reports a delivered notice
 * under the name setOnReceivedLocalPush, so these names have to change together or not at all.
 * Reports travel as text, which Read takes apart before the registered QmxPushCallback hears of
 * them.
 */
namespace Game;

/// <summary>Hands every call on to the module that notifies the player.</summary>
public sealed class QmxPushPlugin : Component
{
    internal const string ModuleClass = "com.dortek.module.push.Push";
    public const int GCMPush = 1, LocalPush = 2;
    /// <summary>
    /// Four values tell a default from a player's choice: 0 and 1 are defaults, 2 and 3 were
    /// chosen. PushModule answers 1 for push, sound and vibration as long as nothing is stored.
    /// </summary>
    public const int DEFAULT_FALSE = 0, DEFAULT_TRUE = 1, USER_FALSE = 2, USER_TRUE = 3;
    public const int Push_FALSE = 0, Push_TRUE = 1;

    QmxPushCallback? pushCB;
    /// <summary>
    /// Both are null until createPlugin has run, so earlier calls fail with a
    /// NullReferenceException.
    /// </summary>
    PlatformObject currentActivity = null!, pushLibrary = null!;

    public void createPlugin()
    {
        currentActivity = PlatformModules.CurrentActivity;
        // The module is asked for its instance through a static method and not constructed, unlike
        // the agreement and store modules.
        pushLibrary = PlatformModules.Instance.OpenClass(ModuleClass).Call<PlatformObject>("getInstance", currentActivity);
    }

    public void start() => pushLibrary.Call("start");
    /// <summary>
    /// The same request as start; the module has no separate one.
    /// </summary>
    public void startEx() => pushLibrary.Call("start");
    public void setUseThirdPartyPush(bool isUseThirdPartyPush) => pushLibrary.Call("setUseThirdPartyPush", isUseThirdPartyPush);
    /// <summary>
    /// Null or an empty array gives false without troubling the module. The brackets wrap the array
    /// as one argument; passed bare, a string array would be taken for the argument list itself and
    /// each id would become an argument of its own.
    /// </summary>
    public bool setExtendsSenderIDs(string[]? senderIDs) => senderIDs is { Length: > 0 } && pushLibrary.Call<bool>("setExtendsSenderIDs", [senderIDs]);
    public void setUseTestServer(bool useTestServer) => pushLibrary.Call("setUseTestServer", useTestServer);
    public string getVersion() => pushLibrary.Call<string>("getVersion");
    /// <summary>
    /// The module spells this name setUID, in capitals.
    /// </summary>
    public bool setUid(string uid) => pushLibrary.Call<bool>("setUID", uid);
    public void setPush(int push) => pushLibrary.Call("setPush", push);
    public void setSound(int sound) => pushLibrary.Call("setSound", sound);
    public void setVib(int vib) => pushLibrary.Call("setVib", vib);
    public int getPush() => pushLibrary.Call<int>("getPush");
    public int getSound() => pushLibrary.Call<int>("getSound");
    public int getVib() => pushLibrary.Call<int>("getVib");

    /// <summary>Whether the player wants to hear of events, and that also at night.</summary>
    public void setAgree(int notice, int night) => pushLibrary.Call("setAgree", notice, night);
    public int getAgreeNotice() => pushLibrary.Call<int>("getAgreeNotice");
    public int getAgreeNight() => pushLibrary.Call<int>("getAgreeNight");

    /// <summary>Notifies the player after so many seconds, also when the game has ended by then.</summary>
    public void registerLocalpush(int pushID, string title, string msg, string ticker, string type, string icon, string sound, string active, long after) =>
        pushLibrary.Call("registerLocalpush", pushID, title, msg, ticker, type, icon, sound, active, after);

    /// <summary>
    /// The overloads share one name on the module's side too, so the number and order of the
    /// arguments decide which of its methods is meant. Keep the order exactly as it is there.
    /// </summary>
    public void registerLocalpush(int pushID, string title, string msg, string ticker, string type, string icon, string sound, string active, long after, string broadcastAction) =>
        pushLibrary.Call("registerLocalpush", pushID, title, msg, ticker, type, icon, sound, active, after, broadcastAction);

    public void registerLocalpush(int pushID, string title, string msg, string bigmsg, string ticker, string type, string icon, string sound, string active, long after, string broadcastAction) =>
        pushLibrary.Call("registerLocalpush", pushID, title, msg, bigmsg, ticker, type, icon, sound, active, after, broadcastAction);

    public void registerLocalpush(int pushID, string title, string msg, string bigmsg, string ticker, string type, string icon, string sound, string active, long after, string broadcastAction,
        int buckettype, int bucketsize) =>
        pushLibrary.Call("registerLocalpush", pushID, title, msg, bigmsg, ticker, type, icon, sound, active, after, broadcastAction, buckettype, bucketsize);

    /// <summary>
    /// The text is a JSON object; PushModule reads pushID, title, msg and after from it, the last
    /// in seconds.
    /// </summary>
    public void registerLocalpush(string jsonPushData) => pushLibrary.Call("registerLocalpush", jsonPushData);
    public void unRegisterLocalpush(int pushID) => pushLibrary.Call("unRegisterLocalpush", pushID);
    public void unRegisterAllLocalpush() => pushLibrary.Call("unRegisterAllLocalpush");

    public void registerCallbackHandler(QmxPushCallback pushCallback)
    {
        // Set before the module learns of the node, so that a report sent at once finds its
        // receiver.
        pushCB = pushCallback;
        // The module is given the node's name, not the callback: it reports to that node, whose
        // setOnReceived methods pass the news on.
        pushLibrary.Call("registerCallbackHandler", Node.Name);
    }

    public void unRegisterCallbackHandler() => pushLibrary.Call("unRegisterCallbackHandler");
    public void setOperationLocalPushOnRunning(bool b) => pushLibrary.Call("setOperationLocalPushOnRunning", b);
    public void setOperationGCMPushOnRunning(bool b) => pushLibrary.Call("setOperationGCMPushOnRunning", b);
    /// <summary>
    /// In PushModule this switches the same setting as setOperationLocalPushOnRunning.
    /// </summary>
    public void setOperationOnRunning(bool b) => pushLibrary.Call("setOperationOnRunning", b);
    public bool getOperationLocalPushOnRunning() => pushLibrary.Call<bool>("getOperationLocalPushOnRunning");
    public bool getOperationGCMPushOnRunning() => pushLibrary.Call<bool>("getOperationGCMPushOnRunning");
    public void setLogged(bool b) => pushLibrary.Call("setLogged", b);
    public void setAppIdForIdentity(string appid) => pushLibrary.Call("setAppIdForIdentity", appid);
    public void destroy() => pushLibrary.Call("destroy");
    public string getRegistrationId() => pushLibrary.Call<string>("getRegistrationId");

    // Another platform's.
    public void setUNUserNotification() { }
    public void setForeground(int remote, int local) { }
    public int getForegroundRemote() => 0;
    public int getForegroundLocal() => 0;

    // ---- answers

    public void setOnReceivedGCMPush(string text) => Read(text, (id, remaining) => pushCB?.onReceivedGCMPush(id, remaining));
    /// <summary>
    /// Called by name with the notice's id and the number still to come, parted by a tab: 7 and 2
    /// lead to onReceivedLocalPush(7, 2). Without a registered callback the report is dropped.
    /// </summary>
    public void setOnReceivedLocalPush(string text) => Read(text, (id, remaining) => pushCB?.onReceivedLocalPush(id, remaining));

    /// <summary>
    /// Both kinds of report have the same two fields in the same order, so only the method to tell
    /// differs.
    /// </summary>
    static void Read(string text, Action<int, int> tell) => ModuleAnswer.Read(text, answer => tell(answer.Number(0), answer.Number(1)));
}
