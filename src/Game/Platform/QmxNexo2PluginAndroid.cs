/*
 * Passes account requests by name to a controller object taken from a static field of the game's
 * main activity. Initialize or InitializeEx must come first, as they fetch that object; the other
 * calls refuse to run without it. The int returned is the controller's immediate result, while
 * callbackObject and callbackFunction name where a later answer goes.
 */
namespace Game.QmxNexo2Plugin;

/// <summary>Hands every call on to the platform's controller, which one of the two initialisations finds.</summary>
public sealed class QmxNexo2PluginAndroid : IQmxNexo2Plugin
{
    internal const string ControllerField = "nexo";
    PlatformObject? nexo;

    public int Initialize() => Open().Call<int>("Initialize", QmxNexo.APP_ID, QmxNexo.GAME_INDEX, QmxNexo.USE_TEST_SERVER);
    public int InitializeEx() => Open().Call<int>("InitializeEx", QmxNexo.APP_ID, QmxNexo.SERVER_STATE);
    public int Uninitialize() => Call("Uninitialize");
    public int Auth(string callbackObject, string callbackFunction) => Call("Auth", callbackObject, callbackFunction);
    public int Logout(string callbackObject, string callbackFunction) => Call("Logout", callbackObject, callbackFunction);
    public int GuestAcquireUid(string callbackObject, string callbackFunction) => Call("GuestAcquireUid", callbackObject, callbackFunction);
    public int GuestBind(string guestUid, string candidateUid, string callbackObject, string callbackFunction) => Call("GuestBind", guestUid, candidateUid, callbackObject, callbackFunction);
    public int ShowDialog(string relativePath, string callbackObject, string callbackFunction) => Call("ShowDialog", relativePath, callbackObject, callbackFunction);
    /// <summary>
    /// A null param becomes an empty text, so the controller gets a string in that place;
    /// SocialRequest does the same.
    /// </summary>
    public int AsyncRequest(string requestName, string? param, string callbackObject, string callbackFunction) => Call("AsyncRequest", requestName, param ?? "", callbackObject, callbackFunction);
    public int SocialRequest(string socialService, string requestName, string? param, string callbackObject, string callbackFunction) =>
        Call("SocialRequest", socialService, requestName, param ?? "", callbackObject, callbackFunction);
    public int PgsLoginProc(string callbackObject, string callbackFunction) => Call("PgsLoginProc", callbackObject, callbackFunction);
    public int GetIsPGS() => Call("GetIsPGS");
    public int SetOption(string key, string value) => Call("SetOption", key, value);
    public int ShowDialogForChatbot(string chatbotParam, string callbackObject, string callbackFunction) => Call("ShowDialogForChatbot", chatbotParam, callbackObject, callbackFunction);

    /// <summary>
    /// Looks the controller up anew at each initialisation, so a changed MAIN_ACTIVITY_NAME takes
    /// effect then and not before.
    /// </summary>
    PlatformObject Open() => nexo = PlatformModules.Instance.Field(QmxNexo.MAIN_ACTIVITY_NAME, ControllerField);

    /// <summary>
    /// Calling Auth, say, before an initialisation throws an InvalidOperationException that names
    /// the cause, where a null reference would not.
    /// </summary>
    int Call(string method, params object?[] arguments) => (nexo ?? throw new InvalidOperationException("the account platform isn't initialised")).Call<int>(method, arguments);
}
