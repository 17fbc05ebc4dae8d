/*
 * Refuses each call of the plugin interface at once with ErrorCode.NOTSUP and keeps no state. A
 * caller can work against the same interface and learn from the returned code that no request was
 * begun. The methods depend neither on one another nor on an order of calls.
 */
namespace Game.QmxNexo2Plugin;

/// <summary>For builds without an account platform.</summary>
public sealed class QmxNexo2PluginDummy : IQmxNexo2Plugin
{
    public int Initialize() => ErrorCode.NOTSUP;
    public int InitializeEx() => ErrorCode.NOTSUP;
    public int Uninitialize() => ErrorCode.NOTSUP;
    /// <summary>
    /// The callback's names are ignored here and below, so no answer follows: a caller must go by
    /// the returned code and not wait.
    /// </summary>
    public int Auth(string callbackObject, string callbackFunction) => ErrorCode.NOTSUP;
    public int Logout(string callbackObject, string callbackFunction) => ErrorCode.NOTSUP;
    public int GuestAcquireUid(string callbackObject, string callbackFunction) => ErrorCode.NOTSUP;
    public int GuestBind(string guestUid, string candidateUid, string callbackObject, string callbackFunction) => ErrorCode.NOTSUP;
    public int ShowDialog(string relativePath, string callbackObject, string callbackFunction) => ErrorCode.NOTSUP;
    public int AsyncRequest(string requestName, string? param, string callbackObject, string callbackFunction) => ErrorCode.NOTSUP;
    public int SocialRequest(string socialService, string requestName, string? param, string callbackObject, string callbackFunction) => ErrorCode.NOTSUP;
    public int PgsLoginProc(string callbackObject, string callbackFunction) => ErrorCode.NOTSUP;
    public int GetIsPGS() => ErrorCode.NOTSUP;
    public int SetOption(string key, string value) => ErrorCode.NOTSUP;
    public int ShowDialogForChatbot(string chatbotParam, string callbackObject, string callbackFunction) => ErrorCode.NOTSUP;
}
